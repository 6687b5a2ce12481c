/*
 * Shows the player the hands named in a SpyMove while the camera closes in and sweeps from side to
 * side. spyCards hides the own hand, lets reveal write the card hashes and turn the hands, then
 * runs three camera steps in sequence, the last of which also turns the hands back. end belongs
 * after it with the same move: it stops the camera steps, shows the own hand again, and blanks the
 * hashes.
 */
using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>Turns the others' hands towards the player for a while and looks around.</summary>
public class SpyAnimation(GuiModel guiModel, MainCamera camera)
{
    private const float TURN_SECONDS = 0.5f;
    /// <summary>
    /// One degree short of 180, where both ways round would be equally long.
    /// </summary>
    private const float HALF_TURN = 179;
    private const float ABOVE_PICTURES = 4.5f;

    /// <summary>Thirteen cards of a hand can be told apart. More than three hands have no room for it side by side.</summary>
    private const float ENLARGED = 1.6f;
    /// <summary>
    /// Four seats are three other hands and the player's own, which is hidden meanwhile.
    /// </summary>
    private const int MOST_SEATS_ENLARGED = 4;
    private const float HALF_HAND_HEIGHT = 2.5f;

    private readonly ClientModel clientModel = guiModel.clientModel;

    public void spyCards(SpyMove move, float duration)
    {
        bool portrait = guiModel.isPortrait;
        (float angle, float yaw, float distance) = (camera.angle, camera.playerAngle, camera.distance);
        (float nearAngle, float nearDistance) = portrait ? (50, 145) : (10, 60);
        // The inner division is between integers, so the sweep widens in steps: in landscape 2
        // players give 35 / 3 = 11.7 degrees to each side, 3 to 5 give 17.5, and 6 to 8 give 35.
        float swing = (portrait ? 90 : 35) / ((8 - clientModel.status!.numPlayers) / 3 + 1f);
        void look(float share, float newYaw) =>
            camera.set(angle + (nearAngle - angle) * share, newYaw, distance + (nearDistance - distance) * share, camera.lookAt);

        // MainCamera clamps to its limits when it places the eye, so they must span both the start
        // and the near view, or the approach would stop short.
        camera.setLimits(Math.Min(angle, nearAngle), Math.Max(angle, nearAngle), Math.Min(distance, nearDistance), Math.Max(distance, nearDistance));
        GuiCardBox own = guiModel.playerCards(clientModel.ownSeatOnPlace());
        own.root.setActive(false);
        reveal(move);
        // The duration includes both half-second turns: of 5 seconds the sweep gets 4. Each step
        // begins at the yaw where the one before ended, so the view doesn't jump.
        Tweens.sequence(guiModel.table)
            .then(() => Tweens.value(0, 1, TURN_SECONDS, share => look(share, yaw + swing * share), guiModel.table).ease(Ease.outCubic))
            .then(() => Tweens.value(swing, -swing, duration - 2 * TURN_SECONDS, by => look(1, yaw + by), guiModel.table).ease(Ease.inOutSine))
            .then(() =>
            {
                move.positions.ForEach(seat => turnHand(seat, -1, portrait));
                return Tweens.value(1, 0, TURN_SECONDS, share => look(share, yaw - swing * share), guiModel.table).ease(Ease.outCubic);
            });
    }

    /// <summary>Leaves everything as it was, however far the player has looked around.</summary>
    public void end(SpyMove move)
    {
        // Comes first, or a step still waiting would move the camera or turn the hands again.
        Tweens.cancel(guiModel.table);
        if (clientModel.ownSeatOnPlace() is >= 0 and var own)
        {
            guiModel.playerCards(own).root.setActive(true);
        }
        move.positions.ForEach(hide);
        move.shields.ForEach(seat => guiModel.playerCards(seat).shield!.setActive(false));
    }

    private void reveal(SpyMove move)
    {
        // Seats and card sets are paired by index up to the shorter list. A hand longer than its
        // set keeps its remaining hashes.
        for (int i = 0; i < Math.Min(move.positions.Count, move.cards.Count); i++)
        {
            List<GuiCard> hand = guiModel.playerCards(move.positions[i]).cards;
            for (int card = 0; card < Math.Min(hand.Count, move.cards[i].size()); card++)
            {
                hand[card].hash = move.cards[i].card(card);
            }
            turnHand(move.positions[i], 1, guiModel.isPortrait);
        }
        foreach (int seat in move.shields)
        {
            SceneObject shield = guiModel.playerCards(seat).shield!;
            shield.setActive(true);
            shield.localScale = Vector3.Zero;
            Tweens.scale(shield, new Vector3(0.6f), 0.3f).ease(Ease.spring);
        }
    }

    private void turnHand(int seat, int sign, bool portrait)
    {
        SceneObject hand = guiModel.playerCards(seat).root;
        Pose turned = Pose.of(hand);
        // Turns about different axes don't commute, so the way back undoes them in reverse order.
        turned = sign > 0
            ? turned.turn(Vector3.UnitZ, HALF_TURN).turn(Vector3.UnitX, portrait ? -70 : 0)
            : turned.turn(Vector3.UnitX, portrait ? 70 : 0).turn(Vector3.UnitZ, -HALF_TURN);
        float size = !portrait && clientModel.status!.numPlayers <= MOST_SEATS_ENLARGED ? ENLARGED : 1;
        // An enlarged hand rises by 4.5 + 0.6 * 2.5 = 6, one of normal size in landscape by 4.5.
        float above = portrait ? 0 : ABOVE_PICTURES + (size - 1) * HALF_HAND_HEIGHT;
        Tweens.scale(hand, new Vector3(sign > 0 ? size : 1), TURN_SECONDS).ease(Ease.outCubic);
        Tweens.rotateLocal(hand, turned.rotation, TURN_SECONDS).ease(Ease.outCubic);
        // Relative to where the hand is now, so the way back may start only after the way up is
        // done.
        Tweens.moveLocal(hand, hand.localPosition + new Vector3(0, sign * above, 0), TURN_SECONDS).ease(Ease.outCubic);
    }

    private void hide(int seat)
    {
        GuiCardBox hand = guiModel.playerCards(seat);
        hand.root.localScale = Vector3.One;
        hand.cards.ForEach(card => card.hash = Card.BLANK);
    }
}
