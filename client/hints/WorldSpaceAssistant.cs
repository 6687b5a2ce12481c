using System.Numerics;
using engine;

namespace client;

/// <summary>A hint that touches something on the table.</summary>
public abstract class WorldSpaceAssistant(string name, AssistantServices services, HintPanel panel, TableHand hand) : Assistant(name, services)
{
    /// <summary>From the middle of the table: behind it, so that the text hides neither the pile nor a player.</summary>
    private const float ABOVE_TABLE = 330;

    protected TableHand hand { get; } = hand;

    protected override void setActive(bool active)
    {
        panel.setActive(active);
        if (!active)
        {
            hand.remove();
        }
    }

    /// <summary>Drags a card of the player's own to the table. False when he doesn't hold it.</summary>
    protected bool dropOwnCard(string? card, string text)
    {
        if (card == null || activeGame.guiModel is not { } shown
            || shown.playerCards(activeGame.seatOnPlace).findCardByHash(card) is not { } held)
        {
            return false;
        }
        hand.dropCard(held.root);
        describe(shown.table, ABOVE_TABLE, text);
        return true;
    }

    /// <param name="above">Canvas units between the thing and the middle of the bubble.</param>
    protected void describe(SceneObject thing, float above, string text)
    {
        Vector3 seen = Camera.main!.worldToScreen(thing.position);
        panel.setDescription(new Vector2(seen.X, seen.Y) + Canvas.toScreen(new Vector2(0, above)), text);
    }
}
