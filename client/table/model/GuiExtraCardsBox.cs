/*
 * Keeps idle booster cards in one queue per card text, so that a card put back serves the next
 * request for the same text before a new one is built. A card that has been handed out is in no
 * queue until putBackCard returns it, so reskinCards does not reach it.
 */
using engine;

namespace client;

/// <summary>Booster cards that are not on any table, ready to be played again.</summary>
public class GuiExtraCardsBox
{
    private readonly Dictionary<string, Queue<GuiCard>> cards = [];

    public GuiCard getCard(GameGraphicsManager graphics, string text)
    {
        // Drops cards destroyed while they waited. A reused card comes out inactive and without a
        // parent.
        while (idle(text).TryDequeue(out GuiCard? card))
        {
            if (!card.root.isDestroyed)
            {
                return card;
            }
        }
        return new GuiCard(Resources.blueprint("cards/card"), graphics) { isExtraCard = true, hash = text };
    }

    public void putBackCard(GuiCard card)
    {
        if (!card.root.isDestroyed)
        {
            card.root.setParent(null);
            card.root.setActive(false);
            idle(card.hash).Enqueue(card);
        }
    }

    /// <summary>Shows the cards of the set that is chosen now.</summary>
    public void reskinCards()
    {
        foreach (GuiCard card in cards.Values.SelectMany(idle => idle).Where(card => !card.root.isDestroyed))
        {
            card.reskin();
        }
    }

    private Queue<GuiCard> idle(string text)
    {
        if (!cards.TryGetValue(text, out Queue<GuiCard>? queue))
        {
            cards[text] = queue = [];
        }
        return queue;
    }
}
