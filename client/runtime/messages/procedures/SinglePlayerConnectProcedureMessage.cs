namespace client;

/// <summary>The player wants a quick game against computers.</summary>
public class SinglePlayerConnectProcedureMessage : ProcedureMessage
{
    public const int TYPE = 504;

    public SinglePlayerConnectProcedureMessage(string gameType, string gameName, int numPlayers = 0)
    {
        type = TYPE;
        (this.gameType, this.gameName, this.numPlayers) = (gameType, gameName, numPlayers);
    }

    public string gameType { get; }
    public string gameName { get; }

    /// <summary>0 leaves the table as it is.</summary>
    public int numPlayers { get; }

    /// <summary>The menu in which he waits for a table that he has not joined yet.</summary>
    public string? pressedIn { get; set; }
}
