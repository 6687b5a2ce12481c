namespace core;

/// <summary>A move made from a seat.</summary>
public class PlayerMove : Move
{
    public const int PLAYER_MOVE_TYPE = 32;

    public PlayerMove() => type = PLAYER_MOVE_TYPE;

    public int place { get; set; }

    // what the client notes of a move that it shows before the server has answered; never sent

    /// <summary>The client's own copy, ahead of the answer.</summary>
    public bool speculated { get; set; }

    /// <summary>The answer to a copy that is shown already: no card moves any more.</summary>
    public bool isShown { get; set; }
}

public class PlayerMoveSerializer(SerializersPool pool) : RecordSerializer<PlayerMove>(PlayerMove.PLAYER_MOVE_TYPE, pool,
    new Fields<PlayerMove>().inline(Move.MOVE_TYPE).number(m => m.place, (m, v) => m.place = v));
