using core;

namespace spades;

/// <summary>Asks for the finished tricks of the running deal, and brings them.</summary>
public class SpadesHandsMove : SpadesMove
{
    public const int TYPE = 312;

    public SpadesHandsMove() => type = TYPE;

    public List<SpadesHand> hands { get; set; } = [];
}

public class SpadesHandsMoveSerializer(SerializersPool pool) : RecordSerializer<SpadesHandsMove>(SpadesHandsMove.TYPE, pool,
    new Fields<SpadesHandsMove>().wrapped(SpadesMove.SPADES_MOVE_TYPE).records(m => m.hands, '|'));
