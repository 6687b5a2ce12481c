/*
 * Paints the stickers for the ways to play. Those in all() need nothing from outside but the
 * avatars in Pictures, while withCards() shows cards of the current game and so gets them from the
 * caller. Both return functions made by sticker(), and avatars and cards are fetched when such a
 * function runs. Most shapes get their thick dark edge first and their colours after it, so that
 * the edge frames them from behind. card() and face() place finished pictures among the shapes.
 */
using SkiaSharp;

namespace art;

/// <summary>The ways to play on the start screen: stickers that stand on cards of any colour.</summary>
internal static class WayPictures
{
    private const float SIZE = 256;
    private const float EDGE = 7;
    private const float DROP = 6;

    private static readonly SKSamplingOptions SMOOTH = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    private static readonly SKColor BRASS = Palette.of(0x8A4B00);

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        ("menu/ways/quest", sticker(quest)),
        ("menu/ways/daily", sticker(calendar)),
        ("menu/ways/tour", sticker(cup)),
        ("menu/ways/race", sticker(racer)),
        ("menu/ways/friend", sticker(friends)),
        ("menu/ways/multi", sticker(globe)),
        ("menu/ways/team", sticker(team)),
    ];

    /// <param name="cards">Three of the game that is played, the uppermost last.</param>
    public static IEnumerable<(string, Func<SKBitmap>)> withCards(Func<SKBitmap>[] cards) =>
    [
        ("menu/ways/duel", sticker(canvas => duel(canvas, cards))),
        ("menu/ways/solo", sticker(canvas => solo(canvas, cards))),
    ];

    private static Func<SKBitmap> sticker(Action<SKCanvas> draw) => () => Brush.centered(SIZE, draw, 2.5f);

    private static void quest(SKCanvas canvas)
    {
        const string way = "M-52 108C56 96 -84 58 0 40C34 32 26 14 8 6";
        using SKPath hill = Brush.shape("M-106 84C-106 24 -62 -14 0 -14C62 -14 106 24 106 84C106 106 -106 106 -106 84Z");
        canvas.thick(hill, Palette.edgeOn(Palette.GREEN), EDGE, DROP);
        canvas.fill(hill, Palette.of(0xA4E07C), Palette.of(0x52B558));
        // The path starts below the hill and is clipped to it. Drawn at 32 and again at 21, it
        // keeps a darker border of 5.5 on both sides.
        canvas.inside(hill, () =>
        {
            canvas.line(way, Palette.of(0xC98F50), 32);
            canvas.line(way, Palette.of(0xFFF0CF), 21);
        });
        // These points follow the curve of the path by hand, so they have to move with it.
        foreach ((float x, float y) in new[] { (-14f, 90f), (-26, 62), (6, 38) })
        {
            canvas.ball(x, y, 7, Palette.RED);
        }
        // Last, since the star covers the upper end of the path.
        CardSigns.star(canvas, 6, -48, 58, BRASS, 6, DROP);
    }

    private static void calendar(SKCanvas canvas)
    {
        using SKPath sheet = Brush.box(-78, -70, 156, 156, 30);
        canvas.sticker(sheet, SKColors.White, Palette.edgeOn(Palette.BLUE), EDGE, DROP + 3);
        // The red strip is wider and higher than the sheet. The clip gives it the sheet's round
        // corners.
        canvas.inside(sheet, () => canvas.fill("M-80 -72L80 -72L80 -22L-80 -22Z", Palette.RED));
        foreach (int side in new[] { -1, 1 })
        {
            // Two rings reach over the sheet's upper edge at -70. The dark line is 8 wider than
            // the light one and so frames it.
            canvas.line(side * 38, -88, side * 38, -58, Palette.of(0x8C1B30), 15);
            canvas.line(side * 38, -88, side * 38, -60, Palette.CREAM, 7);
        }
        CardSigns.number(canvas, "8", 0, 32, 78, Palette.INK, default, 0, 0);
    }

    /// <summary>
    /// Drawn small and enlarged by 1.55, which also enlarges the edges: 5 becomes 7.75, near the
    /// EDGE of the other stickers.
    /// </summary>
    private static void cup(SKCanvas canvas) => canvas.at(0, -4, 1.55f, 0, () =>
    {
        const string handles = "M-32 -38C-66 -40 -62 4 -24 8M32 -38C66 -40 62 4 24 8";
        using SKPath bowl = Brush.shape("M-38 -52L38 -52C38 -8 24 20 8 26L8 40L-8 40L-8 26C-24 20 -38 -8 -38 -52Z");
        using SKPath foot = Brush.box(-32, 38, 64, 22, 9);
        // All dark edges come before all colours, so that bowl, foot and handles join without a
        // line between them. The handles keep (18 - 9) / 2 = 4.5 of their edge.
        canvas.line(handles, BRASS, 18);
        canvas.thick(bowl, BRASS, 5, 3);
        canvas.thick(foot, Palette.of(0x6B3412), 5, 3);
        canvas.line(handles, Palette.of(0xFFC93C), 9);
        canvas.fill(bowl, Palette.of(0xFFE58A), Palette.of(0xFFAE1A));
        canvas.fill(foot, Palette.of(0xB5651D));
        canvas.line(-24, -40, -21, -16, SKColors.White.WithAlpha(180), 6);
        CardSigns.number(canvas, "1", 2, -18, 30, Palette.CREAM, BRASS, 4, 2);
    });

    private static void duel(SKCanvas canvas, Func<SKBitmap>[] cards)
    {
        // Takes the first and the last card and leaves out the middle one. The bolt covers the gap
        // between them.
        card(canvas, cards[0], -50, -2, 100, -14);
        card(canvas, cards[2], 50, -2, 100, 14);
        using SKPath bolt = Brush.shape("M18 -104L-42 14L-6 14L-20 104L44 -22L8 -22L34 -104Z");
        canvas.thick(bolt, BRASS, EDGE, DROP);
        canvas.fill(bolt, Palette.of(0xFFF0A0), Palette.GOLD);
    }

    /// <summary>Before the flag of the finish.</summary>
    private static void racer(SKCanvas canvas)
    {
        using SKPath flag = Brush.shape("M-40 -96C-8 -112 24 -76 72 -92L72 -22C24 -6 -8 -42 -40 -26Z");
        // The pole is drawn twice, with the flag's edge in between. This way the light pole lies
        // over that edge and the flag's cloth over the pole.
        canvas.line(-44, -100, -44, 60, Palette.edgeOn(Palette.VIOLET), 18);
        canvas.thick(flag, Palette.edgeOn(Palette.VIOLET), EDGE, DROP);
        canvas.line(-44, -100, -44, 60, Palette.GOLD, 8);
        canvas.fill(flag, Palette.CREAM);
        canvas.inside(flag, () =>
        {
            // With five columns, an odd number, every second square gives a chequered pattern: 0,
            // 2 and 4 fill row 0, then 6 falls on column 1 and 8 on column 3 of row 1. An even
            // number of columns would give stripes.
            for (int square = 0; square < 20; square += 2)
            {
                (int column, int row) = (square % 5, square / 5);
                // The 5 by 4 squares of 24 reach from (-42, -104) to (78, -8), past the waving
                // flag on all sides, and the clip trims them.
                canvas.fill(FormattableString.Invariant($"M{-42 + column * 24} {-104 + row * 24}h24v24h-24Z"), Palette.NIGHT);
            }
        });
        using SKPath body = Brush.shape("M-102 50C-104 26 -88 16 -56 14L-30 -12C-20 -20 18 -20 28 -10L44 12C78 14 104 24 104 50C104 62 96 66 84 66L-84 66C-96 66 -102 62 -102 50Z");
        // The car follows the flag and hides the foot of the pole, which ends at 60.
        canvas.thick(body, Palette.edgeOn(Palette.RED), EDGE, DROP);
        canvas.fill(body, Palette.of(0xFF6B7E), Palette.RED);
        canvas.fill("M-24 12L-10 -6C0 -10 12 -10 20 -4L30 12Z", Palette.of(0xC8F0FF));
        canvas.line("M-92 42L94 42", Palette.CREAM, 9);
        foreach (int side in new[] { -1, 1 })
        {
            canvas.ball(side * 58, 68, 27, Palette.NIGHT);
            canvas.ball(side * 58, 68, 12, Palette.CREAM);
        }
    }

    private static void friends(SKCanvas canvas)
    {
        // The second face overlaps the first, and the suit's sticker lies on top.
        face(canvas, "avatar_12", -44, -10, 62);
        face(canvas, "avatar_23", 46, 20, 62);
        Suit.RED.drawSticker(canvas, 4, -74, 24, Palette.of(0xFF7A8C), Suit.RED.deep, 5, 4);
    }

    private static void globe(SKCanvas canvas)
    {
        using SKPath world = Brush.box(-90, -98, 180, 180, 90);
        canvas.thick(world, Palette.edgeOn(Palette.BLUE), EDGE, DROP);
        canvas.fill(world, Palette.of(0x8FE0FF), Palette.of(0x2C8FE0));
        // The lands reach beyond the globe, and the clip cuts them off at its rim.
        canvas.inside(world, () =>
        {
            foreach ((float x, float y, float width, float height) in new[]
                { (-54f, -46f, 46f, 30f), (-30, 2, 28, 40), (58, -22, 38, 52), (16, 72, 52, 20), (32, -86, 42, 16) })
            {
                canvas.oval(x, y, width, height, Palette.of(0x6BD26B));
            }
        });
        canvas.line("M-74 -30A78 78 0 0 1 -38 -74", SKColors.White.WithAlpha(190), 8);
        face(canvas, "avatar_1", -62, 58, 42);
        face(canvas, "avatar_2", 64, 58, 42);
    }

    private static void solo(SKCanvas canvas, Func<SKBitmap>[] cards)
    {
        card(canvas, cards[0], -50, 6, 112, -16);
        card(canvas, cards[1], 50, 6, 112, 16);
        // The third card is the uppermost, so it comes last, upright and larger than the two
        // behind it.
        card(canvas, cards[2], 0, -4, 130, 0);
    }

    private static void team(SKCanvas canvas)
    {
        // Two by two. With its rim, a face has a radius of 46 + 7 = 53, so neighbours 100 apart
        // overlap slightly and later ones lie on top.
        face(canvas, "character_2", -50, -46, 46);
        face(canvas, "character_5", 50, -46, 46);
        face(canvas, "character_1", -50, 58, 46);
        face(canvas, "avatar_13", 50, 58, 46);
    }

    private static void card(SKCanvas canvas, Func<SKBitmap> paint, float x, float y, float width, float degrees)
    {
        using SKBitmap face = paint();
        using SKImage image = SKImage.FromBitmap(face);
        // Keeps the proportions of the picture: 200 by 300 pixels at a width of 100 give a height
        // of 150.
        float height = width * face.Height / face.Width;
        canvas.at(x, y, 1, degrees, () => canvas.DrawImage(image, SKRect.Create(-width / 2, -height / 2, width, height), SMOOTH));
    }

    private static void face(SKCanvas canvas, string who, float x, float y, float radius)
    {
        using SKBitmap face = Pictures.find("avatars/" + who)!();
        using SKImage image = SKImage.FromBitmap(face);
        canvas.ball(x, y + 6, radius + 7, Palette.INK.WithAlpha(110));
        canvas.ball(x, y, radius + 7, SKColors.White);
        // Drawn as a square without a clip, so a face looks round only if its picture has empty
        // corners. The white disc shows 7 round it.
        canvas.DrawImage(image, SKRect.Create(x - radius, y - radius, radius * 2, radius * 2), SMOOTH);
    }
}
