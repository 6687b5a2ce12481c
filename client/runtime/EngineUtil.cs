using engine;

namespace client;

/// <summary>The client's own small operations on the scene.</summary>
public static class EngineUtil
{
    private static Thread? mainThread;

    public static void setMainThread(Thread thread) => mainThread = thread;

    /// <summary>The scene belongs to one thread; anything else would damage it sooner or later.</summary>
    public static void checkIfMainThread()
    {
        if (mainThread != null && Thread.CurrentThread != mainThread)
        {
            throw new InvalidOperationException("executing code on background thread");
        }
    }

    /// <summary>Depth first, the parent first, hidden ones included.</summary>
    public static SceneObject findObject(SceneObject? parent, string name) =>
        (parent ?? throw new ArgumentNullException(nameof(parent), $"cannot find object with name {name} because parent is null"))
            .find(name) ?? throw new KeyNotFoundException($"there is no '{name}' below '{parent.name}'");

    public static SceneObject findInMenu(string name) => findObject(Scene.findRoot("menu"), name);

    /// <summary>With the sound that every button makes.</summary>
    public static void onClick(SceneObject button, Action action)
    {
        button.get<Button>()!.clicked.add(playClickSound);
        button.get<Button>()!.clicked.add(action);
    }

    public static void playClickSound() => Scene.findRoot("sound_effects")?.find("button_click")?.get<SoundSource>()?.play();
}
