namespace core;

/// <summary>A move after which the cards of every box lie in the deal box again.</summary>
public class ClearBoxesMove : Move
{
    public const int CLEAR_BOXES_MOVE_TYPE = 24;

    public ClearBoxesMove() => type = CLEAR_BOXES_MOVE_TYPE;

    /// <summary>The gathered cards become hidden ones.</summary>
    public bool anonimizeDealCards { get; set; }
}

public class ClearBoxesMoveSerializer(SerializersPool pool) : RecordSerializer<ClearBoxesMove>(ClearBoxesMove.CLEAR_BOXES_MOVE_TYPE, pool,
    new Fields<ClearBoxesMove>().inline(Move.MOVE_TYPE)
        .flag(m => m.anonimizeDealCards, (m, v) => m.anonimizeDealCards = v));
