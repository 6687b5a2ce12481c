namespace app;

/// <summary>The texts in the folder that lies beside the program, wherever it is started from.</summary>
public sealed class ResourceTexts : core.TextResources
{
    private static readonly string FOLDER = Path.Combine(AppContext.BaseDirectory, "resources");

    public string? load(string path)
    {
        var place = new FileInfo(Path.Combine(FOLDER, path));
        // not by a pattern such as NAME.*, for which Wine finds nothing
        string? file = place.Directory is { Exists: true } folder
            ? Directory.EnumerateFiles(folder.FullName).FirstOrDefault(found => Path.GetFileNameWithoutExtension(found) == place.Name)
            : null;
        return file == null ? null : File.ReadAllText(file);
    }
}
