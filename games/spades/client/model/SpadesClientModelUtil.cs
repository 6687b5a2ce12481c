using core;
using spades;

namespace client;

/// <summary>A hand reads: hidden cards, diamonds, clubs, hearts, spades, each from the two up to the ace.</summary>
public class SpadesClientModelUtil : ClientModelUtil
{
    private const string SUITS = "DCHS";

    private static readonly CardSet DECK = CardSet.of(SpadesModelUtil.loadCards);

    /// <summary>The cards as the rules know them, without hidden ones.</summary>
    public static List<Card> parse(IEnumerable<string> cards) => [.. cards.Select(DECK.deserializeCard).OfType<Card>()];

    /// <summary>The card that takes the trick as it lies now; null when none does.</summary>
    /// <param name="trick">In the order of play.</param>
    public static string? findStrongestInBottomBox(List<string> trick, SpadesStatus status)
    {
        List<Card> cards = parse(trick);
        int superAce = SpadesGameUtil.superAcePosition(cards, status);
        return trick.ElementAtOrDefault(superAce >= 0 ? superAce : SpadesGameUtil.strongestCardPosInBottomBox(cards, status));
    }

    protected override (int, int) rank(string card) =>
        DECK.deserializeCard(card) is { } known ? (SUITS.IndexOf(known.suit), SpadesModelUtil.strength(known)) : (-1, 0);
}
