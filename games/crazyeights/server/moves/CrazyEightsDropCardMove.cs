/*
 * Carries a played card and the colour chosen with it, along with the serializer for both.
 */
using core;

namespace crazyeights;

/// <summary>Plays a card.</summary>
public class CrazyEightsDropCardMove : CrazyEightsMove
{
    public const int TYPE = 101;

    public CrazyEightsDropCardMove() => type = TYPE;

    /// <summary>
    /// The card's hash rather than the card itself, as ComputerMoves fills it in.
    /// </summary>
    public string card { get; set; } = "";

    /// <summary>The colour that holds after the card.</summary>
    public string nextColor { get; set; } = "";

    /// <summary>
    /// One second, or two when played cards went back into the stock.
    /// </summary>
    public override long clientDuration() => statusClientDuration();
}

public class CrazyEightsDropCardMoveSerializer(SerializersPool pool) : RecordSerializer<CrazyEightsDropCardMove>(
    CrazyEightsDropCardMove.TYPE, pool, new Fields<CrazyEightsDropCardMove>()
        .inline(CrazyEightsMove.CRAZY_EIGHTS_MOVE_TYPE)
        .text(m => m.card, (m, v) => m.card = v)
        .text(m => m.nextColor, (m, v) => m.nextColor = v));
