/*
 * Turns the time spent on a level into stars and into the texts beside them. The limits grow with
 * the number of places in all grids of the objective, and secondsFor() supplies the time, from
 * storage or from the running clock. processObjective() gives stars only for a completed
 * objective; otherwise its result text is the advice.
 */
using core;
using zorvane;

namespace client;

/// <summary>The faster the grids of a level are solved, the more stars.</summary>
public class DefaultZorvaneCalculator(ActiveGame activeGame) : LocalObjectiveCalculator(DefaultZorvaneObjectiveProcessor.DEFAULT_ZORVANE_OBJECTIVE_TYPE)
{
    // seconds for each place
    private const float THREE_STARS = 2.5f;
    private const float TWO_STARS = 3.5f;

    /// <summary>
    /// Stands for a time that is neither stored nor on a clock; the result text then falls back to
    /// the advice.
    /// </summary>
    private const int UNKNOWN_SECONDS = 5000;

    public override LocalObjectiveStatus processObjective(LocalMissionStatus missionStatus, MissionObjective objective, bool secondTry)
    {
        LocalObjectiveStatus status = defaultObjectiveStatus(missionStatus, objective, secondTry);
        int places = placesOf(objective), seconds = secondsFor(missionStatus);
        status.stars = status.completed ? stars(seconds, objective) : 0;
        // Names the last whole second that still earns the stars: 40 places have limits of 100 and
        // 140 seconds, shown as 1:39 and 2:19.
        status.advice = Loc.t("mission.zorvane.stars", clock(lastSecond(THREE_STARS * places)), clock(lastSecond(TWO_STARS * places)));
        status.resultText = status.completed && seconds < UNKNOWN_SECONDS
            ? Loc.t("mission.zorvane.time", clock(seconds), clock(lastSecond(THREE_STARS * places)))
            : status.advice;
        status.iconResource = "game_specific/zorvane/grid";
        return status;
    }

    /// <summary>Only when its time is over.</summary>
    public override bool isFailed(LocalMissionStatus missionStatus, LocalObjectiveStatus objectiveStatus) => false;

    public static int stars(int seconds, MissionObjective objective)
    {
        int places = placesOf(objective);
        // The limits themselves are too late: with 40 places, 99 seconds give three stars, 100
        // give two and 140 give one.
        return seconds < THREE_STARS * places ? 3 : seconds < TWO_STARS * places ? 2 : 1;
    }

    /// <summary>
    /// Empty places count too, and an objective of another type has 0.
    /// </summary>
    private static int placesOf(MissionObjective objective) =>
        (objective as MissionZorvaneObjective)?.playSequence.tables.Sum(table => table.cards.Count) ?? 0;

    /// <summary>Which is still less.</summary>
    private static int lastSecond(float seconds) => (int)MathF.Ceiling(seconds) - 1;

    private static string clock(int seconds) => TimeSpan.FromSeconds(seconds).ToString(@"m\:ss");

    /// <summary>As long as its table is in focus, the clock there counts; later what was stored.</summary>
    private int secondsFor(LocalMissionStatus status)
    {
        MissionConstraints used = status.mission.missionConstraints;
        int stored = status.secondTry ? used.secondTryTimeCompleted : used.timeCompleted;
        // A stored 0 means no time yet. The clock runs in milliseconds, so 99600 becomes 100
        // seconds.
        return stored > 0 ? stored : timerOf(status) is { } timer ? (int)MathF.Round(timer.totalElapsed() / 1000f) : UNKNOWN_SECONDS;
    }

    /// <summary>
    /// The clock belongs to the level in focus and would give any other level a wrong time.
    /// </summary>
    private MissionGuiTimer? timerOf(LocalMissionStatus status) => activeGame.missionId == status.missionId ? activeGame.guiModel?.timer : null;
}
