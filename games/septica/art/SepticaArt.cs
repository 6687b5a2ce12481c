using SkiaSharp;

namespace art;

public class SepticaArt : GameArt
{
    private const string NAME = "Septica";

    public override string folder => "game_specific/septica/";

    public override Func<SKBitmap>[] shownCards { get; } =
        [() => SepticaCardPictures.face(ClassicSuit.DIAMONDS, 10), () => SepticaCardPictures.face(ClassicSuit.SPADES, 1), () => SepticaCardPictures.face(ClassicSuit.HEARTS, 7)];

    protected override IEnumerable<(string, Func<SKBitmap>)> ownPictures() =>
    [
        ("splash_screen_landscape", splash),
        GameSticker.sticker(sticker),
        GameSticker.mascot((canvas, edge) => ClassicMascot.SEVEN.draw(canvas, 0, 0, 180, edge, 0.12f)),
        ("title", () => ClassicTitles.title(ClassicMascot.SEVEN, NAME)),
        .. SepticaCardPictures.all(),
    ];

    protected override IEnumerable<(string path, Func<SKBitmap> paint)> missionIcons() => SepticaMissionIcons.all();

    private static void sticker(SKCanvas canvas)
    {
        GameSticker.paper(canvas, -26, 0, 124, -10, Palette.of(0xB02A3C));
        GameSticker.paper(canvas, 26, 4, 124, 8, Palette.of(0xB02A3C));
        CardSigns.number(canvas, "7", 26, 2, 86, Palette.RED, default, 0, 0);
    }

    private static SKBitmap splash() => ClassicTitles.splash(ClassicMascot.SEVEN, NAME,
    [
        () => SepticaCardPictures.face(ClassicSuit.SPADES, 7), () => SepticaCardPictures.face(ClassicSuit.DIAMONDS, 10), () => SepticaCardPictures.face(ClassicSuit.HEARTS, 7),
        () => SepticaCardPictures.face(ClassicSuit.CLUBS, 1), () => SepticaCardPictures.face(ClassicSuit.DIAMONDS, 7),
    ]);
}
