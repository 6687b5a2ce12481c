/*
 * Moves cards between boxes, shuffles them and turns them into texts and back. Texts become cards
 * only through the table's CardSet, so the results are references to the cards of that table and
 * not new ones. The methods keep no state and take no lock, so the caller must see to it that
 * nobody else changes the boxes meanwhile.
 */
using System.Runtime.InteropServices;

namespace core;

/// <summary>What every game does with cards.</summary>
public static class CardModelUtil
{
    private static readonly Logger logger = new("CardModelUtil");

    public static void moveCardToTheBox(CardBox fromCardBox, CardBox toCardBox, Card card)
    {
        if (!fromCardBox.contains(card))
        {
            logger.i($"Card '{card.hash}' not found in the fromCardBox");
        }
        fromCardBox.remove(card);
        toCardBox.add(card);
    }

    /// <summary>Exchanges a card of one box for a card of another.</summary>
    public static void switchCards(CardBox box1, Card card1, CardBox box2, Card card2)
    {
        // Each card goes to the end of its new box, not to the place of the other: switching A of
        // [A, B] with C of [C] gives [B, C] and [A].
        moveCardToTheBox(box1, box2, card1);
        moveCardToTheBox(box2, box1, card2);
    }

    /// <summary>
    /// Shuffles in place, directly in the list's own memory; nothing may add or remove cards until
    /// it returns.
    /// </summary>
    public static void randomizeCards(List<Card> cards) => Random.Shared.Shuffle(CollectionsMarshal.AsSpan(cards));

    /// <summary>Texts that name no card of the deck are left out.</summary>
    public static List<Card> convertListStringToCard(CardSet cardSet, IEnumerable<string> cardsHashes)
    {
        var cards = new List<Card>();
        foreach (string text in cardsHashes)
        {
            if (cardSet.deserializeCard(text) is { } card)
            {
                cards.Add(card);
            }
            else
            {
                logger.d($"Cannot deserialize card '{text}'");
            }
        }
        return cards;
    }

    public static List<string> convertListCardToString(IEnumerable<Card> cards) => [.. cards.Select(card => card.hash)];

    /// <summary>Cards taken in groups.</summary>
    public static List<List<Card>> convertTakenCardsStringToCard(CardSet cardSet, IEnumerable<IEnumerable<string>> serializedCards) =>
        [.. serializedCards.Select(group => convertListStringToCard(cardSet, group))];

    /// <inheritdoc cref="convertTakenCardsStringToCard"/>
    public static List<List<string>> convertTakenCardsCardToString(IEnumerable<IEnumerable<Card>> takenCards) =>
        [.. takenCards.Select(convertListCardToString)];

    /// <summary>
    /// A hidden box still tells its size: three cards become three blanks. The texts are copied at
    /// once, so later moves do not change the result.
    /// </summary>
    public static ClientCardBox convertCardBoxToClientCardBox(CardBox cardBox, bool anonymized) =>
        new(cardBox.name(), cardBox.cards().Select(card => anonymized ? Card.BLANK : card.hash));
}
