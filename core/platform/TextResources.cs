namespace core;

/// <summary>Texts that come with the program, by a path such as "configs/client" (no extension).</summary>
public interface TextResources
{
    /// <summary>Null when there is no such resource; an empty one is an empty text.</summary>
    string? load(string path);
}
