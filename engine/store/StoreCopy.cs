using Microsoft.Data.Sqlite;

namespace engine;

/// <summary>Reads a store that must stay as it is, because another program uses it, it is damaged or can't be written to.</summary>
internal static class StoreCopy
{
    private const int PAGE_BYTES = 4096;
    private const int NUMBER_OF_PAGES_AT = 28;

    /// <summary>Changes since the last tidying stand in a file beside the store.</summary>
    private static readonly string[] PARTS = ["", "-wal"];

    public static IEnumerable<string> partsOf(string file) => PARTS.Where(part => File.Exists(file + part));

    /// <summary>Empty when there is nothing that can be read.</summary>
    public static Dictionary<string, object> read(string file)
    {
        try
        {
            return File.Exists(file) ? readCopy(file) : [];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or SqliteException)
        {
            return readInPlace(file);
        }
    }

    private static Dictionary<string, object> readCopy(string file)
    {
        string folder = Directory.CreateDirectory(TemporaryFiles.path($"store-{Guid.NewGuid():N}")).FullName;
        string copy = Path.Combine(folder, "copy.db");
        foreach (string part in partsOf(file))
        {
            File.Copy(file + part, copy + part);
            File.SetAttributes(copy + part, FileAttributes.Normal);
        }
        try
        {
            using SqliteConnection connection = StoreRows.connect(copy);
            if (StoreRows.read(connection) is { Count: > 0 } values)
            {
                return values;
            }
        }
        catch (SqliteException)
        {
            // then its first page is damaged
        }
        renewFirstPage(copy, Path.Combine(folder, "new.db"));
        using SqliteConnection renewed = StoreRows.connect(copy);
        return StoreRows.read(renewed);
    }

    /// <summary>It leads to the others and is the same in every store, but for the number of pages.</summary>
    private static void renewFirstPage(string file, string newFile)
    {
        using (SqliteConnection connection = StoreRows.connect(newFile))
        {
            StoreRows.run(connection, StoreRows.CREATE);
        }
        byte[] page = File.ReadAllBytes(newFile)[..PAGE_BYTES];
        // without a number the length of the file counts
        page.AsSpan(NUMBER_OF_PAGES_AT, sizeof(int)).Clear();
        using FileStream renewed = File.OpenWrite(file);
        renewed.Write(page);
    }

    /// <summary>Without room for a copy, what stands beside the store is left out.</summary>
    private static Dictionary<string, object> readInPlace(string file)
    {
        try
        {
            using SqliteConnection connection = StoreRows.connect($"file:{Uri.EscapeDataString(Path.GetFullPath(file))}?immutable=1");
            return StoreRows.read(connection);
        }
        catch (SqliteException)
        {
            return [];
        }
    }
}
