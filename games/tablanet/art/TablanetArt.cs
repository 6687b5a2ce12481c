using SkiaSharp;

namespace art;

/// <summary>Only the deck: nobody can start this game, so it has neither title nor splash.</summary>
public class TablanetArt : GameArt
{
    public override string folder => "game_specific/tablanet/";

    public override Func<SKBitmap>[] shownCards { get; } =
        [() => ClassicCards.face(ClassicSuit.SPADES, 13), () => ClassicCards.face(ClassicSuit.CLUBS, 2), () => ClassicCards.face(ClassicSuit.DIAMONDS, 10)];

    protected override IEnumerable<(string, Func<SKBitmap>)> ownPictures() =>
        ClassicCards.deck(ClassicCards.ALL_NUMBERS, ClassicMascot.DIAMOND, (suit, number) => ClassicCards.face(suit, number));
}
