using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;

/// <summary>Budgets: 2,000 messages each way take less than a second, and one on an idle link less than 5 ms.</summary>
[SimpleJob(RunStrategy.Monitoring, invocationCount: 1, warmupCount: 2, iterationCount: 30)]
public class ConnectionBenchmarks
{
    private const int MESSAGES = 2000;
    private const int REST_MS = 150;

    private LocalLink link = null!;

    [GlobalSetup]
    public void open() => link = new LocalLink();

    [GlobalCleanup]
    public void close() => link.Dispose();

    /// <summary>Every measurement begins with workers that have nothing to do.</summary>
    [IterationSetup]
    public void rest() => Thread.Sleep(REST_MS);

    [Benchmark(Baseline = true)]
    public int referenceWork() => ReferenceWork.run();

    [Benchmark]
    public void oneMessageOnAnIdleLink() => link.send();

    [Benchmark]
    public void twoThousandMessagesEachWay() => link.exchange(MESSAGES);
}
