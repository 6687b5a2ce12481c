namespace engine;

/// <summary>A mistake in an XML file of ours: names the file and the line.</summary>
public sealed class MarkupException(string file, int line, string mistake, Exception? cause = null)
    : Exception($"{file}, line {line}: {mistake}", cause)
{
    public string file { get; } = file;
    public int line { get; } = line;
}
