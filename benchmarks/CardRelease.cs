/*
 * Times the way from posting a card's drop to the frame in which the card's root no longer hangs
 * under the hand's root. Each round waits for a droppable card and a still table, posts the drop,
 * advances frames until the card has left, and then answers the speculated move with an error, so
 * no server takes part. The median and the longest time are printed.
 */
using System.Diagnostics;
using app;
using client;
using engine;

/// <summary>
/// Tells how long a card stays in the hand after the player has let go of it. Budget: 50 ms, while nothing else moves at
/// the table.
/// </summary>
public static class CardRelease
{
    private const int ROUNDS = 30;
    private const double FRAME_MS = 1000.0 / Application.FRAMES_PER_SECOND;

    public static void measure()
    {
        Resources.source = Games.artOf("crazy_eights");
        ShownTable.show("table_2_7", tests.Editions.CRAZY_EIGHTS, new tests.MemoryStore());
        ClientModel table = ShownClient.get<ActiveGame>().clientModel!;
        GuiCardBox hand = ShownClient.get<ActiveGame>().guiModel!.playerCards(0);
        var times = new List<double>();
        for (int round = 0; round < ROUNDS; round++)
        {
            GuiCard? card = null;
            // The search runs inside the condition, so card is set by the same check that ends the
            // wait.
            advanceUntil(() => (card = hand.cards.Find(each => each.droppable)) != null && Tweens.count == 0);
            long released = Stopwatch.GetTimestamp();
            ShownClient.get<InQueue>().post(GameMovesProcedureMessage.crazyEightsDropCard(card!.hash, card.hash[1..2]));
            advanceUntil(() => card.root.parent != hand.root);
            times.Add(Stopwatch.GetElapsedTime(released).TotalMilliseconds);
            // The move must exist before its id is read for the answer.
            advanceUntil(() => table.speculatedMoves.hasMove() && Tweens.count == 0);
            ShownClient.get<InQueue>().processMessage(
                new core.ResultMessage(core.ResultCode.ERROR, table.speculatedMoves.get()!.moveId) { gameId = table.gameId }, 0);
        }
        // Sorted, times[15] of 30 is the middle and the last one the longest.
        times.Sort();
        Console.WriteLine($"a released card leaves the hand after {times[ROUNDS / 2]:0} ms, at the latest after {times[^1]:0} ms");
    }

    private static void advanceUntil(Func<bool> condition)
    {
        long last = Stopwatch.GetTimestamp();
        while (!condition())
        {
            // Sleeps only for what the last frame's work has left over. The floor of 0 matters
            // after a slow frame, because Thread.Sleep rejects negative spans or, at -1 ms, waits
            // forever.
            Thread.Sleep(TimeSpan.FromMilliseconds(Math.Max(0, FRAME_MS - Stopwatch.GetElapsedTime(last).TotalMilliseconds)));
            double passed = Stopwatch.GetElapsedTime(last).TotalSeconds;
            last = Stopwatch.GetTimestamp();
            Application.advance(passed);
        }
    }
}
