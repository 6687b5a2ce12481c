namespace client;

/// <summary>Asks the player for a review in the way of the store the program came from.</summary>
public interface ReviewFlow
{
    /// <param name="rated">Called when the player went to rate, if the store tells.</param>
    /// <param name="failed">Called with the reason when the player could not be asked.</param>
    void launch(Action rated, Action<string> failed);
}
