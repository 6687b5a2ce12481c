using core;

namespace spades;

/// <summary>Tells how many tricks a seat wants to take. From place -1 it tells that the bidding is open.</summary>
public class SpadesBidMove : SpadesMove
{
    public const int TYPE = 302;
    private const int SHOW_MS = 800;

    public SpadesBidMove() => type = TYPE;

    public SpadesBidMove(int place, int bid) : this() => (this.place, this.bid) = (place, bid);

    /// <summary>Tricks, 0 for nil, or <see cref="SpadesModel.BLIND_NIL"/>.</summary>
    public int bid { get; set; }

    public override long clientDuration() => SHOW_MS;
}

public class SpadesBidMoveSerializer(SerializersPool pool) : RecordSerializer<SpadesBidMove>(SpadesBidMove.TYPE, pool,
    new Fields<SpadesBidMove>().inline(SpadesMove.SPADES_MOVE_TYPE).number(m => m.bid, (m, v) => m.bid = v));
