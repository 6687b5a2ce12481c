namespace core;

/// <summary>A game has ended.</summary>
public class FinishGameMove : ClearBoxesMove
{
    public const int TYPE = 5;

    public FinishGameMove() => type = TYPE;

    /// <summary>The whole match has ended with it.</summary>
    public bool finishSession { get; set; }
    public List<ClientUser> users { get; set; } = [];

    /// <summary>Ids of the users whose rating changed.</summary>
    public List<int> ratedUsers { get; set; } = [];

    public override long clientDuration() => 300;
}

public class FinishGameMoveSerializer(SerializersPool pool) : RecordSerializer<FinishGameMove>(FinishGameMove.TYPE, pool,
    new Fields<FinishGameMove>().inline(ClearBoxesMove.CLEAR_BOXES_MOVE_TYPE)
        .flag(m => m.finishSession, (m, v) => m.finishSession = v)
        .records(m => m.users, ';')
        .numbers(m => m.ratedUsers));
