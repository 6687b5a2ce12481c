/*
 * Carries the new seat count and, through ClearBoxesMove, the flag for hiding the gathered cards.
 */
namespace core;

/// <summary>The table gets another number of seats.</summary>
public class ChangeNumPlayersMove : ClearBoxesMove
{
    public const int TYPE = 3;

    public ChangeNumPlayersMove() => type = TYPE;

    public ChangeNumPlayersMove(int numPlayers) : this() => this.numPlayers = numPlayers;

    public int numPlayers { get; set; }
}

/// <summary>
/// The count goes through seats, not number as other integers do; keep that on any change.
/// </summary>
public class ChangeNumPlayersMoveSerializer(SerializersPool pool) : RecordSerializer<ChangeNumPlayersMove>(ChangeNumPlayersMove.TYPE, pool,
    new Fields<ChangeNumPlayersMove>().inline(ClearBoxesMove.CLEAR_BOXES_MOVE_TYPE)
        .seats(m => m.numPlayers, (m, v) => m.numPlayers = v));
