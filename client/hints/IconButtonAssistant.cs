using System.Numerics;
using engine;

namespace client;

/// <summary>A hint that only lets a button pulse.</summary>
public abstract class IconButtonAssistant(string name, AssistantServices services) : Assistant(name, services)
{
    /// <summary>Three times there and back.</summary>
    private const int PASSES = 6;

    /// <summary>There is nothing but the button itself.</summary>
    protected override void setActive(bool active)
    {
    }

    protected static void highlight(SceneObject button) => pulse(button, 1.15f);

    public static void pulse(SceneObject button, float size, float seconds = 0.1f)
    {
        Tweens.cancel(button);
        button.localScale = Vector3.One;
        Tweens.scale(button, new Vector3(size), seconds).pingPong(PASSES);
    }
}
