namespace core;

/// <summary>Keeps the missions over a restart: one a line.</summary>
/// <param name="gameTypes">Those that can be played.</param>
public class MissionPersistence(
    MissionPool missionPool, Serializer serializer, KeyValueStore store, IReadOnlyCollection<CardModelConfig> gameTypes,
    NonFatalExceptionsRepo nonFatalExceptionsRepo)
{
    public const string STORAGE_KEY = "local_missions_key";

    /// <summary>Of an earlier version; only read.</summary>
    public const string OLD_STORAGE_KEY = "daily_missions_key";

    private static readonly Logger logger = new("MissionPersistence");

    /// <summary>What can't be read is reported and left out; all other missions return.</summary>
    public void loadMissionsOnStart()
    {
        string stored = store.getString(STORAGE_KEY);
        stored = stored.Length > 0 ? stored : store.getString(OLD_STORAGE_KEY);
        foreach (string line in stored.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            attempt(() =>
            {
                LocalMission mission = serializer.decodeStored<LocalMission>(line);
                MissionGameInfo game = mission.gameInfo;
                if (!gameTypes.Any(type => type.gameType() == game.gameType && type.isNumberOfPlayersValid(game.numPlayers)))
                {
                    throw new FormatException($"no table of '{game.gameType}' has {game.numPlayers} seats for the stored mission");
                }
                // its tables ended with the last run, and others have their ids now
                game.games.Clear();
                missionPool.addMission(mission);
            });
        }
    }

    /// <summary>Does nothing unless a mission has changed since the last time. Old ones only go when others come.</summary>
    public void persist(bool flushImmediately) => attempt(() =>
    {
        lock (LocalMission.LOCKER)
        {
            List<LocalMission> missions = missionPool.allMissions();
            if (missions.TrueForAll(mission => mission.isSaved))
            {
                return;
            }
            store.setString(STORAGE_KEY, string.Concat(missions.Select(mission => serializer.encode(mission) + '\n')));
            missions.ForEach(mission => (mission.isSaved, mission.isNewlyWon) = (true, false));
        }
        if (flushImmediately)
        {
            store.flush();
        }
    });

    /// <summary>The same, but only when one has been won.</summary>
    public void persistWins()
    {
        if (missionPool.allMissions().Exists(mission => mission.isNewlyWon))
        {
            persist(flushImmediately: true);
        }
    }

    private void attempt(Action step) => nonFatalExceptionsRepo.attempt(step, logger);
}
