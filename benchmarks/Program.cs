using BenchmarkDotNet.Running;
using tests;

switch (args)
{
    case ["idle"]:
        IdleWorkers.measure();
        break;
    case ["memory", var games]:
        CrazyEightsGames.measureMemory(int.Parse(games));
        break;
    case ["wild", var games]:
        WildTable.playMatches(int.Parse(games));
        Console.WriteLine(string.Join("\n", WildTable.seen));
        break;
    case ["skill", var games]:
        Console.WriteLine($"skill 0.9 won {ComputerTable.contest(0.9f, 0.2f, int.Parse(games))} of {games} games against 0.2");
        break;
    default:
        BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
        break;
}
