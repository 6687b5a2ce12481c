/*
 * Places and turns the cards for the animations of the base class. An outlined card lies higher by
 * LIFT, so the outline must be set before the cards are moved.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>Cards lie on the places of the grid; the ones that are taken lie face up on the pile.</summary>
public class ZorvaneCardAnimations(ZorvaneGuiModel table, AnimationScheduler scheduler) : CardAnimations(table, scheduler)
{
    private const int LEAST_TURN = 80;
    private const int MOST_TURN = 99;
    private const int PILE_ASKEW = 8;

    protected override float bottomBoxScale => ZorvaneGuiModel.CARD_SCALE;

    protected override Vector3 cardInBottomBoxPosition(GuiCard card, GuiCardBox bottomBox, float angle) =>
        table.positionOf(card.hash) + new Vector3(0, card.outlined ? ZorvaneGuiModel.LIFT : 0, 0);

    /// <summary>
    /// Next leaves out its upper bound, hence the + 1. Each call draws anew, from 80 to 99 degrees.
    /// </summary>
    protected override Quaternion cardInBottomBoxRotation(GuiCard card, GuiCardBox bottomBox, float angle) =>
        Euler.about(Vector3.UnitY, Random.Shared.Next(LEAST_TURN, MOST_TURN + 1));

    protected override Quaternion cardOnPileRotation =>
        Euler.about(Vector3.UnitZ, 180) * Euler.about(Vector3.UnitY, Random.Shared.Next(-PILE_ASKEW, PILE_ASKEW + 1));
}
