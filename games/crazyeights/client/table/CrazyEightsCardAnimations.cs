using System.Numerics;
using engine;

namespace client;

/// <summary>Played cards lie on one pile, as they fell.</summary>
public class CrazyEightsCardAnimations(GuiModel guiModel, AnimationScheduler scheduler) : CardAnimations(guiModel, scheduler)
{
    protected override float bottomBoxScale => 1.8f;

    protected override Quaternion cardInBottomBoxRotation(GuiCard card, GuiCardBox bottomBox, float angle) =>
        Euler.about(Vector3.UnitY, Random.Shared.Next(180));
}
