using core;
using septica;

namespace client;

/// <summary>Keeps the client's cards in step with what the server says of a Septica move.</summary>
public class SepticaClientMoveProcessor : ClientGameMoveProcessor
{
    public SepticaClientMoveProcessor(ClientModel model, ClientModelUtil modelUtil, InQueue inQueue) : base(model, modelUtil, inQueue)
    {
        addMove<SepticaDropCardMove>(SepticaDropCardMove.TYPE, dropCard);
        addMove<SepticaDoNotPlayMove>(SepticaDoNotPlayMove.TYPE, processGeneral);
    }

    private void dropCard(SepticaDropCardMove move)
    {
        if (!move.isShown)
        {
            List<string> hand = model.playerCards(move.place).cards;
            if (!hand.Remove(move.card) && hand.Count > 0)
            {
                hand.RemoveAt(0);
            }
            model.bottomCards().cards.Add(move.card);
        }
        processGeneral(move);
    }

    /// <summary>If the move has ended it: the cards go to the taker, and both draw.</summary>
    private void processGeneral(SepticaMove move)
    {
        processDefault(move);
        if (move.moveCardsToTakenBox < 0)
        {
            return;
        }
        ClientCardBox trick = model.bottomCards();
        model.cardBox(CardBox.TAKEN_CARDS + move.moveCardsToTakenBox)!.addAll(trick.cards);
        trick.clear();
        draw(0, move.dealtCards0);
        draw(1, move.dealtCards1);
    }

    private void draw(int seat, List<string> cards)
    {
        foreach (string card in cards)
        {
            modelUtil.insert(model.playerCards(seat), card);
            takeFromStock(card);
        }
    }
}
