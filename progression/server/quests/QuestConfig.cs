/*
 * Bundles the quests with a version and an order of names, which QuestManager reads, repairs and
 * compares with newer ones.
 */
namespace core;

/// <summary>All quests and their order.</summary>
public class QuestConfig : Serializable
{
    public const int TYPE = 828;

    public QuestConfig() => type = TYPE;

    public string configVersion { get; set; } = "";
    /// <summary>
    /// After reading, names without a quest are dropped and quests not named here are appended.
    /// </summary>
    public List<string> order { get; set; } = [];
    public List<Quest> quests { get; set; } = [];

    public Quest? findQuestByName(string name) => quests.Find(quest => quest.name == name);
}

public class QuestConfigSerializer(SerializersPool pool)
    : RecordSerializer<QuestConfig>(QuestConfig.TYPE, pool, new Fields<QuestConfig>()
        .text(q => q.configVersion, (q, v) => q.configVersion = v)
        .texts(q => q.order)
        .records(q => q.quests, '~'));
