using System.Numerics;
using engine;

namespace client;

/// <summary>The cards of a trick lie in a row, the newest on top, as the player sees them from his seat.</summary>
public class SepticaCardAnimations(GuiModel guiModel, AnimationScheduler scheduler) : CardAnimations(guiModel, scheduler)
{
    private const float APART = 3;

    private int side => guiModel.clientModel.ownSeatOnPlace() == 1 ? 1 : -1;

    protected override Vector3 cardInBottomBoxPosition(GuiCard card, GuiCardBox bottomBox, float angle) =>
        base.cardInBottomBoxPosition(card, bottomBox, angle)
            + new Vector3(0, 0, (bottomBox.cards.IndexOf(card) - (bottomBox.cards.Count - 1) / 2f) * APART * side);

    protected override Quaternion cardInBottomBoxRotation(GuiCard card, GuiCardBox bottomBox, float angle) =>
        Euler.about(Vector3.UnitY, -90 * side);
}
