/*
 * Reads a colour rule of the theme once with parse and applies it with on, each time a frame's own
 * colour is known. A rule that starts from "face" keeps no fixed colour, so on takes the colour it
 * is given.
 */
using System.Globalization;

namespace engine;

/// <summary>
/// A colour of the theme file: a name or "#RRGGBB", then "+0.3" for lighter, "*0.8" for darker, "@0.5" for see-through.
/// "face" is the colour the frame was asked for.
/// </summary>
internal readonly record struct ThemeColor(Color? fixedColor, float lighter, float factor, float opacity)
{
    private static readonly char[] SIGNS = ['+', '*', '@'];

    public static ThemeColor parse(string text, IReadOnlyDictionary<string, Color> palette)
    {
        int end = text.IndexOfAny(SIGNS);
        string name = end < 0 ? text : text[..end];
        Color? color = name == "face" ? null
            : name.StartsWith('#') ? Color.parse(name)
            : palette.TryGetValue(name, out Color named) ? named
            : throw new FormatException($"there is no colour '{name}'");
        var made = new ThemeColor(color, 0, 1, 1);
        while (end >= 0)
        {
            // Each amount runs to the next sign: in "face+0.3*0.8" the signs at 4 and 8 enclose
            // "0.3". A repeated sign replaces its earlier amount.
            int next = text.IndexOfAny(SIGNS, end + 1);
            float amount = float.Parse(text.AsSpan(end + 1, (next < 0 ? text.Length : next) - end - 1), CultureInfo.InvariantCulture);
            made = text[end] switch
            {
                '+' => made with { lighter = amount },
                '*' => made with { factor = amount },
                _ => made with { opacity = amount },
            };
            end = next;
        }
        return made;
    }

    public Color on(Color face)
    {
        Color color = fixedColor ?? face;
        // White takes the colour's own opacity, so that lightening leaves it alone; darkening
        // comes after, whatever order the text had.
        color = Color.mix(color, Color.WHITE.withOpacity(color.a), lighter);
        return new Color(color.r * factor, color.g * factor, color.b * factor, color.a * opacity);
    }
}
