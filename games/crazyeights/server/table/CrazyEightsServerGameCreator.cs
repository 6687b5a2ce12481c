/*
 * Builds a table from the inside out: stock, players and settings go into a model, the model into
 * a game, and the game into the server that runs it. createServerGame calls createGame for the
 * inner part.
 */
using core;
using crazy2vs2;

namespace crazyeights;

/// <summary>Builds the tables of one game type.</summary>
public class CrazyEightsServerGameCreator(
    CardModelConfig modelConfig, GlobalUsers globalUsers, MessageSender messageSender, Config config, Timer timer)
    : ServerGameCreator
{
    public CrazyEightsGame createGame(int numPlayers)
    {
        CardsOnTable cardsOnTable = CardsOnTable.withFullStock(CardSet.of(CrazyEightsModelUtil.loadCards));
        var players = new Players(modelConfig.maxNumPlayers(), numPlayers);
        var settings = new CrazyEightsSettings();
        // The type of the config picks the variant. Model, status and result must come from the
        // same one, since the team rules are spread over the model and the result.
        CrazyEightsModel model = modelConfig is Crazy2vs2ModelConfig
            ? new Crazy2vs2Model(modelConfig, new Crazy2vs2Status(new Crazy2vs2ModelResult()), settings, players, cardsOnTable)
            : new CrazyEightsModel(modelConfig, new CrazyEightsStatus(new CrazyEightsModelResult()), settings, players, cardsOnTable);
        // A new status is laid out for 4 seats, so the real number has to be set before the game
        // is used.
        model.changeNumberOfPlayers(numPlayers);
        return new CrazyEightsGame(model);
    }

    public CardServerGame createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers, string additionalInfo)
    {
        var model = new CardServerGameModel(lifecycleParams, createGame(numPlayers), globalUsers, config.generalConfig,
            new MovesPlayedInGame(timer), timer);
        return new CrazyEightsServerGame(model, config, messageSender, timer);
    }
}
