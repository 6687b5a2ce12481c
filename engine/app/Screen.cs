namespace engine;

/// <summary>The window's drawing surface in pixels; a minimised window keeps its last size.</summary>
public static class Screen
{
    public static int width { get; private set; } = 1280;
    public static int height { get; private set; } = 720;

    public static void resize(int newWidth, int newHeight)
    {
        if (newWidth > 0 && newHeight > 0 && (newWidth, newHeight) != (width, height))
        {
            (width, height) = (newWidth, newHeight);
            Canvas.layoutIsCurrent = false;
        }
    }

    /// <summary>Turns the window upright (true) or lying (false); null leaves it to the player.</summary>
    public static void requestShape(bool? upright)
    {
        if (upright is { } wanted && wanted != width < height)
        {
            GameWindow.turn();
        }
    }
}
