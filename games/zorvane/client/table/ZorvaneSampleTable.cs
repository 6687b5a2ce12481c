/*
 * Builds a one-player table and brings it to named moments by feeding moves to the client, as if a
 * server had sent them. play looks up the first grid of a level, searches for a line of cards and
 * then replays it on a fresh state, telling the client each step. Every such move carries a status
 * made from that state, so the state has to be advanced before the move is told.
 */
using core;
using Microsoft.Extensions.DependencyInjection;
using zorvane;

namespace client;

/// <summary>Grids of the road for people who draw them.</summary>
public static class ZorvaneSampleTable
{
    /// <summary>
    /// Also serves as a number of cards that no line reaches, which lets a moment play on until
    /// nothing fits.
    /// </summary>
    private const int DECK = 64;
    private const int TRIES = 20;

    public static SampleTable create()
    {
        var status = new ZorvaneStatus(new ZorvaneModelResult()) { playerOnTurn = 0, gameStatus = ZorvaneStatus.WAIT_TRANSFER_TABLE_CARDS };
        status.changeNumPlayers(1);
        return new(status, new CardSettings(), [[]], [new(CardBox.DEAL_CARDS, Enumerable.Repeat(Card.BLANK, DECK)), new(CardBox.BOTTOM_CARDS, [])])
        {
            usual = "grid",
            moments =
            {
                ["small_grid"] = client => play(client, level: 0, cards: 3),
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

    /// <summary>Takes so many cards; if there are not so many, until none fits any more.</summary>
    private static void play(IServiceProvider client, int level, int cards)
    {
        QuestConfig road = client.GetRequiredService<ServerComponent>().questManager().questConfig!;
        // Levels count from 0 through the missions of all quests in order. A level beyond the last
        // one throws.
        MissionObjective objective = road.quests.SelectMany(quest => quest.missions).ElementAt(level).objectives[0];
        ZorvaneTableModel grid = ((MissionZorvaneObjective)objective).playSequence.tables[0];
        CardSet deck = CardSet.of(ZorvaneCard.loadCards);
        var table = new ZorvaneTable(grid, deck);
        // Random play often ends early, so the longest of 20 tries is kept. The seeds 0 to 19 are
        // fixed, so that the same line comes out again.
        List<int> line = Enumerable.Range(0, TRIES).Select(seed => lineOf(new ZorvaneState(table), cards, new Random(seed))).MaxBy(tried => tried.Count)!;
        var state = new ZorvaneState(table);
        // gathers the cards of the grid before
        ClientModel shown = client.GetRequiredService<ActiveGame>().clientModel!;
        client.GetRequiredService<ClientGames>().process(new StartGameMove(shown.gameId) { status = shown.status }, shown.serverId);
        // Told before any card of the line is played, so its status names the first card as the
        // last one played.
        tell(client, new ZorvaneTableCardsMove { table = grid }, state);
        foreach (int place in line)
        {
            state.play(place);
            tell(client, new ZorvanePlayCardMove { cardPlace = place }, state);
        }
    }

    private static List<int> lineOf(ZorvaneState state, int cards, Random random)
    {
        // The order already holds the first card of the pile, hence <= here and Skip(1) below. For
        // 3 cards the loop runs at counts 1, 2 and 3 and ends at 4, which leaves three places.
        while (state.order.Count <= cards && Enumerable.Range(0, state.table.cards.Length).Where(state.valid).ToArray() is { Length: > 0 } open)
        {
            state.play(open[random.Next(open.Length)]);
        }
        return [.. state.order.Skip(1)];
    }

    private static void tell(IServiceProvider client, ZorvaneMove move, ZorvaneState? state)
    {
        ClientModel table = client.GetRequiredService<ActiveGame>().clientModel!;
        (move.gameId, move.place) = (table.gameId, 0);
        // A null state leaves the move without a status, as for the hint, which changes no cards.
        if (state != null)
        {
            var status = new ZorvaneStatus(new ZorvaneModelResult()) { playerOnTurn = 0, gameStatus = CardStatus.WAIT_FOR_MOVE, lastPlayedPlace = state.lastPlayedPlace() };
            status.changeNumPlayers(1);
            move.status = status;
        }
        client.GetRequiredService<ClientGames>().process(move, table.serverId);
    }
}
