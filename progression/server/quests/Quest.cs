/*
 * Describes one quest with its levels, its price and the quest it depends on, and stores them as
 * one record. QuestManager checks these values before a quest is used.
 */
namespace core;

/// <summary>A road of missions.</summary>
public class Quest : Serializable
{
    public const int TYPE = 827;

    public Quest() => type = TYPE;

    public string name { get; set; } = "";
    public string prefab { get; set; } = "";
    public int number { get; set; }
    /// <summary>
    /// From one level to the next questOrderNumber may rise by 1 at most: 1, 2 passes, 1, 3
    /// doesn't.
    /// </summary>
    public List<LocalMission> missions { get; set; } = [];

    /// <summary>The quest to pass first; empty for none.</summary>
    public string dependsOn { get; set; } = "";

    public int coinsToUnlock { get; set; }
}

public class QuestSerializer(SerializersPool pool) : RecordSerializer<Quest>(Quest.TYPE, pool, new Fields<Quest>()
    .text(q => q.name, (q, v) => q.name = v)
    .text(q => q.prefab, (q, v) => q.prefab = v)
    .number(q => q.number, (q, v) => q.number = v)
    .records(q => q.missions, ';')
    .text(q => q.dependsOn, (q, v) => q.dependsOn = v, optional: true)
    .number(q => q.coinsToUnlock, (q, v) => q.coinsToUnlock = v, optional: true));
