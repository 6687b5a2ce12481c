/*
 * Carries the request to open the spades without playing one; it adds no fields to those of
 * SpadesMove, and SpadesGame.breakTheSpades refuses it when the spades are open already.
 */
using core;

namespace spades;

/// <summary>Lets spades be led from now on.</summary>
public class SpadesBreakTheSpadesMove : SpadesMove
{
    public const int TYPE = 308;
    private const int SHOW_MS = 1000;

    public SpadesBreakTheSpadesMove() => type = TYPE;

    public SpadesBreakTheSpadesMove(int place) : this() => this.place = place;

    public override long clientDuration() => SHOW_MS;
}

public class SpadesBreakTheSpadesMoveSerializer(SerializersPool pool) : RecordSerializer<SpadesBreakTheSpadesMove>(
    SpadesBreakTheSpadesMove.TYPE, pool, new Fields<SpadesBreakTheSpadesMove>().inline(SpadesMove.SPADES_MOVE_TYPE));
