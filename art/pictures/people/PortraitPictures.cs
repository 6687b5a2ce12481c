using SkiaSharp;

namespace art;

/// <summary>The faces of players and computers: one drawing with other hair, colours and extras for each.</summary>
internal static class PortraitPictures
{
    private const int AVATARS = 25;
    private const int CHARACTERS = 21;
    private const float SIZE = 200;

    private static readonly int[] WOMEN_AVATARS = [2, 4, 5, 8, 10, 12, 14, 17, 19, 22, 24];
    private static readonly int[] WOMEN_CHARACTERS = [1, 3, 5, 7, 9, 11, 14, 15, 16, 17, 19];

    private static readonly uint[] GROUNDS = [0x7FD3F0, 0xFFD27A, 0xC9B6FF, 0xA9E6B0, 0xFFB9B0, 0x9CE3DA, 0xF5C1E6];
    private static readonly uint[] SKINS = [0xF6C9A0, 0x9A5F3C, 0xFFD9BC, 0xD99A6C, 0xFBD3B4, 0x7A4A32];
    private static readonly uint[] HAIRS = [0x6B3A1E, 0x2B1A1A, 0xE8702A, 0x2A2038, 0xF2C14E];
    private static readonly uint[] SHIRTS = [0xFF8B1F, 0x2FA7A0, 0x34B25A, 0xEB4055, 0x7A4FD8, 0x2F86EB, 0xFFC233, 0xE0609A];

    private enum Hair { SHORT, CURLY, LONG, BUNS }

    private enum Extra { NONE, GLASSES, CAP, CROWN }

    private record Person(SKColor ground, SKColor skin, SKColor hair, SKColor shirt, Hair style, Extra extra);

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        ("avatars/default", () => paint(person(0, false, Extra.NONE))),
        .. Enumerable.Range(1, AVATARS).Select(number => ("avatars/avatar_" + number,
            (Func<SKBitmap>)(() => paint(person(number, WOMEN_AVATARS.Contains(number), number % 5 == 3 ? Extra.CAP : Extra.NONE))))),
        .. Enumerable.Range(1, CHARACTERS).Select(number => ("avatars/character_" + number,
            (Func<SKBitmap>)(() => paint(person(number + AVATARS + 4, WOMEN_CHARACTERS.Contains(number), extraOf(number)))))),
    ];

    private static Extra extraOf(int character) =>
        character is >= 10 and <= 12 ? Extra.CROWN : character % 3 == 0 ? Extra.GLASSES : Extra.NONE;

    private static Person person(int number, bool isWoman, Extra extra) => new(
        Palette.of(GROUNDS[number % GROUNDS.Length]), Palette.of(SKINS[number % SKINS.Length]), Palette.of(HAIRS[number % HAIRS.Length]),
        Palette.of(SHIRTS[number % SHIRTS.Length]), isWoman ? number % 2 == 0 ? Hair.LONG : Hair.BUNS : number % 3 == 0 ? Hair.CURLY : Hair.SHORT, extra);

    private static SKBitmap paint(Person who) => Brush.paint(SIZE, SIZE, canvas =>
    {
        using SKPath round = Brush.box(0, 0, SIZE, SIZE, SIZE / 2);
        canvas.inside(round, () =>
        {
            canvas.fill(round, Palette.mix(who.ground, SKColors.White, 0.45f), who.ground);
            canvas.at(SIZE / 2, SIZE / 2, 1, 0, () =>
            {
                hairBehind(canvas, who);
                head(canvas, who);
                hairInFront(canvas, who);
                extra(canvas, who.extra);
            });
        });
    }, 1.5f);

    private static void hairBehind(SKCanvas canvas, Person who)
    {
        switch (who.style)
        {
            case Hair.CURLY:
                canvas.oval(0, -8, 66, 62, who.hair);
                break;
            case Hair.LONG:
                canvas.fill("M-58 -10C-70 60 -60 84 -44 92L44 92C60 84 70 60 58 -10Z", who.hair);
                break;
            case Hair.BUNS:
                canvas.ball(-50, -52, 22, who.hair);
                canvas.ball(50, -52, 22, who.hair);
                break;
        }
    }

    private static void head(SKCanvas canvas, Person who)
    {
        SKColor shade = who.skin.darker(0.82f);
        canvas.fill("M-16 40L16 40L18 70C10 80 -10 80 -18 70Z", shade);
        canvas.oval(0, 118, 78, 53, who.shirt);
        canvas.oval(0, 66, 20, 12, who.skin);
        canvas.oval(-47, 6, 11, 14, shade);
        canvas.oval(47, 6, 11, 14, shade);
        canvas.fill("M-47 -14C-47 -56 47 -56 47 -14L45 18C42 44 20 56 0 56C-20 56 -42 44 -45 18Z", who.skin);
        foreach (int side in new[] { -1, 1 })
        {
            canvas.oval(side * 27, 24, 10, 7, Palette.of(0xFF6B6B).WithAlpha(80));
            canvas.oval(side * 18, 6, 7.5f, 10, Palette.of(0x2B1A33));
            canvas.ball(side * 18 + 2.4f, 2, 3, SKColors.White);
            canvas.at(side * 18, 0, 1, 0, () => canvas.line("M-9 -12Q0 -20 9 -12", who.hair.darker(0.8f), 4.5f));
        }
        canvas.oval(0, 17, 5, 4, shade);
        canvas.fill("M-16 28C-8 33 8 33 16 28C14 44 -14 44 -16 28Z", Palette.of(0x8E2F3C));
        canvas.fill("M-13 29.5C-6 33 6 33 13 29.5L11 34L-11 34Z", SKColors.White);
    }

    private static void hairInFront(SKCanvas canvas, Person who) => canvas.fill(who.style switch
    {
        Hair.SHORT => "M-54 2C-62 -64 -20 -80 12 -74C46 -76 62 -40 54 2C48 -14 44 -26 36 -32C14 -22 -14 -24 -32 -34C-42 -26 -48 -14 -54 2Z",
        Hair.CURLY => "M-50 -8C-60 -64 -16 -76 4 -74C40 -76 60 -44 50 -8C40 -30 20 -38 0 -36C-20 -38 -40 -30 -50 -8Z",
        Hair.LONG => "M-54 16C-64 -66 -10 -78 6 -72C46 -76 64 -30 54 16C50 -6 44 -22 28 -38C8 -20 -30 -14 -44 -18C-50 -8 -52 6 -54 16Z",
        _ => "M-50 -4C-56 -66 56 -66 50 -4C44 -26 30 -36 0 -36C-30 -36 -44 -26 -50 -4Z",
    }, who.hair);

    private static void extra(SKCanvas canvas, Extra extra)
    {
        switch (extra)
        {
            case Extra.GLASSES:
                canvas.ring(-18, 7, 15, Palette.INK, 4);
                canvas.ring(18, 7, 15, Palette.INK, 4);
                canvas.line("M-3 6L3 6", Palette.INK, 4);
                break;
            case Extra.CAP:
                canvas.fill("M-52 -22C-46 -78 46 -78 52 -22C20 -34 -20 -34 -52 -22Z", Palette.BLUE);
                canvas.fill("M-56 -20C-20 -38 40 -36 66 -16C40 -22 -20 -26 -56 -20Z", Palette.of(0x1B5DB4));
                break;
            case Extra.CROWN:
                using (SKPath crown = Brush.shape("M-38 -44L-44 -82L-20 -66L0 -90L20 -66L44 -82L38 -44C16 -52 -16 -52 -38 -44Z"))
                {
                    canvas.sticker(crown, Palette.GOLD, Palette.of(0x8A4B00), 3, 3);
                }
                canvas.ball(0, -62, 6, Palette.RED);
                break;
        }
    }
}
