/*
 * Asks for cards from the stock and carries their number to and from the client; what was drawn is
 * kept in the inherited draws.
 */
using core;

namespace crazyeights;

/// <summary>Draws one card, or five with the booster.</summary>
public class CrazyEightsDrawCardMove : CrazyEightsMove
{
    public const int TYPE = 102;

    public CrazyEightsDrawCardMove() => type = TYPE;

    /// <summary>
    /// Starts at 1, so ordinary draws need not set it.
    /// </summary>
    public int numCards { get; set; } = 1;

    public override long clientDuration() => statusClientDuration();
}

public class CrazyEightsDrawCardMoveSerializer(SerializersPool pool) : RecordSerializer<CrazyEightsDrawCardMove>(
    CrazyEightsDrawCardMove.TYPE, pool, new Fields<CrazyEightsDrawCardMove>()
        .inline(CrazyEightsMove.CRAZY_EIGHTS_MOVE_TYPE)
        .number(m => m.numCards, (m, v) => m.numCards = v, optional: true));
