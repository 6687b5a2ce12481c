namespace core;

/// <summary>Something that happens at one table.</summary>
public class Move : Message
{
    public const int MOVE_TYPE = 25;

    public Move() => type = MOVE_TYPE;

    public int gameId { get; set; }

    /// <summary>True on the copy that goes back to the user who asked for the move.</summary>
    public bool asResponse { get; set; }

    /// <summary>The table's status after the move.</summary>
    public CardStatus? status { get; set; }

    /// <summary>Milliseconds a client needs to show the move.</summary>
    public virtual long clientDuration() => 0;
}

public class MoveSerializer(SerializersPool pool) : RecordSerializer<Move>(Move.MOVE_TYPE, pool, new Fields<Move>()
    .inline(Message.MESSAGE_TYPE)
    .record(m => m.status, (m, v) => m.status = v, mayBeMissing: true)
    .number(m => m.gameId, (m, v) => m.gameId = v)
    .flag(m => m.asResponse, (m, v) => m.asResponse = v));
