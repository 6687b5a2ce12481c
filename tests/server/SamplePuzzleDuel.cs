/*
 * Plays a fixed series of three grids at one table and reports the state of the duel while the
 * player works on them. play hands the whole sequence to the table, starts one grid after the
 * other, and polls until each is finished. On each look taken reads the progress in the running
 * grid, and tell turns the total into solved grids and cards left for both sides. The opponent has
 * no table in this code: his figures are computed from the player's.
 */
using core;
using zorvane;

namespace tests;

/// <summary>Both solve the same grids, each at a table of his own. The opponent takes one card for two of the player's.</summary>
public class SamplePuzzleDuel(SamplePeer peer, ZorvaneServerGame table, int duel, int commId)
{
    private const int LOOKING_MS = 100;

    private static readonly ZorvaneTableModel[] GRIDS =
    [
        ZorvaneTestTable.grid(3, "0R1 0R2 0R3 0B1 0B2 0B3"),
        ZorvaneTestTable.grid(3, "0Y1 0Y2 0Y3 0G1 0G2 0G3 0R1 0R2 0R3"),
        ZorvaneTestTable.grid(4, "0R1 0R2 0R3 0R4 0G1 0G2 0G3 0G4 0B1 0B2 0B3 0B4"),
    ];

    /// <summary>How many grids each has solved at the end; null when the player has left.</summary>
    public int[]? play()
    {
        int room = table.model.id;
        var grids = new ZorvanePlaySequence();
        grids.tables.AddRange(GRIDS);
        peer.play(new ZorvaneSetPlaySequenceMove { gameId = room, playSequence = grids }, commId);
        int before = 0;
        foreach (ZorvaneTableModel grid in GRIDS)
        {
            peer.play(new StartGameMove(room), commId);
            while (!table.checkStatus(CardStatus.FINISHED))
            {
                if (peer.games.findGame(room) == null)
                {
                    return null;
                }
                tell(before + taken());
                Thread.Sleep(LOOKING_MS);
            }
            // A finished grid counts with its full number of cards, so before no longer depends on
            // the table's state when the next grid starts.
            before += grid.cards.Count;
        }
        return tell(before);
    }

    private int taken() => table.whileLocked(() => table.game.checkStatus(CardStatus.WAIT_FOR_MOVE) || table.game.checkStatus(CardStatus.WAIT_FOR_FINISH)
        ? table.game.zorvaneModel.zorvaneStatus().state!.order.Count
        : 0);

    /// <summary>
    /// With grids of 6, 9 and 12 cards, 10 taken cards give the player one solved grid and 9 - 4 =
    /// 5 cards on the table. The opponent then has 5, so none solved and 6 - 5 = 1 left.
    /// </summary>
    private int[] tell(int cards)
    {
        var news = new ZorvaneDuelUpdateMsg { duelId = duel, targetPoints = GRIDS.Length };
        foreach (int taken in new[] { cards, cards / 2 })
        {
            (int solved, int left) = (0, taken);
            while (solved < GRIDS.Length && left >= GRIDS[solved].cards.Count)
            {
                left -= GRIDS[solved++].cards.Count;
            }
            news.completed.Add(solved);
            news.numCardsOnTable.Add(solved < GRIDS.Length ? GRIDS[solved].cards.Count - left : 0);
        }
        peer.send(news, commId);
        return [.. news.completed];
    }
}
