namespace core;

/// <summary>Makes the missions of a day from the creators that the games register.</summary>
public class MissionsFactory(Timer timer)
{
    private const int MISSIONS = 8;
    private const float DIFFICULTY_STEP = 0.125f;
    private const float DOUBLE_ABOVE = 0.5f;
    private const int TREASURE_COINS = 50;

    private readonly Dictionary<string, Dictionary<int, MissionCreator>> singleMissionCreators = [];
    private readonly Dictionary<string, MissionCreator> doubleMissionCreators = [];
    private readonly Dictionary<string, MissionCreator> allMissionsCreators = [];

    /// <param name="missionType">Of the missions with one objective; a day has each type once, if there are enough.</param>
    public void registerCreator(string gameType, int missionType, MissionCreator creator)
    {
        if (creator.isAllMissions())
        {
            allMissionsCreators[gameType] = creator;
        }
        else if (creator.isDouble())
        {
            doubleMissionCreators[gameType] = creator;
        }
        else
        {
            singleMissionCreators.TryAdd(gameType, []);
            singleMissionCreators[gameType][missionType] = creator;
        }
    }

    public bool hasCreators(List<string> gameTypes) =>
        gameTypes.Exists(singleMissionCreators.ContainsKey) || gameTypes.Take(1).Any(allMissionsCreators.ContainsKey);

    /// <summary>
    /// Eight missions, each harder than the one before, valid until midnight; the last one has a treasure. A game that
    /// makes whole days by itself is not interfered with.
    /// </summary>
    public List<LocalMission> createMissions(List<string> gameTypes)
    {
        if (!hasCreators(gameTypes))
        {
            throw new InvalidOperationException($"nobody makes missions for '{string.Join(' ', gameTypes)}'");
        }
        long validUntil = (timer.today() + 1) * Timer.DAY_MS;
        if (allMissionsCreators.TryGetValue(gameTypes[0], out MissionCreator? ofWholeDays))
        {
            return ofWholeDays.createAllMissions(validUntil);
        }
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
        List<string> withDoubles = difficulty > DOUBLE_ABOVE ? gameTypes.FindAll(doubleMissionCreators.ContainsKey) : [];
        if (withDoubles.Count > 0)
        {
            string gameType = withDoubles[Random.Shared.Next(withDoubles.Count)];
            return doubleMissionCreators[gameType].createDoubleMission(difficulty, validUntil, singleMissionCreators[gameType]);
        }
        KeyValuePair<int, MissionCreator>[] singles =
            [.. gameTypes.Where(singleMissionCreators.ContainsKey).SelectMany(gameType => singleMissionCreators[gameType])];
        return randomSingle(singles, difficulty, excluded).createMission(difficulty, validUntil);
    }

    /// <summary>One that suits the difficulty, if there is any, and of these one whose type the day lacks.</summary>
    private static MissionCreator randomSingle(KeyValuePair<int, MissionCreator>[] all, float difficulty, HashSet<int> excluded) => all
        .OrderByDescending(creator => creator.Value.supportsDifficulty(difficulty))
        .ThenBy(creator => excluded.Contains(creator.Key))
        .ThenBy(_ => Random.Shared.Next())
        .First().Value;
}
