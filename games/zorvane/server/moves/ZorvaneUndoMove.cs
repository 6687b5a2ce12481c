using core;

namespace zorvane;

/// <summary>Gives the last card back; the server says which one it was and which is the last now.</summary>
public class ZorvaneUndoMove : ZorvaneMove
{
    public const int TYPE = 1405;
    private const int SHOW_MS = 1000;

    public ZorvaneUndoMove() => type = TYPE;

    public int undoCardPlace { get; set; }
    public int prevCardPlace { get; set; }

    public override long clientDuration() => SHOW_MS;
}

public class ZorvaneUndoMoveSerializer(SerializersPool pool) : RecordSerializer<ZorvaneUndoMove>(ZorvaneUndoMove.TYPE, pool,
    new Fields<ZorvaneUndoMove>()
        .wrapped(ZorvaneMove.ZORVANE_MOVE_TYPE)
        .number(m => m.undoCardPlace, (m, v) => m.undoCardPlace = v)
        .number(m => m.prevCardPlace, (m, v) => m.prevCardPlace = v));
