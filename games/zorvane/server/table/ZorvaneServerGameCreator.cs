/*
 * Puts together the status, the model, the rules and the server of a one-seat table; createGame()
 * builds the part that createServerGame() wraps with users, messages and timer.
 */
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
        // The stock holds 2 decks of 4 colours with 8 numbers, 64 cards, as many as the largest
        // grid has places.
        CardsOnTable cardsOnTable = CardsOnTable.withFullStock(CardSet.of(ZorvaneCard.loadCards));
        var model = new ZorvaneModel(modelConfig, new ZorvaneStatus(new ZorvaneModelResult()), new Players(SEATS, SEATS), cardsOnTable);
        model.changeNumberOfPlayers(SEATS);
        return new ZorvaneGame(model);
    }
}
