/*
 * Gathers the art of the game for GameArt from the classes that make it: pictures of title, cards
 * and board, models of mascot and board. Those lists name their paths without FOLDER, while
 * material expects it in front.
 */
using engine;
using SkiaSharp;

namespace art;

public class ZorvaneArt : GameArt
{
    public const string FOLDER = "game_specific/zorvane/";

    public override string folder => FOLDER;

    public override Func<SKBitmap>[] shownCards { get; } =
    [
        () => ZorvaneCardPictures.face(Suit.BLUE, 2), () => ZorvaneCardPictures.face(Suit.GREEN, 7), () => ZorvaneCardPictures.face(Suit.RED, 7),
    ];

    public override Material? material(string path) => PuzzleBoard.material(path);

    protected override IEnumerable<(string, Func<SKBitmap>)> ownPictures() =>
        [.. ZorvanePictures.all(), .. ZorvaneCardPictures.all(), .. PuzzleBoard.pictures()];

    protected override IEnumerable<(string, Func<SceneObject>)> ownModels() => [("zero", ZeroFigure.build), .. PuzzleBoard.blueprints()];
}
