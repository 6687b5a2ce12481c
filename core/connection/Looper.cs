namespace core;

/// <summary>
/// A worker with threads of its own that repeat one unit of work. A pause is the longest it waits:
/// <see cref="wake"/> ends it.
/// </summary>
public abstract class Looper(int numThreads, string threadPrefix)
{
    private const int PAUSE_MS = 10;

    private static readonly Logger logger = new("Looper");

    private readonly object gate = new();
    private readonly bool[] running = new bool[numThreads];
    private readonly ThreadLocal<int> ringsSeen = new();
    private bool go;
    private int rings;

    /// <summary>Items of an earlier run that have not ended yet simply go on.</summary>
    public virtual void start()
    {
        lock (gate)
        {
            go = true;
            for (int i = 0; i < numThreads; i++)
            {
                if (!running[i])
                {
                    running[i] = true;
                    int item = i;
                    new Thread(() => loop(item)) { IsBackground = true, Name = threadPrefix + i }.Start();
                }
            }
        }
    }

    /// <summary>Each item ends after its current pass.</summary>
    public virtual void stop()
    {
        lock (gate)
        {
            go = false;
            Monitor.PulseAll(gate);
        }
    }

    /// <summary>There is something to do.</summary>
    public void wake()
    {
        lock (gate)
        {
            rings++;
            Monitor.PulseAll(gate);
        }
    }

    protected abstract void doWork();

    /// <summary>Waits, unless there was news since this pass began.</summary>
    protected void pause(int ms)
    {
        long end = Environment.TickCount64 + Speed.realMillis(ms);
        lock (gate)
        {
            while (go && rings == ringsSeen.Value)
            {
                long left = end - Environment.TickCount64;
                if (left <= 0 || !Monitor.Wait(gate, (int)left))
                {
                    return;
                }
            }
        }
    }

    private void loop(int item)
    {
        while (true)
        {
            lock (gate)
            {
                if (!go)
                {
                    running[item] = false;
                    return;
                }
                ringsSeen.Value = rings;
            }
            try
            {
                doWork();
            }
            catch (Exception exception)
            {
                logger.i(exception);
            }
            pause(PAUSE_MS);
        }
    }
}
