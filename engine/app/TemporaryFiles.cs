namespace engine;

/// <summary>Files that are of use only while the program runs.</summary>
public static class TemporaryFiles
{
    private static readonly Lazy<string> FOLDER = new(create);

    /// <summary>Where the file of this name belongs; the same place for the same name.</summary>
    public static string path(string name)
    {
        if (name != Path.GetFileName(name) || name is "" or "." or "..")
        {
            throw new ArgumentException($"'{name}' is no plain file name");
        }
        return Path.Combine(FOLDER.Value, name);
    }

    private static string create()
    {
        string folder = Directory.CreateTempSubdirectory("cards-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => delete(folder);
        return folder;
    }

    private static void delete(string folder)
    {
        try
        {
            Directory.Delete(folder, recursive: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.warning($"the temporary files stay in {folder}: {exception.Message}");
        }
    }
}
