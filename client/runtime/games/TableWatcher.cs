namespace client;

/// <summary>
/// Wants to know when the player comes to a table and leaves it, and when its games begin and end. Everybody who is registered hears it, in the order of
/// registration. Main thread only.
/// </summary>
public interface TableWatcher
{
    /// <summary>The table is ready to be shown.</summary>
    void joinedGame(ClientModel table) { }

    /// <summary>The player got a seat there.</summary>
    void seated(ClientModel table) { }

    /// <summary>Who sits where, or what they look like.</summary>
    void seatsChanged(ClientModel table) { }

    /// <summary>The player didn't play in his turn: the server took the seat from him.</summary>
    void ranOutOfTime(ClientModel table, int place) { }

    /// <summary>A game that the player plays and looks at.</summary>
    void started(ClientModel table) { }

    void finished(FinishedGame game) { }

    /// <summary>The player sees the score of the game: a natural pause.</summary>
    void scoreShown(FinishedGame game) { }

    /// <summary>The table is gone from the client.</summary>
    void leftGame(ClientModel table) { }
}

/// <param name="isWatched">The player sits at the table and looks at it.</param>
/// <param name="isWon">By the player's team.</param>
/// <param name="place">Of the player's team in the match, from 1 on; 0 while the match goes on.</param>
public record FinishedGame(ClientModel table, bool isWatched, bool isWon, int place);
