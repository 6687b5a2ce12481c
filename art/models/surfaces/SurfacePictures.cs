/*
 * Paints square surface pictures and finds them by path; the dictionary holds painters, not
 * pictures, so a bitmap is made only when a found painter is called.
 */
using SkiaSharp;

namespace art;

/// <summary>What covers the things of the table that change their look.</summary>
internal static class SurfacePictures
{
    public const int SIZE = 512;

    internal readonly record struct Shade(uint color, uint light);

    private static readonly Dictionary<string, Func<SKBitmap>> BY_PATH = new()
    {
        ["table/color_material/select_color_red"] = () => plain(new(0xD4213D, 0xF45C72)),
        ["table/color_material/select_color_blue"] = () => plain(new(0x1F63D6, 0x5C9DF8)),
        ["table/color_material/select_color_yellow"] = () => plain(new(0xF5A800, 0xFFC83C)),
    };

    /// <summary>
    /// Null for a path without a painter.
    /// </summary>
    public static Func<SKBitmap>? find(string path) => BY_PATH.GetValueOrDefault(path);

    /// <summary>
    /// The light shade goes to the middle, the colour itself to the edge.
    /// </summary>
    public static SKBitmap plain(Shade shade) => paint(canvas => fill(canvas, shade.light, shade.color), 64);

    public static SKBitmap paint(Action<SKCanvas> draw, int size = SIZE)
    {
        var bitmap = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        // Painters work in 512 units whatever the size: 64 pixels give a scale of 0.125.
        canvas.Scale(size / (float)SIZE);
        draw(canvas);
        return bitmap;
    }

    public static void fill(SKCanvas canvas, uint middle, uint edge)
    {
        // The gradient ends 256 units from here; the corners lie beyond that and keep the edge
        // colour.
        var center = new SKPoint(SIZE / 2f, SIZE / 2f);
        using SKShader shader = SKShader.CreateRadialGradient(center, SIZE / 2f, [Palette.of(middle), Palette.of(edge)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(0, 0, SIZE, SIZE, paint);
    }
}
