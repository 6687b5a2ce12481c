/*
 * Supplies the pictures and models of Crazy Eights as pairs of a path and a function that makes
 * them. Nothing is painted while the lists are built; a picture comes into being when its function
 * is called. Cards, items and surfaces come from their own classes, while splash screen and
 * sticker are composed here.
 */
using engine;
using SkiaSharp;

namespace art;

public class CrazyEightsArt : GameArt
{
    public override string folder => "game_specific/crazy_eights/";

    public override Func<SKBitmap>[] shownCards { get; } =
        [CrazyEightsCardPictures.shown(Suit.BLUE, 5), CrazyEightsCardPictures.shown(Suit.GREEN, 7), CrazyEightsCardPictures.shown(Suit.RED, 8)];

    protected override IEnumerable<(string, Func<SKBitmap>)> ownPictures() =>
    [
        ("splash_screen_landscape", splash),
        GameSticker.sticker(sticker),
        GameSticker.mascot((canvas, edge) => Mascot.draw(canvas, 0, 0, 200, edge, 0.12f)),
        ("title", () => TitlePicture.paint("Crazy Eights")),
        .. CrazyEightsCardPictures.all(), .. CrazyEightsItemPictures.all(), .. CrazyEightsSurfacePictures.all(),
    ];

    /// <summary>
    /// The last card is asked for in red, but value 14 is painted with the wild suit whatever
    /// colour is given.
    /// </summary>
    private static SKBitmap splash() => SplashPicture.paint(
        [
            CrazyEightsCardPictures.shown(Suit.BLUE, 5), CrazyEightsCardPictures.shown(Suit.GREEN, 7), CrazyEightsCardPictures.shown(Suit.RED, 8),
            CrazyEightsCardPictures.shown(Suit.YELLOW, 3), CrazyEightsCardPictures.shown(Suit.RED, 14),
        ], canvas =>
        {
            TitlePicture.mascot(canvas, SplashPicture.MIDDLE, 130, 205);
            TitlePicture.letters(canvas, "Crazy", SplashPicture.MIDDLE, 318, 172);
            TitlePicture.letters(canvas, "Eights", SplashPicture.MIDDLE, 474, 172);
        });

    /// <summary>
    /// The two cards mirror each other around x = 0, tilted by 18 either way; the mascot comes last
    /// so that it covers their inner edges.
    /// </summary>
    private static void sticker(SKCanvas canvas)
    {
        CardSigns.smallCard(canvas, -56, 8, 88, -18, Suit.BLUE, Suit.BLUE.deep);
        CardSigns.smallCard(canvas, 56, 8, 88, 18, Suit.GREEN, Suit.GREEN.deep);
        Mascot.draw(canvas, 0, -4, 176, Palette.of(0x3A1B63), 0.1f);
    }

    protected override IEnumerable<(string, Func<SceneObject>)> ownModels() =>
    [
        ("color_surface/crazyeights_surface", CrazyEightsSurface.surface),
        ("direction_arrow/crazyeights_direction", CrazyEightsSurface.direction),
    ];
}
