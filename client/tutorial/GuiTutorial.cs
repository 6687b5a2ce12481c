using engine;

namespace client;

/// <summary>The tutorial of one game: numbered pages inside the tutorial menu. A game adds its own to the client.</summary>
public interface GuiTutorial
{
    /// <summary>Once: builds its view.</summary>
    void initialize(SceneObject instructions);

    void localize();

    /// <summary>From 0 on.</summary>
    void displayStep(int step);

    void hide();

    /// <summary>The page on show is the last one.</summary>
    bool isLastStep();
}
