using System.Numerics;
using engine;

namespace client;

/// <summary>The flat hand that taps a button, and the bubble that says why. Lies above all menus and takes no presses.</summary>
public class HintPanel
{
    private const float DROP = 200;
    private const float REACH = 100;

    private readonly SceneObject assistant = EngineUtil.findInMenu("assistant");
    private readonly SceneObject hand;
    private readonly SceneObject tap;
    private readonly SceneObject description;

    public HintPanel()
    {
        hand = EngineUtil.findObject(assistant, "hand");
        tap = EngineUtil.findObject(assistant, "tap");
        description = EngineUtil.findObject(assistant, "description");
        description.get<Image>()!.takesPresses = false;
        setActive(false);
    }

    public void setActive(bool active)
    {
        Tweens.cancelTree(assistant);
        assistant.setActive(active);
        foreach (SceneObject part in new[] { hand, tap, description })
        {
            part.setActive(false);
        }
    }

    /// <summary>The bubble sinks to its place.</summary>
    /// <param name="position">Of its middle, in pixels, if it hides nothing there that the player may want to press.</param>
    public void setDescription(Vector2 position, string text)
    {
        description.setText("text", text);
        description.setActive(true);
        Canvas.refreshLayout();
        Vector2 size = description.area!.size;
        Vector2 place = Canvas.toScreen(new FreeRoom(assistant).find(size, Canvas.fromScreen(position) - size / 2) + size / 2);
        description.position = new Vector3(place + Canvas.toScreen(new Vector2(0, DROP)), 0);
        Tweens.move(description, new Vector3(place, 0), 0.5f).ease(Ease.inOutSine);
    }

    /// <summary>The hand comes from below, waits and taps.</summary>
    /// <param name="position">What the finger touches, in pixels.</param>
    public void tapButton(Vector2 position)
    {
        var target = new Vector3(position, 0);
        hand.setActive(true);
        hand.localScale = Vector3.One;
        hand.position = target - new Vector3(Canvas.toScreen(new Vector2(0, REACH)), 0);
        Tweens.sequence(hand)
            .then(() => Tweens.move(hand, target, 1))
            .wait(1)
            .then(() => Tweens.scale(hand, new Vector3(0.8f), 0.2f))
            .call(() => ripple(target))
            .then(() => Tweens.scale(hand, Vector3.One, 0.2f));
    }

    private void ripple(Vector3 at)
    {
        tap.setActive(true);
        tap.position = at;
        tap.localScale = Vector3.Zero;
        Tweens.scale(tap, Vector3.One, 0.2f).onComplete(() => tap.setActive(false));
    }
}
