namespace engine;

/// <summary>Builds menu objects from the XML files under resources/scenes.</summary>
public static class MenuMarkup
{
    /// <summary>Builds the tree of one file below the parent. A mistake names the file and line.</summary>
    public static SceneObject load(string path, SceneObject? parent = null) => throw new NotImplementedException();
}
