using engine;

namespace client;

/// <summary>Shows above the table what it is played for. Main thread only.</summary>
public interface MissionStatusMenu
{
    void initialize(SceneObject menu);

    /// <summary>Each is only there at its own kind of table.</summary>
    void update();

    void localize();

    void fixedTick();
}
