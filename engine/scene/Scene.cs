namespace engine;

/// <summary>The one scene: all objects without a parent. Belongs to the main thread.</summary>
public static class Scene
{
    internal static readonly List<SceneObject> rootList = [];

    public static IReadOnlyList<SceneObject> roots => rootList;

    public static SceneObject? findRoot(string name)
    {
        foreach (SceneObject root in rootList)
        {
            if (root.name == name)
            {
                return root;
            }
        }
        return null;
    }

    /// <summary>Destroys everything; the next test or picture starts from an empty world.</summary>
    public static void clear()
    {
        foreach (SceneObject root in rootList.ToArray())
        {
            root.destroy();
        }
    }
}
