namespace client;

/// <summary>The table the player looks at.</summary>
public class ActiveGame(GameConfigs games)
{
    private volatile int chosenTable = -1;
    private volatile int remoteServer;

    /// <summary>Where the player has asked for a seat inside the program, whether he has it yet or not; -1 when he has left.</summary>
    public int localTable
    {
        get => chosenTable;
        set => chosenTable = value;
    }

    /// <summary>False for a table that he has left for another one, or for home, though it still works through what came before.</summary>
    public bool isWanted(ClientModel table) => table.isOffline
        ? table.gameId == localTable
        : !table.userHasLeft && table.serverId == activeServerId && isOnlineSection;

    public ClientModel? clientModel { get; set; }
    public GuiModel? guiModel { get; set; }

    /// <summary>The game whose missions and tables the menus offer.</summary>
    public string activeGameType { get; } = games.mainGame;

    /// <summary>The part of the game that the player has chosen on the start screen.</summary>
    public string activeSection { get; set; } = "intro";

    // setting one of them chooses it, whatever the value
    public bool activeIntro { get => activeSection == "intro"; set => activeSection = "intro"; }
    public bool activeQuickGame { get => activeSection == "quick_game"; set => activeSection = "quick_game"; }
    public bool activeMultiplayer { get => activeSection == "multiplayer"; set => activeSection = "multiplayer"; }
    public bool activeWithFriends { get => activeSection == "with_friends"; set => activeSection = "with_friends"; }
    public bool activeDuel { get => activeSection == "duel"; set => activeSection = "duel"; }
    public bool activeTournament { get => activeSection == "tournament"; set => activeSection = "tournament"; }
    public bool activeDailyMissions { get => activeSection == "daily_missions"; set => activeSection = "daily_missions"; }
    public bool activeQuest { get => activeSection == "quest"; set => activeSection = "quest"; }
    public bool activeRace { get => activeSection == "race"; set => activeSection = "race"; }

    /// <summary>There the player needs the remote server.</summary>
    public bool isOnlineSection => lobby != null;

    /// <summary>The menu of the section from which he comes to tables of the remote server, and to which he goes back.</summary>
    public string? lobby => Array.Find(Section.ALL, section => section.name == activeSection && section.isPlayedThere)?.menu;

    /// <summary>The menu to which leaving the table leads.</summary>
    public string wayOut => (clientModel is { isOffline: false } ? lobby : clientModel?.purpose.wayOut) ?? "intro";

    /// <summary>The connection to the remote server: above 0 while there is one, since 0 is the server inside the program.</summary>
    public int activeServerId
    {
        get => remoteServer;
        set => remoteServer = value;
    }

    // answers without a table: -1 and false
    public int gameId => clientModel?.gameId ?? -1;
    public int serverId => clientModel?.serverId ?? -1;
    public int missionId => clientModel?.missionId ?? -1;
    public int duelId => clientModel?.duelId ?? -1;
    public int userId => clientModel?.ownUserId ?? -1;
    public int numPlayers => clientModel?.status?.numPlayers ?? -1;
    public int seatOnPlace => clientModel?.ownSeatOnPlace() ?? -1;
    public string? gameType => clientModel?.gameType;
    public bool isOffline => clientModel?.isOffline == true;
    public bool isMission => clientModel?.isMission == true;
    public bool isRace => clientModel?.isRace == true;

    /// <inheritdoc cref="ClientModel.isChallenge"/>
    public bool isChallenge => clientModel?.isChallenge == true;

    public bool isTournament => clientModel?.isTournament == true;
    public bool isDuel => clientModel?.isDuel == true;
    public bool isQuest => clientModel?.isQuest == true;
    public bool isActiveAndPlaying => clientModel?.status?.isGameActiveAndPlaying() == true;

    public bool isOperator => clientModel is { } model && (model.isOffline || model.operatorId() == model.ownUserId);

    /// <summary>He may begin games anew and choose the rules; missions, races and duels have their own course.</summary>
    public bool decidesOnGames => isOperator && !isChallenge && !isDuel;
}
