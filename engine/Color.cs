/*
 * Holds a colour as an immutable value, made from hex text or by deriving a new one from others.
 */
namespace engine;

/// <summary>Red, green, blue and opacity, each from 0 to 1.</summary>
public readonly record struct Color(float r, float g, float b, float a = 1)
{
    public static readonly Color WHITE = new(1, 1, 1);
    public static readonly Color BLACK = new(0, 0, 0);

    /// <summary>From "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color parse(string hex)
    {
        // Null fails the pattern, too, and ends in the same exception before Length is read.
        if (hex is not ['#', ..] || hex.Length is not (7 or 9))
        {
            throw new FormatException($"'{hex}' is no colour; write #RRGGBB or #RRGGBBAA");
        }
        // Index 1 of "#FF8000" reads "80", 128 / 255, about 0.5.
        float part(int index) => Convert.ToByte(hex.Substring(1 + index * 2, 2), 16) / 255f;
        return new Color(part(0), part(1), part(2), hex.Length == 9 ? part(3) : 1);
    }

    public Color withOpacity(float opacity) => this with { a = opacity };

    /// <summary>
    /// Share 0 gives from, 1 gives to; it isn't clamped, so 1.5 goes beyond to.
    /// </summary>
    public static Color mix(Color from, Color to, float share) => new(
        from.r + (to.r - from.r) * share,
        from.g + (to.g - from.g) * share,
        from.b + (to.b - from.b) * share,
        from.a + (to.a - from.a) * share);
}
