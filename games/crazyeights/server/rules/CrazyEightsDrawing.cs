using core;

namespace crazyeights;

/// <summary>Draws cards from the stock and fills it up again from the pile.</summary>
public class CrazyEightsDrawing(CrazyEightsModel model)
{
    /// <summary>The stock is filled up when it holds no more than this, or the pile at least as much as the next one.</summary>
    private const int REFILL_STOCK = 9;
    private const int REFILL_PILE = 62;

    /// <summary>Ends short when the stock runs out. Each unit of a shield stops one card that it may stop.</summary>
    public void addDrawCardsToMessage(CrazyEightsResultMessage answer, int count, int drawer, bool canShield)
    {
        checkDealBox(answer);
        var draw = new CrazyEightsDraw { drawer = drawer };
        answer.draws.Add(draw);
        Shield shield = model.players.player(drawer).shield;
        for (int drawn = 0; drawn < count && model.dealCards().firstCard() is { } card; drawn++)
        {
            if (canShield && model.crazyEightsSettings().boostersEnabled && shield.count > 0)
            {
                shield.count--;
                draw.shield++;
                continue;
            }
            CardModelUtil.moveCardToTheBox(model.dealCards(), model.playerCards(drawer), card);
            draw.cards.Add(card.hash);
        }
    }

    /// <summary>All but the top card come back in a new order; boosters leave the game.</summary>
    private void checkDealBox(CrazyEightsResultMessage answer)
    {
        if (model.dealCards().size() > REFILL_STOCK && model.bottomCards().size() < REFILL_PILE)
        {
            return;
        }
        List<Card> taken = [.. model.bottomCards().cards()];
        taken.RemoveAt(Math.Max(0, taken.FindIndex(card => card.hash == model.crazyEightsStatus().bottomCard?.hash)));
        CardModelUtil.randomizeCards(taken);
        foreach (Card card in taken)
        {
            model.bottomCards().remove(card);
            if (!((CrazyEightsCard)card).isSuperWild)
            {
                model.dealCards().add(card);
            }
            answer.addToDealBox.Add(card.hash);
        }
    }
}
