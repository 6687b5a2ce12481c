namespace core;

/// <summary>
/// A worker with threads of its own that repeat one unit of work. Whoever gives it something to do calls <see cref="wake"/>;
/// work that also depends on time asks for a <see cref="pause"/>, which is the longest it waits.
/// </summary>
public abstract class Looper(int numThreads, string threadPrefix)
{
    private const int PAUSE_MS = 10;
    private const int IDLE_MS = 1000;
    private const int HELPERS_REST = 10;

    private static readonly Logger logger = new("Looper");

    [ThreadStatic]
    private static int pauseMs;

    private readonly object gate = new();
    private readonly bool[] running = new bool[numThreads];
    private bool go;
    private int rings;

    /// <summary>Items of an earlier run that have not ended yet simply go on.</summary>
    public void start()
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
    public void stop()
    {
        lock (gate)
        {
            go = false;
            Monitor.PulseAll(gate);
        }
    }

    /// <summary>There is something to do for one of the items.</summary>
    public void wake()
    {
        lock (gate)
        {
            rings++;
            Monitor.Pulse(gate);
        }
    }

    protected abstract void doWork();

    /// <summary>Asks for the next pass after this time, even if nobody wakes the worker.</summary>
    protected static void pause(int ms) => pauseMs = PAUSE_MS + ms;

    private void loop(int item)
    {
        while (true)
        {
            int ringsSeen;
            lock (gate)
            {
                if (!go)
                {
                    running[item] = false;
                    return;
                }
                ringsSeen = rings;
            }
            pauseMs = IDLE_MS;
            try
            {
                doWork();
            }
            catch (Exception exception)
            {
                logger.e(exception);
                pause(0);
            }
            // the first item keeps the time; the others are there for when it is busy
            rest(ringsSeen, item == 0 ? pauseMs : (long)pauseMs * HELPERS_REST);
        }
    }

    /// <summary>Not at all when somebody rang since the pass began.</summary>
    private void rest(int ringsSeen, long millis)
    {
        long end = Environment.TickCount64 + Speed.realMillis(millis);
        lock (gate)
        {
            while (go && rings == ringsSeen && end - Environment.TickCount64 is > 0 and var left)
            {
                Monitor.Wait(gate, (int)left);
            }
        }
    }
}
