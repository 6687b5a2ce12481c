using core;
using engine;

namespace client;

/// <summary>Counts a mission's time down, and says when it is over.</summary>
public class MissionTimerHandler(ActiveGame activeGame, InQueue inQueue)
{
    private const int SECOND_MS = 1000;

    private SceneObject timerHolder = null!;
    private LocalMissionStatus? missionStatus;
    private bool isTold;

    public void initialize(SceneObject menu) => timerHolder = EngineUtil.findObject(menu, "status_timer");

    public void processStatus(LocalMissionStatus status)
    {
        (missionStatus, isTold) = (status, status.failed);
        timerHolder.setActive(status.mission.missionConstraints.hasTimeLimit());
    }

    public void updateTimer()
    {
        if (!timerHolder.activeInHierarchy || missionStatus is not { } status)
        {
            return;
        }
        // until the table of a new try is there, the clock of the last one is still to be seen
        long elapsed = activeGame is { clientModel.userHasLeft: false, guiModel: { } table } ? table.timer.totalElapsed() : 0;
        long left = status.mission.missionConstraints.timeLimitWithExtension() * SECOND_MS - elapsed;
        if (left < 0 && !isTold)
        {
            isTold = true;
            inQueue.post(new LocalMissionUpdateMsg(status.mission, status.secondTry));
        }
        timerHolder.setText("time", RemainingTime.text(left));
    }
}
