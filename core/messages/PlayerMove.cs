namespace core;

/// <summary>A move made from a seat.</summary>
public class PlayerMove : Move
{
    public const int PLAYER_MOVE_TYPE = 32;

    public PlayerMove() => type = PLAYER_MOVE_TYPE;

    public int place { get; set; }
}

public class PlayerMoveSerializer(SerializersPool pool) : RecordSerializer<PlayerMove>(PlayerMove.PLAYER_MOVE_TYPE, pool,
    new Fields<PlayerMove>().inline(Move.MOVE_TYPE).number(m => m.place, (m, v) => m.place = v));
