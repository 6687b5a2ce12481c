using core;
using septica;

namespace client;

/// <summary>Keeps the client's cards in step with what the server says of a Septica move.</summary>
public class SepticaClientMoveProcessor : ClientGameMoveProcessor
{
    public SepticaClientMoveProcessor(ClientModel model, ClientModelUtil modelUtil, InQueue inQueue, GlobalMissionPool missionPool)
        : base(model, modelUtil, inQueue, missionPool)
    {
        addMove<SepticaDropCardMove>(SepticaDropCardMove.TYPE, dropCard);
        addMove<SepticaDoNotPlayMove>(SepticaDoNotPlayMove.TYPE, processGeneral);
    }

    private void dropCard(SepticaDropCardMove move)
    {
        if (!move.isShown)
        {
            model.playerCards(move.place).removeOrFirst(move.card);
            model.bottomCards().add(move.card);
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
}
