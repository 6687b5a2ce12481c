namespace client;

/// <summary>What the table and its moves ask of the buttons of both games. Any thread.</summary>
public interface CrazyEightsInGameHandler
{
    /// <summary>The player has drawn and may now play or pass.</summary>
    void showPassAfterCardIsDrawn();
    void showSelectColor();
    void hideButtons();
}
