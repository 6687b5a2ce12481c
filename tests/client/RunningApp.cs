using System.Diagnostics;
using app;
using art;
using client;
using core;
using engine;
using Microsoft.Extensions.DependencyInjection;

namespace tests;

/// <summary>The program from its splash on, in this process and without a window.</summary>
public sealed class RunningApp : IDisposable
{
    private static readonly TimeSpan LONGEST_WAIT = TimeSpan.FromMinutes(3);

    private readonly ClientApp clientApp;
    private long lastFrame = Stopwatch.GetTimestamp();

    public RunningApp(KeyValueStore store, int timesAsFast = 30)
    {
        Application.speed = Speed.factor = timesAsFast;
        Scene.clear();
        Resources.source = new Art();
        clientApp = new ClientApp(store, new ResourceTexts());
    }

    /// <summary>The splash is gone.</summary>
    public bool isOpen => Scene.findRoot("menu")?.find("splash")?.activeSelf == false;

    /// <summary>Null during the first ticks.</summary>
    public T? get<T>() => clientApp.services == null ? default : clientApp.services.GetService<T>();

    public void frame()
    {
        Thread.Sleep(1);
        double passed = Stopwatch.GetElapsedTime(lastFrame).TotalSeconds;
        lastFrame = Stopwatch.GetTimestamp();
        Application.advance(passed);
    }

    public void waitFor(Func<bool> condition)
    {
        for (long begin = Stopwatch.GetTimestamp(); !condition();)
        {
            if (Stopwatch.GetElapsedTime(begin) > LONGEST_WAIT)
            {
                throw new TimeoutException("nothing happens any more");
            }
            frame();
        }
    }

    /// <summary>The player closes the window.</summary>
    public void Dispose()
    {
        Application.quitting.invoke();
        Application.quitting.removeAll();
        Application.paused.removeAll();
        Application.focused.removeAll();
        Application.fixedTick.removeAll();
        Application.frame.removeAll();
        Application.lateFrame.removeAll();
        Scene.clear();
        Resources.source = null;
        Application.speed = Speed.factor = 1;
    }
}
