/*
 * Checks that a Looper is woken from a pause, can be stopped within one, and runs again after a
 * stop.
 */
using core;
using Xunit;

namespace tests;

public class LooperTests
{
    [Fact]
    public void workEndsAPauseAndAWorkerCanStartAgain()
    {
        var worker = new Worker();
        int expected = 0;
        for (int run = 0; run < 3; run++)
        {
            worker.start();
            // The second start must not add a second worker, whose passes would spoil the count.
            worker.start();
            Wait.until(() => worker.passes == expected + 1);
            worker.wake();
            Wait.until(() => worker.passes == expected + 2);
            worker.stop();
            Wait.until(() => worker.thread is { IsAlive: false });
            // Two passes count per run: one after start, one after wake. The pause that stop ends
            // must not count.
            expected += 2;
        }
        Assert.Equal(expected, worker.passes);
    }

    private class Worker() : Looper(1, "test-")
    {
        /// <summary>
        /// About eleven days, so no pause ends by itself during the test.
        /// </summary>
        private const int FOR_EVER_MS = 1000000000;

        private volatile int count;

        public int passes => count;
        public Thread? thread { get; private set; }

        protected override void doWork()
        {
            thread = Thread.CurrentThread;
            pause(FOR_EVER_MS);
            count++;
        }
    }
}
