using engine;

namespace app;

/// <summary>Shows one thing alone, for people who draw and write it.</summary>
public static class Showcase
{
    /// <summary>False when nothing is called so.</summary>
    public static bool show(string name)
    {
        if (File.Exists(Path.Combine(AppContext.BaseDirectory, "resources", "scenes", name + ".xml")))
        {
            MenuMarkup.load(name).setActive(true);
            return true;
        }
        return false;
    }
}
