/*
 * Announces the card that opens the pile and gives clients extra time to show it.
 */
using core;

namespace crazyeights;

/// <summary>The first card of the pile is turned up.</summary>
public class CrazyEightsFirstCardMove : CrazyEightsMove
{
    public const int TYPE = 103;
    private const int TURN_MS = 1000;

    public CrazyEightsFirstCardMove() => type = TYPE;

    public string card { get; set; } = "";

    /// <summary>
    /// The extra second makes it two in all, or three when the stock was also refilled.
    /// </summary>
    public override long clientDuration() => statusClientDuration() + TURN_MS;
}

public class CrazyEightsFirstCardMoveSerializer(SerializersPool pool) : RecordSerializer<CrazyEightsFirstCardMove>(
    CrazyEightsFirstCardMove.TYPE, pool, new Fields<CrazyEightsFirstCardMove>()
        .inline(CrazyEightsMove.CRAZY_EIGHTS_MOVE_TYPE)
        .text(m => m.card, (m, v) => m.card = v));
