using System.Numerics;
using engine;

namespace client;

/// <summary>What a game shows of its points in the score menu. Main thread only.</summary>
public interface GameScoreMenu
{
    /// <summary>A place of this name in the game's scene gets the end of a match; without one it stands above the points.</summary>
    const string MATCH_END = "match_end";

    /// <summary>Adds its own scene, which fills the holder.</summary>
    void initialize(SceneObject holder);

    void localize();

    /// <summary>It tells more of a duel than the table does.</summary>
    bool isForDuels => false;

    /// <summary>How wide the whole menu shall be, and how high its part in it, in canvas units. Asked before it is shown.</summary>
    Vector2 sizeFor(ClientModel table, bool isMatchOver, bool isPortrait);

    /// <param name="hasOpened">The menu has just been opened; else something has changed while it was.</param>
    void show(ClientModel table, bool hasOpened, bool isPortrait);
}
