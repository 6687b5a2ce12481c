/*
 * Makes Septica games and the server tables that run them. createServerGame wraps a new game from
 * createGame in a server model and hands that to the table.
 */
using core;

namespace septica;

/// <summary>Builds tables; they have two seats, whatever was asked for.</summary>
public class SepticaServerGameCreator(
    CardModelConfig modelConfig, GlobalUsers globalUsers, MessageSender messageSender, Config config, Timer timer) : ServerGameCreator
{
    public SepticaGame createGame()
    {
        CardsOnTable cardsOnTable = CardsOnTable.withFullStock(CardSet.of(SepticaModelUtil.loadCards), takenPiles: SepticaStatus.SEATS);
        return new SepticaGame(new CardModel(modelConfig, new SepticaStatus(new SepticaModelResult()), new CardSettings(),
            new Players(SepticaStatus.SEATS, SepticaStatus.SEATS), cardsOnTable));
    }

    public CardServerGame createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers, string additionalInfo)
    {
        // Game and move record are new for each table, while users, config, sender and timer are
        // shared by the tables of this creator.
        var model = new CardServerGameModel(
            lifecycleParams, createGame(), globalUsers, config.generalConfig, new MovesPlayedInGame(timer), timer);
        return new SepticaServerGame(model, config, messageSender, timer);
    }
}
