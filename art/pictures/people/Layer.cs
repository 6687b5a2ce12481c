using SkiaSharp;

namespace art;

/// <summary>One painted shape of a portrait: SVG path data round the middle of the head, filled, or drawn with a pen.</summary>
internal readonly record struct Layer(string path, uint color, float pen = 0)
{
    // colours that each person brings
    public const uint HAIR = 0x01000000;
    public const uint SKIN = 0x02000000;
    public const uint SHIRT = 0x03000000;
    public const uint ACCENT = 0x04000000;

    // those that everybody wears
    public const uint INK = 0x3A2348;
    public const uint GOLD = 0xFFC233;
    public const uint CREAM = 0xFFF8E9;

    /// <summary>Added to one of the colours above: the same in the shade, or in the light.</summary>
    public const uint SHADED = 0x10000000;
    public const uint BRIGHT = 0x20000000;

    public static string ball(float x, float y, float radius) => oval(x, y, radius, radius);

    public static string oval(float x, float y, float radiusX, float radiusY) => FormattableString.Invariant(
        $"M{x - radiusX} {y}a{radiusX} {radiusY} 0 1 1 {radiusX * 2} 0a{radiusX} {radiusY} 0 1 1 {-radiusX * 2} 0Z");

    public void draw(SKCanvas canvas, Person who)
    {
        SKColor tone = (color & 0x0F000000) switch
        {
            HAIR => Palette.of(who.hair),
            SKIN => Palette.of(who.skin),
            SHIRT => Palette.of(who.shirt),
            ACCENT => Palette.of(who.accent),
            _ => Palette.of(color),
        };
        tone = (color & 0xF0000000) switch { SHADED => tone.darker(0.8f), BRIGHT => Palette.mix(tone, SKColors.White, 0.35f), _ => tone };
        if (pen > 0)
        {
            canvas.line(path, tone, pen);
        }
        else
        {
            canvas.fill(path, tone);
        }
    }
}
