namespace core;

/// <summary>The match gets another length or other rules.</summary>
public class ModifyGameMove : Move
{
    public const int TYPE = 9;

    public ModifyGameMove() => type = TYPE;

    public ModifyGameMove(int pointsToWin) : this() => this.pointsToWin = pointsToWin;

    public int pointsToWin { get; set; }
    public CardSettings? settings { get; set; }

    // what the table found to be new; told to the presentation, never sent
    public bool pointsToWinChanged { get; set; }
    public bool spyingChanged { get; set; }

    /// <summary>A rule that only this game has; it alone can tell which.</summary>
    public bool gameRulesChanged { get; set; }
}

public class ModifyGameMoveSerializer(SerializersPool pool) : RecordSerializer<ModifyGameMove>(ModifyGameMove.TYPE, pool,
    new Fields<ModifyGameMove>().inline(Move.MOVE_TYPE)
        .number(m => m.pointsToWin, (m, v) => m.pointsToWin = v)
        .record(m => m.settings, (m, v) => m.settings = v, mayBeMissing: true, optional: true));
