using SkiaSharp;

namespace art;

/// <summary>The heads of the pets, as signs.</summary>
internal static class PetPictures
{
    private const float SIZE = 200;

    private static readonly SKColor DARK = Palette.of(0x3A1C2A);

    private static readonly (string name, uint fur, uint muzzle, Action<SKCanvas, SKColor> behind, Action<SKCanvas, SKColor> inFront)[] PETS =
    [
        ("Lion", 0xFFC45A, 0xFFE9C2, mane, (_, _) => { }),
        ("Tiger", 0xFF9A3C, 0xFFF3DC, roundEars, (canvas, _) =>
            canvas.line("M0 -58L0 -36M-20 -54L-16 -36M20 -54L16 -36M-58 0L-42 4M58 0L42 4", DARK, 8)),
        ("Elephant", 0x9DB2D0, 0x9DB2D0, (canvas, fur) =>
        {
            canvas.oval(-62, -4, 32, 42, fur.darker(0.82f));
            canvas.oval(62, -4, 32, 42, fur.darker(0.82f));
        }, (canvas, fur) => canvas.line("M0 14C0 50 6 66 30 60", fur.darker(0.88f), 22)),
        ("Giraffe", 0xFFCF66, 0xFFE9C2, (canvas, fur) =>
        {
            canvas.line("M-20 -50L-24 -80M20 -50L24 -80", fur.darker(0.7f), 10);
            roundEars(canvas, fur);
        }, (canvas, _) =>
        {
            canvas.ball(-34, -34, 10, Palette.of(0xC0752E));
            canvas.ball(30, -40, 12, Palette.of(0xC0752E));
            canvas.ball(0, -48, 7, Palette.of(0xC0752E));
        }),
        ("Hippo", 0xB08FC8, 0xD0B4E2, roundEars, (_, _) => { }),
        ("Crocodile", 0x5FBF5A, 0xA8E08A, (canvas, fur) =>
        {
            canvas.ball(-26, -50, 20, fur);
            canvas.ball(26, -50, 20, fur);
        }, (canvas, _) => canvas.fill("M-36 44L-28 56L-20 44ZM20 44L28 56L36 44Z", SKColors.White)),
    ];

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
        PETS.Select(pet => ("animals/icons/" + pet.name, (Func<SKBitmap>)(() => Brush.paint(SIZE, SIZE, canvas =>
            canvas.at(SIZE / 2, SIZE / 2 + 6, 1, 0, () =>
            {
                SKColor fur = Palette.of(pet.fur);
                pet.behind(canvas, fur);
                head(canvas, fur, Palette.of(pet.muzzle));
                pet.inFront(canvas, fur);
            }), 1.5f))));

    private static void head(SKCanvas canvas, SKColor fur, SKColor muzzle)
    {
        canvas.oval(0, 4, 62, 58, fur.darker(0.8f));
        canvas.oval(0, 0, 62, 58, fur);
        canvas.oval(0, 28, 42, 26, muzzle);
        canvas.oval(0, 14, 11, 8, DARK);
        canvas.line("M-14 32Q0 44 14 32", DARK, 5);
        foreach (int side in new[] { -1, 1 })
        {
            canvas.ball(side * 28, -8, 9, DARK);
            canvas.ball(side * 28 + 3, -12, 3.5f, SKColors.White);
        }
    }

    private static void roundEars(SKCanvas canvas, SKColor fur)
    {
        canvas.ball(-46, -42, 20, fur.darker(0.85f));
        canvas.ball(46, -42, 20, fur.darker(0.85f));
    }

    private static void mane(SKCanvas canvas, SKColor fur)
    {
        for (int tuft = 0; tuft < 12; tuft++)
        {
            (float y, float x) = MathF.SinCos(MathF.Tau * tuft / 12);
            canvas.ball(x * 62, y * 60, 24, Palette.of(0xC8682A));
        }
        roundEars(canvas, fur);
    }
}
