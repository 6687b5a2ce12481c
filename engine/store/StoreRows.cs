/*
 * Opens a SQLite database, runs commands on it and reads its entries table into a dictionary, even
 * from a damaged file. read hands readFrom a starting key; when SQLite reports corruption or an
 * I/O error, it keeps the rows got so far and starts again from a later key, which next works out
 * if no row had moved the place on. The starting key grows with each try, so the loop ends.
 */
using Microsoft.Data.Sqlite;

namespace engine;

/// <summary>The rows of a store's one table.</summary>
internal static class StoreRows
{
    /// <summary>
    /// value has no declared type, so SQLite keeps texts, integers and reals as they were bound.
    /// </summary>
    public const string CREATE = "CREATE TABLE IF NOT EXISTS entries (key TEXT PRIMARY KEY, value NOT NULL) WITHOUT ROWID";

    private const string READ = """
        SELECT key, value FROM entries WHERE key >= $from AND typeof(key) = 'text' AND typeof(value) IN ('text', 'integer', 'real')
        ORDER BY key
        """;

    private const char FIRST_OF_KEYS = ' ';
    private const char LAST_OF_KEYS = '~';

    public static SqliteConnection connect(string file)
    {
        // Without pooling, disposing of the connection closes the file too, instead of keeping it
        // open for reuse.
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            connection.Open();
            return connection;
        }
        catch
        {
            // When opening fails the caller gets no connection, so nobody else could dispose of
            // it.
            connection.Dispose();
            throw;
        }
    }

    public static SqliteCommand command(SqliteConnection connection, string text)
    {
        SqliteCommand command = connection.CreateCommand();
        command.CommandText = text;
        return command;
    }

    public static object? run(SqliteConnection connection, string text)
    {
        using SqliteCommand command = StoreRows.command(connection, text);
        return command.ExecuteScalar();
    }

    /// <summary>All rows that can be read: where the file is damaged, it goes on behind the damage.</summary>
    public static Dictionary<string, object> read(SqliteConnection connection)
    {
        var values = new Dictionary<string, object>();
        for (string? from = ""; from != null;)
        {
            string last = from;
            try
            {
                readFrom(connection, values, ref last);
                from = null;
            }
            catch (SqliteException exception) when (exception.SqliteErrorCode is SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_IOERR)
            {
                // If "ab" was the last key read, the next try starts at "ab ", just behind it;
                // without progress, next leaves out a whole prefix.
                from = last != from ? last + FIRST_OF_KEYS : next(from);
            }
        }
        return values;
    }

    private static void readFrom(SqliteConnection connection, Dictionary<string, object> values, ref string last)
    {
        using SqliteCommand select = command(connection, READ);
        select.Parameters.AddWithValue("$from", last);
        using SqliteDataReader reader = select.ExecuteReader();
        while (reader.Read())
        {
            string key = reader.GetString(0);
            values[key] = reader.GetValue(1) switch
            {
                long number => (int)number,
                double number => (float)number,
                object text => text,
            };
            // damage can break the order, and nothing may be read for ever
            last = string.CompareOrdinal(key, last) > 0 ? key : last;
        }
    }

    /// <summary>The nearest place behind all keys that begin with this text; null behind the last.</summary>
    private static string? next(string text)
    {
        // "ab " becomes "ab!", "ab~" becomes "ac", and "~" becomes null, which ends the reading.
        string rest = text.TrimEnd(LAST_OF_KEYS);
        return text.Length == 0 ? FIRST_OF_KEYS.ToString()
            : rest.Length == 0 || rest[^1] > LAST_OF_KEYS ? null
            : rest[..^1] + (char)(rest[^1] + 1);
    }
}
