using core;

namespace crazyeights;

/// <summary>Base of all moves of this game; the server adds what happened to the cards.</summary>
public class CrazyEightsMove : PlayerMove
{
    public const int CRAZY_EIGHTS_MOVE_TYPE = 104;
    private const int SHOW_MS = 1000;
    private const int REFILL_MS = 1000;

    public CrazyEightsMove() => type = CRAZY_EIGHTS_MOVE_TYPE;

    /// <summary>Played cards that were shuffled back into the stock.</summary>
    public List<string> addToDealBox { get; } = [];

    public List<CrazyEightsDraw> draws { get; } = [];

    protected long statusClientDuration() => SHOW_MS + (addToDealBox.Count > 0 ? REFILL_MS : 0);
}

public class CrazyEightsMoveSerializer(SerializersPool pool)
    : RecordSerializer<CrazyEightsMove>(CrazyEightsMove.CRAZY_EIGHTS_MOVE_TYPE, pool, new Fields<CrazyEightsMove>()
        .inline(PlayerMove.PLAYER_MOVE_TYPE)
        .cards(m => m.addToDealBox)
        .records(m => m.draws, ';'));
