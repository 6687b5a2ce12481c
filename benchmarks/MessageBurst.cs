/*
 * Starts the program with a store in memory, opens a single-player table for eight, and then
 * repeatedly queues 200 mixed messages and times the frames that follow. The slowest frame is the
 * result of a burst. The first burst is only printed; the median of the later ones, scaled by the
 * time of a reference sort, decides whether the budget is kept.
 */
using System.Diagnostics;
using client;
using core;
using crazyeights;
using engine;
using tests;

/// <summary>What the main thread does in the worst frame, without drawing, while 200 messages for a table arrive at once.</summary>
public static class MessageBurst
{
    private const int MESSAGES = 200;
    /// <summary>
    /// Odd, so that the median is a measured value: index 4 of nine sorted results has four on
    /// either side.
    /// </summary>
    private const int BURSTS = 9;
    private const int FRAMES = 600;
    private const double BUDGET_MS = 16;
    private const int SEATS = 8;

    private static readonly Sorting sorting = new();

    /// <summary>True when the budget was kept.</summary>
    public static bool measure()
    {
        using var program = new RunningApp(new MemoryStore());
        // The game's key must be known and the program open before the message that starts a table
        // is posted.
        program.waitFor(() => program.isOpen && program.get<ClientGames>()!.allGameKeys().Any());
        program.get<InQueue>()!.post(new SinglePlayerConnectProcedureMessage(
            CrazyEightsModelConfig.TYPE, CrazyEightsModelConfig.TYPE.ToUpperInvariant(), SEATS));
        program.waitFor(() => program.get<ActiveGame>()!.isActiveAndPlaying);
        // Measured apart, because costs that arise only once, such as compiling methods at first
        // use, would distort the usual value.
        double first = burst(program);
        double usual = median(() => burst(program));
        double reference = median(sortNumbers);
        // Converts to the speed of the machine the budgets were written on: a frame of 10 ms where
        // sorting takes 14 ms counts as 10 / 14 × 7 = 5 ms.
        double worst = usual / reference * Reference.MILLISECONDS;
        Console.WriteLine($"worst frame of the first burst {first:0.0} ms, then {usual:0.0} ms, which is {usual / reference:0.00} times the reference");
        Console.WriteLine($"{(worst <= BUDGET_MS ? "kept  " : "MISSED")} MessageBurst: {worst:0.000} of {BUDGET_MS} ms");
        return worst <= BUDGET_MS;
    }

    private static double burst(RunningApp program)
    {
        ClientModel table = program.get<ActiveGame>()!.clientModel!;
        var inQueue = program.get<InQueue>()!;
        for (int i = 0; i < MESSAGES; i++)
        {
            inQueue.processMessage(message(i, table), table.serverId);
        }
        // Everything is queued before the first frame, and neither the queueing nor the sleep
        // below is timed. The sleep gives other threads a chance to run between frames.
        double worst = 0;
        for (int frame = 0; frame < FRAMES; frame++)
        {
            Thread.Sleep(1);
            long start = Stopwatch.GetTimestamp();
            Application.advance(1.0 / Application.FRAMES_PER_SECOND);
            worst = Math.Max(worst, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return worst;
    }

    /// <summary>
    /// The remainder spreads 200 messages evenly, 40 of each kind. Chat messages have the numbers
    /// 1, 6, 11 and so on, whose places 1, 6, 3 and so on reach all eight seats.
    /// </summary>
    private static Message message(int number, ClientModel table) => (number % 5) switch
    {
        0 => new UserInfoServerMsg { user = table.ownUser()! },
        1 => new ChatMove { gameId = table.gameId, place = number % SEATS, textMessage = $"Hello {number}!", msgCode = -1 },
        2 => new ChangeComputerPlayerMove { gameId = table.gameId, computerPlayers = [.. table.computerPlayers] },
        3 => new UiMessage($"Message {number}"),
        _ => new PlayerToPlayerMove { gameId = table.gameId, action = PlayerToPlayerMove.KICK_ACTION, player1 = 1, player2 = 2 },
    };

    private static double sortNumbers()
    {
        long start = Stopwatch.GetTimestamp();
        sorting.sortNumbers();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static double median(Func<double> measure)
    {
        double[] results = [.. Enumerable.Range(0, BURSTS).Select(_ => measure())];
        return results.Order().ElementAt(BURSTS / 2);
    }

    /// <summary>
    /// Reference is abstract, so an empty class is needed to create one and call its sort.
    /// </summary>
    public class Sorting : Reference;
}
