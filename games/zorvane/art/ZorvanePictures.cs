/*
 * Paints the pictures of the game that are neither cards nor board: title, splash screen,
 * stickers, helpers and the small scenes. all pairs each path with a function that paints it, and
 * the private methods draw on the canvas they are given. title serves twice, as its own picture
 * and scaled down on the splash screen. The mascot comes from Zero each time, so a change there
 * shows in all of these.
 */
using engine;
using SkiaSharp;

namespace art;

/// <summary>The puzzle's title, its helpers, and its mascot when nothing fits any more.</summary>
internal static class ZorvanePictures
{
    private const float TITLE_WIDTH = 1300;
    private const float TITLE_HEIGHT = 290;
    private const float LETTERS = 196;
    /// <summary>
    /// Half the side of the picture dizzy, and so its middle as well.
    /// </summary>
    private const float HALF = 64;
    private const float WAY = 256;

    /// <summary>Of the title on the splash: upright screens show no more than its middle.</summary>
    private const float SPLASH_SCALE = 0.66f;

    private static readonly SKColor DEEP = Palette.of(0x3A1B63);

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        ("splash_screen_landscape", splash),
        GameSticker.sticker(board),
        GameSticker.mascot((canvas, edge) => Zero.draw(canvas, 0, 0, 200, edge, 0.12f)),
        ("title", () => Brush.paint(TITLE_WIDTH, TITLE_HEIGHT, title)),
        ("way", () => Brush.paint(WAY, WAY, way, 3)),
        ("dizzy", () => Brush.paint(HALF * 2, HALF * 2, dizzy, 2)),
        ("grid", ItemPictures.sticker(grid)),
        ("items/magic_move", ItemPictures.sticker(bulb)),
        ("items/undo", ItemPictures.sticker(back)),
    ];

    /// <summary>
    /// title draws from its left edge, so it is moved back by half its scaled width, 650 * 0.66 =
    /// 429, to stand in the middle. The cards come from ZorvaneCardPictures and follow any change
    /// there.
    /// </summary>
    private static SKBitmap splash() => SplashPicture.paint(
        [.. new[] { (Suit.BLUE, 2), (Suit.GREEN, 7), (Suit.RED, 7), (Suit.RED, 4), (Suit.YELLOW, 4) }.Select<(Suit suit, int number), Func<SKBitmap>>(
            card => () => ZorvaneCardPictures.face(card.suit, card.number))],
        canvas => canvas.at(SplashPicture.MIDDLE - TITLE_WIDTH / 2 * SPLASH_SCALE, 320, SPLASH_SCALE, 0, () => title(canvas)));

    /// <summary>The mascot is the name's second letter.</summary>
    private static void title(SKCanvas canvas)
    {
        // The gap kept free between the letters. The mascot's body is 0.74 of its height, about
        // 158 at 214, and the rest leaves room for its edge and its tilt.
        const float zero = 182;
        float head = TextPainter.width("Z", LETTERS);
        float tail = TextPainter.width("rvane", LETTERS);
        // Both pieces of text and the gap are centred as one word; the letters are then placed by
        // their middles.
        float x = (TITLE_WIDTH - head - zero - tail) / 2;
        float y = TITLE_HEIGHT / 2;
        TitlePicture.letters(canvas, "Z", x + head / 2, y, LETTERS);
        TitlePicture.letters(canvas, "rvane", x + head + zero + tail / 2, y, LETTERS);
        canvas.at(x + head + zero / 2 - 2, y - 2, 1, 7, () => Zero.draw(canvas, 0, 0, 214, DEEP, 0.15f));
    }

    /// <summary>Places of the board lead up to a star, and the mascot sets out.</summary>
    private static void way(SKCanvas canvas)
    {
        // Painted from far to near: the tiles grow from 50 to 88 towards the front, each later one
        // may cover those before it, and the mascot stands on the last.
        canvas.glow(190, 62, 90, Palette.of(0xFFF3B0).WithAlpha(150));
        tile(canvas, 150, 118, 50, Suit.GREEN);
        tile(canvas, 194, 158, 60, Suit.YELLOW);
        CardSigns.star(canvas, 190, 64, 50, Palette.of(0x7A431B), 7, 9);
        tile(canvas, 144, 192, 70, Suit.RED);
        tile(canvas, 66, 212, 88, Suit.BLUE);
        Zero.draw(canvas, 66, 166, 100, DEEP, 0.11f);
    }

    /// <summary>
    /// Drawn in units of a tile 100 wide and scaled as a whole, lines included: at width 50 the
    /// line of 6.5 becomes 3.25.
    /// </summary>
    private static void tile(SKCanvas canvas, float x, float y, float width, Suit suit) => canvas.at(x, y, width / 100, 0, () =>
    {
        using SKPath wood = Brush.box(-50, -43, 100, 86, 21);
        using SKPath foot = Brush.box(-50, -32, 100, 86, 21);
        using SKPath face = Brush.box(-40, -33, 80, 66, 14);
        // The foot is the same shape 11 lower and is painted first, so only its lower edge looks
        // out from under the wood.
        canvas.fill(foot, Palette.of(0x8A5230));
        canvas.fill(wood, Palette.of(0xE8A76B));
        canvas.fill(face, Palette.CREAM, Palette.of(0xFBE7C4));
        using SKPath line = Brush.box(-35, -28, 70, 56, 11);
        canvas.line(line, suit.color, 6.5f);
        suit.drawMark(canvas, 0, 0, 17, suit.color, Palette.CREAM);
    });

    private static void dizzy(SKCanvas canvas)
    {
        // Tilted the other way than in the title, and set 2 above the middle.
        canvas.at(HALF, HALF - 2, 1, -12, () => Zero.draw(canvas, 0, 0, 106, DEEP, 0.1f));
        foreach ((float x, float y, float size) in new[] { (18f, 26f, 10f), (110f, 18f, 12f), (112f, 92f, 8f) })
        {
            CardSigns.star(canvas, x, y, size, DEEP, 2, 1);
        }
    }

    /// <summary>What a level asks for: the places of a board, one of them open.</summary>
    private static void grid(SKCanvas canvas)
    {
        // Read row by row. The cream one, fifth of nine, is the open place in the middle.
        SKColor[] colors = [Palette.RED, Palette.BLUE, Palette.GOLD, Palette.BLUE, Palette.CREAM, Palette.RED, Palette.GOLD, Palette.RED, Palette.BLUE];
        // Places are 36 apart and 32 wide, so the grid spans -52 to 52 about the middle. Place 5
        // is column 2, row 1, and starts at 20, -16.
        for (int place = 0; place < colors.Length; place++)
        {
            using SKPath card = Brush.box(place % 3 * 36 - 52, place / 3 * 36 - 52, 32, 32, 7);
            canvas.sticker(card, colors[place], DEEP, 4, 2);
        }
    }

    private static void board(SKCanvas canvas)
    {
        // Runs through the middles of tiles 0, 1, 4, 5 and 8, which lie at -60, 0 and 60. Change
        // it together with the order of the colours below, or the line crosses other tiles: now it
        // passes three red ones and two yellow ones.
        const string way = "M-60 -60L0 -60L0 0L60 0L60 60";
        Suit[] tiles = [Suit.RED, Suit.RED, Suit.GREEN, Suit.BLUE, Suit.RED, Suit.YELLOW, Suit.GREEN, Suit.BLUE, Suit.YELLOW];
        using SKPath board = Brush.box(-98, -98, 196, 196, 36);
        canvas.sticker(board, Palette.CREAM, Palette.edgeOn(Palette.VIOLET), GameSticker.EDGE, GameSticker.DROP);
        for (int k = 0; k < tiles.Length; k++)
        {
            using SKPath tile = Brush.box(-87 + k % 3 * 60, -87 + k / 3 * 60, 54, 54, 14);
            canvas.fill(tile, Palette.mix(tiles[k].color, tiles[k].light, 0.4f), tiles[k].color);
        }
        // The white line of 10 lies over the dark one of 20, which leaves a dark edge of 5 on
        // either side.
        canvas.line(way, Palette.NIGHT, 20);
        canvas.line(way, SKColors.White, 10);
        canvas.ball(-60, -60, 13, SKColors.White);
    }

    private static void bulb(SKCanvas canvas)
    {
        SKColor deep = Suit.SUPER.deep;
        canvas.line("M-50 -22L-43 -19M50 -22L43 -19M-36 -48L-31 -42M36 -48L31 -42", Palette.of(0xFFE27A), 8);
        using SKPath socket = Brush.box(-15, 22, 30, 26, 9);
        using SKPath glass = Brush.shape("M0 -48C21 -48 35 -32 35 -14C35 4 20 10 17 25L-17 25C-20 10 -35 4 -35 -14C-35 -32 -21 -48 0 -48Z");
        // Both edges are laid down before either part is filled; otherwise the dark edge of the
        // glass would run across the finished socket.
        canvas.thick(socket, deep, 7, 5);
        canvas.thick(glass, deep, 7, 5);
        canvas.fill(socket, Palette.CREAM, Palette.of(0xD9BE93));
        canvas.line("M-11 36L11 36", Palette.of(0xB79C78), 5);
        // The glass is filled after the socket, because it reaches 3 down over it.
        canvas.fill(glass, Palette.of(0xFFE98A), Palette.of(0xFFB81F));
        canvas.line("M-20 -14C-20 -25 -14 -32 -6 -34", SKColors.White.WithAlpha(210), 8);
        canvas.line("M-8 22L-8 4L0 -4L8 4L8 22", Palette.of(0xD9820F), 5);
    }

    private static void back(SKCanvas canvas)
    {
        using SKPath way = Brush.shape("M-22 -14L12 -14C42 -14 42 34 12 34L-16 34");
        // The pen only turns the curve into the outline of a stroke 18 wide. An area is needed,
        // since an open line cannot be joined with the arrow's head.
        using var pen = new SKPaint { IsStroke = true, StrokeWidth = 18, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        using SKPath line = pen.GetFillPath(way, 20);
        using SKPath head = Outline.soft([new(-50, -14), new(-16, -44), new(-16, 16)], 5);
        using SKPath arrow = line.Op(head, SKPathOp.Union);
        // Shaft and head are one path by now, so the edge runs round the whole arrow without a
        // seam between them. The union closes because the shaft begins at -22, inside the head
        // that ends at -16.
        canvas.sticker(arrow, Palette.CREAM, Palette.edgeOn(Palette.BLUE), 7, 5);
    }
}
