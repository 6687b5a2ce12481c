/*
 * Names the user to be sent away; the serializer puts userId after the fields of Move.
 */
namespace core;

/// <summary>The operator sends a user away from the table.</summary>
public class KickUserMove : Move
{
    public const int TYPE = 7;

    public KickUserMove() => type = TYPE;

    /// <summary>
    /// Calls this() so that type is set here too.
    /// </summary>
    public KickUserMove(int userId) : this() => this.userId = userId;

    public int userId { get; set; }
}

public class KickUserMoveSerializer(SerializersPool pool) : RecordSerializer<KickUserMove>(KickUserMove.TYPE, pool,
    new Fields<KickUserMove>().inline(Move.MOVE_TYPE)
        .number(m => m.userId, (m, v) => m.userId = v));
