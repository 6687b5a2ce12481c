using core;
using septica;

namespace client;

/// <summary>A hand reads: hidden cards, eight, nine, jack, queen, king, then what counts: ten, ace, and the sevens that cut.</summary>
public class SepticaClientModelUtil : ClientModelUtil
{
    private const string SUITS = "DCHS";

    private static readonly CardSet DECK = CardSet.of(SepticaModelUtil.loadCards);

    public static IEnumerable<string> allCards => DECK.cards().Select(card => card.hash);

    /// <summary>The cards as the rules know them, without hidden ones.</summary>
    public static List<Card> parse(ClientCardBox box) => [.. box.cards.Select(DECK.deserializeCard).OfType<Card>()];

    /// <summary>What a hand may play to the trick as it lies.</summary>
    public static List<Card> validMoves(ClientModel table, int seat)
    {
        List<Card> trick = parse(table.bottomCards());
        return SepticaGameUtil.validMoves(parse(table.playerCards(seat)), SepticaGameUtil.canDoNotPlay(trick.Count) ? trick[0] : null);
    }

    protected override (int, int) rank(string card) => DECK.deserializeCard(card) is not { } known ? (0, 0) : (known.number switch
    {
        SepticaModelUtil.TEN => 15, SepticaModelUtil.ACE => 16, SepticaModelUtil.SEVEN => 17, _ => known.number,
    }, SUITS.IndexOf(known.suit));
}
