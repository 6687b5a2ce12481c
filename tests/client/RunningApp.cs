using app;
using client;
using core;
using engine;
using Microsoft.Extensions.DependencyInjection;

namespace tests;

/// <summary>The program from its splash on, in this process and without a window.</summary>
public sealed class RunningApp : IDisposable
{
    private readonly FastScene scene;
    private readonly ClientApp clientApp;

    public RunningApp(KeyValueStore store, int timesAsFast = 30, string mainGame = "crazy_eights")
    {
        scene = new FastScene(timesAsFast, mainGame);
        clientApp = new ClientApp(Games.configs(mainGame), store, new ResourceTexts());
    }

    /// <summary>The splash is gone, and the first menu was asked for: it would close whatever is opened before.</summary>
    public bool isOpen => Scene.findRoot("menu")?.find("splash")?.activeSelf == false && get<MenuManager>()?.activeMenu.Length > 0;

    /// <summary>Null during the first ticks.</summary>
    public T? get<T>() => clientApp.services == null ? default : clientApp.services.GetService<T>();

    public void frame() => scene.frame();
    public void waitFor(Func<bool> condition) => scene.waitFor(condition);

    /// <summary>The player closes the window.</summary>
    public void Dispose()
    {
        Application.quitting.invoke();
        scene.Dispose();
    }
}
