using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;

/// <summary>Messages between a client and a server in one process.</summary>
[SimpleJob(RunStrategy.Monitoring, invocationCount: 1, warmupCount: 2, iterationCount: 30)]
public class ConnectionBenchmarks : Reference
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

    [Benchmark]
    [Budget(milliseconds: 5)]
    public void oneMessageOnAnIdleLink() => link.send();

    [Benchmark]
    [Budget(milliseconds: 1000)]
    public void twoThousandMessagesEachWay() => link.exchange(MESSAGES);
}
