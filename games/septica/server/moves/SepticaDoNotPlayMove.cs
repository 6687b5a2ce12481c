/*
 * Carries a pass, which adds no field to those of the base move.
 */
using core;

namespace septica;

/// <summary>The leader gives the trick away instead of cutting back.</summary>
public class SepticaDoNotPlayMove : SepticaMove
{
    public const int TYPE = 402;
    private const int SHOW_MS = 700;
    private const int SHOW_TRICK_MS = 2000;

    public SepticaDoNotPlayMove() => type = TYPE;

    /// <summary>
    /// A taker of 0 is a seat too, so only -1 gives the short time; a closed trick needs longer.
    /// </summary>
    public override long clientDuration() => moveCardsToTakenBox < 0 ? SHOW_MS : SHOW_TRICK_MS;
}

public class SepticaDoNotPlayMoveSerializer(SerializersPool pool) : RecordSerializer<SepticaDoNotPlayMove>(SepticaDoNotPlayMove.TYPE, pool,
    new Fields<SepticaDoNotPlayMove>().wrapped(SepticaMove.SEPTICA_MOVE_TYPE));
