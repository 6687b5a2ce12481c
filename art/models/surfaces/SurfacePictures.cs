using SkiaSharp;

namespace art;

/// <summary>What covers the things of the table that change their look: colour surface, arrows, timer.</summary>
internal static class SurfacePictures
{
    private const int SIZE = 512;
    private const string EIGHTS = "game_specific/crazy_eights/";
    private static readonly SKColor CREAM = new(0xFFFFF8E9);

    private readonly record struct Shade(uint color, uint light);

    private static readonly Dictionary<char, Shade> COLORS = new()
    {
        ['Y'] = new(0xFFC21A, 0xFFDE6B), ['R'] = new(0xD4213D, 0xF45C72), ['G'] = new(0x34BD78, 0x7BE0AB), ['B'] = new(0x1F63D6, 0x5C9DF8),
        ['S'] = new(0x4A2E96, 0x8062D6),
    };

    private static readonly Dictionary<string, Func<SKBitmap>> BY_PATH = new()
    {
        ["table/color_material/select_color_red"] = () => plain(new(0xD4213D, 0xF45C72)),
        ["table/color_material/select_color_blue"] = () => plain(new(0x1F63D6, 0x5C9DF8)),
        ["table/color_material/select_color_yellow"] = () => plain(new(0xF5A800, 0xFFC83C)),
    };

    static SurfacePictures()
    {
        foreach ((char letter, Shade shade) in COLORS)
        {
            BY_PATH[$"{EIGHTS}color_surface/color_surface_{letter}"] = () => surface(letter, shade);
            BY_PATH[$"{EIGHTS}direction_arrow/direction_arrow_{letter}"] = () => plain(shade);
        }
    }

    public static Func<SKBitmap>? find(string path) => BY_PATH.GetValueOrDefault(path);

    /// <summary>Twelve marks near the edge, where the pile leaves them free.</summary>
    private static SKBitmap surface(char letter, Shade shade) => paint(canvas =>
    {
        const int marks = 12;
        const float middle = SIZE / 2f;
        fill(canvas, Tint.mix(shade.light, shade.color, 0.35f), Tint.mix(shade.light, shade.color, 0.8f));
        using var ink = new SKPaint { IsAntialias = true, Color = CREAM.WithAlpha(235) };
        using SKPath mark = Marks.of(letter);
        for (int k = 0; k < marks; k++)
        {
            canvas.Save();
            canvas.RotateDegrees(k * 360f / marks, middle, middle);
            canvas.Translate(middle, 40);
            canvas.Scale(23);
            canvas.DrawPath(mark, ink);
            canvas.Restore();
        }
        using SKPaint ring = pen(0xFFF8E9, 4, 120);
        canvas.DrawCircle(middle, middle, 180, ring);
    });

    private static SKBitmap plain(Shade shade) => paint(canvas => fill(canvas, shade.light, shade.color), 64);

    private static SKBitmap paint(Action<SKCanvas> draw, int size = SIZE)
    {
        var bitmap = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(size / (float)SIZE);
        draw(canvas);
        return bitmap;
    }

    private static void fill(SKCanvas canvas, uint middle, uint edge)
    {
        var center = new SKPoint(SIZE / 2f, SIZE / 2f);
        using SKShader shader = SKShader.CreateRadialGradient(center, SIZE / 2f, [opaque(middle), opaque(edge)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(0, 0, SIZE, SIZE, paint);
    }

    private static SKPaint pen(uint color, float width, byte opacity) => new()
    {
        IsAntialias = true, IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, Color = opaque(color).WithAlpha(opacity),
    };

    private static SKColor opaque(uint rgb) => new(rgb | 0xFF000000);
}
