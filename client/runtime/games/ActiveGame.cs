namespace client;

/// <summary>The table the player looks at.</summary>
public class ActiveGame
{
    private volatile int chosenTable = -1;
    private volatile int remoteServer;

    /// <summary>Where the player has asked for a seat inside the program, whether he has it yet or not; -1 when he has left.</summary>
    public int localTable
    {
        get => chosenTable;
        set => chosenTable = value;
    }

    public ClientModel? clientModel { get; set; }
    public GuiModel? guiModel { get; set; }

    /// <summary>The part of the game that the player has chosen on the start screen.</summary>
    public string activeSection { get; set; } = "intro";

    /// <summary>There the player needs the remote server.</summary>
    public bool isOnlineSection => activeSection is "multiplayer" or "tournament" or "with_friends" or "duel";

    /// <summary>The connection to the remote server: above 0 while there is one, since 0 is the server inside the program.</summary>
    public int activeServerId
    {
        get => remoteServer;
        set => remoteServer = value;
    }

    // answers without a table: -1 and false
    public int gameId => clientModel?.gameId ?? -1;
    public int serverId => clientModel?.serverId ?? -1;
    public int userId => clientModel?.ownUserId ?? -1;
    public int numPlayers => clientModel?.status?.numPlayers ?? -1;
    public int seatOnPlace => clientModel?.ownSeatOnPlace() ?? -1;
    public string? gameType => clientModel?.gameType;
    public bool isOffline => clientModel?.isOffline == true;
    public bool isActiveAndPlaying => clientModel?.status?.isGameActiveAndPlaying() == true;

    /// <summary>May start games and choose rules.</summary>
    public bool isOperator => clientModel is { } model && (model.isOffline || model.operatorId() == model.ownUserId);
}
