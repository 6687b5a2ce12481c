/*
 * Keeps the games' mission creators, single ones by game and objective type and double ones by
 * game, and draws a day's set from them. createMissions raises the difficulty step by step;
 * createMission picks a double creator for the harder ones where a game has one, and otherwise
 * randomCreator looks for a type not used yet. Creators have to be registered before missions are
 * asked for.
 */
namespace core;

/// <summary>Makes the missions of a day from the creators that the games register.</summary>
public class MissionsFactory(Timer timer)
{
    private const int MISSIONS = 8;
    /// <summary>
    /// Eight steps of 0.125 run from 0.125 to exactly 1.
    /// </summary>
    private const float DIFFICULTY_STEP = 0.125f;
    /// <summary>
    /// The comparison is strict: the fourth mission, at 0.5, is still a single one, and the fifth,
    /// at 0.625, is the first that can be double.
    /// </summary>
    private const float DOUBLE_ABOVE = 0.5f;
    private const int TREASURE_COINS = 50;
    private const int TRIES = 10;

    private readonly Dictionary<string, Dictionary<int, MissionCreator>> singleMissionCreators = [];
    private readonly Dictionary<string, MissionCreator> doubleMissionCreators = [];

    /// <param name="missionType">The type of the creator's objective; double creators have none.</param>
    public void registerCreator(string gameType, int missionType, MissionCreator creator)
    {
        if (creator.isDouble())
        {
            doubleMissionCreators[gameType] = creator;
            return;
        }
        if (!singleMissionCreators.TryGetValue(gameType, out Dictionary<int, MissionCreator>? creators))
        {
            singleMissionCreators[gameType] = creators = [];
        }
        creators[missionType] = creator;
    }

    /// <summary>
    /// Counts single creators only. One game with them is enough, and it keeps the list in
    /// randomCreator from being empty.
    /// </summary>
    public bool hasCreators(List<string> gameTypes) => gameTypes.Exists(singleMissionCreators.ContainsKey);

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
            // A mission with two objectives excludes neither of their types.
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
        List<string> withDoubles = gameTypes.FindAll(doubleMissionCreators.ContainsKey);
        if (difficulty > DOUBLE_ABOVE && withDoubles.Count > 0)
        {
            string gameType = withDoubles[Random.Shared.Next(withDoubles.Count)];
            // The indexer throws if the game has no single creators, so a game that registers a
            // double creator needs single ones too.
            return doubleMissionCreators[gameType].createDoubleMission(difficulty, validUntil, singleMissionCreators[gameType]);
        }
        return randomCreator(gameTypes, difficulty, excluded).createMission(difficulty, validUntil);
    }

    /// <summary>One that suits the difficulty and whose type the day lacks; after too many tries just any.</summary>
    private MissionCreator randomCreator(List<string> gameTypes, float difficulty, HashSet<int> excluded)
    {
        // Games without creators add nothing. Each creator has the same chance, so a game with
        // more of them is drawn more often.
        List<KeyValuePair<int, MissionCreator>> all =
            [.. gameTypes.SelectMany(gameType => singleMissionCreators.GetValueOrDefault(gameType) ?? [])];
        // Draws may repeat, so ten tries can miss a creator that would suit.
        for (int i = 0; i < TRIES; i++)
        {
            (int type, MissionCreator creator) = all[Random.Shared.Next(all.Count)];
            if (creator.supportsDifficulty(difficulty) && !excluded.Contains(type))
            {
                return creator;
            }
        }
        return all[Random.Shared.Next(all.Count)].Value;
    }
}
