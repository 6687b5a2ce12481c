using SkiaSharp;

namespace engine;

/// <summary>
/// Pictures of menus, painted into the sheet at the size they are shown, so that small icons stay clear. The pictures are
/// made on worker threads; until one is ready, nothing is shown in its place.
/// </summary>
internal static class PictureSheet
{
    private const float MUCH_SMALLER = 0.4f;

    /// <summary>A picture that nobody has shown for so long is made again when it is needed in another size.</summary>
    private const double KEPT_SECONDS = 5;

    private static readonly SKSamplingOptions SMOOTH = new(SKFilterMode.Linear);

    /// <summary>Five times as slow, and only of use for what gets much smaller.</summary>
    private static readonly SKSamplingOptions SMOOTH_WHEN_SMALL = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private static readonly Dictionary<string, Original> ORIGINALS = [];
    private static readonly Dictionary<(string path, int width, int height), (Slot slot, Original original)> SLOTS = [];
    private static int generation;
    private static double tidiedAt;

    /// <summary>False while a picture that was asked for is still being made.</summary>
    public static bool isComplete
    {
        get
        {
            lock (ORIGINALS)
            {
                return ORIGINALS.Values.All(original => original.making.IsCompleted);
            }
        }
    }

    public static Slot? get(string path, int width, int height)
    {
        if (generation != Sheet.generation)
        {
            SLOTS.Clear();
            generation = Sheet.generation;
        }
        if (SLOTS.TryGetValue((path, width, height), out (Slot slot, Original original) painted))
        {
            painted.original.usedAt = Application.seconds;
            return painted.slot;
        }
        Original original = prepare(path);
        if (!original.making.IsCompletedSuccessfully || original.making.Result is not { } picture)
        {
            return null;
        }
        // a picture that is larger than a page is painted smaller and stretched
        float fitting = Math.Min(1, (Sheet.SIDE - 2f) / Math.Max(width, height));
        Slot slot = order(picture, Math.Max(1, (int)(width * fitting)), Math.Max(1, (int)(height * fitting)));
        SLOTS[(path, width, height)] = (slot, original);
        return slot;
    }

    /// <summary>Has it made, so that it is there when it is first shown. Any thread.</summary>
    public static Original prepare(string path)
    {
        lock (ORIGINALS)
        {
            if (!ORIGINALS.TryGetValue(path, out Original? original))
            {
                ORIGINALS[path] = original = new Original(load(path));
            }
            original.usedAt = Application.seconds;
            return original;
        }
    }

    /// <summary>Between two frames: lets go of what is not shown any more.</summary>
    public static void tidy()
    {
        if (Application.seconds < tidiedAt + KEPT_SECONDS)
        {
            return;
        }
        tidiedAt = Application.seconds;
        lock (ORIGINALS)
        {
            foreach ((string path, Original original) in ORIGINALS)
            {
                if (original.making is { IsCompleted: true, Result: { } picture } && original.usedAt < tidiedAt - KEPT_SECONDS)
                {
                    picture.Dispose();
                    ORIGINALS.Remove(path);
                }
            }
        }
    }

    private static Task<SKImage?> load(string path)
    {
        return Resources.picture(path) is not { } make ? Task.FromResult<SKImage?>(null)
            : Resources.isSlow(path) ? Workshop.make(path, () => Workshop.paintInTurn(paint))
            : Workshop.make(path, paint);

        SKImage paint()
        {
            using SKBitmap made = make();
            // otherwise the image is a copy
            made.SetImmutable();
            return SKImage.FromBitmap(made);
        }
    }

    private static Slot order(SKImage picture, int width, int height) => Sheet.order(
        width, height, canvas => canvas.DrawImage(
            picture, new SKRect(0, 0, width, height), width < picture.Width * MUCH_SMALLER ? SMOOTH_WHEN_SMALL : SMOOTH));

    /// <summary>The picture at its own size.</summary>
    internal sealed class Original(Task<SKImage?> making)
    {
        public readonly Task<SKImage?> making = making;
        public double usedAt;
    }
}
