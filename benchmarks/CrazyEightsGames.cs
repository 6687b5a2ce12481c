using BenchmarkDotNet.Attributes;
using crazyeights;
using tests;

/// <summary>A whole game of four computers without pauses.</summary>
public class CrazyEightsGames : Reference
{
    private const int SEATS = 4;
    private const int REPORTS = 10;

    private readonly ComputerTable table = new(new CrazyEightsModelConfig(), SEATS);

    [Benchmark]
    [Budget(milliseconds: 5)]
    public int game() => table.playGame(0.5f);

    /// <summary>Budget: the memory in use stays the same from the first report to the last.</summary>
    public static void measureMemory(int games)
    {
        var table = new ComputerTable(new CrazyEightsModelConfig(), SEATS);
        for (int played = 1; played <= games; played++)
        {
            table.playGame(0.5f);
            if (played % (games / REPORTS) == 0)
            {
                Console.WriteLine($"{played} games: {GC.GetTotalMemory(forceFullCollection: true) / 1024} KB in use");
            }
        }
    }
}
