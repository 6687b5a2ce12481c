namespace core;

/// <summary>Makes the missions of a day from the creators that the games register.</summary>
public class MissionsFactory(Timer timer)
{
    private const int MISSIONS = 8;
    private const float DIFFICULTY_STEP = 0.125f;
    private const float DOUBLE_ABOVE = 0.5f;
    private const int TREASURE_COINS = 50;
    private const int TRIES = 10;

    private readonly Dictionary<string, (IReadOnlyList<SingleMissionCreator> singles, MissionCreator doubles)> creators = [];

    /// <param name="doubles">Makes the harder missions, with two objectives.</param>
    public void registerCreators(string gameType, IReadOnlyList<SingleMissionCreator> singles, MissionCreator doubles) =>
        creators[gameType] = (singles, doubles);

    public bool hasCreators(List<string> gameTypes) => gameTypes.Exists(creators.ContainsKey);

    /// <summary>Eight missions, each harder than the one before, valid until midnight; the last one has a treasure.</summary>
    public List<LocalMission> createMissions(List<string> gameTypes)
    {
        if (!hasCreators(gameTypes))
        {
            throw new InvalidOperationException($"nobody makes missions for '{string.Join(' ', gameTypes)}'");
        }
        long validUntil = (timer.today() + 1) * Timer.DAY_MS;
        var missions = new List<LocalMission>();
        var excluded = new HashSet<int>();
        for (int i = 0; i < MISSIONS; i++)
        {
            LocalMission mission = createMission(gameTypes, (i + 1) * DIFFICULTY_STEP, validUntil, excluded);
            mission.generalInfo.questId = LocalMission.DAILY_PREFIX + i;
            if (mission.objectives is [var only])
            {
                excluded.Add(only.objectiveType);
            }
            missions.Add(mission);
        }
        missions[^1].generalInfo.treasure = new MissionTreasure { coins = TREASURE_COINS };
        return missions;
    }

    private LocalMission createMission(List<string> gameTypes, float difficulty, long validUntil, HashSet<int> excluded)
    {
        List<string> offered = gameTypes.FindAll(creators.ContainsKey);
        MissionCreator creator = difficulty > DOUBLE_ABOVE
            ? creators[offered[Random.Shared.Next(offered.Count)]].doubles
            : randomSingle([.. offered.SelectMany(gameType => creators[gameType].singles)], difficulty, excluded);
        return creator.createMission(difficulty, validUntil);
    }

    /// <summary>One that suits the difficulty and whose type the day lacks; after too many tries just any.</summary>
    private static SingleMissionCreator randomSingle(List<SingleMissionCreator> all, float difficulty, HashSet<int> excluded)
    {
        for (int i = 0; i < TRIES; i++)
        {
            SingleMissionCreator drawn = all[Random.Shared.Next(all.Count)];
            if (drawn.supportsDifficulty(difficulty) && !excluded.Contains(drawn.objectiveType))
            {
                return drawn;
            }
        }
        return all[Random.Shared.Next(all.Count)];
    }
}
