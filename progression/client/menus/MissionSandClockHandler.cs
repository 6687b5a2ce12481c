/*
 * Shows the attempts left as a number and as sand in two images; initialize must have found the
 * clock before processStatus fills it.
 */
using engine;

namespace client;

/// <summary>The hour-glass: how many moves or matches are left.</summary>
public class MissionSandClockHandler
{
    private SceneObject sandClock = null!;

    public void initialize(SceneObject menu) => sandClock = EngineUtil.findObject(menu, "sand_clock");

    public void processStatus(LocalMissionStatus status)
    {
        sandClock.setActive(status.mission.missionConstraints.hasMaxAttempts());
        if (sandClock.activeSelf)
        {
            int left = Math.Max(0, status.maxAttempts - status.attempts);
            // With 10 allowed and 4 used, the top gets 0.6 and the bottom 0.4. Without a limit
            // maxAttempts is 0, but then the clock is inactive and nothing is divided.
            float share = (float)left / status.maxAttempts;
            sandClock.setText("attempts", left.ToString());
            EngineUtil.findObject(sandClock, "top_fill").get<Image>()!.fillAmount = share;
            EngineUtil.findObject(sandClock, "bottom_fill").get<Image>()!.fillAmount = 1 - share;
        }
    }
}
