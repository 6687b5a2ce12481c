/*
 * Carries a whole grid and tells how long the client needs to lay it out.
 */
using core;

namespace zorvane;

/// <summary>The table lays out the next grid.</summary>
public class ZorvaneTableCardsMove : ZorvaneMove
{
    public const int TYPE = 1401;
    private const int CARD_MS = 200;
    private const int AFTER_CARDS_MS = 1500;

    public ZorvaneTableCardsMove() => type = TYPE;

    public ZorvaneTableModel table { get; set; } = new();

    /// <summary>
    /// Empty places count too, though the client deals no card there. A grid of 20 places gets 200
    /// * 20 + 1500 = 5500 ms.
    /// </summary>
    public override long clientDuration() => CARD_MS * table.cards.Count + AFTER_CARDS_MS;
}

public class ZorvaneTableCardsMoveSerializer(SerializersPool pool) : RecordSerializer<ZorvaneTableCardsMove>(ZorvaneTableCardsMove.TYPE, pool,
    new Fields<ZorvaneTableCardsMove>().wrapped(ZorvaneMove.ZORVANE_MOVE_TYPE).record(m => m.table, (m, v) => m.table = v, mayBeMissing: true));
