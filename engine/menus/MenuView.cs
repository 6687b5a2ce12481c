using SkiaSharp;

namespace engine;

/// <summary>Shows the menus above the scene and hands them the player's input. Both calls come once a frame.</summary>
public static class MenuView
{
    private const int SAMPLE_SIZE = 128;

    private static readonly DrawList LIST = new();
    private static readonly MenuDrawer DRAWER = new(LIST);
    private static readonly SheetPainter PAINTER = new();
    private static float paintedScale;

    /// <summary>False while pictures that a menu shows are still being painted.</summary>
    public static bool isComplete => PictureSheet.isComplete;

    /// <summary>Loads fonts, theme and painters on a worker thread, so that the first menu opens without a pause.</summary>
    public static Task prepareAhead() => Task.Run(() =>
    {
        using var picture = new SKBitmap(SAMPLE_SIZE, SAMPLE_SIZE);
        using var canvas = new SKCanvas(picture);
        Theme.current.frame("dialog")?.paint(canvas, SAMPLE_SIZE, SAMPLE_SIZE, FrameState.NORMAL);
        TextPainter.draw(canvas, "Play 8", SAMPLE_SIZE / 2f, SAMPLE_SIZE / 2f, 20, SKColors.White, true);
    });

    /// <summary>After <see cref="Pointer"/> was filled for this frame and before anything else reads it.</summary>
    public static void handleInput() => MenuInput.handle();

    /// <summary>Draws into the window, or into the picture that is drawn to right now.</summary>
    public static void draw() => PAINTER.paint(prepare());

    /// <summary>All the work up to the graphics card's; needs no window.</summary>
    internal static DrawList prepare()
    {
        if (sizeChanged())
        {
            Sheet.clear();
        }
        Sheet.tidy();
        Canvas.refreshLayout();
        DRAWER.drawAll();
        Sheet.paintOrders();
        return LIST;
    }

    private static bool sizeChanged()
    {
        bool changed = paintedScale != Canvas.pixelsPerUnit;
        paintedScale = Canvas.pixelsPerUnit;
        return changed;
    }
}
