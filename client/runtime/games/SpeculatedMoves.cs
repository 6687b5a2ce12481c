namespace client;

/// <summary>
/// The one own move of a table that waits for the server's answer. Nobody else remembers it: what forgets it here forgets
/// it everywhere.
/// </summary>
public class SpeculatedMoves
{
    private volatile SpeculatedMove? move;

    /// <summary>False when another one is pending: the two would be mixed up.</summary>
    public bool add(SpeculatedMove own) => Interlocked.CompareExchange(ref move, own, null) == null;
    public bool check(int moveId) => move?.moveId == moveId;
    public SpeculatedMove? get() => move;
    public bool hasMove() => move != null;
    public void clear() => move = null;
}

/// <param name="card">What leaves the hand, or the place where it lies.</param>
public record SpeculatedMove(int moveId, int place, string card)
{
    /// <summary>Its copy has reached the table. Only the table's messages ask.</summary>
    public bool isShown { get; set; }

    /// <summary>False while the player must still choose something. Only his requests ask.</summary>
    public bool isSent { get; set; }
}
