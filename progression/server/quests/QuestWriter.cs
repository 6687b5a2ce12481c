namespace core;

/// <summary>Writes the quests that a game's own tool designs.</summary>
public static class QuestWriter
{
    public const int LEVELS = 20;

    public static readonly string[] QUESTS = ["pirate", "city", "racing_city", "racing_desert", "racing_mountain"];

    private const int COINS_TO_UNLOCK = 100;
    private const int MORE_COINS = 50;

    /// <param name="level">Makes a level of a quest; both are counted from 0, and asked for in their order.</param>
    public static void write(GameRules game, string file, Func<int, int, LocalMission> level)
    {
        var config = new QuestConfig { configVersion = "1", order = [.. QUESTS] };
        for (int quest = 0; quest < QUESTS.Length; quest++)
        {
            config.quests.Add(new Quest
            {
                name = QUESTS[quest], prefab = QUESTS[quest], number = quest + 1, dependsOn = quest > 0 ? QUESTS[quest - 1] : "",
                coinsToUnlock = quest > 0 ? COINS_TO_UNLOCK + MORE_COINS * quest : 0,
                missions = [.. Enumerable.Range(0, LEVELS).Select(number => level(quest, number))],
            });
        }
        var serializer = new Serializer(new SerializersPool());
        LocalServerInitializer.initialize([game], serializer.serializersPool, new MissionsFactory(new Timer()));
        string text = serializer.encode(config);
        // a line for each level, so that a change shows which it concerns
        string lines = text.Replace($"{LocalMission.TYPE}[", $"\n{LocalMission.TYPE}[");
        if (serializer.encode(serializer.decode<QuestConfig>(lines)!) != text)
        {
            throw new FormatException("the text changes when it is read and written");
        }
        File.WriteAllText(file, lines);
    }
}
