/*
 * Turns a server's result code into the key of a text, not the text itself, by a lookup in one
 * fixed table.
 */
using core;

namespace client;

/// <summary>What a player is told when a server says no.</summary>
public static class ResultTexts
{
    /// <summary>
    /// A code without a row gives null instead of an exception, so a new code stays silent until it
    /// gets one; several codes may share a key.
    /// </summary>
    private static readonly Dictionary<int, string> keys = new()
    {
        [ResultCode.GAME_DOES_NOT_EXIST] = "message.game_not_exists",
        [ResultCode.ILLEGAL_MOVE] = "message.illegal_move",
        [ResultCode.CARD_NOT_IN_HAND] = "message.illegal_move",
        [ResultCode.NOT_YOUR_TURN] = "message.not_your_turn",
        [ResultCode.SPYING_DISABLED] = "settings.spying_disabled",
        [ResultCode.GAME_FULL] = "message.room_full",
        [ResultCode.ERROR_OUTDATED_APP] = "message.outdated_app",
        [ResultCode.ACCESS_DENIED] = "message.access_denied",
        [ResultCode.GAME_HAS_WRONG_TYPE] = "message.game_has_wrong_type",
    };

    /// <summary>Null for what needs no words.</summary>
    public static string? keyOf(int code) => keys.GetValueOrDefault(code);
}
