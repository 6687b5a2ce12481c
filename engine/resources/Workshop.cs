using System.Runtime.ExceptionServices;

namespace engine;

/// <summary>Makes slow things on worker threads: pictures, shapes, sounds.</summary>
public static class Workshop
{
    private const int LOOK_MS = 30;

    /// <summary>Whoever made the last thing still holds what it was made of for a moment.</summary>
    private const int LET_GO_MS = 10;

    private static readonly AutoResetEvent BEGUN = new(false);

    /// <summary>Whole rooms and roads take much memory while they are made, so they are made one after the other.</summary>
    private static readonly SemaphoreSlim LARGE = new(1);

    /// <summary>So are slow pictures. Some show a whole road and wait for it: in the same turn that would be for ever.</summary>
    private static readonly SemaphoreSlim PICTURES = new(1);

    private static int unfinished;

    static Workshop() => new Thread(keepClean) { IsBackground = true, Name = "cleaner" }.Start();

    /// <summary>Something that was asked for isn't ready yet.</summary>
    public static bool isBusy => Volatile.Read(ref unfinished) > 0;

    /// <summary>
    /// Does all of it, with the help of the cores that are free right now. Workers that are busy with slow things are not
    /// waited for, so the main thread may call this.
    /// </summary>
    public static void together<T>(T[] items, Action<T> work)
    {
        int taken = 0;
        int done = 0;
        Exception? failure = null;
        void help()
        {
            for (int item; (item = Interlocked.Increment(ref taken) - 1) < items.Length; Interlocked.Increment(ref done))
            {
                try
                {
                    work(items[item]);
                }
                catch (Exception exception)
                {
                    failure = exception;
                }
            }
        }
        for (int helper = 1; helper < Math.Min(Environment.ProcessorCount, items.Length); helper++)
        {
            ThreadPool.UnsafeQueueUserWorkItem(_ => help(), null);
        }
        help();
        var pause = new SpinWait();
        while (Volatile.Read(ref done) < items.Length)
        {
            pause.SpinOnce();
        }
        if (failure != null)
        {
            ExceptionDispatchInfo.Throw(failure);
        }
    }

    /// <summary>What can't be made is logged by its name and stays null.</summary>
    public static Task<T?> make<T>(string name, Func<T> work) where T : class => make(name, () => Task.FromResult(work()));

    /// <summary>The same for what is made of something that others are waiting for, too: no worker stands still meanwhile.</summary>
    public static Task<T?> make<T>(string name, Func<Task<T>> work) where T : class
    {
        if (Interlocked.Increment(ref unfinished) == 1)
        {
            BEGUN.Set();
        }
        Task<T?> making = Task.Run(async () =>
        {
            try
            {
                return await work();
            }
            catch (Exception exception)
            {
                Log.error($"'{name}' can't be made: {exception}");
                return null;
            }
        });
        // not before whoever asked for it can have it
        making.ContinueWith(_ => Interlocked.Decrement(ref unfinished), TaskContinuationOptions.ExecuteSynchronously);
        return making;
    }

    /// <summary>Does what takes much memory when its turn has come; no worker stands still until then.</summary>
    public static Task<T> inTurn<T>(Func<T> work) => inTurn(LARGE, work);

    /// <summary>The same for a slow picture, which may wait for something large.</summary>
    internal static Task<T> paintInTurn<T>(Func<T> paint) => inTurn(PICTURES, paint);

    private static async Task<T> inTurn<T>(SemaphoreSlim turn, Func<T> work)
    {
        await turn.WaitAsync();
        try
        {
            return work();
        }
        finally
        {
            turn.Release();
        }
    }

    /// <summary>
    /// A slow thing leaves much behind long before it is ready, and the collector lets large arrays lie. This has a thread of
    /// its own: just when it is needed most, all workers are busy.
    /// </summary>
    private static void keepClean()
    {
        while (BEGUN.WaitOne())
        {
            while (isBusy)
            {
                Thread.Sleep(LOOK_MS);
                FreedMemory.collect(isFinished: false);
            }
            Thread.Sleep(LET_GO_MS);
            FreedMemory.collect(isFinished: !isBusy);
        }
    }
}
