/*
 * Names the seat that is given up, by place and not by user id.
 */
namespace core;

/// <summary>A user gives his seat back to the computer.</summary>
public class StandUpMove : Move
{
    public const int TYPE = 14;

    public StandUpMove() => type = TYPE;

    /// <summary>
    /// this() sets type before the place is stored.
    /// </summary>
    public StandUpMove(int place) : this() => this.place = place;

    public int place { get; set; }
}

public class StandUpMoveSerializer(SerializersPool pool) : RecordSerializer<StandUpMove>(StandUpMove.TYPE, pool,
    new Fields<StandUpMove>().inline(Move.MOVE_TYPE)
        .number(m => m.place, (m, v) => m.place = v));
