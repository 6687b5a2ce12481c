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
        ("splash_screen_landscape", CrazyEightsSplashPicture.paint),
        ("title", () => TitlePicture.paint("Crazy Eights")),
        .. CrazyEightsCardPictures.all(), .. CrazyEightsItemPictures.all(), .. CrazyEightsSurfacePictures.all(),
    ];

    protected override IEnumerable<(string, Func<SceneObject>)> ownModels() =>
    [
        ("color_surface/crazyeights_surface", CrazyEightsSurface.surface),
        ("direction_arrow/crazyeights_direction", CrazyEightsSurface.direction),
    ];
}
