/*
 * Tells which user sits down where, and brings what he needs to go on playing: his cards, those of
 * team mates, the shield and the settings.
 */
namespace core;

/// <summary>A user takes a seat.</summary>
public class SeatOnPlaceMove : Move
{
    public const int TYPE = 12;

    public SeatOnPlaceMove() => type = TYPE;

    /// <summary>The seat's own cards, for the user alone.</summary>
    public List<string> cards { get; set; } = [];
    public List<ClientCardBox> teamMatesCards { get; set; } = [];
    public int place { get; set; }
    public int userId { get; set; }
    public Shield shield { get; set; } = new();
    public CardSettings settings { get; set; } = new();
}

/// <summary>
/// Place, user and own cards are required; the three entries after them are optional and keep their
/// empty defaults unless something is set.
/// </summary>
public class SeatOnPlaceMoveSerializer(SerializersPool pool) : RecordSerializer<SeatOnPlaceMove>(SeatOnPlaceMove.TYPE, pool,
    new Fields<SeatOnPlaceMove>().inline(Move.MOVE_TYPE)
        .number(m => m.place, (m, v) => m.place = v)
        .number(m => m.userId, (m, v) => m.userId = v)
        .cards(m => m.cards)
        .records(m => m.teamMatesCards, ';', optional: true)
        .record(m => m.shield, (m, v) => m.shield = v, optional: true)
        .record(m => m.settings, (m, v) => m.settings = v, optional: true));
