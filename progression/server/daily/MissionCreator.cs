namespace core;

/// <summary>Makes daily missions of one game.</summary>
public abstract class MissionCreator(MissionObjectiveProcessorPool pool, string gameType)
{
    private const int FIRST_SUPER_AVATAR = 10;
    private const int SUPER_AVATARS = 3;
    private const float ONE_SUPER_AVATAR = 0.7f;
    private const float TWO_SUPER_AVATARS = 0.85f;

    protected string gameType { get; } = gameType;

    public abstract LocalMission createMission(float difficulty, long validUntil);

    public abstract int numPlayers(float difficulty);

    protected LocalMission mission(float difficulty, long validUntil, params List<MissionObjective> objectives) => new(pool)
    {
        generalInfo = new MissionGeneralInfo { difficulty = difficulty, validUntil = validUntil },
        gameInfo = new MissionGameInfo { gameType = gameType, numPlayers = numPlayers(difficulty) },
        missionConstraints = new MissionConstraints(),
        objectives = objectives,
        opponents = superAvatars(difficulty),
    };

    /// <summary>Grows with the difficulty from min to max, with a little chance.</summary>
    protected static int generateRandomNumber(float difficulty, int min, int max)
    {
        float noise = (Random.Shared.Next(5) - 2.5f) / 10;
        return Math.Clamp((int)MathF.Round((max - min) * difficulty + min + noise, MidpointRounding.ToEven), min, max);
    }

    /// <summary>The hardest missions have up to two of the strongest opponents.</summary>
    private static List<string> superAvatars(float difficulty)
    {
        int drawn = difficulty > TWO_SUPER_AVATARS ? 2 : difficulty > ONE_SUPER_AVATAR ? 1 : 0;
        return [.. Enumerable.Range(0, drawn).Select(_ => FIRST_SUPER_AVATAR + Random.Shared.Next(SUPER_AVATARS)).Distinct()
            .Select(number => "character_" + number)];
    }
}
