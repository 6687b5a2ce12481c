/*
 * Tells who leaves and who is the operator afterwards.
 */
namespace core;

/// <summary>A user leaves the table.</summary>
public class LeaveMove : Move
{
    public const int TYPE = 8;

    public LeaveMove() => type = TYPE;

    /// <summary>
    /// Sets only the inherited gameId; userId and newOperatorId stay 0 until somebody fills them
    /// in.
    /// </summary>
    public LeaveMove(int gameId) : this() => this.gameId = gameId;

    public int userId { get; set; }
    public int newOperatorId { get; set; }
}

public class LeaveMoveSerializer(SerializersPool pool) : RecordSerializer<LeaveMove>(LeaveMove.TYPE, pool,
    new Fields<LeaveMove>().inline(Move.MOVE_TYPE)
        .number(m => m.userId, (m, v) => m.userId = v)
        .number(m => m.newOperatorId, (m, v) => m.newOperatorId = v));
