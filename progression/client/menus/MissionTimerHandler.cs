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
        if (!timerHolder.activeInHierarchy || missionStatus is not { } status || activeGame.guiModel is not { } table)
        {
            return;
        }
        long left = status.mission.missionConstraints.timeLimitWithExtension() * SECOND_MS - table.timer.totalElapsed();
        if (left < 0 && !isTold)
        {
            isTold = true;
            inQueue.post(new LocalMissionUpdateMsg(status.mission, status.secondTry));
        }
        timerHolder.setText("time", RemainingTime.text(left));
    }
}
