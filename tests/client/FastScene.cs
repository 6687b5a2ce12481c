using System.Diagnostics;
using client;
using core;
using engine;

namespace tests;

/// <summary>The real scene without a window, in fast time. Nothing of it is left for the next test.</summary>
public sealed class FastScene : IDisposable
{
    /// <summary>Only what never happens uses it up, however busy the machine is.</summary>
    private static readonly TimeSpan LONGEST_WAIT = TimeSpan.FromMinutes(3);

    private long lastFrame = Stopwatch.GetTimestamp();

    public FastScene(int timesAsFast, string mainGame = "crazy_eights")
    {
        Application.speed = Speed.factor = timesAsFast;
        Scene.clear();
        // the tests before may have run on another one
        EngineUtil.setMainThread(Thread.CurrentThread);
        Resources.source = app.Games.artOf(mainGame);
    }

    public void frame()
    {
        Thread.Sleep(1);
        double passed = Stopwatch.GetElapsedTime(lastFrame).TotalSeconds;
        lastFrame = Stopwatch.GetTimestamp();
        Application.advance(passed);
    }

    public void waitFor(Func<bool> condition, Func<string>? describe = null)
    {
        for (long begin = Stopwatch.GetTimestamp(); !condition();)
        {
            if (Stopwatch.GetElapsedTime(begin) > LONGEST_WAIT)
            {
                throw new TimeoutException($"nothing happens any more: {describe?.Invoke()}");
            }
            frame();
        }
    }

    public void Dispose()
    {
        foreach (Signal signal in new[] { Application.quitting, Application.fixedTick, Application.frame, Application.lateFrame })
        {
            signal.removeAll();
        }
        Application.linkOpened.removeAll();
        Application.paused.removeAll();
        Application.focused.removeAll();
        Scene.clear();
        Tweens.cancelAll();
        Resources.source = null;
        Application.speed = Speed.factor = 1;
    }
}
