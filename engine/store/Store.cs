using Microsoft.Data.Sqlite;

namespace engine;

/// <summary>
/// Small values by key that outlive the program. Any thread may call; reads come from memory, and the disk is only touched
/// by a thread of the store's own. What was set is written with the next flush, within seconds, or when the program ends.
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
    private volatile bool failing;
    private volatile bool closed;

    /// <summary>Always gives a store: where nothing can be saved, it says so once and forgets everything at the end.</summary>
    public Store(string folder)
    {
        place = folder;
        file = StoreFile.open(folder, out values, out string problem);
        savingProblem = problem;
        writer = new Thread(write) { IsBackground = true, Name = "store" };
        writer.Start();
        AppDomain.CurrentDomain.ProcessExit += close;
        AppDomain.CurrentDomain.UnhandledException += close;
    }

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

    /// <summary>Has everything set so far written soon; never waits for the disk.</summary>
    public void flush() => wake.Set();

    /// <summary>Writes everything set so far before it returns.</summary>
    public void save()
    {
        lock (writing)
        {
            Dictionary<string, object?> taken;
            lock (values)
            {
                (taken, changes) = (changes, []);
            }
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

    private void write()
    {
        while (!closed)
        {
            wake.WaitOne(LONGEST_UNWRITTEN);
            save();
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
