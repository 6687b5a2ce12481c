using core;

namespace crazyeights;

/// <summary>Puts the cards of a new game where they belong; missions and race levels may give them.</summary>
public class CrazyEightsDealing(CardGame game)
{
    // what the boxes of a level hold
    private const int STOCK_BOX = 0;
    private const int FIRST_CARD_BOX = 1;
    private const int FIRST_HAND_BOX = 2;

    private readonly CardModel model = game.model;
    private readonly CardBox stock = game.model.dealCards();

    public void fillStock()
    {
        if (!game.hasPredefinedCardBox(STOCK_BOX))
        {
            model.cardSet().putCardsToCardBox(stock);
            CardModelUtil.randomizeCards(stock.cards());
            return;
        }
        stock.addAll(predefinedCards(STOCK_BOX));
        stock.addAll(predefinedCards(FIRST_CARD_BOX).Take(1));
        for (int seat = 0; seat < model.status.numPlayers; seat++)
        {
            stock.addAll(predefinedCards(FIRST_HAND_BOX + seat));
        }
    }

    public void dealTo(int seat)
    {
        CardBox hand = model.playerCards(seat);
        if (game.hasPredefinedCardBox(FIRST_HAND_BOX + seat))
        {
            predefinedCards(FIRST_HAND_BOX + seat).ForEach(card => CardModelUtil.moveCardToTheBox(stock, hand, card));
            return;
        }
        List<int> counts = game.missionInitialStates.ElementAtOrDefault(game.missionRound)?.numCardsPerPlayer ?? [];
        int wanted = seat < counts.Count ? counts[seat] : model.modelConfig.dealCardsPerUser();
        // one card must be left to be turned up
        while (hand.size() < wanted && stock.size() > 1)
        {
            CardModelUtil.moveCardToTheBox(stock, hand, stock.lastCard()!);
        }
    }

    /// <summary>Turns up the card that is given, else the first one that is no action card.</summary>
    public CrazyEightsCard turnFirstCard()
    {
        Card first = predefinedCards(FIRST_CARD_BOX).Take(1).FirstOrDefault(stock.contains)
            ?? stock.cardOnPos(CrazyEightsModelUtil.findFirstNonActionCard(stock))
            ?? stock.firstCard()!;
        CardModelUtil.moveCardToTheBox(stock, model.bottomCards(), first);
        return (CrazyEightsCard)first;
    }

    /// <summary>None where the level doesn't give this box.</summary>
    private List<Card> predefinedCards(int box) => game.hasPredefinedCardBox(box)
        ? CardModelUtil.convertListStringToCard(model.cardSet(), game.predefinedCardBox(box).cards)
        : [];
}
