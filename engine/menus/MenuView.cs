using SkiaSharp;

namespace engine;

/// <summary>Shows the menus above the scene and hands them the player's input. Both calls come once a frame.</summary>
public static class MenuView
{
    private const int SAMPLE_SIZE = 128;
    private const string ALL_MENUS = "menu";

    /// <summary>A menu that was just opened waits so long for its pictures; what takes longer follows.</summary>
    private const int LONGEST_WAIT_MS = 150;

    private static readonly DrawList LIST = new();
    private static readonly MenuDrawer DRAWER = new(LIST);
    private static readonly SheetPainter PAINTER = new();
    private static readonly ChangedArea SHOWN = new();
    private static readonly List<SceneObject> COMING = [];
    private static float paintedScale;
    private static bool isAwaited;

    /// <summary>False while pictures that a menu shows, or soon will, are still being painted.</summary>
    public static bool isComplete => PictureSheet.isComplete && COMING.Count == 0;

    /// <summary>True when the last frame showed everything that belongs to its menus.</summary>
    public static bool isShownWhole { get; private set; }

    /// <summary>
    /// While the window opens, has the first picture painted, and loads fonts, theme, painters and all menu files on worker
    /// threads.
    /// </summary>
    public static void prepareAhead(string firstPicture)
    {
        PictureSheet.prepare(firstPicture);
        Task.Run(() => MarkupFiles.get(ALL_MENUS));
        Task.Run(prepareTheme);
    }

    /// <summary>Has a menu painted that opens soon, hidden parts too, so that its first frame is whole and comes at once.</summary>
    public static void prepare(SceneObject menu)
    {
        if (GameWindow.isOpen)
        {
            preparePictures(menu);
            COMING.Add(menu);
        }
    }

    private static void preparePictures(SceneObject top)
    {
        if (top.get<Image>() is { sprite: { cameraPicture: 0 } sprite } && Theme.current.frame(sprite.name) == null)
        {
            PictureSheet.prepare(sprite.name);
        }
        foreach (SceneObject child in top.childSpan)
        {
            preparePictures(child);
        }
    }

    /// <summary>Orders all that the coming menus will show, letters and frames too, once their pictures are there.</summary>
    private static void rehearse()
    {
        foreach (SceneObject menu in COMING)
        {
            bool isOpen = menu.activeSelf;
            menu.setActive(true);
            Canvas.refreshLayout();
            DRAWER.drawAll();
            menu.setActive(isOpen);
        }
        COMING.Clear();
    }

    /// <summary>Another menu has opened: its first frame has all pictures that can be had soon.</summary>
    public static void showWhole() => isAwaited = true;

    private static void prepareTheme()
    {
        using var picture = new SKBitmap(SAMPLE_SIZE, SAMPLE_SIZE);
        using var canvas = new SKCanvas(picture);
        Theme.current.frame("dialog")?.paint(canvas, SAMPLE_SIZE, SAMPLE_SIZE, FrameState.NORMAL);
        TextPainter.draw(canvas, "Play 8", SAMPLE_SIZE / 2f, SAMPLE_SIZE / 2f, 20, SKColors.White, true);
    }

    /// <summary>After <see cref="Pointer"/> was filled for this frame and before anything else reads it.</summary>
    public static void handleInput() => MenuInput.handle();

    /// <summary>Once a frame: looks what the menus show, and gives the part of the window in which that has changed.</summary>
    internal static PixelBox collect()
    {
        if (COMING.Count > 0 && PictureSheet.isComplete)
        {
            rehearse();
        }
        DrawList list = prepare();
        if (isAwaited && !PictureSheet.isComplete)
        {
            SpinWait.SpinUntil(() => PictureSheet.isComplete, LONGEST_WAIT_MS);
            list = prepare();
        }
        isAwaited = false;
        isShownWhole = isShownWhole || PictureSheet.isComplete;
        list.report(SHOWN);
        return SHOWN.take();
    }

    /// <summary>What was collected, as far as it lies in this part of the window.</summary>
    internal static void draw(PixelBox part) => PAINTER.paint(LIST, part);

    /// <summary>All the work up to the graphics card's; needs no window.</summary>
    internal static DrawList prepare()
    {
        if (sizeChanged())
        {
            Sheet.clear();
        }
        Sheet.tidy();
        PictureSheet.tidy();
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
