using Microsoft.Data.Sqlite;

namespace engine;

/// <summary>The store on the disk: one table in a file that only one program writes to.</summary>
internal sealed class StoreFile : IDisposable
{
    private const string NAME = "store.db";

    private readonly SqliteConnection connection;
    private readonly FileStream claim;

    private StoreFile(string folder, FileStream claim)
    {
        this.claim = claim;
        connection = StoreRows.connect(Path.Combine(folder, NAME));
        try
        {
            // nobody else opens it; and without the file that readers share, a full disk keeps nobody from reading
            StoreRows.run(connection, "PRAGMA locking_mode = EXCLUSIVE");
            StoreRows.run(connection, "PRAGMA journal_mode = WAL");
            StoreRows.run(connection, StoreRows.CREATE);
            if (StoreRows.run(connection, "PRAGMA quick_check") is not "ok")
            {
                throw new SqliteException("its pages contradict each other", SQLitePCL.raw.SQLITE_CORRUPT);
            }
            // that check overlooks a file that ends too early
            StoreRows.run(connection, "SELECT SUM(LENGTH(value)) FROM entries");
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>How many values could be read of a damaged file; null of a sound one.</summary>
    public int? numRescued { get; private init; }

    /// <summary>Gives what was saved; but no file, where nothing can be saved.</summary>
    /// <param name="problem">Why that is so, see <see cref="StoreProblem.of"/>.</param>
    public static StoreFile? open(string folder, out Dictionary<string, object> values, out string problem)
    {
        problem = "";
        FileStream? claim = null;
        try
        {
            createPrivate(folder);
            claim = new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            StoreFile file = openOrRescue(folder, claim);
            values = StoreRows.read(file.connection);
            return file;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or SqliteException)
        {
            claim?.Dispose();
            Log.warning($"nothing of this game will be saved, because {folder} can't be written to or is in use: {exception.Message}");
            values = StoreCopy.read(Path.Combine(folder, NAME));
            problem = StoreProblem.of(exception);
            return null;
        }
    }

    /// <summary>All of them or, when the process is killed, none. Null removes a key.</summary>
    public void write(IEnumerable<KeyValuePair<string, object?>> changes)
    {
        using SqliteTransaction transaction = connection.BeginTransaction();
        using SqliteCommand put = StoreRows.command(connection, "INSERT OR REPLACE INTO entries VALUES ($key, $value)");
        using SqliteCommand remove = StoreRows.command(connection, "DELETE FROM entries WHERE key = $key");
        foreach ((string key, object? value) in changes)
        {
            SqliteCommand change = value == null ? remove : put;
            change.Parameters.Clear();
            change.Parameters.AddWithValue("$key", key);
            if (value != null)
            {
                change.Parameters.AddWithValue("$value", value);
            }
            change.ExecuteNonQuery();
        }
        transaction.Commit();
    }

    public void Dispose()
    {
        connection.Dispose();
        claim.Dispose();
    }

    /// <summary>What is saved can hold the key to a seat on a server: nobody else on this machine may read it.</summary>
    private static void createPrivate(string folder)
    {
        if (OperatingSystem.IsWindows())
        {
            Directory.CreateDirectory(folder);
        }
        else
        {
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        }
    }

    private static StoreFile openOrRescue(string folder, FileStream claim)
    {
        try
        {
            return new StoreFile(folder, claim);
        }
        catch (SqliteException exception) when (exception.SqliteErrorCode is SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB
            || exception.SqliteExtendedErrorCode == SQLitePCL.raw.SQLITE_IOERR_SHORT_READ)
        {
            return rescue(folder, claim, exception.Message);
        }
    }

    /// <summary>What can be read goes on in a new file; the damaged one is kept.</summary>
    private static StoreFile rescue(string folder, FileStream claim, string reason)
    {
        string damaged = Path.Combine(folder, NAME);
        Dictionary<string, object> values = StoreCopy.read(damaged);
        string kept = Path.Combine(folder, $"damaged-{DateTime.Now:yyyy-MM-dd-HHmmss}-{NAME}");
        foreach (string part in StoreCopy.partsOf(damaged))
        {
            File.Move(damaged + part, kept + part, true);
        }
        var file = new StoreFile(folder, claim) { numRescued = values.Count };
        file.write(values!);
        Log.warning($"the saved game was damaged ({reason}): {values.Count} values of it could be read, and {kept} is kept");
        return file;
    }
}
