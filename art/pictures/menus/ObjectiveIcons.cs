/*
 * Draws the icons of a level's goals, in one version for a single player and one for a team. ICONS
 * ties both names to one drawing, and icons() turns such an entry into two named functions that
 * paint when called. The drawings work round a middle at (0, 0) and share the dark edge and drop,
 * so that they look like one set. Other code can add goals of its own through icons() or icon(),
 * which put the same folder before the name.
 */
using SkiaSharp;

namespace art;

/// <summary>What a level asks for: stickers that stand on its card, in panels and in rings. A second face means that the team does it.</summary>
internal static class ObjectiveIcons
{
    private const float SIZE = 128;
    private const float EDGE = 6;
    private const float DROP = 5;
    private const string FOLDER = "menu/missions/icons/";

    private static readonly SKColor DEEP = Palette.of(0x2B1B44);

    /// <summary>
    /// Both names are written out because the second can't be derived from the first:
    /// win_single_match goes with win_2vs2_match, without the prefix that the others have.
    /// </summary>
    private static readonly (string name, string teamName, Action<SKCanvas> draw)[] ICONS =
    [
        ("win_single_match", "win_2vs2_match", trophy),
        .. Suit.COLORS.Select(suit => ($"throw_{suit.mark}_cards", $"team_throw_{suit.mark}_cards", (Action<SKCanvas>)(canvas => thrown(canvas, suit)))),
        ("throw_wild_cards", "team_throw_wild_cards", wild),
        ("change_color", "team_change_color", canvas => CardSigns.petals(canvas, 0, 0, 46, DEEP, EDGE, DROP, true)),
        ("change_color_less", "team_change_color_less", canvas => less(canvas, () => CardSigns.petals(canvas, -8, -6, 38, DEEP, EDGE, DROP, true))),
        ("change_direction", "team_change_direction", canvas => sign(canvas, CardSigns.reverse(), 88, 0x5C9DF8)),
        ("skip", "team_skip", canvas => sign(canvas, CardSigns.skip(), 88, 0xFF8B6B)),
        ("collect_points", "team_collect_points", canvas => points(canvas, 0)),
        ("less_points", "team_less_points", canvas => less(canvas, () => points(canvas, -8))),
        ("draw_cards", "team_draw_cards", draw),
    ];

    public static IEnumerable<(string, Func<SKBitmap>)> all() => ICONS.SelectMany(icon => icons(icon.name, icon.teamName, icon.draw));

    /// <summary>The same for the player alone and for his team.</summary>
    public static (string path, Func<SKBitmap> paint)[] icons(string name, string teamName, Action<SKCanvas> draw) =>
    [
        icon(name, draw),
        icon(teamName, canvas =>
        {
            // Shrunk and moved to the upper left to make room for the badge: what reaches 50 to
            // the right now ends at 50 * 0.88 - 5 = 39. The badge comes second, so that it lies on
            // top.
            canvas.at(-5, -5, 0.88f, 0, () => draw(canvas));
            canvas.at(38, 38, 1, 0, () => pair(canvas));
        }),
    ];

    /// <param name="draw">About 50 from the middle on all sides.</param>
    public static (string path, Func<SKBitmap> paint) icon(string name, Action<SKCanvas> draw) => (FOLDER + name, () => paint(draw));

    /// <summary>
    /// Puts the origin in the middle of the picture, which is why the drawings use coordinates on
    /// both sides of zero, up to 64 from it.
    /// </summary>
    private static SKBitmap paint(Action<SKCanvas> draw) => Brush.centered(SIZE, draw, 2);

    private static void trophy(SKCanvas canvas)
    {
        SKColor edge = Palette.of(0x7A3F00);
        // Handles and cup get their dark edges before either gets its colour, so that no edge cuts
        // across a coloured part. The handles are drawn again at 11 over 23, which leaves 6 on
        // both sides, as much as EDGE.
        canvas.line("M-28 -34C-60 -34 -50 6 -18 4M28 -34C60 -34 50 6 18 4", edge, 23);
        using SKPath cup = Brush.shape("M-32 -44L32 -44L30 -12C28 8 14 16 5 18L5 30L22 36L22 46L-22 46L-22 36L-5 30L-5 18C-14 16 -28 8 -30 -12Z");
        canvas.thick(cup, edge, EDGE, DROP);
        canvas.line("M-28 -34C-60 -34 -50 6 -18 4M28 -34C60 -34 50 6 18 4", Palette.of(0xFFC233), 11);
        canvas.fill(cup, Palette.of(0xFFE27A), Palette.of(0xFFAE1A));
        canvas.line("M-19 -32L-17 -12", SKColors.White.WithAlpha(190), 8);
    }

    private static void thrown(SKCanvas canvas, Suit suit)
    {
        // The card lies a little left of the middle, and the arrow covers its lower right in the
        // colour of the suit.
        CardSigns.smallCard(canvas, -2, 0, 62, -10, suit, DEEP);
        arrow(canvas, 30, 22, suit.color);
    }

    private static void wild(SKCanvas canvas)
    {
        // The card is built up by hand: a cream box with a field 6 smaller on all sides, tilted as
        // a whole.
        canvas.at(0, 0, 1, -8, () =>
        {
            using SKPath card = Brush.box(-33, -45, 66, 90, 12);
            using SKPath field = Brush.box(-27, -39, 54, 78, 8);
            canvas.sticker(card, Palette.CREAM, DEEP, 4, 4);
            canvas.fill(field, Suit.WILD.light, Suit.WILD.color);
            CardSigns.petals(canvas, 0, 0, 22, DEEP, 2, 2, false);
        });
    }

    private static void draw(SKCanvas canvas)
    {
        // Back to front: the second card overlaps the first, and the number lies over both.
        CardSigns.smallCard(canvas, -16, -6, 50, -16, Suit.RED, DEEP);
        CardSigns.smallCard(canvas, 14, -8, 50, 10, Suit.YELLOW, DEEP);
        CardSigns.number(canvas, "+2", 4, 28, 40, Palette.CREAM, DEEP, 7, 4);
    }

    private static void points(SKCanvas canvas, float aside)
    {
        CardSigns.star(canvas, aside, aside, 50, Palette.of(0x7A3F00), EDGE, DROP);
        // A plus in the star, moved along with it. With aside = -8 it runs from -21 to 5 across
        // and from -18 to 8 down.
        canvas.line($"M{aside - 13} {aside + 3}L{aside + 13} {aside + 3}M{aside} {aside - 10}L{aside} {aside + 16}", Palette.of(0x7A3F00), 9);
    }

    private static void sign(SKCanvas canvas, SKPath shape, float size, uint color)
    {
        using SKPath placed = shape.placed(0, 0, size);
        canvas.sticker(placed, Palette.of(color), DEEP, EDGE, DROP);
    }

    /// <summary>At most so many.</summary>
    private static void less(SKCanvas canvas, Action what)
    {
        // The goal has to be drawn first, since the red badge with its arrow down covers its lower
        // right corner. Callers therefore pass it smaller or moved to the upper left.
        what();
        canvas.ball(36, 38, 24, SKColors.White);
        canvas.ball(36, 38, 19, Palette.RED);
        canvas.line("M27 33L36 44L45 33", SKColors.White, 7);
    }

    private static void arrow(SKCanvas canvas, float x, float y, SKColor color) => canvas.at(x, y, 1, 0, () =>
    {
        canvas.ball(0, 2, 24, DEEP);
        canvas.ball(0, 0, 21, SKColors.White);
        // The shaft runs from 11 up to -10, and the two strokes of the head meet at -11, so the
        // arrow points up.
        canvas.line("M0 11L0 -10M-9 -2L0 -11L9 -2", color, 7);
    });

    private static void pair(SKCanvas canvas)
    {
        canvas.ball(0, 2, 25, DEEP);
        canvas.ball(0, 0, 22, Palette.BLUE);
        canvas.ball(-7, -5, 6, SKColors.White);
        canvas.ball(8, -5, 6, SKColors.White);
        // Each pair of shoulders is centred below its head: -17 to 3 gives -7, and -2 to 18 gives
        // 8.
        canvas.fill("M-17 13C-17 0 3 0 3 13ZM-2 13C0 0 18 0 18 13Z", SKColors.White);
    }
}
