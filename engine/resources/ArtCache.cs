namespace engine;

/// <summary>Keeps what is slow to make in a folder, so that the next start has it at once. Any thread may ask.</summary>
public static class ArtCache
{
    private static volatile string? folder;

    /// <summary>What another version of the art left in the folder is deleted. Where nothing can be kept, everything is made anew.</summary>
    public static void open(string parent, string version)
    {
        try
        {
            string current = Directory.CreateDirectory(Path.Combine(parent, version)).FullName;
            foreach (string old in Directory.GetDirectories(parent).Where(old => Path.GetFileName(old) != version))
            {
                Directory.Delete(old, true);
            }
            folder = current;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.info($"art is not kept for the next start: {exception.Message}");
        }
    }

    public static byte[] get(string name, Func<byte[]> make)
    {
        if (folder is not { } place)
        {
            return make();
        }
        string file = Path.Combine(place, name.Replace('/', '-'));
        try
        {
            if (new FileInfo(file) is { Exists: true, Length: > 0 })
            {
                return File.ReadAllBytes(file);
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.info($"{file} can't be read: {exception.Message}");
        }
        byte[] made = make();
        keep(file, made);
        return made;
    }

    private static void keep(string file, byte[] bytes)
    {
        try
        {
            // under its name only when it is whole
            string unfinished = $"{file}.{Guid.NewGuid():N}";
            File.WriteAllBytes(unfinished, bytes);
            File.Move(unfinished, file, true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            folder = null;
            Log.info($"art is not kept for the next start: {exception.Message}");
        }
    }
}
