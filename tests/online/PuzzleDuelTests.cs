/*
 * Plays a whole puzzle duel from the start screen to the list of winners, with the peer's game
 * room in the same process. The test lets the clock jump before each new grid, looks into the
 * server's room, and then solves the grid card by card through the player's own messages. A local
 * copy of the puzzle state chooses the cards, while the table shown to the player decides when
 * each may be dropped.
 */
using client;
using core;
using engine;
using Xunit;
using zorvane;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>Two solve the same grids, each at a table of his own on the server.</summary>
[Collection("online")]
public sealed class PuzzleDuelTests()
    : OnlineTests(ZorvaneModelConfig.TYPE, numPlayers: 1, app.Games.configs(ZorvaneModelConfig.TYPE))
{
    private const int LONG_THOUGHT_MS = 20000;

    /// <summary>
    /// Thinking for 20 s before each grid must neither hand seat 0 to a computer nor cost the prize
    /// of 10 coins.
    /// </summary>
    [Fact]
    public void whoThinksLongStillWinsIt()
    {
        press(menu("intro").find("landscape")!, "duel");
        player.waitFor(() => menu("duel_menu").find("duel_section_0")!.find("list")!.children.Count > 0);
        int coins = player.get<CoinManager>().numCoins();
        press("duel_menu", "button_play");
        time.isPlaying = true;
        SceneObject result = menu("duel_menu").find("winners")!;
        ZorvaneTableModel? solved = null;
        player.waitFor(() =>
        {
            // The condition runs again and again, so the last solved grid is remembered and a grid
            // is worked on once, and only when a card can be dropped.
            if (player.table is ZorvaneClientModel { isDuel: true, table: { } grid } table && grid != solved && cards.Any(card => card.droppable))
            {
                CardServerGame room = peer.games.findGame(table.gameId)!;
                time.now += LONG_THOUGHT_MS;
                // The room is made to look at the clock at once, so the jump has taken effect on
                // the server before the seat is checked.
                room.checkForStatus();
                Assert.False(room.model.game.model.players.isComputer(0));
                solve(table, grid);
                solved = grid;
            }
            return result.activeInHierarchy;
        });
        // Coins may still be on their way to the counter; they are settled before the sum is
        // compared.
        player.get<CoinManager>().settle();
        Assert.Equal(coins + 10, player.get<CoinManager>().numCoins());
    }

    private List<GuiCard> cards => player.get<ActiveGame>().guiModel?.bottomCards().cards ?? [];

    /// <summary>
    /// Replays the solver's cards on a local state and posts the same cards to the table. The loop
    /// ends with the local state, so the last drop may still be under way when it returns.
    /// </summary>
    private void solve(ZorvaneClientModel table, ZorvaneTableModel grid)
    {
        CardSet deck = CardSet.of(ZorvaneCard.loadCards);
        var state = new ZorvaneState(new ZorvaneTable(grid, deck));
        while (!state.isSolved())
        {
            state.play(new ZorvaneSolver(state.table).nextCard(state.taken, state.lastPlayedPlace()));
            string card = table.cardOnPlace(state.lastPlayedPlace());
            // The local state runs ahead of the screen; a card is posted only once it is shown and
            // can be dropped.
            player.waitFor(() => cards.Any(shown => shown.hash == card && shown.droppable));
            player.post(GameMovesProcedureMessage.dropCard(card));
        }
    }
}
