/*
 * Paints square pictures of table surfaces, plus a decorated band to lay over them. One table
 * pairs each name with a function, so listing the names or paths paints nothing. Nearly all
 * surfaces go through the private painter, which puts 0 in the middle and the rim at 100; only the
 * felts start from a finished bitmap and bring their own scaling. Painters usually lay the ground
 * first, then patterns, then single things, as later strokes cover earlier ones. Those that use
 * chance have fixed seeds, so a picture comes out the same each time, but an added or removed
 * random call changes all that follows it.
 */
using SkiaSharp;

namespace art;

/// <summary>What the tables of the evening room are covered with. The middle is at 0, the rim at 100.</summary>
internal static class TabletopPictures
{
    private const string PATH = "table/surface/";
    private const int PIXELS = 1024;
    private const float RIM = 100;
    private const float GOLDEN_ANGLE = 137.5f;

    /// <summary>
    /// The names serve both as the end of the resource path and as the key for painting by name, so
    /// they must stay unique: a search stops at the first match.
    /// </summary>
    private static readonly (string name, Func<SKBitmap> paint)[] ALL =
    [
        ("red", () => felt(0xB04454, 0x943040, 0x682030, Suit.RED)),
        ("blue", () => felt(0x4C78C0, 0x3860A4, 0x244478, Suit.BLUE)),
        ("yellow", () => felt(0xD8B05C, 0xC0943C, 0x8C6828, Suit.YELLOW)),
        ("green", () => felt(0x4FA878, 0x388C62, 0x246048, Suit.GREEN)),
        ("carpet_1", () => carpet(0x8C4A5C, 0x6A3048, 0xE8BC7C, 0xF6DDB0)),
        ("carpet_2", () => carpet(0x3F5C8C, 0x2A3F6C, 0x8CC4D0, 0xF0D9A0)),
        ("wood_1", () => paint(canvas => planks(canvas, 0xC89058, 0x9C6834))),
        ("wood_2", () => paint(canvas => parquet(canvas, 0xA06C44, 0x70442A))),
        ("wood_3", () => paint(canvas => treeRings(canvas, 0xE2C298, 0xB08858))),
        ("grass_1", () => paint(canvas => meadow(canvas, 0x7CB454, 0x5C9440, 0xA0D46C, daisy))),
        ("grass_2", () => paint(canvas => meadow(canvas, 0x8CAC48, 0x6C9038, 0xC0D070, clover))),
        ("sand", () => paint(rakedSand)),
        ("stone", () => paint(paving)),
        ("scifi", () => paint(spaceship)),
    ];

    public static IEnumerable<string> names => ALL.Select(top => top.name);

    public static IEnumerable<(string, Func<SKBitmap>)> all() => ALL.Select(top => (PATH + top.name, top.paint));

    /// <summary>
    /// Takes a bare name such as "sand", without the path before it. For an unknown name Find
    /// returns an empty tuple, and calling its null function throws.
    /// </summary>
    public static SKBitmap paint(string name) => Array.Find(ALL, top => top.name == name).paint();

    /// <summary>A band along the rim, which a game lays over any of them.</summary>
    /// <param name="sign">Drawn around 0, up to 4 from it, upright on the way out from the table's middle.</param>
    public static SKBitmap border(uint cloth, uint thread, int signs, Action<SKCanvas, int> sign) => paint(canvas =>
    {
        // The band covers 86.5 to 98.5. Signs reach 4 either way, 88.5 to 96.5, and so stay
        // between the threads at 87.5 and 97.5.
        const float middle = 92.5f;
        const float half = 6;
        canvas.ring(0, 0, middle - 0.5f, SKColors.Black.WithAlpha(50), half * 2 + 1.4f);
        // Runs from 86.5 out to 106.5, past the rim, so no gap shows there. The dark ring before
        // it starts at 85.3 and peeps out 1.2 on the inside as a shadow.
        canvas.ring(0, 0, middle + 4, Palette.of(cloth), half * 2 + 8);
        foreach (float line in new[] { middle - half + 1, middle + half - 1 })
        {
            canvas.ring(0, 0, line, Palette.of(thread), 0.6f);
        }
        ring(canvas, signs, middle, k => sign(canvas, k));
        // it lies in the shade of the rim
        foreach (float shadow in new[] { 4f, 8, 12, 16 })
        {
            // The widths grow round the same radius of 101, reaching in to 99, 97, 95 and 93. They
            // overlap, so the shade deepens in steps towards the rim.
            canvas.ring(0, 0, RIM + 1, SKColors.Black.WithAlpha(32), shadow);
        }
    });

    /// <summary>
    /// 1024 / 100 / 2 gives 5.12 pixels for each unit, so 200 units fill 1024 pixels.
    /// </summary>
    private static SKBitmap paint(Action<SKCanvas> draw) => Brush.centered(RIM * 2, draw, PIXELS / RIM / 2);

    private static SKBitmap felt(uint middle, uint cloth, uint edge, Suit suit)
    {
        SKBitmap picture = RoundTable.paintFelt(new TableColors(middle, cloth, edge, 0, 0));
        using var canvas = new SKCanvas(picture);
        // This bitmap has its own size and its 0 in the corner. Scaling by its real width makes it
        // 200 units wide, and the marks are then moved to the middle at 100, 100.
        canvas.Scale(picture.Width / RIM / 2);
        SKColor light = SKColors.White.WithAlpha(38);
        canvas.at(RIM, RIM, 1, 0, () => ring(canvas, 24, 80, _ => suit.drawMark(canvas, 0, 0, 5, light, Palette.of(cloth))));
        return picture;
    }

    private static SKBitmap carpet(uint cloth, uint dark, uint thread, uint light) => paint(canvas =>
    {
        SKColor yarn = Palette.of(thread);
        SKColor bright = Palette.of(light);
        ground(canvas, cloth, Tint.mix(cloth, dark, 0.5f));
        // Must run from large to small, since each disc covers the inside of the one before. What
        // stays visible are bands from 98 to 82, 82 to 52 and 52 to 30, and the inner disc; the
        // ornaments below are sized to fit one band each.
        foreach ((float radius, uint color) in new[] { (98f, dark), (82, cloth), (52, dark), (30, cloth) })
        {
            canvas.ball(0, 0, radius, Palette.of(color));
            canvas.ring(0, 0, radius, yarn, 1.2f);
            canvas.ring(0, 0, radius - 2.4f, yarn.WithAlpha(140), 0.6f);
        }
        // Two yarns take turns, so the count has to be even, or two of the same colour would meet
        // where the ring closes.
        ring(canvas, 20, 89, k => canvas.fill("M0 -5.5C5 -3 5 3 0 5.5C-5 3 -5 -3 0 -5.5Z", k % 2 == 0 ? yarn : bright));
        ring(canvas, 12, 67, _ =>
        {
            canvas.fill("M0 -12C7 -6 7 3 0 10C-7 3 -7 -6 0 -12Z", yarn);
            canvas.fill("M0 -7C3.5 -3 3.5 2 0 6C-3.5 2 -3.5 -3 0 -7Z", Palette.of(dark));
            canvas.ball(12.5f, -3, 1.8f, bright);
        });
        ring(canvas, 16, 41, _ => canvas.fill("M0 -8C5 -4 5 2 0 6C-5 2 -5 -4 0 -8Z", bright));
        ring(canvas, 8, 14, _ => canvas.fill("M0 -12C8 -6 7 6 0 12C-7 6 -8 -6 0 -12Z", yarn));
        canvas.ball(0, 0, 6, bright);
    });

    private static void planks(SKCanvas canvas, uint light, uint dark)
    {
        // An odd number puts a whole board across the middle: board 5 runs from about -9.1 to 9.1
        // instead of leaving a joint there.
        const int boards = 11;
        const float width = RIM * 2 / boards;
        var random = new Random(3);
        for (int board = 0; board < boards; board++)
        {
            float top = board * width - RIM;
            wood(canvas, random, new SKRect(-RIM, top, RIM, top + width), light, dark);
        }
    }

    private static void parquet(SKCanvas canvas, uint light, uint dark)
    {
        const float wide = 9;
        const int lengths = 4;
        var random = new Random(8);
        canvas.at(0, 0, 1, 45, () =>
        {
            // Rows reach 162 either way, because the pattern is turned by 45 degrees and the
            // picture's corners lie 141 from the middle.
            for (int row = -18; row < 18; row++)
            {
                for (int column = -3; column <= 3; column++)
                {
                    // Each row steps one width to the right, and the pattern repeats after eight
                    // widths. In row 0 the lying piece fills cells 0 to 3, and the standing pieces
                    // begun in the four rows above fill cells -4 to -1, so the floor closes
                    // without gaps.
                    float x = (row + column * lengths * 2) * wide;
                    wood(canvas, random, SKRect.Create(x, row * wide, lengths * wide, wide), light, dark);
                    wood(canvas, random, SKRect.Create(x, (row + 1) * wide, wide, lengths * wide), Tint.mix(light, dark, 0.35f), dark);
                }
            }
        });
    }

    /// <summary>
    /// All boards share the caller's random numbers, which gives each its own shade, up to 40%
    /// towards dark.
    /// </summary>
    private static void wood(SKCanvas canvas, Random random, SKRect board, uint light, uint dark)
    {
        using SKPath outline = Brush.box(board.Left, board.Top, board.Width, board.Height, 0.6f);
        canvas.fill(outline, Palette.of(Tint.mix(light, dark, random.between(0, 0.4f))));
        canvas.inside(outline, () =>
        {
            bool isUpright = board.Height > board.Width;
            for (int grain = 0; grain < 6; grain++)
            {
                // Grain may start 10 before the board and run past its end; the clip trims it, so
                // lines also seem to come in from outside.
                float x = random.between(board.Left - 10, board.Right);
                float y = random.between(board.Top - 10, board.Bottom);
                float length = random.between(15, 60);
                (float toX, float toY) = isUpright ? (x, y + length) : (x + length, y);
                canvas.line(x, y, toX, toY, Palette.of(dark).WithAlpha(70), random.between(0.2f, 0.5f));
            }
        });
        // Drawn after the clip has ended, as inside it the outer half of the stroke would be lost.
        canvas.line(outline, Palette.of(Tint.mix(dark, 0x1A0A08, 0.45f)).WithAlpha(190), 0.7f);
    }

    /// <summary>One slice of a very old tree.</summary>
    private static void treeRings(SKCanvas canvas, uint light, uint dark)
    {
        var random = new Random(2);
        ground(canvas, Tint.mix(light, dark, 0.25f), light);
        // The middle of the rings lies 16 away from 0, so the far side of the rim is 116 from it;
        // 150 leaves nothing bare there.
        for (float radius = 3; radius < 150; radius += random.between(2.2f, 5))
        {
            using var builder = new SKPathBuilder();
            builder.AddPoly([.. Enumerable.Range(0, 90).Select(k =>
            {
                // The waves make about 3 and 8 full turns over the 90 points, so the ring closes
                // without a visible step. Their phase does not depend on the radius, so
                // neighbouring rings bend alike and never cross.
                SKPoint at = Outline.at(radius * (1 + 0.03f * MathF.Sin(k * 0.21f + 1) + 0.018f * MathF.Sin(k * 0.56f)), k * 4);
                return new SKPoint(at.X - 14, at.Y + 8);
            })], true);
            using SKPath year = builder.Detach();
            canvas.line(year, Palette.of(dark).WithAlpha((byte)random.Next(70, 170)), random.between(0.5f, 1.3f));
        }
        // The cracks start at -14, 8, the shifted middle of the rings, and have to move along with
        // it.
        canvas.line("M-14 8L22 -2L60 -3M-14 8L-30 44L-34 78M-14 8L-20 -30", Palette.of(Tint.mix(dark, 0x3A1C0A, 0.5f)).WithAlpha(150), 0.8f);
    }

    private static void meadow(SKCanvas canvas, uint middle, uint dark, uint light, Action<SKCanvas> flower)
    {
        var random = new Random(5);
        ground(canvas, middle, Tint.mix(middle, dark, 0.6f));
        foreach (float radius in new[] { 86f, 58, 30 })
        {
            canvas.ring(0, 0, radius, Palette.of(dark).WithAlpha(50), 14);
        }
        for (int blade = 0; blade < 2600; blade++)
        {
            (float x, float y) = (random.between(-RIM, RIM), random.between(-RIM, RIM));
            canvas.line(x, y, x + random.between(-1, 1), y - 2.6f, Palette.of(blade % 2 == 0 ? dark : light).WithAlpha(130), 0.5f);
        }
        for (int k = 10; k < 90; k++)
        {
            // The square root gives every flower about the same area, and the angle keeps
            // neighbours from lining up in spokes. Distances grow from about 33 at k = 10 to 98 at
            // k = 89, give or take 3; starting at 10 keeps the middle free.
            SKPoint at = Outline.at(MathF.Sqrt(k) * 10.4f + random.between(-3, 3), k * GOLDEN_ANGLE);
            canvas.at(at.X, at.Y, random.between(0.7f, 1.2f), k * 50, () => flower(canvas));
        }
    }

    private static void daisy(SKCanvas canvas)
    {
        ring(canvas, 8, 2.2f, _ => canvas.oval(0, 0, 0.9f, 1.6f, SKColors.White));
        canvas.ball(0, 0, 1.3f, Palette.GOLD);
    }

    /// <summary>
    /// The leaf's tip lies 3.2 below its own 0, just the ring's radius, so all four tips meet in
    /// the middle.
    /// </summary>
    private static void clover(SKCanvas canvas) => ring(canvas, 4, 3.2f, k =>
    {
        canvas.fill("M0 3.2C-5 0 -4 -3.4 -1.8 -3.4C-.8 -3.4 0 -2.6 0 -2C0 -2.6 .8 -3.4 1.8 -3.4C4 -3.4 5 0 0 3.2Z", Palette.of(0x3F8030));
        canvas.line("M-1.8 -1.2Q0 .6 1.8 -1.2", Palette.of(0xA8D070), 0.5f);
    });

    private static void rakedSand(SKCanvas canvas)
    {
        ground(canvas, 0xF0D6A4, 0xD8B078);
        for (float radius = 36; radius < 142; radius += 5)
        {
            canvas.ring(0, 0, radius, Palette.of(0xC0935C).WithAlpha(120), 1.5f);
            // A light line just inside each dark one makes the furrows look raised.
            canvas.ring(0, 0, radius - 1.4f, Palette.of(0xFFF0CC).WithAlpha(170), 1);
        }
        foreach ((float degrees, float radius, Suit suit, uint color) in new[]
            { (20f, 74f, Suit.SUPER, 0xFF8A5Cu), (142, 80, Suit.SUPER, 0xF2607Au), (262, 70, Suit.SUPER, 0xFFB24Cu) })
        {
            SKPoint at = Outline.at(radius, degrees);
            // A smooth patch hides the furrows first, so that they don't run right up to the
            // sticker.
            canvas.ball(at.X, at.Y, 11, Palette.of(0xE6C48C));
            suit.drawSticker(canvas, at.X, at.Y, 8, Palette.of(color), Palette.of(0xA8683C), 0.6f, 1);
        }
        foreach ((float degrees, float radius, float size) in new[]
            { (82f, 82f, 7f), (92, 72, 4.5f), (200, 76, 8), (210, 87, 4), (318, 82, 6), (328, 74, 4) })
        {
            SKPoint at = Outline.at(radius, degrees);
            // The shadow lies 1 lower and must come before the stone, which leaves only its lower
            // edge in sight.
            canvas.oval(at.X, at.Y + 1, size, size * 0.8f, Palette.of(0x8C6C4C).WithAlpha(130));
            canvas.oval(at.X, at.Y, size, size * 0.8f, Palette.of(0x94909C));
            canvas.oval(at.X - size * 0.25f, at.Y - size * 0.25f, size * 0.5f, size * 0.35f, Palette.of(0xC0BCC8));
        }
    }

    /// <summary>Rings of slabs, each with a shade of its own.</summary>
    private static void paving(SKCanvas canvas)
    {
        var random = new Random(4);
        // This dark colour is the joint: it shows wherever slabs leave a gap, such as the 1.2
        // between one ring's outer radius and the next one's inner.
        canvas.Clear(Palette.of(0x5C5A66));
        canvas.ball(0, 0, 15, Palette.of(0x9C9AA8));
        foreach ((float inner, float outer, int slabs) in new[]
            { (16.2f, 37f, 8), (38.2f, 60, 14), (61.2f, 83, 20), (84.2f, 110, 26), (111.2f, 145, 30) })
        {
            // The radius is 0 because the slab's points already carry their distance; only the
            // turning is needed.
            ring(canvas, slabs, 0, _ =>
            {
                float half = 180f / slabs - 0.35f;
                SKPoint[] arc(float radius, float from) =>
                    [.. Enumerable.Range(0, 5).Select(k => Outline.at(radius, from * (1 - k / 2f) * (half - 12 / radius) - 90))];
                using SKPath slab = Outline.soft([.. arc(outer, -1), .. arc(inner, 1)], 2.4f);
                SKColor face = Palette.of(Tint.mix(0x9C9AA8, 0x7C7888, random.NextSingle()));
                canvas.fill(slab, Palette.mix(face, SKColors.White, 0.16f), face);
            });
        }
        Suit.SUPER.drawMark(canvas, 0, 0, 11, Palette.of(0x6C6878), SKColors.Transparent);
    }

    private static void spaceship(SKCanvas canvas)
    {
        const float side = 9;
        SKColor glow = Palette.of(0x4FE0F0);
        ground(canvas, 0x2C4C7C, 0x10183A);
        for (int row = -13; row <= 13; row++)
        {
            for (int column = -7; column <= 7; column++)
            {
                using SKPath cell = Outline.soft([.. Enumerable.Range(0, 6).Select(k => Outline.at(side - 0.6f, k * 60))], 0.5f);
                // Lights one cell in thirteen, scattered evenly: row 1, column -3 gives 7 - 33 =
                // -26 and is lit. The test against 0 works for negative sums too.
                bool isLit = (row * 7 + column * 11) % 13 == 0;
                // Odd rows move half a column, 13.5, to interlock. The bit test gives 1 for row
                // -13 as well, where a remainder would give -1 and shift the wrong way.
                canvas.at(column * side * 3 + (row & 1) * side * 1.5f, row * side * 0.866f, 1, 0, () =>
                {
                    canvas.fill(cell, isLit ? glow.WithAlpha(70) : SKColors.White.WithAlpha(9));
                    canvas.line(cell, glow.WithAlpha(48), 0.4f);
                });
            }
        }
        foreach ((float radius, float width) in new[] { (42f, 1.4f), (72, 0.7f), (94, 2f) })
        {
            // The wide faint ring goes under the sharp one and makes it glow.
            canvas.ring(0, 0, radius, glow.WithAlpha(60), width * 4);
            canvas.ring(0, 0, radius, glow, width);
        }
        ring(canvas, 16, 83, k => canvas.ball(0, 0, k % 4 == 0 ? 2.6f : 1.3f, k % 4 == 0 ? Palette.of(0xFF7AC8) : glow));
    }

    private static void ground(SKCanvas canvas, uint middle, uint edge)
    {
        // Wipes the whole canvas, so this has to come before anything else a painter draws.
        canvas.Clear(Palette.of(edge));
        canvas.glow(0, 0, RIM * 1.2f, Palette.of(middle));
    }

    /// <summary>The same all round, each standing upright on the way out from the middle.</summary>
    private static void ring(SKCanvas canvas, int count, float radius, Action<int> draw)
    {
        for (int k = 0; k < count; k++)
        {
            // Turns first and moves out second, so 0 ends up on the ring with up pointing
            // outwards. The other way round, all copies would spin on one spot at the top. Number
            // 0 is at the top; with a count of 4 the rest follow at 90, 180 and 270 degrees.
            canvas.at(0, 0, 1, k * 360f / count, () => canvas.at(0, -radius, 1, 0, () => draw(k)));
        }
    }
}
