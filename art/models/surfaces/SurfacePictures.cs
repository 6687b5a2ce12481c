using SkiaSharp;

namespace art;

/// <summary>What covers the things of the table that change their look: colour surface, arrows, timer, and the plain tables.</summary>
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
        ["table/surface/red"] = () => felt(0xB04454, 0x943040, 0x682030),
        ["table/surface/blue"] = () => felt(0x4C78C0, 0x3860A4, 0x244478),
        ["table/surface/yellow"] = () => felt(0xD8B05C, 0xC0943C, 0x8C6828),
        ["table/surface/green"] = () => felt(0x4FA878, 0x388C62, 0x246048),
        ["table/surface/carpet_1"] = () => carpet(0x8C4A5C, 0xE0B070),
        ["table/surface/carpet_2"] = () => carpet(0x3F5C8C, 0x8CC4D0),
        ["table/surface/wood_1"] = () => planks(0xC08850, 0x94602F),
        ["table/surface/wood_2"] = () => planks(0x94603C, 0x683C24),
        ["table/surface/wood_3"] = () => planks(0xD8B488, 0xB08C60),
        ["table/surface/grass_1"] = () => speckled(0x7CB454, 0x5C9440, 0xA0D46C, 12),
        ["table/surface/grass_2"] = () => speckled(0x9CB04C, 0x7C9038, 0xC4D070, 12),
        ["table/surface/sand"] = () => speckled(0xE4C48C, 0xCCA468, 0xF4DCB0, 2),
        ["table/surface/stone"] = () => speckled(0x94949C, 0x74747C, 0xB4B4BC, 3),
        ["table/surface/scifi"] = scifi,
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

    private static SKBitmap felt(uint middle, uint cloth, uint edge) => RoundTable.paintFelt(new TableColors(middle, cloth, edge, 0, 0));

    private static SKBitmap carpet(uint cloth, uint thread) => paint(canvas =>
    {
        fill(canvas, Tint.mix(cloth, 0xFFFFFF, 0.1f), Tint.mix(cloth, 0, 0.2f));
        using SKPaint line = pen(thread, 5, 150);
        foreach (float radius in new[] { 60f, 150, 215, 236 })
        {
            canvas.DrawCircle(SIZE / 2f, SIZE / 2f, radius, line);
        }
        using var ink = new SKPaint { IsAntialias = true, Color = opaque(thread).WithAlpha(170) };
        using SKPath petal = Marks.of('G');
        for (int k = 0; k < 16; k++)
        {
            canvas.Save();
            canvas.RotateDegrees(k * 22.5f, SIZE / 2f, SIZE / 2f);
            canvas.Translate(SIZE / 2f, k % 2 == 0 ? 74 : 150);
            canvas.RotateDegrees(-45);
            canvas.Scale(k % 2 == 0 ? 22 : 15);
            canvas.DrawPath(petal, ink);
            canvas.Restore();
        }
    });

    private static SKBitmap planks(uint light, uint dark) => paint(canvas =>
    {
        const int count = 9;
        var random = new Random(3);
        for (int k = 0; k < count; k++)
        {
            float top = k * SIZE / (float)count;
            using var board = new SKPaint { Color = opaque(Tint.mix(light, dark, random.between(0, 0.35f))) };
            canvas.DrawRect(0, top, SIZE, SIZE / (float)count + 1, board);
            for (int grain = 0; grain < 7; grain++)
            {
                float y = top + random.between(4, SIZE / (float)count - 4);
                using SKPaint line = pen(dark, random.between(0.8f, 2), 70);
                canvas.DrawLine(random.between(-100, 300), y, random.between(200, 620), y + random.between(-3, 3), line);
            }
            using SKPaint joint = pen(Tint.mix(dark, 0, 0.35f), 3, 170);
            canvas.DrawLine(0, top, SIZE, top, joint);
        }
    });

    private static SKBitmap speckled(uint middle, uint dark, uint light, float length) => paint(canvas =>
    {
        var random = new Random(5);
        fill(canvas, middle, Tint.mix(middle, dark, 0.6f));
        using SKPaint one = pen(dark, 2.2f, 120);
        using SKPaint other = pen(light, 2.2f, 130);
        for (int k = 0; k < 2600; k++)
        {
            (float x, float y) = (random.between(0, SIZE), random.between(0, SIZE));
            canvas.DrawLine(x, y, x + random.between(-0.4f, 0.4f) * length, y - length, k % 2 == 0 ? one : other);
        }
    });

    private static SKBitmap scifi() => paint(canvas =>
    {
        fill(canvas, 0x2C4C7C, 0x141C3C);
        using SKPaint glow = pen(0x4FE0F0, 3, 150);
        using SKPaint faint = pen(0x4FE0F0, 1.5f, 60);
        for (int k = 0; k < 24; k++)
        {
            SKPoint way = Outline.at(1, k * 15);
            canvas.DrawLine(256 + way.X * 110, 256 + way.Y * 110, 256 + way.X * 250, 256 + way.Y * 250, faint);
        }
        foreach (float radius in new[] { 110f, 180, 240 })
        {
            canvas.DrawCircle(SIZE / 2f, SIZE / 2f, radius, glow);
        }
    });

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
