using System.Diagnostics;
using Microsoft.Data.Sqlite;

namespace engine;

/// <summary>
/// Small values by key that outlive the program. Any thread may call; reads come from memory, and the disk is only touched
/// by a thread of the store's own. What was set is written with the next flush, within seconds, or when the program ends; what
/// the main thread sets in one frame is written together or, when the process is killed, not at all.
/// </summary>
public class Store : IDisposable
{
    private static readonly TimeSpan LONGEST_UNWRITTEN = TimeSpan.FromSeconds(5);

    private readonly StoreFile? file;
    private readonly Dictionary<string, object> values;
    private readonly Lock writing = new();
    private readonly AutoResetEvent wake = new(false);
    private readonly Thread writer;
    private Dictionary<string, object?> changes = [];

    /// <summary>Keys without which the changes are not complete: how often they are still to be set, and since when.</summary>
    private readonly Dictionary<string, (int times, long since)> missing = [];
    private volatile bool failing;
    private volatile bool closed;

    /// <summary>Always gives a store: where nothing can be saved, it says so once and forgets everything at the end.</summary>
    public Store(string folder)
    {
        place = folder;
        file = StoreFile.open(folder, out values, out string problem);
        savingProblem = problem;
        writer = new Thread(writeOn) { IsBackground = true, Name = "store" };
        writer.Start();
        AppDomain.CurrentDomain.ProcessExit += close;
        AppDomain.CurrentDomain.UnhandledException += close;
    }

    /// <summary>For what others set to complete a change.</summary>
    public TimeSpan longestWait { get; init; } = TimeSpan.FromSeconds(1);

    /// <summary>False as long as what is set would be gone with the program.</summary>
    public bool isSaving => file != null && !failing;

    /// <inheritdoc cref="StoreProblem.of"/>
    public string savingProblem { get; private set; }

    public string place { get; }

    /// <summary>How many values could be read of a damaged file; null of a sound one.</summary>
    public int? numRescued => file?.numRescued;

    public bool hasKey(string key) => get(key) != null;
    public string getString(string key, string defaultValue = "") => get(key) as string ?? defaultValue;
    public int getInt(string key, int defaultValue = 0) => get(key) as int? ?? defaultValue;
    public float getFloat(string key, float defaultValue = 0) => get(key) as float? ?? defaultValue;

    public void setString(string key, string value) => set(key, value ?? throw new ArgumentNullException(nameof(value)));
    public void setInt(string key, int value) => set(key, value);

    public void setFloat(string key, float value) =>
        set(key, float.IsNaN(value) ? throw new ArgumentException($"'{key}' would be no number") : value);

    public void deleteKey(string key) => set(key, null);

    /// <summary>
    /// Another thread is about to set this key as the second half of a change: nothing is written before it has, or has had
    /// plenty of time.
    /// </summary>
    public void writeWith(string key)
    {
        lock (values)
        {
            missing[key] = (missing.GetValueOrDefault(key).times + 1, Stopwatch.GetTimestamp());
        }
    }

    /// <summary>Has everything set so far written soon; never waits for the disk.</summary>
    public void flush() => wake.Set();

    /// <summary>Writes everything set so far before it returns.</summary>
    public void save()
    {
        lock (writing)
        {
            write(take());
        }
    }

    public void Dispose()
    {
        AppDomain.CurrentDomain.ProcessExit -= close;
        AppDomain.CurrentDomain.UnhandledException -= close;
        close(null, EventArgs.Empty);
    }

    private object? get(string key)
    {
        lock (values)
        {
            return values.GetValueOrDefault(key);
        }
    }

    private void set(string key, object? value)
    {
        lock (values)
        {
            if (missing.Remove(key, out (int times, long since) awaited) && awaited.times > 1)
            {
                missing[key] = (awaited.times - 1, awaited.since);
            }
            if (Equals(values.GetValueOrDefault(key), value))
            {
                return;
            }
            if (value == null)
            {
                values.Remove(key);
            }
            else
            {
                values[key] = value;
            }
            changes[key] = value;
        }
    }

    private Dictionary<string, object?> take()
    {
        lock (values)
        {
            missing.Clear();
            (Dictionary<string, object?> taken, changes) = (changes, []);
            return taken;
        }
    }

    private void takeBack(Dictionary<string, object?> unwritten)
    {
        lock (values)
        {
            foreach ((string key, object? value) in unwritten)
            {
                changes.TryAdd(key, value);
            }
        }
    }

    private void write(Dictionary<string, object?> taken)
    {
        if (taken.Count == 0 || file == null)
        {
            return;
        }
        try
        {
            file.write(taken);
            failing = false;
        }
        catch (SqliteException exception)
        {
            takeBack(taken);
            savingProblem = StoreProblem.of(exception);
            if (!failing)
            {
                Log.warning($"nothing can be saved right now: {exception.Message}");
            }
            failing = true;
        }
    }

    private void writeOn()
    {
        while (!closed)
        {
            wake.WaitOne(LONGEST_UNWRITTEN);
            // the frame before the file: a main thread that saves within its frame must not wait for one that waits for its end
            if (!closed && Application.step.TryEnter(longestWait))
            {
                writing.Enter();
                try
                {
                    write(takeWhole());
                }
                finally
                {
                    writing.Exit();
                }
            }
        }
    }

    /// <summary>Nothing as long as something belongs to it that is still to be set. The next frame may begin then.</summary>
    private Dictionary<string, object?> takeWhole()
    {
        try
        {
            lock (values)
            {
                return missing.Values.All(awaited => Stopwatch.GetElapsedTime(awaited.since) >= longestWait) ? take() : [];
            }
        }
        finally
        {
            Application.step.Exit();
        }
    }

    private void close(object? sender, EventArgs e)
    {
        if (!closed)
        {
            closed = true;
            flush();
            if (Thread.CurrentThread != writer)
            {
                writer.Join();
            }
            save();
            file?.Dispose();
        }
    }
}
