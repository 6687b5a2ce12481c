/*
 * Takes actions from any thread into one queue and runs them on the threads of the Looper base:
 * execute enqueues and wakes, doWork empties the queue. Actions are taken in order, but with
 * several threads they may overlap and end in another order.
 */
using System.Collections.Concurrent;
using core;

namespace client;

/// <summary>Slow work that nobody waits for.</summary>
public class BackgroundThreadExecutor(int numThreads = BackgroundThreadExecutor.THREADS, string prefix = "background-thread")
    : Looper(numThreads, prefix)
{
    private const int THREADS = 4;
    private const int LONG_QUEUE = 5;

    private static readonly Logger logger = new("BackgroundThreadExecutor");

    private readonly ConcurrentQueue<Action> actions = new();

    public void execute(Action action)
    {
        // Only warns, from six waiting actions on; the new one is queued all the same.
        if (actions.Count > LONG_QUEUE)
        {
            logger.w($"{actions.Count} tasks are waiting");
        }
        // Enqueued before the wake, so that a woken thread finds it.
        actions.Enqueue(action);
        wake();
    }

    protected override void doWork()
    {
        while (actions.TryDequeue(out Action? action))
        {
            try
            {
                action();
            }
            catch (Exception exception)
            {
                logger.e(exception);
            }
        }
    }
}
