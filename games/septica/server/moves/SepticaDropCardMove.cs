/*
 * Carries the hash of the played card along with the fields of the base move, which its serializer
 * wraps.
 */
using core;

namespace septica;

/// <summary>Plays a card.</summary>
public class SepticaDropCardMove : SepticaMove
{
    public const int TYPE = 401;
    private const int SHOW_MS = 1000;
    private const int SHOW_TRICK_MS = 2800;

    public SepticaDropCardMove() => type = TYPE;

    public string card { get; set; } = "";

    /// <summary>
    /// Lasts 1000 ms while the trick goes on, and 2800 ms once a seat, 0 included, has taken it.
    /// </summary>
    public override long clientDuration() => moveCardsToTakenBox < 0 ? SHOW_MS : SHOW_TRICK_MS;
}

public class SepticaDropCardMoveSerializer(SerializersPool pool) : RecordSerializer<SepticaDropCardMove>(SepticaDropCardMove.TYPE, pool,
    new Fields<SepticaDropCardMove>().wrapped(SepticaMove.SEPTICA_MOVE_TYPE).text(m => m.card, (m, v) => m.card = v));
