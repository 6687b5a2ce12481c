using System.Numerics;
using engine;

namespace client;

/// <summary>Covers the window with a picture and a progress bar until the client is ready.</summary>
public class SplashScreenUtil
{
    private const int SHORTEST_MS = 4000;
    private const int LONGEST_MS = 10000;
    private const float FIRST_PROGRESS = 0.5f;
    private const float STEP_SECONDS = 0.4f;
    private const float LEAVE_SECONDS = 1;
    private const float LEAVE_UNITS = 2000;

    private readonly SceneObject splash = EngineUtil.findInMenu("splash");
    private readonly SceneObject bar;
    private readonly SceneObject picture;
    private readonly core.Timer timer;
    private readonly long shownAt;
    private float progress = FIRST_PROGRESS;

    public SplashScreenUtil(core.Timer timer)
    {
        (this.timer, shownAt) = (timer, timer.steadyMillis());
        splash.setActive(true);
        SceneView.isCovered = true;
        bar = EngineUtil.findObject(splash, "progress");
        picture = EngineUtil.findObject(splash, "picture");
        Application.lateFrame.add(coverWindow);
        coverWindow();
        updateProgress(progress);
    }

    /// <summary>The player sees the title; what keeps the main thread busy may begin.</summary>
    public static bool isShown => !GameWindow.isOpen || MenuView.isShownWhole;

    /// <summary>On a slow computer it covers the start menu until that is painted, too.</summary>
    public bool isExpired => timer.steadyMillis() - shownAt > (isStartReady ? SHORTEST_MS : LONGEST_MS);

    private static bool isStartReady => SceneView.isWhole && (!GameWindow.isOpen || MenuView.isComplete);

    public void moveProgress(float to)
    {
        Tweens.cancel(bar);
        Tweens.value(progress, to, STEP_SECONDS, updateProgress, bar);
    }

    /// <summary>The game can't go on: says so instead of the progress.</summary>
    public void showFailure(string text)
    {
        EngineUtil.findObject(splash, "xp_bar").setActive(false);
        EngineUtil.findObject(splash, "message").get<Label>()!.text = text;
    }

    public void removeSplashScreen()
    {
        SceneView.isCovered = false;
        Tweens.scale(splash, Vector3.Zero, LEAVE_SECONDS).ease(Ease.outQuad);
        Tweens.moveLocal(splash, new Vector3(0, -LEAVE_UNITS, 0), LEAVE_SECONDS).ease(Ease.outQuad)
            .onComplete(() =>
            {
                splash.setActive(false);
                Application.lateFrame.remove(coverWindow);
            });
    }

    /// <summary>Whatever format it gets meanwhile.</summary>
    private void coverWindow() =>
        picture.localScale = new Vector3(Math.Max(Canvas.size.X / Canvas.LONG_SIDE, Canvas.size.Y / Canvas.SHORT_SIDE));

    private void updateProgress(float value)
    {
        progress = value;
        bar.get<Image>()!.fillAmount = value;
    }
}
