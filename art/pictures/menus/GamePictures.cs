/*
 * Lists menu pictures by path, each with a function that paints it when called. sticker wraps a
 * drawing method so that it works around 0, 0 in the middle of a 256 square; the mascot instead
 * sets its own place on a canvas of 180 by 240. Within a sticker, what is drawn later lies on top,
 * so cards and boards come before the signs on them.
 */
using SkiaSharp;

namespace art;

/// <summary>A sticker for every game, on the cards that lead to it.</summary>
internal static class GamePictures
{
    private const float HALF = 128;
    private const float EDGE = 7;
    private const float DROP = 6;

    private static readonly SKColor INK = Palette.of(0x2F4468);

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        ("menu/mascot", () => Brush.paint(180, 240, canvas => Mascot.draw(canvas, 90, 116, 200, Palette.of(0x3A1B63), 0.12f))),
        ("menu/games/crazy_eights", sticker(eights)),
        ("menu/games/spades", sticker(spades)),
        ("menu/games/septica", sticker(septica)),
        ("menu/games/zorvane", sticker(zorvane)),
    ];

    private static Func<SKBitmap> sticker(Action<SKCanvas> draw) =>
        () => Brush.paint(HALF * 2, HALF * 2, canvas => canvas.at(HALF, HALF, 1, 0, () => draw(canvas)), 1.5f);

    private static void eights(SKCanvas canvas)
    {
        CardSigns.smallCard(canvas, -56, 8, 88, -18, Suit.BLUE, Suit.BLUE.deep);
        CardSigns.smallCard(canvas, 56, 8, 88, 18, Suit.GREEN, Suit.GREEN.deep);
        Mascot.draw(canvas, 0, -4, 176, Palette.of(0x3A1B63), 0.1f);
    }

    private static void spades(SKCanvas canvas)
    {
        paper(canvas, 0, 0, 150, 0, INK);
        // The path reaches about 1 in each direction; canvas.at enlarges it 58 times.
        canvas.at(0, -4, 58, 0, () => canvas.fill(
            "M0 -1C.3 -.5 .95 -.2 .95 .3C.95 .72 .45 .84 .16 .52C.18 .75 .26 .9 .42 1L-.42 1C-.26 .9 -.18 .75 -.16 .52C-.45 .84 -.95 .72 -.95 .3C-.95 -.2 -.3 -.5 0 -1Z",
            INK));
    }

    private static void septica(SKCanvas canvas)
    {
        paper(canvas, -26, 0, 124, -10, Palette.of(0xB02A3C));
        paper(canvas, 26, 4, 124, 8, Palette.of(0xB02A3C));
        // Belongs to the front card, hence after both papers.
        CardSigns.number(canvas, "7", 26, 2, 86, Palette.RED, default, 0, 0);
    }

    private static void zorvane(SKCanvas canvas)
    {
        // Runs through the middles of tiles 0, 1, 4, 5 and 8, which lie 60 apart.
        const string way = "M-60 -60L0 -60L0 0L60 0L60 60";
        Suit[] tiles = [Suit.RED, Suit.RED, Suit.GREEN, Suit.BLUE, Suit.RED, Suit.YELLOW, Suit.GREEN, Suit.BLUE, Suit.YELLOW];
        using SKPath board = Brush.box(-98, -98, 196, 196, 36);
        canvas.sticker(board, Palette.CREAM, Palette.edgeOn(Palette.VIOLET), EDGE, DROP);
        // Row by row from the upper left: k = 5 gives column 2 and row 1, so a box at 33, -27 with
        // its middle at 60, 0.
        for (int k = 0; k < tiles.Length; k++)
        {
            using SKPath tile = Brush.box(-87 + k % 3 * 60, -87 + k / 3 * 60, 54, 54, 14);
            canvas.fill(tile, Palette.mix(tiles[k].color, tiles[k].light, 0.4f), tiles[k].color);
        }
        canvas.line(way, Palette.NIGHT, 20);
        canvas.line(way, SKColors.White, 10);
        canvas.ball(-60, -60, 13, SKColors.White);
    }

    /// <summary>
    /// The height is 1.32 of the width, so a card 150 wide is 198 high.
    /// </summary>
    private static void paper(SKCanvas canvas, float x, float y, float width, float turn, SKColor edge) => canvas.at(x, y, 1, turn, () =>
    {
        using SKPath card = Brush.box(-width / 2, -width * 0.66f, width, width * 1.32f, width * 0.17f);
        canvas.thick(card, edge, EDGE, DROP);
        canvas.fill(card, SKColors.White, Palette.PAPER);
    });
}
