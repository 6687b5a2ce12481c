/*
 * Names the card to take by its place on the grid.
 */
using core;

namespace zorvane;

/// <summary>Takes a card of the grid.</summary>
public class ZorvanePlayCardMove : ZorvaneMove
{
    public const int TYPE = 1402;
    private const int SHOW_MS = 1000;

    public ZorvanePlayCardMove() => type = TYPE;

    /// <summary>
    /// Counts from 0 through all places of the grid, empty ones included, and isn't checked here.
    /// </summary>
    public int cardPlace { get; set; }

    public override long clientDuration() => SHOW_MS;
}

public class ZorvanePlayCardMoveSerializer(SerializersPool pool) : RecordSerializer<ZorvanePlayCardMove>(ZorvanePlayCardMove.TYPE, pool,
    new Fields<ZorvanePlayCardMove>().wrapped(ZorvaneMove.ZORVANE_MOVE_TYPE).number(m => m.cardPlace, (m, v) => m.cardPlace = v));
