using System.Numerics;
using engine;

namespace client;

/// <summary>A hint that touches something on the table.</summary>
public abstract class WorldSpaceAssistant(string name, AssistantServices services, HintPanel panel, TableHand hand) : Assistant(name, services)
{
    protected TableHand hand { get; } = hand;

    protected override void setActive(bool active)
    {
        panel.setActive(active);
        if (!active)
        {
            hand.remove();
        }
    }

    /// <param name="above">Canvas units between the thing and the middle of the bubble.</param>
    protected void describe(SceneObject thing, float above, string text)
    {
        Vector3 seen = Camera.main!.worldToScreen(thing.position);
        panel.setDescription(new Vector2(seen.X, seen.Y) + Canvas.toScreen(new Vector2(0, above)), text);
    }
}
