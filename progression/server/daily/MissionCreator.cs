namespace core;

/// <summary>
/// Makes daily missions of one game: with one objective of one type, with two (<see cref="isDouble"/>), or a whole day
/// at once (<see cref="isAllMissions"/>). Each kind overrides what it is asked for.
/// </summary>
public abstract class MissionCreator(MissionObjectiveProcessorPool pool)
{
    private const int FIRST_SUPER_AVATAR = 10;
    private const int SUPER_AVATARS = 3;
    private const float ONE_SUPER_AVATAR = 0.7f;
    private const float TWO_SUPER_AVATARS = 0.85f;
    private const int LEAST_OF_A_TEAM = 2;
    private const int MOST_OF_A_TEAM = 3;

    public abstract bool supportsDifficulty(float difficulty);

    public virtual LocalMission createMission(float difficulty, long validUntil) => throw new NotSupportedException();
    public virtual MissionObjective createObjective(float difficulty) => throw new NotSupportedException();

    /// <param name="singleCreators">Those of the same game, by type of mission.</param>
    public virtual LocalMission createDoubleMission(
        float difficulty, long validUntil, IReadOnlyDictionary<int, MissionCreator> singleCreators) => throw new NotSupportedException();

    /// <summary>The missions of a day as they shall be; they may be none.</summary>
    public virtual List<LocalMission> createAllMissions(long validUntil) => throw new NotSupportedException();

    public virtual bool isDouble() => false;
    public virtual bool isAllMissions() => false;

    /// <summary>The variant of the game that these missions need, if any.</summary>
    public virtual string additionalInfo() => "";

    protected LocalMission createSingleMission(string gameType, int numPlayers, float difficulty, long validUntil) =>
        mission(gameType, numPlayers, difficulty, validUntil, additionalInfo(), createObjective(difficulty));

    /// <summary>Draws one of these pairs of mission types.</summary>
    protected LocalMission doubleMissionWithObjectives(
        long validUntil, float difficulty, int numPlayers, string gameType,
        IReadOnlyList<(int first, int second)> allMissionPairs, IReadOnlyDictionary<int, MissionCreator> singleCreators)
    {
        (int firstType, int secondType) = allMissionPairs[Random.Shared.Next(allMissionPairs.Count)];
        (MissionCreator first, MissionCreator second) = (singleCreators[firstType], singleCreators[secondType]);
        string variant = first.additionalInfo().Length > 0 ? first.additionalInfo() : second.additionalInfo();
        return mission(
            gameType, numPlayers, difficulty, validUntil, variant, first.createObjective(difficulty), second.createObjective(difficulty));
    }

    /// <summary>Grows with the difficulty from min to max, with a little chance.</summary>
    protected static int generateRandomNumber(float difficulty, int min, int max)
    {
        float noise = (Random.Shared.Next(5) - 2.5f) / 10;
        return Math.Clamp((int)MathF.Round((max - min) * difficulty + min + noise, MidpointRounding.ToEven), min, max);
    }

    /// <summary>Seats for two teams.</summary>
    protected static int generateTeamNumPlayers(float difficulty) =>
        2 * generateRandomNumber(difficulty, LEAST_OF_A_TEAM, MOST_OF_A_TEAM);

    private LocalMission mission(
        string gameType, int numPlayers, float difficulty, long validUntil, string variant, params List<MissionObjective> objectives) => new(pool)
    {
        generalInfo = new MissionGeneralInfo { difficulty = difficulty, validUntil = validUntil },
        gameInfo = new MissionGameInfo { gameType = gameType, numPlayers = numPlayers, additionalInfo = variant },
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
