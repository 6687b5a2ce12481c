using core;

namespace septica;

/// <summary>Builds tables; they have two seats, whatever was asked for.</summary>
public class SepticaServerGameCreator(
    CardModelConfig modelConfig, GlobalUsers globalUsers, MessageSender messageSender, Config config, Timer timer) : ServerGameCreator
{
    public SepticaGame createGame()
    {
        var cardsOnTable = new CardsOnTable(
            new CardSet(), new CardBox(CardBox.DEAL_CARDS), new CardBox(CardBox.BOTTOM_CARDS), takenPiles: SepticaStatus.SEATS);
        SepticaModelUtil.loadCards(cardsOnTable.cardSet);
        cardsOnTable.cardSet.putCardsToCardBox(cardsOnTable.dealCards);
        return new SepticaGame(new CardModel(modelConfig, new SepticaStatus(new SepticaModelResult()), new CardSettings(),
            new Players(SepticaStatus.SEATS, SepticaStatus.SEATS), cardsOnTable));
    }

    public CardServerGame createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers, string additionalInfo)
    {
        var model = new CardServerGameModel(
            lifecycleParams, createGame(), globalUsers, config.generalConfig, new MovesPlayedInGame(timer), timer);
        return new SepticaServerGame(model, config, messageSender, timer);
    }
}
