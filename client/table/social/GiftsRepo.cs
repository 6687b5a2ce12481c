/*
 * Keeps at most one drink per seat and runs its life from throw to removal. createGift clears the
 * seat, lets the new drink fly there and plans the sips and the end in advance, all counted from
 * the throw. destroyGift and destroyAll can end it earlier.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>The drinks at the seats of one table. Who got one drinks of it now and then until it is empty.</summary>
public class GiftsRepo(GuiModel guiModel)
{
    private const float DURATION = 25;
    private const float FIRST_DRINK = 2;
    private const float DRINK_INTERVAL = 10;

    private const float FLIGHT_SECONDS = 1;
    private const float FLIGHT_HEIGHT = 14;
    private const float JOY_SECONDS = 2;

    private const float TILT = 40;
    private const float TILT_SECONDS = 0.2f;
    private const float SLURP_AFTER = 0.5f;
    private const float SLURP_SECONDS = 0.8f;

    private static readonly Vector3 BESIDE_PORTRAIT = new(-9.2f, 0, 9.5f);

    /// <summary>The own portrait stands at the other side.</summary>
    private static readonly Vector3 BESIDE_OWN_PORTRAIT = new(0, 0, 7);

    // beside the own hand, seen by the camera
    private const float BESIDE_HAND = 5.2f;
    private static readonly Vector3 BEFORE_CAMERA = new(0, -5.5f, 22);
    private const float SIZE_BEFORE_CAMERA = 0.5f;

    /// <summary>
    /// By the seat that received the drink.
    /// </summary>
    private readonly Dictionary<int, SceneObject> gifts = [];

    /// <summary>A drink flies from one seat to the other. It takes the place of what stands there.</summary>
    public void createGift(int from, int to, string name)
    {
        destroyGift(to);
        SceneObject gift = gifts[to] = Resources.blueprint("gifts/" + name);
        gift.position = guiModel.playerInfos[from].root.toWorld(GuiAnimal.DEFAULT_POSITION);
        // In landscape the own drink hangs on the camera, beside the hand; otherwise it stands at
        // the receiver's plate.
        bool isBeforeCamera = guiModel.isOwnSeat(to) && !guiModel.isPortrait;
        // The parent must be set before the flight starts, because Flight reads the local position
        // as its start and takes the target as a local point.
        gift.setParent(isBeforeCamera ? Camera.main!.owner : guiModel.playerInfos[to].root);
        Vector3 place = isBeforeCamera ? BEFORE_CAMERA - new Vector3(BESIDE_HAND * guiModel.orientationRatio, 0, 0)
            : guiModel.isOwnSeat(to) ? BESIDE_OWN_PORTRAIT : BESIDE_PORTRAIT;
        Tweens.rotateLocal(gift, new Vector3(isBeforeCamera ? -20 : 0, 0, 0), FLIGHT_SECONDS);
        Tweens.scale(gift, new Vector3(isBeforeCamera ? SIZE_BEFORE_CAMERA : 1), FLIGHT_SECONDS);
        // The height is the top of the arc, reached halfway: 14 at a plate, 14 / 4 = 3.5 before
        // the camera.
        Flight.start(gift, place, isBeforeCamera ? FLIGHT_HEIGHT / 4 : FLIGHT_HEIGHT, FLIGHT_SECONDS)
            .onComplete(() => guiModel.helper.audioManager.playSound(guiModel.playerCards(to), "glass"));
        guiModel.playerInfos[to].animal?.show("Success", JOY_SECONDS, FLIGHT_SECONDS);
        // Sips start at 1 + 2 = 3, 13 and 23 seconds. One takes 0.2 + 0.5 + 0.8 + 0.2 = 1.7
        // seconds, so the last ends at 24.7, just before the drink goes at 25. Check this when
        // changing any of the times.
        for (float at = FLIGHT_SECONDS + FIRST_DRINK; at < DURATION; at += DRINK_INTERVAL)
        {
            Tweens.delayedCall(at, () => drink(gift, to), gift);
        }
        // destroyGift goes by seat, not by drink, so the timer is tied to this gift: one that
        // outlived it would take away its successor.
        Tweens.delayedCall(DURATION, () => destroyGift(to), gift);
    }

    public void destroyGift(int place)
    {
        if (gifts.Remove(place, out SceneObject? gift))
        {
            gift.destroy();
        }
    }

    public void destroyAll()
    {
        // The keys are copied because destroyGift removes entries during the loop.
        foreach (int place in gifts.Keys.ToArray())
        {
            destroyGift(place);
        }
    }

    private void drink(SceneObject gift, int place)
    {
        // Read at the start of a sip, after the turn of the flight has ended, so that the glass
        // returns to the same pose, also the slanted one before the camera.
        Quaternion upright = gift.localRotation;
        Tweens.sequence(gift)
            .then(() => Tweens.rotateLocal(gift, upright * Euler.about(Vector3.UnitZ, -TILT), TILT_SECONDS))
            .wait(SLURP_AFTER).call(() => guiModel.helper.audioManager.playSound(guiModel.playerCards(place), "slurp"))
            .wait(SLURP_SECONDS).then(() => Tweens.rotateLocal(gift, upright, TILT_SECONDS));
    }
}
