namespace core;

/// <summary>Keeps the missions up to date: those of yesterday go, those of today come.</summary>
/// <param name="games">The types of each share their missions.</param>
public class MissionsManager(
    MissionProcessorHelper helper, MissionPool missionPool, QuestManager questManager,
    IReadOnlyList<GameRules> games, NonFatalExceptionsRepo nonFatalExceptionsRepo, Timer timer)
{
    private const int CHECK_INTERVAL_MS = 1000;

    private static readonly Logger logger = new("MissionsManager");

    private readonly List<string>[] gameTypes = [.. games.Select(game => game.gameTypes.Select(type => type.gameType()).ToList())];

    private readonly Lock gate = new();
    private long lastCheck;

    /// <summary>At most once a second; nobody waits for a check that another thread makes.</summary>
    public void check()
    {
        if (!gate.TryEnter())
        {
            return;
        }
        try
        {
            if (timer.steadyMillis() - lastCheck > CHECK_INTERVAL_MS)
            {
                lastCheck = timer.steadyMillis();
                attempt(renew);
            }
        }
        finally
        {
            gate.Exit();
        }
    }

    /// <summary>Brings in the levels of quests that were loaded meanwhile.</summary>
    public void checkOnMainThread() => attempt(questManager.loadMissions);

    private void renew()
    {
        foreach (List<string> group in gameTypes)
        {
            helper.renewDailyMissions(group, timer.localMills());
        }
        missionPool.allMissions().ForEach(helper.checkGamesInMission);
    }

    private void attempt(Action step) => nonFatalExceptionsRepo.attempt(step, logger);
}
