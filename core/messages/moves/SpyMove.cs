/*
 * Carries the spying seat together with lists of positions, card boxes and shields.
 */
namespace core;

/// <summary>A seat looks into the others' cards for a moment.</summary>
public class SpyMove : Move
{
    public const int TYPE = 13;

    public SpyMove() => type = TYPE;

    public List<ClientCardBox> cards { get; set; } = [];
    public List<int> positions { get; set; } = [];
    public List<int> shields { get; set; } = [];

    /// <summary>The spying seat.</summary>
    public int place { get; set; }
}

/// <summary>
/// All three lists are parted by ';' and filled in place, since they come without setters. Only
/// shields, the last, is optional.
/// </summary>
public class SpyMoveSerializer(SerializersPool pool) : RecordSerializer<SpyMove>(SpyMove.TYPE, pool,
    new Fields<SpyMove>().inline(Move.MOVE_TYPE)
        .number(m => m.place, (m, v) => m.place = v)
        .numbers(m => m.positions, ';')
        .records(m => m.cards, ';')
        .numbers(m => m.shields, ';', optional: true));
