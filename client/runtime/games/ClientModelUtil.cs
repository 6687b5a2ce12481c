using core;

namespace client;

/// <summary>The order of a hand; each game has its own.</summary>
public abstract class ClientModelUtil
{
    /// <summary>The first card lies behind the second.</summary>
    protected abstract bool isBigger(string c1, string c2);

    /// <summary>A card that is made for the move and is no part of the deck.</summary>
    public virtual bool isExtraCard(string card) => false;

    public int sortedCardPos(List<string> cards, string card)
    {
        int pos = cards.FindIndex(other => !isBigger(card, other));
        return pos < 0 ? cards.Count : pos;
    }

    public void insert(ClientCardBox hand, string card) => hand.cards.Insert(sortedCardPos(hand.cards, card), card);

    public void refill(ClientCardBox hand, List<string> cards)
    {
        string[] unsorted = [.. cards];
        hand.clear();
        foreach (string card in unsorted)
        {
            insert(hand, card);
        }
    }
}
