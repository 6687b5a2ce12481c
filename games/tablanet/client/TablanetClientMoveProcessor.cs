using core;
using tablanet;

namespace client;

/// <summary>Keeps the client's cards in step with what the server says of a Tablanet move.</summary>
public class TablanetClientMoveProcessor : ClientGameMoveProcessor
{
    public TablanetClientMoveProcessor(ClientModel model, InQueue inQueue) : base(model, new TablanetClientModelUtil(), inQueue)
    {
        addMove<TablanetFirstFourCardsMove>(TablanetFirstFourCardsMove.TYPE, layFirstCards);
        addMove<TablanetDropCardMove>(TablanetDropCardMove.TYPE, dropCard);
        addMove<TablanetTakeCardsMove>(TablanetTakeCardsMove.TYPE, takeCards);
    }

    private List<string> openCards => model.bottomCards().cards;

    private void layFirstCards(TablanetFirstFourCardsMove move)
    {
        foreach (string card in move.cards)
        {
            takeFromStock(card);
            openCards.Add(card);
        }
        processDefault(move);
    }

    private void dropCard(TablanetDropCardMove move)
    {
        takeFromHand(move.place, move.card);
        openCards.Insert(0, move.card);
        processDefault(move);
    }

    private void takeCards(TablanetTakeCardsMove move)
    {
        processDefault(move);
        takeFromHand(move.place, move.takingCard);
        string[] taken = [.. move.takenCards.SelectMany(group => group)];
        openCards.RemoveAll(taken.Contains);
        model.cardBox(CardBox.TAKEN_CARDS + model.status!.result.findTeam(move.place))!.addAll([.. taken, move.takingCard]);
    }

    private void takeFromHand(int seat, string card)
    {
        List<string> hand = model.playerCards(seat).cards;
        if (!hand.Remove(card) && hand.Count > 0)
        {
            hand.RemoveAt(0);
        }
    }
}
