/*
 * Mirrors the three Tablanet moves in the client's card boxes. The constructor binds a handler to
 * each move type; the handler shifts card names between stock, hands, open cards and piles, and
 * passes the move to processDefault for what isn't special to this game.
 */
using core;
using tablanet;

namespace client;

/// <summary>Keeps the client's cards in step with what the server says of a Tablanet move.</summary>
public class TablanetClientMoveProcessor : ClientGameMoveProcessor
{
    public TablanetClientMoveProcessor(ClientModel model, InQueue inQueue, GlobalMissionPool missionPool)
        : base(model, new TablanetClientModelUtil(), inQueue, missionPool)
    {
        addMove<TablanetFirstFourCardsMove>(TablanetFirstFourCardsMove.TYPE, layFirstCards);
        addMove<TablanetDropCardMove>(TablanetDropCardMove.TYPE, dropCard);
        addMove<TablanetTakeCardsMove>(TablanetTakeCardsMove.TYPE, takeCards);
    }

    private ClientCardBox openCards => model.bottomCards();

    private void layFirstCards(TablanetFirstFourCardsMove move)
    {
        foreach (string card in move.cards)
        {
            model.dealCards().removeOrFirst(card);
            openCards.add(card);
        }
        processDefault(move);
    }

    private void dropCard(TablanetDropCardMove move)
    {
        model.playerCards(move.place).removeOrFirst(move.card);
        openCards.addFirst(move.card);
        processDefault(move);
    }

    private void takeCards(TablanetTakeCardsMove move)
    {
        processDefault(move);
        model.playerCards(move.place).removeOrFirst(move.takingCard);
        string[] taken = [.. move.takenCards.SelectMany(group => group)];
        // RemoveAll gives back a new list, so the result has to be assigned. It matches by name,
        // whatever group a card came in.
        openCards.cards = openCards.cards.RemoveAll(taken.Contains);
        // The pile is chosen by team, not by seat, so partners fill the same one.
        model.cardBox(CardBox.TAKEN_CARDS + model.status!.result.findTeam(move.place))!.addAll([.. taken, move.takingCard]);
    }
}
