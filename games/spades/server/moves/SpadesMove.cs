using core;

namespace spades;

/// <summary>Base of all moves of this game.</summary>
public class SpadesMove : PlayerMove
{
    public const int SPADES_MOVE_TYPE = 300;

    public SpadesMove() => type = SPADES_MOVE_TYPE;

    /// <summary>The seat that took the trick which this move completed, or -1.</summary>
    public int cardsTaker { get; set; } = -1;
}

public class SpadesMoveSerializer(SerializersPool pool) : RecordSerializer<SpadesMove>(SpadesMove.SPADES_MOVE_TYPE, pool,
    new Fields<SpadesMove>().inline(PlayerMove.PLAYER_MOVE_TYPE).number(m => m.cardsTaker, (m, v) => m.cardsTaker = v));
