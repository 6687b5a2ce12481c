/*
 * Carries a whole Shield, never null by default, and lists it after the fields of Move.
 */
namespace core;

/// <summary>A seat changes what its shield stops.</summary>
public class ShieldMove : Move
{
    public const int TYPE = 46;

    public ShieldMove() => type = TYPE;

    public Shield shield { get; set; } = new();
}

public class ShieldMoveSerializer(SerializersPool pool) : RecordSerializer<ShieldMove>(ShieldMove.TYPE, pool,
    new Fields<ShieldMove>().inline(Move.MOVE_TYPE)
        .record(m => m.shield, (m, v) => m.shield = v));
