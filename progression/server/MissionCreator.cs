namespace core;

/// <summary>Makes daily missions of one game: with an objective of its own or, as a double creator, with two of others.</summary>
public abstract class MissionCreator(MissionObjectiveProcessorPool pool)
{
    private const int FIRST_SUPER_AVATAR = 10;
    private const int SUPER_AVATARS = 3;
    private const float ONE_SUPER_AVATAR = 0.7f;
    private const float TWO_SUPER_AVATARS = 0.85f;

    public abstract bool supportsDifficulty(float difficulty);

    public virtual bool isDouble() => false;

    public virtual LocalMission createMission(float difficulty, long validUntil) => throw new NotSupportedException();

    public virtual MissionObjective createObjective(float difficulty) => throw new NotSupportedException();

    /// <param name="singleCreators">Those of the same game, by the type of their objective.</param>
    public virtual LocalMission createDoubleMission(
        float difficulty, long validUntil, IReadOnlyDictionary<int, MissionCreator> singleCreators) =>
        throw new NotSupportedException();

    protected LocalMission createSingleMission(string gameType, int numPlayers, float difficulty, long validUntil) =>
        mission(gameType, numPlayers, difficulty, validUntil, createObjective(difficulty));

    /// <summary>Takes one of the pairs of objective types.</summary>
    protected LocalMission doubleMissionWithObjectives(
        long validUntil, float difficulty, int numPlayers, string gameType, List<(int first, int second)> allMissionPairs,
        IReadOnlyDictionary<int, MissionCreator> singleCreators)
    {
        (int first, int second) = allMissionPairs[Random.Shared.Next(allMissionPairs.Count)];
        return mission(gameType, numPlayers, difficulty, validUntil,
            singleCreators[first].createObjective(difficulty), singleCreators[second].createObjective(difficulty));
    }

    /// <summary>Grows with the difficulty from min to max, with a little chance.</summary>
    protected static int generateRandomNumber(float difficulty, int min, int max)
    {
        float noise = (Random.Shared.Next(5) - 2.5f) / 10;
        return Math.Clamp((int)MathF.Round((max - min) * difficulty + min + noise, MidpointRounding.ToEven), min, max);
    }

    /// <summary>4 or 6 seats.</summary>
    protected static int generateTeamNumPlayers(float difficulty) => 2 * generateRandomNumber(difficulty, 2, 3);

    private LocalMission mission(
        string gameType, int numPlayers, float difficulty, long validUntil, params List<MissionObjective> objectives) => new(pool)
    {
        generalInfo = new MissionGeneralInfo { difficulty = difficulty, validUntil = validUntil },
        gameInfo = new MissionGameInfo { gameType = gameType, numPlayers = numPlayers },
        missionConstraints = new MissionConstraints(),
        objectives = objectives,
        opponents = superAvatars(difficulty),
    };

    /// <summary>The hardest missions have up to two of the strongest opponents.</summary>
    private static List<string> superAvatars(float difficulty)
    {
        int drawn = difficulty > TWO_SUPER_AVATARS ? 2 : difficulty > ONE_SUPER_AVATAR ? 1 : 0;
        return [.. Enumerable.Range(0, drawn).Select(_ => FIRST_SUPER_AVATAR + Random.Shared.Next(SUPER_AVATARS)).Distinct()
            .Select(number => "character_" + number)];
    }
}
