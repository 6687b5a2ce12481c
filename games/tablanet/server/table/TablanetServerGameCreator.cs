using core;

namespace tablanet;

/// <summary>Builds tables of two seats, or of four in two teams.</summary>
public class TablanetServerGameCreator(
    CardModelConfig modelConfig, GlobalUsers globalUsers, MessageSender messageSender, Config config, Timer timer) : ServerGameCreator
{
    public TablanetGame createGame(int numPlayers)
    {
        var cardsOnTable = new CardsOnTable(
            new CardSet(), new CardBox(CardBox.DEAL_CARDS), new CardBox(CardBox.BOTTOM_CARDS), takenPiles: TablanetModelResult.TEAMS);
        TablanetModelUtil.loadCards(cardsOnTable.cardSet);
        cardsOnTable.cardSet.putCardsToCardBox(cardsOnTable.dealCards);
        var model = new TablanetModel(
            modelConfig, new TablanetStatus(new TablanetModelResult()), new Players(modelConfig.maxNumPlayers(), numPlayers), cardsOnTable);
        model.changeNumberOfPlayers(numPlayers);
        return new TablanetGame(model);
    }

    public CardServerGame createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers, string additionalInfo) => new TablanetServerGame(
        new CardServerGameModel(lifecycleParams, createGame(numPlayers), globalUsers, config.generalConfig, new MovesPlayedInGame(timer), timer),
        config, messageSender, timer);
}
