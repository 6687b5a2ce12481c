using System.Reflection;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Reports;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using tests;

// dotnet run -c Release --project benchmarks -- --filter '*'
switch (args)
{
    case ["idle"]:
        IdleWorkers.measure();
        return 0;
    case ["match", var game, var seats]:
        WholeMatch.play(game, int.Parse(seats));
        return 0;
    case ["frames"]:
        TableFrames.measure();
        return 0;
    case ["menus"]:
        return MoreMenus.measure() ? 0 : 1;
    case ["release"]:
        CardRelease.measure();
        return 0;
    case ["matches", var matches]:
        ClientMatches.measureMemory(int.Parse(matches));
        return 0;
    case ["burst"]:
        return MessageBurst.measure() ? 0 : 1;
    case ["memory", var games]:
        CrazyEightsGames.measureMemory(int.Parse(games));
        return 0;
    case ["wild", var games]:
        WildTable.playMatches(int.Parse(games));
        Console.WriteLine(string.Join("\n", WildTable.seen));
        return 0;
    case ["skill", var games]:
        Console.WriteLine($"skill 0.9 won {ComputerTable.contest(0.9f, 0.2f, int.Parse(games))} of {games} games against 0.2");
        return 0;
    case ["spades", var deals]:
        WildSpadesTable.playDeals(int.Parse(deals));
        Console.WriteLine(string.Join("\n", WildSpadesTable.seen));
        return 0;
    case ["septica", var games]:
        WildSepticaTable.playGames(int.Parse(games));
        Console.WriteLine(string.Join("\n", WildSepticaTable.seen));
        return 0;
    case ["tablanet", var games]:
        TablanetTable.playGames(int.Parse(games));
        Console.WriteLine(string.Join("\n", TablanetTable.seen));
        return 0;
    case ["zorvane", var positions]:
        return ZorvaneHints.measure(int.Parse(positions)) ? 0 : 1;
    case ["spades-skill", var matches]:
        var contest = new SpadesComputerTable();
        Console.WriteLine($"skill 0.9 won {contest.contest(0.9f, 0.2f, int.Parse(matches))} of {matches} matches against 0.2 and kept "
            + $"{contest.kept} of {contest.contracts} bids; the longest move took {contest.longestMoveMs:0.0} ms");
        return 0;
}
IConfig config = DefaultConfig.Instance.AddJob(Job.ShortRun.WithToolchain(InProcessEmitToolchain.Instance));
int missed = 0;
foreach (Summary summary in BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, config))
{
    missed += summary.HasCriticalValidationErrors ? 1 : 0;
    double? reference = summary.Reports.FirstOrDefault(report => report.BenchmarkCase.Descriptor.Baseline)?.ResultStatistics?.Mean;
    foreach (BenchmarkReport report in summary.Reports)
    {
        if (report.BenchmarkCase.Descriptor.WorkloadMethod.GetCustomAttribute<BudgetAttribute>() is not { } budget)
        {
            continue;
        }
        double milliseconds = report.ResultStatistics?.Mean / reference * Reference.MILLISECONDS ?? double.NaN;
        long bytes = report.GcStats.GetBytesAllocatedPerOperation(report.BenchmarkCase) ?? 0;
        bool kept = milliseconds <= budget.milliseconds && bytes <= budget.bytes;
        missed += kept ? 0 : 1;
        Console.WriteLine($"{(kept ? "kept  " : "MISSED")} {report.BenchmarkCase.Descriptor.WorkloadMethodDisplayInfo}: "
            + $"{milliseconds:0.000} of {budget.milliseconds} ms, {bytes} bytes");
    }
}
return missed == 0 ? 0 : 1;
