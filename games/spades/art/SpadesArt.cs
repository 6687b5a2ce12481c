/*
 * Lists the pictures, models and table material that belong to Spades. Each picture or model is a
 * name with a function that makes it, so listing them paints nothing. Names are relative to
 * folder, and other code loads the results by the same names.
 */
using engine;
using SkiaSharp;

namespace art;

public class SpadesArt : GameArt
{
    private const string NAME = "Spades";
    private const string BORDER = "table_border";

    public override string folder => "game_specific/spades/";

    /// <summary>
    /// The array is built once, but each of its functions paints a new bitmap when called.
    /// </summary>
    public override Func<SKBitmap>[] shownCards { get; } =
        [SpadesCardPictures.face(ClassicSuit.HEARTS, 13), SpadesCardPictures.face(ClassicSuit.DIAMONDS, 14), SpadesCardPictures.face(ClassicSuit.SPADES, 1)];

    /// <summary>
    /// Paths other than the Spades table surface give null. The inlay is loaded under the same
    /// BORDER name that ownPictures lists, so the two stay in step.
    /// </summary>
    public override Material? material(string path) =>
        path == "table/surface/surfaceMaterialSpades" ? new Material { name = path, inlay = Resources.texture(folder + BORDER) } : null;

    /// <summary>
    /// The names broken_glass and broken_spades are also those from which BrokenSpades builds its
    /// texture paths; renaming one side alone breaks the lookup. The border takes the suits in turn
    /// by k % 4, so k = 5 draws the suit at index 1.
    /// </summary>
    protected override IEnumerable<(string, Func<SKBitmap>)> ownPictures() =>
    [
        ("splash_screen_landscape", splash),
        GameSticker.sticker(sticker),
        GameSticker.mascot((canvas, edge) => ClassicMascot.SPADE.draw(canvas, 0, 0, 172, edge, 0.12f)),
        ("title", () => ClassicTitles.title(ClassicMascot.SPADE, NAME)),
        ("items/spades_super_ace", ItemPictures.star(canvas => CardSigns.number(canvas, "A+", 0, 6, 28, Palette.CREAM, Suit.SUPER.deep, 5, 3))),
        ("items/spades_super_two", ItemPictures.star(canvas => CardSigns.number(canvas, "2-", 0, 6, 30, Palette.CREAM, Suit.SUPER.deep, 5, 3))),
        ("broken_glass", BrokenSpades.glassPicture),
        ("broken_spades", BrokenSpades.markPicture),
        (BORDER, () => TabletopPictures.border(0x222C5C, 0xC8A868, 40, (canvas, k) => ClassicSuit.ALL[k % 4].draw(canvas, 0, 0, 2.9f, Palette.of(0xD8BE88)))),
        .. SpadesCardPictures.all(),
    ];

    protected override IEnumerable<(string, Func<SceneObject>)> ownModels() =>
        [("broken_glass", BrokenSpades.glass), ("broken_spades", BrokenSpades.mark)];

    protected override IEnumerable<(string path, Func<SKBitmap> paint)> missionIcons() => SpadesMissionIcons.all();

    private static void sticker(SKCanvas canvas)
    {
        SKColor ink = Palette.of(0x2F4468);
        GameSticker.paper(canvas, 0, 0, 150, 0, ink);
        // The outline is drawn in units from -1 to 1 and scaled by 58, which makes it about 116
        // high.
        canvas.at(0, -4, 58, 0, () => canvas.fill(
            "M0 -1C.3 -.5 .95 -.2 .95 .3C.95 .72 .45 .84 .16 .52C.18 .75 .26 .9 .42 1L-.42 1C-.26 .9 -.18 .75 -.16 .52C-.45 .84 -.95 .72 -.95 .3C-.95 -.2 -.3 -.5 0 -1Z",
            ink));
    }

    private static SKBitmap splash() => ClassicTitles.splash(ClassicMascot.SPADE, NAME,
    [
        SpadesCardPictures.face(ClassicSuit.HEARTS, 13), SpadesCardPictures.face(ClassicSuit.SPADES, 14), SpadesCardPictures.face(ClassicSuit.SPADES, 1),
        SpadesCardPictures.face(ClassicSuit.DIAMONDS, 12), SpadesCardPictures.face(ClassicSuit.CLUBS, 10),
    ]);
}
