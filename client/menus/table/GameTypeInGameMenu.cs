using engine;

namespace client;

/// <summary>What one game adds to the menu above its table: buttons, points, boosters.</summary>
public interface GameTypeInGameMenu
{
    string gameType { get; }

    /// <summary>Adds its own section.</summary>
    void initialize(SceneObject holder);

    /// <summary>Main thread, only while the menu is shown.</summary>
    void update();

    /// <summary>Any thread: whether the table in focus plays this game, and whether its own seat is on turn.</summary>
    void changeOnTurn(bool active, bool onTurn);

    /// <summary>Whole seconds that a seat has used of its turn.</summary>
    void setTimerValue(int gameId, int player, int seconds);

    void localize();
}
