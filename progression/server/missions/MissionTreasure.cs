/*
 * Holds the coins of a mission's chest and whether they were claimed; QuestManager builds a new
 * one for a redesigned level, with new coins but the old claimed mark.
 */
namespace core;

/// <summary>A chest of coins beside a mission.</summary>
public class MissionTreasure : Serializable
{
    public const int TYPE = 823;

    public MissionTreasure() => type = TYPE;

    public bool claimed { get; set; }
    public int coins { get; set; }
}

public class MissionTreasureSerializer(SerializersPool pool)
    : RecordSerializer<MissionTreasure>(MissionTreasure.TYPE, pool, new Fields<MissionTreasure>()
        .flag(m => m.claimed, (m, v) => m.claimed = v)
        .number(m => m.coins, (m, v) => m.coins = v));
