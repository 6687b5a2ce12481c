/*
 * Hands the turn on without a card; it adds no data to the base move, so its serializer only
 * inlines the shared fields.
 */
using core;

namespace crazyeights;

/// <summary>Ends the turn after drawing.</summary>
public class CrazyEightsPassMove : CrazyEightsMove
{
    public const int TYPE = 100;

    public CrazyEightsPassMove() => type = TYPE;

    public override long clientDuration() => statusClientDuration();
}

public class CrazyEightsPassMoveSerializer(SerializersPool pool) : RecordSerializer<CrazyEightsPassMove>(
    CrazyEightsPassMove.TYPE, pool, new Fields<CrazyEightsPassMove>().inline(CrazyEightsMove.CRAZY_EIGHTS_MOVE_TYPE));
