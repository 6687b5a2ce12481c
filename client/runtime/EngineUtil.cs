using engine;

namespace client;

/// <summary>The client's own small operations on the scene.</summary>
public static class EngineUtil
{
    private const float RING_SECONDS = 0.35f;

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

    /// <summary>Every press is heard.</summary>
    public static void onClick(this SceneObject button, Action action)
    {
        button.get<Button>()!.clicked.add(playClickSound);
        button.get<Button>()!.clicked.add(action);
    }

    /// <summary>The text of a label, or of the first one on a button or frame.</summary>
    public static void setText(this SceneObject holder, string label, string text) =>
        findObject(holder, label).getBelow<Label>()!.text = text;

    /// <summary>Fills a ring up to this share of it; who looks on sees it move.</summary>
    public static void turnRing(this SceneObject circle, float share)
    {
        Image ring = circle.get<Image>()!;
        Tweens.cancel(circle);
        if (circle.activeInHierarchy)
        {
            Tweens.value(ring.fillAmount, share, RING_SECONDS, fill => ring.fillAmount = fill, circle).ease(Ease.inQuad);
        }
        else
        {
            ring.fillAmount = share;
        }
    }

    public static void playClickSound() => Scene.findRoot("sound_effects")?.find("button_click")?.get<SoundSource>()?.play();
}
