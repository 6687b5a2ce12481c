/*
 * Supplies the pictures that belong to Septica: splash screen, sticker, mascot, title, table
 * border, cards and mission icons. Most are handed out as pairs of a path and a paint function, so
 * nothing is painted until the function is called. The border is painted here under the same name
 * by which the table material later loads it.
 */
using engine;
using SkiaSharp;

namespace art;

public class SepticaArt : GameArt
{
    private const string NAME = "Septica";
    private const string BORDER = "table_border";

    public override string folder => "game_specific/septica/";

    public override Func<SKBitmap>[] shownCards { get; } =
        [() => SepticaCardPictures.face(ClassicSuit.DIAMONDS, 10), () => SepticaCardPictures.face(ClassicSuit.SPADES, 1), () => SepticaCardPictures.face(ClassicSuit.HEARTS, 7)];

    /// <summary>
    /// Null for every path but the one of Septica's own surface.
    /// </summary>
    public override Material? material(string path) =>
        path == "table/surface/surfaceMaterialSeptica" ? new Material { name = path, inlay = Resources.texture(folder + BORDER) } : null;

    protected override IEnumerable<(string, Func<SKBitmap>)> ownPictures() =>
    [
        ("splash_screen_landscape", splash),
        GameSticker.sticker(sticker),
        GameSticker.mascot((canvas, edge) => ClassicMascot.SEVEN.draw(canvas, 0, 0, 180, edge, 0.12f)),
        ("title", () => ClassicTitles.title(ClassicMascot.SEVEN, NAME)),
        (BORDER, () => TabletopPictures.border(0xCDB994, 0x9C2C38, 60, embroidery)),
        .. SepticaCardPictures.all(),
    ];

    protected override IEnumerable<(string path, Func<SKBitmap> paint)> missionIcons() => SepticaMissionIcons.all();

    private static void sticker(SKCanvas canvas)
    {
        // Painted from back to front: two sheets leaning opposite ways, then the seven over the
        // right one.
        GameSticker.paper(canvas, -26, 0, 124, -10, Palette.of(0xB02A3C));
        GameSticker.paper(canvas, 26, 4, 124, 8, Palette.of(0xB02A3C));
        CardSigns.number(canvas, "7", 26, 2, 86, Palette.RED, default, 0, 0);
    }

    /// <summary>Sewn in squares, as on an old tablecloth: a rhomb and a small cross in turn.</summary>
    private static void embroidery(SKCanvas canvas, int number)
    {
        const float stitch = 0.92f;
        // Even numbers get the rhomb of 7 by 7, odd ones the cross of 3 by 3. A pattern must stay
        // square with an odd side, because rows.Length also serves as the number of columns and
        // the centre is a whole cell.
        string[] rows = number % 2 == 0 ? ["...#...", "..###..", ".##.##.", "##...##", ".##.##.", "..###..", "...#..."] : ["#.#", ".#.", "#.#"];
        SKColor thread = Palette.of(number % 2 == 0 ? 0x9C2C38u : 0x2A6450);
        for (int row = 0; row < rows.Length; row++)
        {
            for (int column = 0; column < rows.Length; column++)
            {
                if (rows[row][column] == '#')
                {
                    // Whole-number division gives the index of the middle cell: 7 / 2 is 3 and 3 /
                    // 2 is 1, so the offsets run from -3 to 3 or from -1 to 1 around the origin.
                    float middle = rows.Length / 2;
                    // The radius is a little over half a stitch, so that neighbouring stitches
                    // touch and the pattern shows no gaps.
                    canvas.ball((column - middle) * stitch, (row - middle) * stitch, stitch * 0.52f, thread);
                }
            }
        }
    }

    private static SKBitmap splash() => ClassicTitles.splash(ClassicMascot.SEVEN, NAME,
    [
        () => SepticaCardPictures.face(ClassicSuit.SPADES, 7), () => SepticaCardPictures.face(ClassicSuit.DIAMONDS, 10), () => SepticaCardPictures.face(ClassicSuit.HEARTS, 7),
        () => SepticaCardPictures.face(ClassicSuit.CLUBS, 1), () => SepticaCardPictures.face(ClassicSuit.DIAMONDS, 7),
    ]);
}
