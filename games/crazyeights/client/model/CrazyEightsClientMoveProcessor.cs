using core;
using crazyeights;

namespace client;

/// <summary>Keeps the client's cards in step with what the server says of a Crazy Eights move.</summary>
public class CrazyEightsClientMoveProcessor : ClientGameMoveProcessor
{
    public CrazyEightsClientMoveProcessor(ClientModel model, ClientModelUtil modelUtil, InQueue inQueue)
        : base(model, modelUtil, inQueue)
    {
        add<CrazyEightsDropCardMove>(CrazyEightsDropCardMove.TYPE, dropCard);
        add<CrazyEightsDrawCardMove>(CrazyEightsDrawCardMove.TYPE, drawOrPass);
        add<CrazyEightsPassMove>(CrazyEightsPassMove.TYPE, drawOrPass);
        add<CrazyEightsFirstCardMove>(CrazyEightsFirstCardMove.TYPE, firstCard);
        add<ResultMessage>(ResultMessage.RESULT_MESSAGE_TYPE, refused);
        add<ResultMessage>(CrazyEightsResultMessage.TYPE, refused);
    }

    protected override void settingsChanged(ModifyGameMove move, CardSettings news) =>
        move.gameRulesChanged = (news as CrazyEightsSettings)?.stackCards != (model.settings as CrazyEightsSettings)?.stackCards;

    private void dropCard(CrazyEightsDropCardMove move)
    {
        if (move.speculated && !modelUtil.isExtraCard(move.card) && !model.playerCards(move.place).cards.Contains(move.card))
        {
            // another game has begun since the player let go of it
            return;
        }
        refillStock(move);
        checkForRollbackSpeculatedMove(move.uuid);
        // the confirmation of the card that is shown already changes no cards
        if (!model.speculatedMoves.check(move.uuid))
        {
            List<string> hand = model.playerCards(move.place).cards;
            if (!hand.Remove(move.card) && hand.Count > 0 && !modelUtil.isExtraCard(move.card))
            {
                hand.RemoveAt(0);
            }
            model.bottomCards().cards.Insert(0, move.card);
        }
        draw(move);
    }

    private void drawOrPass(CrazyEightsMove move)
    {
        checkForRollbackSpeculatedMove(move.uuid);
        refillStock(move);
        draw(move);
    }

    private void firstCard(CrazyEightsFirstCardMove move)
    {
        refillStock(move);
        takeFromStock(move.card);
        model.bottomCards().cards.Add(move.card);
        draw(move);
    }

    private void refused(ResultMessage result)
    {
        if (model.speculatedMoves.check(result.forMessage))
        {
            rollbackSpeculatedMove();
        }
    }

    /// <summary>Boosters leave the table instead of going back; the presentation sees the list without them.</summary>
    private void refillStock(CrazyEightsMove move)
    {
        List<string> pile = model.bottomCards().cards;
        foreach (string card in move.addToDealBox)
        {
            if (!pile.Remove(card) && pile.Count > 0)
            {
                pile.RemoveAt(pile.Count - 1);
            }
        }
        move.addToDealBox.RemoveAll(modelUtil.isExtraCard);
        model.dealCards().addAll(move.addToDealBox);
    }

    private void draw(CrazyEightsMove move)
    {
        processDefault(move);
        foreach (CrazyEightsDraw draw in move.draws)
        {
            foreach (string card in draw.cards)
            {
                modelUtil.insert(model.playerCards(draw.drawer), card);
                takeFromStock(card);
            }
        }
    }
}
