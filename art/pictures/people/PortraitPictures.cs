/*
 * Paints round avatars and offers each as a resource path with a function that paints it on
 * demand. The private painter cuts everything to a circle, fills the background, adds rays for the
 * characters and then moves and scales the canvas for the figure. The figure itself is drawn round
 * 0, so other callers of that method must place the canvas first. Its layers rely on painting
 * order alone: whatever comes later covers what came before.
 */
using SkiaSharp;

namespace art;

/// <summary>The faces of players and computers: one head, and what each person brings to it.</summary>
internal static class PortraitPictures
{
    private const float HALF = 100;

    /// <summary>Leaves room for hats.</summary>
    private const float FIGURE = 0.94f;
    /// <summary>
    /// In figure units the circle ends (200 - 107) / 0.94, or about 99, below the middle of the
    /// face.
    /// </summary>
    private const float DOWN = 7;

    private static readonly SKColor EYE = Palette.of(0x2B1A33);
    private static readonly SKColor LIPS = Palette.of(0x8E2F3C);

    /// <summary>A laugh, a smile and a grin, in turn.</summary>
    private static readonly Action<SKCanvas>[] MOUTHS =
    [
        canvas =>
        {
            canvas.fill("M-16 28C-8 33 8 33 16 28C14 44 -14 44 -16 28Z", LIPS);
            canvas.fill("M-13 29.5C-6 33 6 33 13 29.5L11 34L-11 34Z", SKColors.White);
        },
        canvas => canvas.line("M-13 31Q0 42 13 31", LIPS, 4.5f),
        canvas => canvas.line("M-11 34Q4 41 14 29", LIPS, 4.5f),
    ];

    /// <summary>
    /// File numbers start at 1 but mouths at 0, so avatar_4 has k = 3 and laughs like avatar_1.
    /// </summary>
    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        ("avatars/default", () => paint(People.NEWCOMER, 0, false)),
        .. People.NEIGHBOURS.Select((person, k) => ($"avatars/avatar_{k + 1}", (Func<SKBitmap>)(() => paint(person, k, false)))),
        .. People.CHARACTERS.Select((person, k) => ($"avatars/character_{k + 1}", (Func<SKBitmap>)(() => paint(person, k, true)))),
    ];

    private static SKBitmap paint(Person who, int mouth, bool isSpecial) => Brush.paint(HALF * 2, HALF * 2, canvas =>
    {
        using SKPath round = Brush.box(0, 0, HALF * 2, HALF * 2, HALF);
        canvas.inside(round, () =>
        {
            SKColor ground = Palette.of(who.ground);
            canvas.fill(round, Palette.mix(ground, SKColors.White, 0.45f), ground);
            if (isSpecial)
            {
                Rays.draw(canvas, HALF, HALF, HALF * 1.5f, SKColors.White.WithAlpha(60));
            }
            canvas.at(HALF, HALF + DOWN, FIGURE, 0, () => figure(canvas, who, mouth));
        });
    }, 2.5f);

    /// <summary>The head with all that it wears, round the middle of the face; the shoulders end 100 below.</summary>
    public static void figure(SKCanvas canvas, Person who, int mouth)
    {
        wear(canvas, who, worn => worn.behind);
        head(canvas, who);
        wear(canvas, who, worn => worn.onSkin);
        face(canvas, who);
        // The remainder lets any count of people share the mouths, but a negative number would
        // keep its sign and miss the array.
        MOUTHS[mouth % MOUTHS.Length](canvas);
        wear(canvas, who, worn => worn.inFront);
    }

    private static void wear(SKCanvas canvas, Person who, Func<Wear, Layer[]?> place)
    {
        // A wear without layers in this place adds nothing. The order of wears is kept, so a later
        // one covers an earlier one.
        foreach (Layer layer in who.wears.SelectMany(worn => place(worn) ?? []))
        {
            layer.draw(canvas, who);
        }
    }

    private static void head(SKCanvas canvas, Person who)
    {
        SKColor skin = Palette.of(who.skin);
        SKColor shade = shaded(skin);
        canvas.fill("M-16 40L16 40L18 70C10 80 -10 80 -18 70Z", shade);
        // The shirt hides the lower end of the neck, and the skin oval after it cuts the neckline
        // back out.
        canvas.oval(0, 118, 78, 53, Palette.of(who.shirt));
        canvas.oval(0, 66, 20, 12, skin);
        canvas.oval(-47, 6, 11, 14, shade);
        canvas.oval(47, 6, 11, 14, shade);
        // Comes last to cover the inner halves of the ears and the top of the neck.
        canvas.fill("M-47 -14C-47 -56 47 -56 47 -14L45 18C42 44 20 56 0 56C-20 56 -42 44 -45 18Z", skin);
    }

    private static void face(SKCanvas canvas, Person who)
    {
        SKColor brows = Palette.mix(Palette.of(who.hair), EYE, 0.35f);
        foreach (int side in new[] { -1, 1 })
        {
            canvas.oval(side * 27, 24, 10, 7, Palette.of(0xFF6B6B).WithAlpha(80));
            canvas.oval(side * 18, 6, 7.5f, 10, EYE);
            // The shift of 2.4 is not mirrored: the glints sit at -15.6 and 20.4, both to the
            // right, as from one light.
            canvas.ball(side * 18 + 2.4f, 2, 3, SKColors.White);
            canvas.at(side * 18, 0, 1, 0, () => canvas.line("M-9 -12Q0 -20 9 -12", brows, 4.5f));
        }
        canvas.oval(0, 17, 5, 4, shaded(Palette.of(who.skin)));
    }

    /// <summary>Warm, since skin in the shade is never grey.</summary>
    private static SKColor shaded(SKColor skin) => Palette.mix(skin.darker(0.88f), Palette.of(0xC8583C), 0.2f);
}
