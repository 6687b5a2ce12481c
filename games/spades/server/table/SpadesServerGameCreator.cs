using core;

namespace spades;

/// <summary>Builds the tables, in pairs or with everybody alone.</summary>
public class SpadesServerGameCreator(
    CardModelConfig modelConfig, GlobalUsers globalUsers, MessageSender messageSender, Config config, Timer timer) : ServerGameCreator
{
    public SpadesGame createGame(bool isSolo)
    {
        var result = new SpadesModelResult { gameStyle = isSolo ? SpadesModelResult.STYLE_SOLO : SpadesModelResult.STYLE_PAIRS };
        CardsOnTable cardsOnTable = CardsOnTable.withFullStock(CardSet.of(SpadesModelUtil.loadCards), takenPiles: SpadesModelConfig.SEATS);
        var players = new Players(SpadesModelConfig.SEATS, SpadesModelConfig.SEATS);
        return new SpadesGame(new SpadesModel(modelConfig, new SpadesStatus(result), players, cardsOnTable));
    }

    /// <param name="numPlayers">Every table has four seats; who asks for others gets none.</param>
    /// <param name="additionalInfo">"solo", or anything else for pairs.</param>
    public CardServerGame createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers, string additionalInfo)
    {
        SpadesGame game = createGame(additionalInfo == SpadesModelConfig.SOLO);
        return new SpadesServerGame(
            new SpadesServerGameModel(lifecycleParams, game, globalUsers, config.generalConfig, timer), config, messageSender, timer);
    }
}
