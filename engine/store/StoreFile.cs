using Microsoft.Data.Sqlite;

namespace engine;

/// <summary>The store on the disk: one table in a file that only one program writes to.</summary>
internal sealed class StoreFile : IDisposable
{
    private const string NAME = "store.db";
    private static readonly string[] PARTS = [NAME, NAME + "-wal"];

    private readonly SqliteConnection connection;
    private readonly FileStream? claim;

    private StoreFile(string folder, FileStream? claim)
    {
        this.claim = claim;
        connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = Path.Combine(folder, NAME), Pooling = false,
        }.ToString());
        try
        {
            connection.Open();
            run("PRAGMA journal_mode = WAL");
            run("CREATE TABLE IF NOT EXISTS entries (key TEXT PRIMARY KEY, value NOT NULL) WITHOUT ROWID");
            if (run("PRAGMA quick_check") is not "ok")
            {
                throw new SqliteException("its pages contradict each other", SQLitePCL.raw.SQLITE_CORRUPT);
            }
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    public static StoreFile open(string folder)
    {
        FileStream? claim = null;
        try
        {
            Directory.CreateDirectory(folder);
            claim = new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.warning($"nothing of this game will be saved, because {folder} can't be written to or is in use: {exception.Message}");
            folder = copyOf(folder);
        }
        try
        {
            return new StoreFile(folder, claim);
        }
        catch (SqliteException exception) when (exception.SqliteErrorCode is SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB)
        {
            setAside(folder, exception.Message);
            return new StoreFile(folder, claim);
        }
    }

    public Dictionary<string, object> readAll()
    {
        var values = new Dictionary<string, object>();
        using SqliteCommand command = connection.CreateCommand();
        command.CommandText = "SELECT key, value FROM entries";
        using SqliteDataReader reader = command.ExecuteReader();
        while (reader.Read())
        {
            values[reader.GetString(0)] = reader.GetValue(1) switch
            {
                long number => (int)number,
                double number => (float)number,
                object text => text,
            };
        }
        return values;
    }

    /// <summary>All of them or, when the process is killed, none. Null removes a key.</summary>
    public void write(Dictionary<string, object?> changes)
    {
        using SqliteTransaction transaction = connection.BeginTransaction();
        using SqliteCommand put = command("INSERT OR REPLACE INTO entries VALUES ($key, $value)");
        using SqliteCommand remove = command("DELETE FROM entries WHERE key = $key");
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
        claim?.Dispose();
    }

    /// <summary>What was saved before can still be used; what is written to the copy is gone with the program.</summary>
    private static string copyOf(string folder)
    {
        string copy = Directory.CreateDirectory(TemporaryFiles.path("store")).FullName;
        foreach (string part in PARTS.Where(part => File.Exists(Path.Combine(folder, part))))
        {
            File.Copy(Path.Combine(folder, part), Path.Combine(copy, part), true);
        }
        return copy;
    }

    private static void setAside(string folder, string reason)
    {
        string name = $"damaged-{DateTime.Now:yyyy-MM-dd-HHmmss}-";
        foreach (string part in PARTS.Where(part => File.Exists(Path.Combine(folder, part))))
        {
            File.Move(Path.Combine(folder, part), Path.Combine(folder, name + part), true);
        }
        Log.warning($"the saved game was damaged ({reason}); it is kept as {Path.Combine(folder, name + NAME)} and a new one begins");
    }

    private object? run(string text)
    {
        using SqliteCommand command = this.command(text);
        return command.ExecuteScalar();
    }

    private SqliteCommand command(string text)
    {
        SqliteCommand command = connection.CreateCommand();
        command.CommandText = text;
        return command;
    }
}
