using core;

namespace zorvane;

/// <summary>Builds tables of one seat.</summary>
public class ZorvaneServerGameCreator(
    CardModelConfig modelConfig, GlobalUsers globalUsers, MessageSender messageSender, Config config, Timer timer) : ServerGameCreator
{
    private const int SEATS = 1;

    public CardServerGame createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers, string additionalInfo) => new ZorvaneServerGame(
        new CardServerGameModel(lifecycleParams, createGame(), globalUsers, config.generalConfig, new MovesPlayedInGame(timer), timer),
        config, messageSender, timer);

    public ZorvaneGame createGame()
    {
        var cardsOnTable = new CardsOnTable(new CardSet(), new CardBox(CardBox.DEAL_CARDS), new CardBox(CardBox.BOTTOM_CARDS));
        ZorvaneCard.loadCards(cardsOnTable.cardSet);
        cardsOnTable.cardSet.putCardsToCardBox(cardsOnTable.dealCards);
        var model = new ZorvaneModel(modelConfig, new ZorvaneStatus(new ZorvaneModelResult()), new Players(SEATS, SEATS), cardsOnTable);
        model.changeNumberOfPlayers(SEATS);
        return new ZorvaneGame(model);
    }
}
