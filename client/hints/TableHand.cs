/*
 * Moves a single hand object from target to target and plays a sequence of tweens on it, either a
 * drag or a tap. Both begin with attach(), which makes the hand a child of the target and resets
 * its pose, so all positions here are relative to the card or picture. remove() stops the movement
 * and hides the hand but keeps it for the next showing.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>The hand that shows over the table what to do. It hangs on the thing it touches and moves along with it.</summary>
public class TableHand
{
    private const float CARD_SIZE = 0.3f;
    private const float PICTURE_SIZE = 0.5f;
    private const float TOUCH_SIZE = 0.6f;

    private static readonly Vector3 BACK = -Vector3.UnitZ;
    private static readonly Vector3 CARD_OFFSET = new(2, 2, 1);
    private static readonly Vector3 PICTURE_OFFSET = new(0, 2, 5);
    private static readonly Vector3 PRESSED = new(-30, 0, 0);

    /// <summary>
    /// Null until the first showing. It may also refer to a destroyed object, so check isDestroyed
    /// before using it.
    /// </summary>
    private SceneObject? hand;

    /// <summary>Drags a card towards the table.</summary>
    public void dropCard(SceneObject card)
    {
        SceneObject shown = attach(card, CARD_SIZE, CARD_OFFSET + BACK);
        SceneObject touch = EngineUtil.findObject(shown, "touch");
        // BACK lowers z by one per step: the hand starts at (2, 2, 0), grips at (2, 2, -2) and
        // lets go at (2, 2, -14).
        Vector3 grip = CARD_OFFSET + BACK * 3;
        Vector3 table = CARD_OFFSET + BACK * 15;
        Tweens.sequence(shown)
            .then(() => Tweens.moveLocal(shown, grip, 0.2f))
            .wait(0.3f)
            .call(() => Tweens.scale(touch, new Vector3(TOUCH_SIZE), 0.3f))
            .then(() => Tweens.moveLocal(shown, grip - Vector3.UnitY, 0.3f))
            .then(() => Tweens.rotateLocal(shown, PRESSED, 0.3f))
            .wait(0.5f)
            .then(() => Tweens.moveLocal(shown, table, 0.8f))
            .wait(0.2f)
            .call(() => Tweens.scale(touch, Vector3.Zero, 0.1f))
            .then(() => Tweens.moveLocal(shown, table + Vector3.UnitY * 2, 0.1f))
            .then(() => Tweens.rotateLocal(shown, Vector3.Zero, 0.1f));
    }

    /// <summary>Taps somebody's picture.</summary>
    public void click(SceneObject picture)
    {
        // The factor -6 turns BACK around: the hand starts at z 5 + 6 = 11 and the first move
        // brings it to 5 - 3 = 2.
        SceneObject shown = attach(picture, PICTURE_SIZE, PICTURE_OFFSET + BACK * -6);
        Tweens.sequence(shown)
            .then(() => Tweens.moveLocal(shown, PICTURE_OFFSET + BACK * 3, 0.7f))
            .wait(0.6f)
            .then(() => Tweens.rotateLocal(shown, PRESSED, 0.3f))
            .wait(0.2f)
            .then(() => Tweens.rotateLocal(shown, Vector3.Zero, 0.1f));
    }

    public void remove()
    {
        if (hand is { isDestroyed: false })
        {
            Tweens.cancelTree(hand);
            // Unhooked from the target, so that the hand doesn't depend on how long that card or
            // picture lives.
            hand.setParent(null, keepWorldPose: false);
            hand.setActive(false);
        }
    }

    /// <summary>
    /// Size is multiplied by the target's height scale alone and used for all three axes: a card
    /// with a Y scale of 2 and size 0.3 gives 0.6 each way.
    /// </summary>
    private SceneObject attach(SceneObject target, float size, Vector3 position)
    {
        // it ends with the table on which it was shown last
        SceneObject shown = hand is { isDestroyed: false } ? hand : hand = Resources.blueprint("table/assistant_hand");
        shown.setActive(true);
        shown.setParent(target, keepWorldPose: false);
        // A showing that was broken off may have left the hand tilted by PRESSED, so each one
        // starts upright.
        shown.localRotation = Quaternion.Identity;
        shown.localPosition = position;
        // cards are stretched squares, but a hand keeps its shape
        shown.scale = new Vector3(size * target.scale.Y);
        // The touch mark starts invisible for the same reason; dropCard() lets it grow, click()
        // leaves it at zero.
        EngineUtil.findObject(shown, "touch").localScale = Vector3.Zero;
        return shown;
    }
}
