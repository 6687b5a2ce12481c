namespace engine;

/// <summary>Moves the parts of a built figure. The figure's maker gives the motions; a state is one motion by name.</summary>
public sealed class Animator : Component
{
    public string state { get; private set; } = "";

    /// <summary>Starts the state from its beginning, also while the figure is hidden.</summary>
    public void play(string newState) => state = newState;
}
