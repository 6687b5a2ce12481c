/*
 * Gives the puzzle's moves a common base type, 1400. The constructor of a derived move runs later
 * and replaces it with its own.
 */
using core;

namespace zorvane;

/// <summary>Base of all moves of the puzzle.</summary>
public class ZorvaneMove : PlayerMove
{
    public const int ZORVANE_MOVE_TYPE = 1400;

    public ZorvaneMove() => type = ZORVANE_MOVE_TYPE;
}

public class ZorvaneMoveSerializer(SerializersPool pool) : RecordSerializer<ZorvaneMove>(ZorvaneMove.ZORVANE_MOVE_TYPE, pool,
    new Fields<ZorvaneMove>().wrapped(PlayerMove.PLAYER_MOVE_TYPE));
