using engine;

namespace client;

/// <summary>What a game shows of its points in the score menu. Main thread only.</summary>
public interface GameScoreMenu
{
    /// <summary>Adds its own scene, which fills the holder.</summary>
    void initialize(SceneObject holder);

    void localize();

    /// <param name="hasOpened">The menu has just been opened; else something has changed while it was.</param>
    /// <returns>The canvas units that it needs from top to bottom.</returns>
    int show(ClientModel table, bool hasOpened, bool isPortrait);
}
