using engine;

namespace client;

/// <summary>The line below the objectives of a mission that helps to reach them.</summary>
public static class MissionAdvice
{
    /// <returns>False when there is nothing to say.</returns>
    public static bool showAdvice(this SceneObject menu, LocalMissionStatus status)
    {
        EngineUtil.findObject(menu, "advice").setActive(status.advice.Length > 0);
        menu.setText("advice_text", status.advice);
        return status.advice.Length > 0;
    }
}
