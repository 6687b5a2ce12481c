using System.Diagnostics;
using System.Numerics;
using app;
using client;
using core;
using engine;

/// <summary>
/// Tells how long a player who leaves the table of a level waits for its road. Needs a screen. Budget: 400 ms, however
/// long the level took.
/// </summary>
public static class RoadReturn
{
    private const string ROAD = "pirate";

    /// <summary>Whatever goes when it isn't seen for a while is gone by then.</summary>
    private const double LEVEL_SECONDS = 12;

    private const double MOST_MS = 400;

    public static bool measure()
    {
        ShownTable table = null!;
        TableFrames.open(() =>
        {
            GameConfigs games = tests.Editions.CRAZY_EIGHTS;
            ShownClient.start(games, new tests.MemoryStore());
            table = new ShownTable(games.main, games.main.quickGames[0], 1, 4, 7);
            ShownRoad.open(ROAD, 6);
        });
        table.enter();
        for (double end = Application.seconds + LEVEL_SECONDS; Application.seconds < end;)
        {
            TableFrames.showFrame();
        }
        Vector3 atTable = Camera.main!.owner.position;
        long begin = Stopwatch.GetTimestamp();
        ShownClient.get<InQueue>().post(GameMovesProcedureMessage.openMenu("quest_road", ROAD));
        do
        {
            TableFrames.showFrame();
        }
        while (Camera.main.owner.position == atTable || !ShownClient.get<QuestController>().isShown);
        double waited = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
        Console.WriteLine($"the road is there after {waited:0} ms");
        return waited <= MOST_MS;
    }
}
