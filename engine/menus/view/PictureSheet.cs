using SkiaSharp;

namespace engine;

/// <summary>
/// Pictures of menus, painted into the sheet at the size they are shown, so that small icons stay clear. The pictures are
/// made on worker threads; until one is ready, nothing is shown in its place.
/// </summary>
internal static class PictureSheet
{
    private const float MUCH_SMALLER = 0.4f;

    private static readonly SKSamplingOptions SMOOTH = new(SKFilterMode.Linear);

    /// <summary>Five times as slow, and only of use for what gets much smaller.</summary>
    private static readonly SKSamplingOptions SMOOTH_WHEN_SMALL = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private static readonly Dictionary<string, Task<SKImage?>> IMAGES = [];
    private static readonly Dictionary<(string path, int width, int height), Slot> SLOTS = [];
    private static int generation;

    /// <summary>False while a picture that was asked for is still being made.</summary>
    public static bool isComplete => IMAGES.Values.All(image => image.IsCompleted);

    public static Slot? get(string path, int width, int height)
    {
        if (generation != Sheet.generation)
        {
            SLOTS.Clear();
            generation = Sheet.generation;
        }
        if (SLOTS.TryGetValue((path, width, height), out Slot slot))
        {
            return slot;
        }
        if (!IMAGES.TryGetValue(path, out Task<SKImage?>? image))
        {
            IMAGES[path] = image = load(path);
        }
        if (!image.IsCompletedSuccessfully || image.Result is not { } picture)
        {
            return null;
        }
        // a picture that is larger than a page is painted smaller and stretched
        float fitting = Math.Min(1, (Sheet.SIDE - 2f) / Math.Max(width, height));
        slot = order(picture, Math.Max(1, (int)(width * fitting)), Math.Max(1, (int)(height * fitting)));
        SLOTS[(path, width, height)] = slot;
        return slot;
    }

    private static Task<SKImage?> load(string path) => Resources.picture(path) is not { } make
        ? Task.FromResult<SKImage?>(null)
        : Workshop.make(path, () =>
        {
            using SKBitmap made = make();
            return SKImage.FromBitmap(made);
        });

    private static Slot order(SKImage picture, int width, int height) => Sheet.order(
        width, height, canvas => canvas.DrawImage(
            picture, new SKRect(0, 0, width, height), width < picture.Width * MUCH_SMALLER ? SMOOTH_WHEN_SMALL : SMOOTH));
}
