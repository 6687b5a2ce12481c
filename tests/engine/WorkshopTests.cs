/*
 * Checks that Workshop.together finishes without free pool threads and passes failures on to its
 * caller, and that Workshop.inTurn lets one piece of work in at a time, even after one has failed.
 */
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public class WorkshopTests
{
    [Fact]
    public void sharedWorkEndsWhileAllWorkersAreBusyWithSlowThings()
    {
        const int slowThings = 2000;
        using var release = new ManualResetEventSlim();
        using var ended = new CountdownEvent(slowThings);
        // These block the pool until release is set, which happens only after together has
        // returned. If it depended on a pool thread, it would be stuck behind them.
        for (int k = 0; k < slowThings; k++)
        {
            ThreadPool.QueueUserWorkItem(_ =>
            {
                release.Wait();
                ended.Signal();
            });
        }
        int done = 0;

        Workshop.together(new int[100], _ => Interlocked.Increment(ref done));
        release.Set();

        Assert.Equal(100, done);
        // The queued items still use both events, which must not be disposed before the last has
        // signalled.
        ended.Wait(TestContext.Current.CancellationToken);
    }

    /// <summary>
    /// Throws accepts the exact type only, so an AggregateException around it would fail.
    /// </summary>
    [Fact]
    public void aFailureReachesWhoAskedForTheWork() => Assert.Throws<FormatException>(() =>
        Workshop.together([1, 2, 3], number => _ = number == 2 ? throw new FormatException() : number));

    [Fact]
    public async Task afterAFailureTheNextHasItsTurn()
    {
        int inside = 0;
        Task<int>[] made = [.. Enumerable.Range(0, 20).Select(number => Task.Run(() => Workshop.inTurn(() =>
        {
            Assert.Equal(1, Interlocked.Increment(ref inside));
            Thread.Yield();
            // Leaves before the throw, so number 3 does not spoil the count for the others.
            Interlocked.Decrement(ref inside);
            return number == 3 ? throw new FormatException() : number;
        })))];

        // WhenAll waits for all 20 before it throws, so the 19 successes can be counted at once.
        await Assert.ThrowsAsync<FormatException>(() => Task.WhenAll(made));
        Assert.Equal(19, made.Count(task => task.IsCompletedSuccessfully));
    }
}
