using engine;
using SkiaSharp;

namespace art;

public class SpadesArt : GameArt
{
    private const string NAME = "Spades";

    public override string folder => "game_specific/spades/";

    public override Func<SKBitmap>[] shownCards { get; } =
        [SpadesCardPictures.face(ClassicSuit.HEARTS, 13), SpadesCardPictures.face(ClassicSuit.DIAMONDS, 14), SpadesCardPictures.face(ClassicSuit.SPADES, 1)];

    protected override IEnumerable<(string, Func<SKBitmap>)> ownPictures() =>
    [
        ("splash_screen_landscape", splash),
        ("title", () => ClassicTitles.title(ClassicMascot.SPADE, NAME)),
        ("items/spades_super_ace", ItemPictures.star(canvas => CardSigns.number(canvas, "A+", 0, 6, 28, Palette.CREAM, Suit.SUPER.deep, 5, 3))),
        ("items/spades_super_two", ItemPictures.star(canvas => CardSigns.number(canvas, "2-", 0, 6, 30, Palette.CREAM, Suit.SUPER.deep, 5, 3))),
        ("broken_glass", BrokenSpades.glassPicture),
        ("broken_spades", BrokenSpades.markPicture),
        .. SpadesCardPictures.all(),
    ];

    protected override IEnumerable<(string, Func<SceneObject>)> ownModels() =>
        [("broken_glass", BrokenSpades.glass), ("broken_spades", BrokenSpades.mark)];

    protected override IEnumerable<(string path, Func<SKBitmap> paint)> missionIcons() => SpadesMissionIcons.all();

    private static SKBitmap splash() => ClassicTitles.splash(ClassicMascot.SPADE, NAME,
    [
        SpadesCardPictures.face(ClassicSuit.HEARTS, 13), SpadesCardPictures.face(ClassicSuit.SPADES, 14), SpadesCardPictures.face(ClassicSuit.SPADES, 1),
        SpadesCardPictures.face(ClassicSuit.DIAMONDS, 12), SpadesCardPictures.face(ClassicSuit.CLUBS, 10),
    ]);
}
