/*
 * Builds a table from the inside out: the full stock of cards, the model with a fresh status and
 * result, the game, and round it the server game with its own record of moves.
 */
using core;

namespace tablanet;

/// <summary>Builds tables of two seats, or of four in two teams.</summary>
public class TablanetServerGameCreator(
    CardModelConfig modelConfig, GlobalUsers globalUsers, MessageSender messageSender, Config config, Timer timer) : ServerGameCreator
{
    public TablanetGame createGame(int numPlayers)
    {
        // Taken cards are piled by team, so there are two piles with four seats as well.
        CardsOnTable cardsOnTable = CardsOnTable.withFullStock(CardSet.of(TablanetModelUtil.loadCards), takenPiles: TablanetModelResult.TEAMS);
        var model = new TablanetModel(
            modelConfig, new TablanetStatus(new TablanetModelResult()), new Players(modelConfig.maxNumPlayers(), numPlayers), cardsOnTable);
        // A new status starts with two players, so the number asked for has to be set afterwards.
        model.changeNumberOfPlayers(numPlayers);
        return new TablanetGame(model);
    }

    public CardServerGame createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers, string additionalInfo) => new TablanetServerGame(
        new CardServerGameModel(lifecycleParams, createGame(numPlayers), globalUsers, config.generalConfig, new MovesPlayedInGame(timer), timer),
        config, messageSender, timer);
}
