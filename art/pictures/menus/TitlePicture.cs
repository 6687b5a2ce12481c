/*
 * Paints a game's name beside its mascot. mascot() and letters() can also be called on their own
 * to put the same pair on another canvas, as they get position and size from the caller.
 */
using engine;
using SkiaSharp;

namespace art;

/// <summary>The name of a game with the mascot.</summary>
internal static class TitlePicture
{
    private const float WIDTH = 1300;
    private const float HEIGHT = 290;
    private const float TILT = 4;
    private const float BLANK = 0.26f;

    private static readonly SKColor EDGE = Palette.of(0x3A1B63);

    public static SKBitmap paint(string name) => Brush.paint(WIDTH, HEIGHT, canvas =>
    {
        mascot(canvas, 120, HEIGHT / 2, 232);
        // Moved 95 to the right of the middle, as the mascot takes the left end.
        letters(canvas, name, WIDTH / 2 + 95, HEIGHT / 2 + 4, 164);
    });

    public static void mascot(SKCanvas canvas, float x, float y, float height) => Mascot.draw(canvas, x, y, height, EDGE, 0.12f);

    /// <summary>They dance, each turned the other way; all edges lie below all letters.</summary>
    public static void letters(SKCanvas canvas, string text, float middle, float y, float size)
    {
        float widthOf(char letter) => letter == ' ' ? size * BLANK : TextPainter.width(letter.ToString(), size);
        // The first pass draws letters with edges, the second without. In a single pass, the edge
        // of a letter would cover part of the one before.
        foreach (bool isEdge in new[] { true, false })
        {
            // Starts half the total width left of the middle. A space counts 0.26 of the size,
            // about 43 at 164, and takes its turn in the change of tilt.
            float x = middle - text.Sum(widthOf) / 2;
            for (int k = 0; k < text.Length; k++)
            {
                string letter = text[k].ToString();
                float width = widthOf(text[k]);
                canvas.at(x + width / 2, y, 1, k % 2 == 0 ? -TILT : TILT, () => TextPainter.draw(canvas, letter, 0, 0, size, Palette.CREAM,
                    edge: isEdge ? EDGE : default, edgeWidth: 16, drop: 16));
                x += width;
            }
        }
    }
}
