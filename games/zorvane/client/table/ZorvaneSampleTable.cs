using core;
using Microsoft.Extensions.DependencyInjection;
using zorvane;

namespace client;

/// <summary>Grids of the road for people who draw them.</summary>
public static class ZorvaneSampleTable
{
    private const int DECK = 64;

    public static SampleTable create()
    {
        var status = new ZorvaneStatus(new ZorvaneModelResult()) { playerOnTurn = 0, gameStatus = ZorvaneStatus.WAIT_TRANSFER_TABLE_CARDS };
        status.changeNumPlayers(1);
        return new(status, new CardSettings(), [[]], [new(CardBox.DEAL_CARDS, Enumerable.Repeat(Card.BLANK, DECK)), new(CardBox.BOTTOM_CARDS, [])])
        {
            moments =
            {
                ["grid"] = client => play(client, level: 7, cards: 9), ["large_grid"] = client => play(client, level: 29, cards: 12),
                ["stuck"] = client => play(client, level: 7, cards: DECK),
                ["hint"] = client =>
                {
                    play(client, level: 7, cards: DECK);
                    tell(client, new ZorvaneMagicMove { undos = 3, cardPlace = 1 }, null);
                },
            },
        };
    }

    /// <summary>Takes so many cards, as long as one fits.</summary>
    private static void play(IServiceProvider client, int level, int cards)
    {
        QuestConfig road = client.GetRequiredService<ServerComponent>().questManager().questConfig!;
        ZorvaneTableModel grid = ((MissionZorvaneObjective)road.quests[0].missions[level].objectives[0]).playSequence.tables[0];
        var deck = new CardSet();
        ZorvaneCard.loadCards(deck);
        var state = new ZorvaneState(new ZorvaneTable(grid, deck));
        tell(client, new ZorvaneTableCardsMove { table = grid }, state);
        var random = new Random(3);
        for (int i = 0; i < cards; i++)
        {
            int[] open = [.. Enumerable.Range(0, grid.cards.Count).Where(state.valid)];
            if (open.Length == 0)
            {
                return;
            }
            int place = open[random.Next(open.Length)];
            state.play(place);
            tell(client, new ZorvanePlayCardMove { cardPlace = place }, state);
        }
    }

    private static void tell(IServiceProvider client, ZorvaneMove move, ZorvaneState? state)
    {
        ClientModel table = client.GetRequiredService<ActiveGame>().clientModel!;
        (move.gameId, move.place) = (table.gameId, 0);
        if (state != null)
        {
            var status = new ZorvaneStatus(new ZorvaneModelResult()) { playerOnTurn = 0, gameStatus = CardStatus.WAIT_FOR_MOVE, lastPlayedPlace = state.lastPlayedPlace() };
            status.changeNumPlayers(1);
            move.status = status;
        }
        client.GetRequiredService<ClientGames>().process(move, table.serverId);
    }
}
