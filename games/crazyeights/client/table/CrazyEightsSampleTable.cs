/*
 * Builds a sample table from one shuffled double deck, so that either game can be drawn in the
 * middle of play. create() deals the own hand, the other hands and the pile from the same stack,
 * in this order, and shows what is left as blank cards. The two moments it hands over, chooseColor
 * and stack, run later against the services of a client.
 */
using core;
using crazy2vs2;
using crazyeights;
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>Tables of both games for people who draw them.</summary>
public static class CrazyEightsSampleTable
{
    private const int DECKS = 2;
    private const int PILE = 16;
    private const int STACKED = 6;

    public static SampleTable create(string gameType, int seats, int ownCards)
    {
        Stack<string> deck = SampleTable.shuffle(
            from number in Enumerable.Range(0, DECKS) from color in CrazyEightsCard.STRING_COLORS
            from value in Enumerable.Range(1, CrazyEightsCard.WILD_COLOR_NUMBER) select $"{number}{color}{value}");
        var status = new CrazyEightsStatus(gameType == Crazy2vs2ModelConfig.TYPE ? new Crazy2vs2ModelResult() : new CrazyEightsModelResult());
        status.changeNumPlayers(seats);
        List<string> own = deal(ownCards);
        // The pile must still get its 16 cards after the hands: of 112 cards with 30 in the own
        // hand and 6 seats, the others get (82 - 16) / 5 = 13 each. Max keeps a table with one
        // seat from dividing by zero.
        int others = Math.Min(ownCards, (deck.Count - PILE) / Math.Max(1, seats - 1));
        List<string>[] hands = [own, .. Enumerable.Range(1, seats - 1).Select(_ => deal(others))];
        List<string> pile = deal(PILE);
        (status.gameStatus, status.playerOnTurn) = (CardStatus.WAIT_FOR_MOVE, 0);
        (status.bottomCard, status.currentColor) = (CrazyEightsCard.parse(pile[^1]), pile[^1][1..2]);
        ClientCardBox[] boxes = [new(CardBox.DEAL_CARDS, deck.Select(_ => Card.BLANK)), new(CardBox.BOTTOM_CARDS, pile)];
        return new(status, new CrazyEightsSettings(), hands, boxes) { moments = { ["color"] = chooseColor, ["stack"] = stack } };

        List<string> deal(int count) => [.. Enumerable.Range(0, count).Select(_ => deck.Pop())];
    }

    private static void chooseColor(IServiceProvider client) =>
        (client.GetRequiredService<InGameMenu>().activePart as CrazyEightsInGameHandler)?.showSelectColor();

    /// <summary>Cards to draw wait for the own player.</summary>
    private static void stack(IServiceProvider client)
    {
        ClientModel table = client.GetRequiredService<ActiveGame>().clientModel!;
        var status = (CrazyEightsStatus)table.status!;
        status.stackedCards = STACKED;
        client.GetRequiredService<ClientGames>().process(new CrazyEightsPassMove { gameId = table.gameId, place = 1, status = status }, table.serverId);
    }
}
