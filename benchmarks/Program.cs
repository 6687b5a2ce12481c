/*
 * Hands the arguments to Commands unless the first one starts with a dash; otherwise it runs the
 * benchmarks they select and checks the results against the budgets. The exit code is 0 only if
 * nothing was missed.
 */
using System.Reflection;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Reports;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;

// dotnet run -c Release --project benchmarks
if (args.FirstOrDefault()?.StartsWith('-') != true)
{
    return Commands.run(args);
}
IConfig config = DefaultConfig.Instance.AddJob(Job.ShortRun.WithToolchain(InProcessEmitToolchain.Instance));
int missed = 0;
foreach (Summary summary in BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, config))
{
    missed += summary.HasCriticalValidationErrors ? 1 : 0;
    // Each summary is scaled by its own baseline, the sort that benchmark classes inherit from
    // Reference.
    double? reference = summary.Reports.FirstOrDefault(report => report.BenchmarkCase.Descriptor.Baseline)?.ResultStatistics?.Mean;
    foreach (BenchmarkReport report in summary.Reports)
    {
        if (report.BenchmarkCase.Descriptor.WorkloadMethod.GetCustomAttribute<BudgetAttribute>() is not { } budget)
        {
            continue;
        }
        // A mean of 3 ms beside a sort of 14 ms counts as 1.5 ms. Without a result or baseline
        // this is NaN, which fails the comparison and counts as missed.
        double milliseconds = report.ResultStatistics?.Mean / reference * Reference.MILLISECONDS ?? double.NaN;
        long bytes = report.GcStats.GetBytesAllocatedPerOperation(report.BenchmarkCase) ?? 0;
        bool kept = milliseconds <= budget.milliseconds && bytes <= budget.bytes;
        missed += kept ? 0 : 1;
        Console.WriteLine($"{(kept ? "kept  " : "MISSED")} {report.BenchmarkCase.Descriptor.WorkloadMethodDisplayInfo}: "
            + $"{milliseconds:0.000} of {budget.milliseconds} ms, {bytes} bytes");
    }
}
return missed == 0 ? 0 : 1;
