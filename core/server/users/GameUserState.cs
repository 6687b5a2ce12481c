/*
 * Carries the plain values of one table membership, which GameUserStateSerializer reads and writes
 * through pairs of getter and setter. Both classes rely on the same TYPE number, so a new property
 * is stored only once it is listed there too.
 */
namespace core;

/// <summary>A table user as a stored record; remote servers write it.</summary>
public class GameUserState : Serializable
{
    public const int TYPE = 41;

    public GameUserState() => type = TYPE;

    public int id { get; set; } = -1;
    public long joined { get; set; }
    public bool isOperator { get; set; }
    public int seatOnPlace { get; set; } = -1;
    public int missedMoves { get; set; }
}

public class GameUserStateSerializer(SerializersPool pool) : RecordSerializer<GameUserState>(GameUserState.TYPE, pool,
    new Fields<GameUserState>()
        .number(s => s.id, (s, v) => s.id = v)
        .longNumber(s => s.joined, (s, v) => s.joined = v)
        .flag(s => s.isOperator, (s, v) => s.isOperator = v)
        .number(s => s.seatOnPlace, (s, v) => s.seatOnPlace = v)
        .number(s => s.missedMoves, (s, v) => s.missedMoves = v));
