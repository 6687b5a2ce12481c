/*
 * Records the cards one seat took, as an entry in the draws of a move or result, together with its
 * serializer.
 */
using core;

namespace crazyeights;

/// <summary>What one seat drew during a move.</summary>
public class CrazyEightsDraw : Serializable
{
    public const int CRAZY_EIGHTS_DRAW_TYPE = 108;

    public CrazyEightsDraw() => type = CRAZY_EIGHTS_DRAW_TYPE;

    /// <summary>
    /// Stays -1 until a seat is set, as 0 is a real seat.
    /// </summary>
    public int drawer { get; set; } = -1;
    public List<string> cards { get; } = [];

    /// <summary>Cards that the drawer's shield stopped.</summary>
    public int shield { get; set; }
}

public class CrazyEightsDrawSerializer(SerializersPool pool)
    : RecordSerializer<CrazyEightsDraw>(CrazyEightsDraw.CRAZY_EIGHTS_DRAW_TYPE, pool, new Fields<CrazyEightsDraw>()
        .number(d => d.drawer, (d, v) => d.drawer = v)
        .cards(d => d.cards)
        .number(d => d.shield, (d, v) => d.shield = v, optional: true));
