/*
 * Applies drop, draw, pass and first-card moves to the client's model through handlers that the
 * constructor registers by type. Each first moves pile cards back to the stock, then places the
 * move's own card if it has one, and last takes over the draws. So the draws find a refilled
 * stock, and a card just played isn't swept away with the old pile.
 */
using core;
using crazyeights;

namespace client;

/// <summary>Keeps the client's cards in step with what the server says of a Crazy Eights move.</summary>
public class CrazyEightsClientMoveProcessor : ClientGameMoveProcessor
{
    public CrazyEightsClientMoveProcessor(ClientModel model, ClientModelUtil modelUtil, InQueue inQueue, GlobalMissionPool missionPool)
        : base(model, modelUtil, inQueue, missionPool)
    {
        addMove<CrazyEightsDropCardMove>(CrazyEightsDropCardMove.TYPE, dropCard);
        addMove<CrazyEightsDrawCardMove>(CrazyEightsDrawCardMove.TYPE, drawOrPass);
        addMove<CrazyEightsPassMove>(CrazyEightsPassMove.TYPE, drawOrPass);
        addMove<CrazyEightsFirstCardMove>(CrazyEightsFirstCardMove.TYPE, firstCard);
    }

    protected override bool isOwnStatus(CardStatus status) => status is CrazyEightsStatus;

    /// <summary>
    /// Compares with the settings the model still holds; a change of other rules leaves
    /// gameRulesChanged false.
    /// </summary>
    protected override void settingsChanged(ModifyGameMove move, CardSettings news) =>
        move.gameRulesChanged = (news as CrazyEightsSettings)?.stackCards != (model.settings as CrazyEightsSettings)?.stackCards;

    private void dropCard(CrazyEightsDropCardMove move)
    {
        refillStock(move);
        // A card that is shown already changes neither hand nor pile here. A booster was in no
        // hand, so it is just added to the pile.
        if (!move.isShown)
        {
            if (!modelUtil.isExtraCard(move.card))
            {
                model.playerCards(move.place).removeOrFirst(move.card);
            }
            model.bottomCards().addFirst(move.card);
        }
        draw(move);
    }

    private void drawOrPass(CrazyEightsMove move)
    {
        refillStock(move);
        draw(move);
    }

    private void firstCard(CrazyEightsFirstCardMove move)
    {
        refillStock(move);
        model.dealCards().removeOrFirst(move.card);
        model.bottomCards().add(move.card);
        draw(move);
    }

    /// <summary>Boosters leave the table instead of going back; the presentation sees the list without them.</summary>
    private void refillStock(CrazyEightsMove move)
    {
        List<string> pile = [.. model.bottomCards().cards];
        foreach (string card in move.addToDealBox)
        {
            // A card that isn't found in the pile still takes one off its end, so that the count
            // agrees: from [a, b, c], the cards c and x leave [a].
            if (!pile.Remove(card) && pile.Count > 0)
            {
                pile.RemoveAt(pile.Count - 1);
            }
        }
        model.bottomCards().cards = [.. pile];
        // Comes after the loop, so that boosters have left the pile before they drop out of the
        // list.
        move.addToDealBox.RemoveAll(modelUtil.isExtraCard);
        model.dealCards().addAll(move.addToDealBox);
    }

    private void draw(CrazyEightsMove move)
    {
        processDefault(move);
        foreach (CrazyEightsDraw draw in move.draws)
        {
            this.draw(draw.drawer, draw.cards);
        }
    }
}
