namespace engine;

/// <summary>Finds out which widget the pointer and the keys mean, and tells it.</summary>
internal static class MenuInput
{
    /// <summary>The button that is held down and would be clicked on release.</summary>
    public static Button? pressed { get; private set; }
    public static Button? hovered { get; private set; }

    public static void handle()
    {
    }
}
