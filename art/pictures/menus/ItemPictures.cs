/*
 * Paints boosters, gifts and chat faces as stickers in a square of 128. all pairs each path with a
 * function, which sticker makes from a drawing method that works around 0, 0; nothing is painted
 * until that function is called. The drawing methods build their pictures from back to front, so
 * the order of their calls decides what covers what. Coins come from CoinPicture. The round faces
 * start from head and, but for the laughing one, take their eyes from eyes.
 */
using SkiaSharp;

namespace art;

/// <summary>Boosters, gifts and faces to send: stickers that stand on buttons of any colour.</summary>
internal static class ItemPictures
{
    private const float SIZE = 128;
    private const float EDGE = 7;
    private const float DROP = 5;

    private static readonly SKColor DEEP = Suit.SUPER.deep;
    private static readonly SKColor MOUTH = Palette.of(0x6B2A1A);

    private readonly record struct Drink(string glass, uint top, uint bottom, uint slice);

    /// <summary>
    /// The three glasses share a rim at -18 and a foot at 44, and none is wider than 72, so that
    /// the same straw, slice and lights fit each of them.
    /// </summary>
    private const string TUMBLER = "M-28 -18L28 -18L21 44L-21 44Z";
    private const string BOWL = "M-36 -18L36 -18C34 14 14 20 5 22L5 38L20 44L-20 44L-5 38L-5 22C-14 20 -34 14 -36 -18Z";
    private const string TULIP = "M-24 -18L24 -18C14 -2 32 8 22 26C16 34 8 34 6 36L18 44L-18 44L-6 36C-8 34 -16 34 -22 26C-32 8 -14 -2 -24 -18Z";

    /// <summary>
    /// The place in this array becomes the number in the path, cocktail_0 to cocktail_4, so a drink
    /// put in between would renumber those after it.
    /// </summary>
    private static readonly Drink[] DRINKS =
    [
        new(TUMBLER, 0xFFC23C, 0xFF6B3C, 0xFF9A1F), new(BOWL, 0x7BE0AB, 0x1FA76A, 0xB6E04A), new(TULIP, 0xFF9AB8, 0xE0305C, 0xFFD34A),
        new(TUMBLER, 0x8FE4FF, 0x2F86EB, 0xFFE04A), new(BOWL, 0xD7A6FF, 0x7A4FD8, 0xFF7A8C),
    ];

    /// <summary>
    /// Numbered by place as well: emoji_0 is the thumb and emoji_5 the angry face.
    /// </summary>
    private static readonly Action<SKCanvas>[] FACES = [thumb, heart, laughing, astonished, sad, angry];

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        ("menu/items/shield", sticker(shield)),
        ("menu/items/kick", sticker(boot)),
        ("menu/items/spy", sticker(eye)),
        ("menu/items/coins_70", sticker(canvas => coins(canvas, "10", (-14, -14)))),
        ("menu/items/coins_200", sticker(canvas => coins(canvas, "50", (-22, 2), (22, 0), (0, -24)))),
        ("menu/items/coins_500", sticker(canvas => heap(canvas, (-26, 14), (26, 14), (0, -18)))),
        ("menu/items/coins_1500", sticker(chest)),
        ("menu/items/two_coins", sticker(canvas => heap(canvas, (-20, -8), (20, 8)))),
        ("menu/items/one_coin", sticker(canvas => heap(canvas, (0, 0)))),
        .. DRINKS.Select((drink, k) => ($"menu/elements/gifts/cocktail_{k}", sticker(canvas => glass(canvas, drink)))),
        .. FACES.Select((face, k) => ($"menu/chat/emoji_{k}", sticker(face))),
    ];

    public static Func<SKBitmap> sticker(Action<SKCanvas> draw) => () => Brush.centered(SIZE, draw, 3);

    /// <summary>For what is mighty: a sign on a golden star.</summary>
    public static Func<SKBitmap> star(Action<SKCanvas> sign) => sticker(canvas =>
    {
        // The star goes down first; sign then draws over it with the same 0, 0.
        CardSigns.star(canvas, 0, 1, 53, DEEP, 5, DROP);
        sign(canvas);
    });

    private static void shield(SKCanvas canvas)
    {
        using SKPath whole = Brush.shape("M0 -50C16 -38 32 -35 44 -35C46 8 30 36 0 50C-30 36 -46 8 -44 -35C-32 -35 -16 -38 0 -50Z");
        canvas.sticker(whole, Palette.CREAM, Palette.edgeOn(Palette.TEAL), EDGE, DROP);
        using SKPath field = Brush.shape("M0 -35C11 -27 22 -24 31 -23C32 6 21 25 0 36C-21 25 -32 6 -31 -23C-22 -24 -11 -27 0 -35Z");
        // Smaller than the shield by 13 to 15 on each side, which leaves a cream border.
        canvas.fill(field, Palette.of(0x4FD0C6), Palette.TEAL);
        canvas.fill("M0 -35C-11 -27 -22 -24 -31 -23C-32 6 -21 25 0 36Z", SKColors.White.WithAlpha(70));
    }

    private static void boot(SKCanvas canvas)
    {
        using SKPath leather = Brush.shape("M-22 -46L12 -46L12 -4C18 10 46 8 46 30L46 40L-24 40Z");
        canvas.sticker(leather, Palette.ORANGE, Palette.edgeOn(Palette.ORANGE), EDGE, DROP);
        canvas.line("M-18 -38L8 -38", Palette.CREAM, 12);
        canvas.line("M-20 38L43 38", Palette.of(0x7A3A14), 9);
        canvas.line("M2 -12L14 -14M5 0L18 -3", Palette.CREAM, 5);
        canvas.line("M-50 -20L-36 -20M-54 2L-38 2M-50 24L-38 24", Palette.CREAM, 7);
    }

    private static void coins(SKCanvas canvas, string number, params (float x, float y)[] pile)
    {
        foreach ((float x, float y) in pile)
        {
            // A single coin is drawn about 83 across, several 61 each, so that a pile fits the
            // square.
            CoinPicture.draw(canvas, x, y, pile.Length == 1 ? 0.68f : 0.5f);
        }
        CardSigns.number(canvas, number, 12, 20, 38, Palette.CREAM, DEEP, 6, 4);
    }

    /// <summary>
    /// The order of the pile matters: coins are 61 across and stand closer than that, so a later
    /// one overlaps those before it.
    /// </summary>
    private static void heap(SKCanvas canvas, params (float x, float y)[] pile)
    {
        foreach ((float x, float y) in pile)
        {
            CoinPicture.draw(canvas, x, y, 0.5f);
        }
    }

    private static void chest(SKCanvas canvas)
    {
        SKColor wood = Palette.of(0xB5652B);
        SKColor dark = Palette.of(0x5A2A10);
        using SKPath lid = Brush.shape("M-48 0C-50 -36 -36 -50 0 -50C36 -50 50 -36 48 0Z");
        using SKPath box = Brush.box(-52, 0, 104, 48, 9);
        canvas.sticker(lid, Palette.of(0x7A3E1A), dark, EDGE, 0);
        // Coins at y = 0 reach about 30 below the lid's lower edge; the clip cuts them off there.
        canvas.inside(lid, () => heap(canvas, (-24, 0), (24, 0), (0, -12)));
        // The box starts where the lid ends and covers the lid's lower edge, so it has to follow
        // lid and coins.
        canvas.sticker(box, wood, dark, EDGE, DROP);
        canvas.line("M-46 12L46 12", Palette.of(0xE0904A), 5);
        using SKPath hasp = Brush.box(-11, -4, 22, 28, 7);
        canvas.sticker(hasp, Palette.GOLD, dark, 3, 0);
        canvas.ball(0, 10, 4, dark);
    }

    private static void eye(SKCanvas canvas)
    {
        using SKPath white = Brush.shape("M-52 0C-30 -44 30 -44 52 0C30 44 -30 44 -52 0Z");
        canvas.sticker(white, Palette.CREAM, Palette.edgeOn(Palette.VIOLET), EDGE, DROP);
        canvas.ball(0, 0, 24, Palette.VIOLET);
        canvas.ball(0, 0, 12, Palette.NIGHT);
        canvas.ball(8, -9, 6, SKColors.White);
    }

    private static void glass(SKCanvas canvas, Drink drink)
    {
        SKColor deep = Palette.edgeOn(Palette.of(drink.bottom));
        // Straw and slice come before the glass, which hides the straw's lower end and part of the
        // slice.
        canvas.line("M4 0L20 -50L36 -54", deep, 14);
        canvas.line("M4 0L20 -50L36 -54", Palette.CREAM, 6);
        canvas.ball(-24, -24, 21, deep);
        canvas.ball(-24, -24, 15, Palette.of(drink.slice));
        canvas.line("M-24 -35L-24 -13M-35 -24L-13 -24", SKColors.White.WithAlpha(190), 3);
        using SKPath glass = Brush.shape(drink.glass);
        canvas.thick(glass, deep, EDGE, DROP);
        canvas.fill(glass, Palette.of(drink.top), Palette.of(drink.bottom));
        // The clip trims the upper stripe, 80 long, to the width of each glass.
        canvas.inside(glass, () =>
        {
            canvas.line("M-40 -16L40 -16", SKColors.White.WithAlpha(170), 8);
            canvas.line("M-15 -4L-12 26", SKColors.White.WithAlpha(130), 6);
        });
    }

    private static void thumb(SKCanvas canvas)
    {
        SKColor deep = Palette.edgeOn(Palette.BLUE);
        using SKPath hand = Brush.shape("M-14 -4L4 -44C18 -48 22 -34 12 -12L38 -12C50 -10 48 4 42 8C48 14 44 24 38 26C40 34 34 42 26 42L-14 40Z");
        using SKPath sleeve = Brush.box(-44, -10, 26, 54, 8);
        canvas.thick(sleeve, deep, EDGE, DROP);
        canvas.sticker(hand, Palette.of(0xFFD04A), deep, EDGE, DROP);
        // Filled after the hand, so that whatever part of the hand's edge falls on the sleeve is
        // covered again.
        canvas.fill(sleeve, Palette.of(0x5CA8FF), Palette.BLUE);
        canvas.line("M24 8L38 8M22 25L34 25", Palette.of(0xE09A1F), 4);
    }

    private static void heart(SKCanvas canvas)
    {
        Suit.RED.drawSticker(canvas, 0, 2, 47, Palette.of(0xFF4F6E), Suit.RED.deep, EDGE, DROP);
        canvas.line("M-32 -14C-32 -24 -26 -29 -18 -29", SKColors.White.WithAlpha(190), 8);
    }

    private static void laughing(SKCanvas canvas)
    {
        head(canvas, 0xFFE06B, 0xFFB81F);
        canvas.line("M-30 -8L-20 -17L-10 -8M10 -8L20 -17L30 -8", MOUTH, 7);
        using SKPath mouth = Brush.shape("M-28 6L28 6C28 42 -28 42 -28 6Z");
        canvas.fill(mouth, MOUTH);
        // The tongue's middle lies at 34 while the mouth ends near 33, so without the clip it
        // would hang out over the face.
        canvas.inside(mouth, () =>
        {
            canvas.oval(0, 34, 17, 11, Palette.of(0xFF6B7C));
            canvas.line("M-22 7L22 7", SKColors.White, 9);
        });
        canvas.ball(-41, 6, 9, Palette.of(0x5CC8FF));
        canvas.ball(41, 6, 9, Palette.of(0x5CC8FF));
    }

    private static void astonished(SKCanvas canvas)
    {
        head(canvas, 0xFFE06B, 0xFFB81F);
        eyes(canvas, -8, 8);
        canvas.line("M-28 -29Q-18 -37 -10 -31M28 -29Q18 -37 10 -31", MOUTH, 5);
        canvas.oval(0, 23, 11, 15, MOUTH);
    }

    private static void sad(SKCanvas canvas)
    {
        head(canvas, 0xFFE06B, 0xFFB81F);
        eyes(canvas, -4, 7);
        canvas.line("M-30 -20L-12 -27M30 -20L12 -27", MOUTH, 5);
        // y grows downwards: the curve's control point at 12 lies above its ends at 29, which
        // turns the corners of the mouth down.
        canvas.line("M-18 29Q0 12 18 29", MOUTH, 7);
        canvas.fill("M28 4C34 14 38 18 38 25C38 38 18 38 18 25C18 18 22 14 28 4Z", Palette.of(0x5CC8FF));
    }

    private static void angry(SKCanvas canvas)
    {
        head(canvas, 0xFF7A4F, 0xE03A3A);
        eyes(canvas, 0, 7);
        // The brows fall from -20 outside to -9 near the nose; in sad they rise towards it.
        canvas.line("M-32 -20L-9 -9M32 -20L9 -9", MOUTH, 8);
        canvas.line("M-16 28Q0 18 16 28", MOUTH, 7);
    }

    /// <summary>
    /// Has to be called before the features, which it would otherwise cover. The corner radius is
    /// half the side of the box, which makes it a circle.
    /// </summary>
    private static void head(SKCanvas canvas, uint top, uint bottom)
    {
        using SKPath round = Brush.box(-50, -50, 100, 100, 50);
        canvas.thick(round, Palette.edgeOn(Palette.of(bottom)), EDGE - 1, DROP);
        canvas.fill(round, Palette.of(top), Palette.of(bottom));
        canvas.line("M-38 -20A43 43 0 0 1 -20 -38", SKColors.White.WithAlpha(170), 7);
    }

    private static void eyes(SKCanvas canvas, float y, float radius)
    {
        foreach (int side in new[] { -1, 1 })
        {
            canvas.oval(side * 19, y, radius, radius * 1.3f, MOUTH);
            // Shifted by 2 to the right in both eyes, not mirrored, so that the light seems to
            // come from one side.
            canvas.ball(side * 19 + 2, y - 4, radius * 0.35f, SKColors.White);
        }
    }
}
