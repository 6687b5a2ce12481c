using core;

namespace zorvane;

/// <summary>Asks for the next card of a winning line; the server also says how many cards must be given back before.</summary>
public class ZorvaneMagicMove : ZorvaneMove
{
    public const int TYPE = 1411;
    private const int SHOW_MS = 1000;

    public ZorvaneMagicMove() => type = TYPE;

    public int undos { get; set; }
    public int cardPlace { get; set; } = ZorvaneSolver.NO_PLACE;

    public override long clientDuration() => SHOW_MS;
}

public class ZorvaneMagicMoveSerializer(SerializersPool pool) : RecordSerializer<ZorvaneMagicMove>(ZorvaneMagicMove.TYPE, pool,
    new Fields<ZorvaneMagicMove>()
        .wrapped(ZorvaneMove.ZORVANE_MOVE_TYPE)
        .number(m => m.undos, (m, v) => m.undos = v)
        .number(m => m.cardPlace, (m, v) => m.cardPlace = v));
