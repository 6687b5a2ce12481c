/*
 * Holds the numbers that ResultMessage carries in its code. They travel as plain numbers, so
 * changing a value breaks the understanding with a peer that still uses the old one.
 * ResultMessage.isSuccess goes by the range alone, which a new code has to respect.
 */
namespace core;

/// <summary>What a server answers. 200 to 299 mean success.</summary>
public static class ResultCode
{
    public const int SUCCESS = 200;
    public const int CLEARANCE = 210;
    public const int GAME_STARTED = 211;
    public const int SCORE_RESETED = 212;
    public const int USER_INITIAL_UPDATE = 213;

    public const int ILLEGAL_TAKE = 400;
    public const int ILLEGAL_MOVE = 401;
    public const int NOT_YOUR_TURN = 402;
    public const int CARD_NOT_IN_HAND = 403;
    public const int GAME_NOT_STARTED = 404;
    public const int GAME_ALREADY_STARTED = 405;
    public const int PLACE_ALREADY_TAKEN = 406;
    public const int ALREADY_HAS_NUM_PLAYERS = 407;
    public const int NOT_OPERATOR = 408;
    public const int USER_NOT_FOUND = 409;

    /// <summary>
    /// These are refusals although they lie below 200: isSuccess is false for 130, so a test for
    /// less than 300 alone would not do.
    /// </summary>
    public const int SERVER_FULL = 130;
    public const int GAME_DOES_NOT_EXIST = 131;
    public const int ACCESS_DENIED = 132;
    public const int GAME_FULL = 133;
    public const int TO_MANY_JOINED_GAMES = 134;
    public const int TO_MANY_CREATED_GAMES = 135;
    public const int SPYING_DISABLED = 136;
    public const int GAME_HAS_WRONG_TYPE = 137;

    public const int ERROR = 500;
    public const int ERROR_FRAUD = 501;
    public const int ERROR_OUTDATED_APP = 502;
}
