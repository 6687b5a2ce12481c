using core;
using Microsoft.Extensions.DependencyInjection;
using tablanet;

namespace client;

/// <summary>A table in the middle of a game for people who draw it.</summary>
public static class TablanetSampleTable
{
    private const int TAKEN = 8;

    /// <summary>All cards are up, none is on its way to the pile.</summary>
    private const double TAKE_SECONDS = 2;

    public static SampleTable create(int seats, int ownCards)
    {
        string[] open = ["H9", "D9", "C2", "H4", "S13"];
        CardSet deck = CardSet.of(TablanetModelUtil.loadCards);
        Stack<string> stock = SampleTable.shuffle(deck.cards().Select(card => card.hash).Except(open));
        var status = new TablanetStatus(new TablanetModelResult()) { gameStatus = CardStatus.WAIT_FOR_MOVE, playerOnTurn = 0 };
        status.changeNumPlayers(seats);
        List<string>[] hands = [.. Enumerable.Range(0, seats).Select(_ => deal(Math.Min(ownCards, new TablanetModelConfig().dealCardsPerUser())))];
        ClientCardBox[] boxes =
        [
            new(CardBox.BOTTOM_CARDS, [.. open]), new(CardBox.TAKEN_CARDS + 0, deal(TAKEN)), new(CardBox.TAKEN_CARDS + 1, deal(TAKEN)),
            new(CardBox.DEAL_CARDS, [.. stock]),
        ];
        return new(status, new CardSettings(), hands, boxes) { moments = { ["take"] = take }, heldAfter = { ["take"] = TAKE_SECONDS } };

        List<string> deal(int count) => [.. Enumerable.Range(0, count).Select(_ => stock.Pop())];
    }

    /// <summary>The other player has taken nine and four with a king.</summary>
    private static void take(IServiceProvider client)
    {
        ClientModel table = client.GetRequiredService<ActiveGame>().clientModel!;
        client.GetRequiredService<ClientGames>().process(
            new TablanetTakeCardsMove { gameId = table.gameId, place = 1, takingCard = "C13", takenCards = [["H9", "H4"], ["S13"]], status = table.status },
            table.serverId);
    }
}
