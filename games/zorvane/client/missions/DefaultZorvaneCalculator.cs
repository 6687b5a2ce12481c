using core;
using zorvane;

namespace client;

/// <summary>The faster the grids of a level are solved, the more stars.</summary>
public class DefaultZorvaneCalculator(ActiveGame activeGame) : LocalObjectiveCalculator(DefaultZorvaneObjectiveProcessor.DEFAULT_ZORVANE_OBJECTIVE_TYPE)
{
    // seconds for each place
    private const float THREE_STARS = 2.5f;
    private const float TWO_STARS = 3.5f;

    private const int UNKNOWN_SECONDS = 5000;

    public override LocalObjectiveStatus processObjective(LocalMissionStatus missionStatus, MissionObjective objective, bool secondTry)
    {
        LocalObjectiveStatus status = defaultObjectiveStatus(missionStatus, objective, secondTry);
        status.stars = status.completed ? stars(secondsFor(missionStatus), objective) : 0;
        status.iconResource = "game_specific/zorvane/grid";
        return status;
    }

    /// <summary>Only when its time is over.</summary>
    public override bool isFailed(LocalMissionStatus missionStatus, LocalObjectiveStatus objectiveStatus) => false;

    public static int stars(int seconds, MissionObjective objective)
    {
        int places = (objective as MissionZorvaneObjective)?.playSequence.tables.Sum(table => table.cards.Count) ?? 0;
        return seconds < THREE_STARS * places ? 3 : seconds < TWO_STARS * places ? 2 : 1;
    }

    /// <summary>As long as its table is in focus, the clock there counts; later what was stored.</summary>
    private int secondsFor(LocalMissionStatus status)
    {
        MissionConstraints used = status.mission.missionConstraints;
        int stored = status.secondTry ? used.secondTryTimeCompleted : used.timeCompleted;
        return stored > 0 ? stored : timerOf(status) is { } timer ? (int)MathF.Round(timer.totalElapsed() / 1000f) : UNKNOWN_SECONDS;
    }

    private MissionGuiTimer? timerOf(LocalMissionStatus status) => activeGame.missionId == status.missionId ? activeGame.guiModel?.timer : null;
}
