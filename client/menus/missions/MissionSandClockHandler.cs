/*
 * Drives an hour-glass from a mission's status; initialize must find it before processStatus can
 * fill it.
 */
using engine;

namespace client;

/// <summary>Shows as an hour-glass how many matches or moves a mission has left.</summary>
public class MissionSandClockHandler
{
    private SceneObject sandClock = null!;

    public void initialize(SceneObject menu) => sandClock = EngineUtil.findObject(menu, "sand_clock");

    public void processStatus(LocalMissionStatus status)
    {
        int most = status.maxAttempts;
        sandClock.setActive(status.mission.missionConstraints.hasMaxAttempts());
        if (sandClock.activeSelf)
        {
            // The cast keeps the fraction: 3 of 4 attempts give 0.75, so the bottom is filled to
            // 0.75 and the top to 0.25. More attempts than allowed stay at 1.
            float used = Math.Clamp((float)status.attempts / most, 0, 1);
            sandClock.setText("attempts", Math.Max(0, most - status.attempts).ToString());
            EngineUtil.findObject(sandClock, "top_fill").get<Image>()!.fillAmount = 1 - used;
            EngineUtil.findObject(sandClock, "bottom_fill").get<Image>()!.fillAmount = used;
        }
    }
}
