/*
 * Has no fields of its own: its type says it all, and the serializer lists just those of Move.
 */
namespace core;

/// <summary>The match starts again from 0 points.</summary>
public class ResetScoreMove : Move
{
    public const int TYPE = 10;

    public ResetScoreMove() => type = TYPE;
}

public class ResetScoreMoveSerializer(SerializersPool pool) : RecordSerializer<ResetScoreMove>(ResetScoreMove.TYPE, pool,
    new Fields<ResetScoreMove>().inline(Move.MOVE_TYPE));
