/*
 * Adds only a short duration of 100 ms to ClearBoxesMove, whose flag is the one field its
 * serializer brings in.
 */
namespace core;

/// <summary>The running game is given up.</summary>
public class StopGameMove : ClearBoxesMove
{
    public const int TYPE = 17;

    public StopGameMove() => type = TYPE;

    public override long clientDuration() => 100;
}

public class StopGameMoveSerializer(SerializersPool pool) : RecordSerializer<StopGameMove>(StopGameMove.TYPE, pool,
    new Fields<StopGameMove>().inline(ClearBoxesMove.CLEAR_BOXES_MOVE_TYPE));
