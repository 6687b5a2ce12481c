using core;

namespace septica;

/// <summary>Base of both moves; the server adds who took the trick and what was dealt after it.</summary>
public class SepticaMove : PlayerMove
{
    public const int SEPTICA_MOVE_TYPE = 400;

    public SepticaMove() => type = SEPTICA_MOVE_TYPE;

    /// <summary>1 when cards were dealt.</summary>
    public int containsCards { get; set; }

    /// <summary>The seat that took the trick, or -1 while it goes on.</summary>
    public int moveCardsToTakenBox { get; set; } = -1;

    public List<string> dealtCards0 { get; } = [];
    public List<string> dealtCards1 { get; } = [];
}

public class SepticaMoveSerializer(SerializersPool pool) : RecordSerializer<SepticaMove>(SepticaMove.SEPTICA_MOVE_TYPE, pool,
    new Fields<SepticaMove>()
        .wrapped(PlayerMove.PLAYER_MOVE_TYPE)
        .number(m => m.containsCards, (m, v) => m.containsCards = v)
        .number(m => m.moveCardsToTakenBox, (m, v) => m.moveCardsToTakenBox = v)
        .cards(m => m.dealtCards0)
        .cards(m => m.dealtCards1));
