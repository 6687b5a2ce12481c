namespace client;

/// <summary>A request of the menus and the table; see the factory of each action.</summary>
public class GameMovesProcedureMessage : ProcedureMessage
{
    public const int TYPE = 505;

    public GameMovesProcedureMessage(Action action)
    {
        type = TYPE;
        this.action = action;
    }

    public enum Action
    {
        PLAYER_ON_TURN = 0,
        START_GAME = 1,
        RESET_SCORE = 2,
        CRAZY_EIGHTS_DROP_CARD = 3,
        CRAZY_EIGHTS_DRAW_CARD = 4,
        CRAZY_EIGHTS_PASS = 5,
        CRAZY_EIGHTS_COLOR = 6,
        CRAZY_EIGHTS_CANCEL_COLOR = 7,
        CRAZY_EIGHTS_DRAW_5 = 8,
        DROP_CARD = 9,
        GAME_BUTTON = 10,
        UPDATE_USER_INFO = 16,
        CHANGE_NUMBER_OF_PLAYERS = 17,
        OPEN_MENU = 18,
        UPDATE_MENUS = 19,
        BACK_TO_PRIMARY_MENU = 20,
        EXIT_GAME = 21,
        WATCH_REWARD_AD = 22,
        CHANGE_LANGUAGE = 23,
        RESKIN = 24,
        STAND_UP = 25,
    }

    public Action action { get; }

    /// <summary>The table, or the tournament, that is meant, and its server.</summary>
    public int gameId { get; init; }

    /// <inheritdoc cref="gameId"/>
    public int serverId { get; init; }

    /// <summary>The seat that a menu is about.</summary>
    public int place { get; init; }

    public int onTurn { get; init; }

    /// <summary>Announce the turn again even if the seat is the same.</summary>
    public bool onTurnForceReset { get; init; }

    public string card { get; init; } = "";
    public string nextColor { get; init; } = "";
    public int numPlayers { get; init; }
    public string menu { get; init; } = "";

    /// <summary>What is wanted of the menu: a quest, a menu to return to, a language, something locked.</summary>
    public string? item { get; init; }

    /// <summary>A mission, a level, a place in the match; -1 for none.</summary>
    public int intParam1 { get; init; } = -1;

    /// <summary>The path of what the item looks like.</summary>
    public string picture { get; init; } = "";

    public static GameMovesProcedureMessage playerOnTurn(int onTurn, int gameId, bool onTurnForceReset) =>
        new(Action.PLAYER_ON_TURN) { onTurn = onTurn, gameId = gameId, onTurnForceReset = onTurnForceReset };

    public static GameMovesProcedureMessage startGame() => new(Action.START_GAME);
    public static GameMovesProcedureMessage resetScore() => new(Action.RESET_SCORE);

    public static GameMovesProcedureMessage crazyEightsDropCard(string card, string nextColor) =>
        new(Action.CRAZY_EIGHTS_DROP_CARD) { card = card, nextColor = nextColor };

    public static GameMovesProcedureMessage crazyEightsDrawCard() => new(Action.CRAZY_EIGHTS_DRAW_CARD);
    public static GameMovesProcedureMessage crazyEightsPass() => new(Action.CRAZY_EIGHTS_PASS);
    public static GameMovesProcedureMessage crazyEightsColor(string color) => new(Action.CRAZY_EIGHTS_COLOR) { nextColor = color };
    public static GameMovesProcedureMessage crazyEightsCancelColor() => new(Action.CRAZY_EIGHTS_CANCEL_COLOR);
    public static GameMovesProcedureMessage crazyEightsDraw5() => new(Action.CRAZY_EIGHTS_DRAW_5);
    /// <summary>The player lets go of a card above the table.</summary>
    public static GameMovesProcedureMessage dropCard(string card) => new(Action.DROP_CARD) { card = card };

    /// <summary>A button that only the game of this table has, by its name.</summary>
    public static GameMovesProcedureMessage gameButton(string name) => new(Action.GAME_BUTTON) { item = name };

    public static GameMovesProcedureMessage updateUserInfo() => new(Action.UPDATE_USER_INFO);

    public static GameMovesProcedureMessage numPlayersMessage(int numPlayers) =>
        new(Action.CHANGE_NUMBER_OF_PLAYERS) { numPlayers = numPlayers };

    /// <summary>Each menu reads only what it needs.</summary>
    public static GameMovesProcedureMessage openMenu(
        string menu, string? item = null, int intParam1 = -1, int place = 0, int gameId = 0, int serverId = 0) =>
        new(Action.OPEN_MENU) { menu = menu, item = item, intParam1 = intParam1, place = place, gameId = gameId, serverId = serverId };

    public static GameMovesProcedureMessage updateMenus() => new(Action.UPDATE_MENUS);
    public static GameMovesProcedureMessage backToPrimaryMenu() => new(Action.BACK_TO_PRIMARY_MENU);

    /// <param name="nextMission">The mission that the road offers next; -1 for none.</param>
    /// <param name="menu">Where the player wants to go, if not to the menu from which he came.</param>
    public static GameMovesProcedureMessage exitGame(int nextMission = -1, string menu = "") =>
        new(Action.EXIT_GAME) { intParam1 = nextMission, menu = menu };

    /// <summary>From a remote table's seat: the player stays there and looks on.</summary>
    public static GameMovesProcedureMessage standUp() => new(Action.STAND_UP);

    /// <summary>Offers what is locked, for coins or an advertisement: a "frame", "animal", "avatar" or "background", or "energy".</summary>
    public static GameMovesProcedureMessage watchRewardAd(string kind, string item = "", string picture = "") =>
        new(Action.WATCH_REWARD_AD) { menu = kind, item = item, picture = picture };

    public static GameMovesProcedureMessage changeLanguage(string language) => new(Action.CHANGE_LANGUAGE) { item = language };
    public static GameMovesProcedureMessage reskin() => new(Action.RESKIN);
}
