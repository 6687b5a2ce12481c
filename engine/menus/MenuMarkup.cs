namespace engine;

/// <summary>Builds menu objects from the XML files under resources/scenes; their README.md tells how to write one.</summary>
public static class MenuMarkup
{
    /// <summary>Builds the tree of one file below the parent. A mistake names the file and line.</summary>
    public static SceneObject load(string path, SceneObject? parent = null) => MarkupBuilder.build(MarkupFiles.get(path), parent);

    /// <summary>Builds a tree from text instead of a file, for tests and tools.</summary>
    public static SceneObject parse(string xml, SceneObject? parent = null) =>
        MarkupBuilder.build(MarkupFiles.writeOut(Element.parse(xml, "text")), parent);

    /// <summary>A row or other part of menus that is made many times, by its path; null when there is no such file.</summary>
    internal static SceneObject? template(string path) =>
        MarkupFiles.exists(path) ? MarkupBuilder.buildRow(MarkupFiles.get(path)) : null;
}
