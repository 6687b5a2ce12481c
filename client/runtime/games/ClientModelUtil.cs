using System.Collections.Immutable;
using core;

namespace client;

/// <summary>The order of a hand; each game has its own.</summary>
public abstract class ClientModelUtil
{
    /// <summary>What a hand is ordered by; hidden cards lie before all others.</summary>
    protected abstract (int, int) rank(string card);

    /// <summary>A card that is made for the move and is no part of the deck.</summary>
    public virtual bool isExtraCard(string card) => false;

    public int sortedCardPos(ImmutableArray<string> cards, string card)
    {
        int pos = 0;
        while (pos < cards.Length && isBigger(card, cards[pos]))
        {
            pos++;
        }
        return pos;
    }

    public void insert(ClientCardBox hand, string card) => hand.cards = hand.cards.Insert(sortedCardPos(hand.cards, card), card);

    public void refill(ClientCardBox hand, IEnumerable<string> cards)
    {
        var sorted = new ClientCardBox();
        foreach (string card in cards)
        {
            insert(sorted, card);
        }
        hand.cards = sorted.cards;
    }

    /// <summary>The first card lies behind the second.</summary>
    private bool isBigger(string c1, string c2) => c1 != Card.BLANK && (c2 == Card.BLANK || rank(c1).CompareTo(rank(c2)) > 0);
}
