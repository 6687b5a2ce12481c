namespace core;

/// <summary>The server's state of one table: identity, users, rules, moves played and how it lives.</summary>
public class CardServerGameModel(
    ServerGameLifecycleParams lifecycleParams, CardGame game, GlobalUsers globalUsers, GeneralConfig generalConfig,
    MovesPlayedInGame movesPlayed, Timer timer)
{
    /// <summary>The sender of the moves that a table makes itself; never a user's id.</summary>
    public const int GAME_SENDER_ID = 1000000;

    private const int NOBODY = -1;
    private const int OPPONENT_TRIES = 10;

    public int id { get; set; } = -1;
    public string name { get; set; } = "";

    /// <summary>Strength of the computer seats, from 0 to 1.</summary>
    public float computerSkill { get; set; } = 1;

    public GeneralConfig generalConfig { get; } = generalConfig;
    public GlobalUsers globalUsers { get; } = globalUsers;
    public GameUsers users { get; } = new(lifecycleParams.infinite, lifecycleParams.singlePlayer, timer);

    public CardGame game { get; } = game;
    public MovesPlayedInGame movesPlayed { get; } = movesPlayed;
    public ServerGameLifecycleParams lifecycleParams { get; } = lifecycleParams;

    /// <summary>The last game ended a whole match.</summary>
    public bool finishedWithTotalWinner { get; set; }

    /// <summary>The next look at the table ends it.</summary>
    public bool pendingDestruction { get; set; }

    /// <summary>What the player has to achieve here, if anything.</summary>
    public LocalMission? mission { get; set; }

    /// <summary>The mission was given up; no further game starts.</summary>
    public bool missionFinished { get; set; }

    /// <summary>The player tries the mission again, and may keep the better result.</summary>
    public bool missionSecondTry { get; set; }

    /// <summary>They know each other and wait for whoever thinks for long.</summary>
    public bool isAmongFriends { get; set; }

    public bool hasMission => mission != null;
    public bool isRace => game.raceLevelConfig != null;

    public bool checkOperatorPermission(int senderId) => senderId == GAME_SENDER_ID
        || (lifecycleParams.singlePlayer ? users.findUser(senderId) != null : users.findOperator()?.id() == senderId);

    /// <summary>The table takes over what somebody chose; its mission has the last word.</summary>
    public void changeSettings(CardSettings chosen)
    {
        settings().import(chosen);
        mission?.filterSettings(settings());
        settingsChanged();
    }

    /// <summary>Called after every change of the settings, for what a game keeps elsewhere.</summary>
    protected virtual void settingsChanged() { }

    /// <summary>Whether a mission counts this as one of its player's moves.</summary>
    public virtual bool isMoveAttempt(Move move) =>
        move is PlayerMove { place: var place } && users.findUserBySeatingPlace(place) != null;

    /// <summary>Computers play as well as the table's one person wants, unless the cards are given.</summary>
    public void adaptSkillTo(User user)
    {
        if (lifecycleParams.singlePlayer && !game.hasPredefinedCards())
        {
            computerSkill = user.computerSkill(game.model.gameType());
        }
    }

    public GameInfo genGameInfo() => new(
        id, 0, game.model.gameType(), name, numPlayers(), users.size(), users.size() >= generalConfig.maxUsersInGame);

    public CardBox playerCards(int pos) => game.model.playerCards(pos);
    public CardBox dealCards() => game.model.dealCards();
    public CardBox bottomCards() => game.model.bottomCards();
    public Player player(int pos) => game.model.players.player(pos);
    public CardStatus status() => game.model.status;
    public CardSettings settings() => game.model.settings;
    public int numPlayers() => game.model.status.numPlayers;

    /// <summary>Each person sees only his own hand.</summary>
    public bool anonimized() => !name.Contains(GameInfo.INTRO_MARK);

    public ServerModelState export()
    {
        var state = new ServerModelState
        {
            finishedWithTotalWinner = finishedWithTotalWinner, name = name, computerSkill = computerSkill,
        };
        movesPlayed.export(state);
        state.computerPlayers.AddRange(users.computerPlayers);
        return state;
    }

    public void import(ServerModelState state)
    {
        (finishedWithTotalWinner, name, computerSkill) = (state.finishedWithTotalWinner, state.name, state.computerSkill);
        movesPlayed.import(state);
        users.computerPlayers = [.. state.computerPlayers];
    }

    /// <summary>Games won by who plays the seat, at most the cap; a computer counts the more the weaker it plays.</summary>
    public int wins(int place, int cap) => successes(place, cap, user => user.wins(game.model.gameType()));

    /// <summary>The same with passed missions.</summary>
    public int passedMissions(int place, int cap) => successes(place, cap, user => user.passedMissions(game.model.gameType()));

    /// <summary>The first seat with a person, or -1.</summary>
    public int findUserPlace() =>
        Enumerable.Range(0, numPlayers()).Where(seat => !player(seat).isComputer()).FirstOrDefault(NOBODY);

    /// <summary>A seat of a computer, or -1 when none was drawn.</summary>
    public int findRandomOpp() => Enumerable.Range(0, OPPONENT_TRIES).Select(_ => Random.Shared.Next(numPlayers()))
        .Where(seat => player(seat).isComputer()).FirstOrDefault(NOBODY);

    /// <summary>Whether a person plays in the seat's team.</summary>
    public bool hasHumanTeamMate(int place) => Enumerable.Range(0, numPlayers()).Any(seat =>
        game.model.sameTeam(seat, place) && users.findUserBySeatingPlace(seat) != null);

    private int successes(int place, int cap, Func<User, int> count) => game.model.players.isComputer(place)
        ? (int)((1 - computerSkill) * cap * 1.5f)
        : Math.Min(cap, users.findUserBySeatingPlace(place) is { } person ? count(person.user) : 0);
}
