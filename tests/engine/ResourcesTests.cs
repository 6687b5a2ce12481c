/*
 * Asks for the same missing pictures from four parallel loops and counts the log lines; the log
 * sink is static, so the usual one is put back afterwards.
 */
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class ResourcesTests : IDisposable
{
    private readonly Action<LogLevel, string> usualSink = Log.sink;

    public void Dispose() => Log.sink = usualSink;

    [Fact]
    public void whatIsMissingIsToldOnceHoweverManyThreadsAskForIt()
    {
        const int names = 5000;
        int told = 0;
        Log.sink = (_, _) => told++;

        Parallel.For(0, 4, _ =>
        {
            for (int name = 0; name < names; name++)
            {
                Assert.Null(Resources.picture($"missing/{name}"));
            }
        });

        // 20,000 requests, but one line for each of the 5000 names.
        Assert.Equal(names, told);
    }
}
