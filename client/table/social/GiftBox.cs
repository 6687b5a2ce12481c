using System.Numerics;
using engine;

namespace client;

/// <summary>A box with a present in it. Once it stands before the receiver it opens, shows what it held, and is gone.</summary>
public class GiftBox
{
    private const float FLIGHT_SECONDS = 1;
    private const float FLIGHT_HEIGHT = 12;
    private const float UNOPENED_SECONDS = 0.8f;
    private const float SHOWN_SECONDS = 3;
    private const float VANISH_SECONDS = 0.2f;
    private const float LOST_AFTER_SECONDS = 10;

    /// <summary>From the throw until the present has been seen.</summary>
    private const float THROWN_SECONDS = 3;

    // in sizes of the box
    private const float ITEM_SIZE = 0.45f;
    private static readonly Vector3 ITEM_RISES = new(0, 1.7f, 0);
    private static readonly Vector3 LID_FALLS = new(0.9f, -0.8f, 0);

    private readonly SceneObject root = Resources.blueprint("animals/gift_box");
    private readonly Vector3 size;
    private readonly SceneObject plate;
    private readonly Vector3 doorstep;

    /// <param name="doorstep">Where it is put down and opened, seen from the receiver's plate.</param>
    public GiftBox(TimedItem item, SceneObject plate, Vector3 doorstep)
    {
        (size, this.plate, this.doorstep) = (root.localScale, plate, doorstep);
        root.setParent(plate, keepWorldPose: false);
        root.setActive(false);
        foreach (string side in new[] { "front", "back" })
        {
            EngineUtil.findObject(root, side).get<MeshRenderer>()!.material.mainTexture = Resources.texture(item.imageResource);
        }
    }

    public void putOn(SceneObject pet, Vector3 at)
    {
        root.setActive(true);
        root.setParent(pet, keepWorldPose: false);
        (root.localPosition, root.localScale) = (at, Vector3.Zero);
        Tweens.scale(root, size / pet.scale, VANISH_SECONDS);
        // the pet may be called away before it arrives
        Tweens.delayedCall(LOST_AFTER_SECONDS, root.destroy, root);
    }

    public void putDown()
    {
        root.setParent(plate);
        Tweens.rotateLocal(root, Quaternion.Identity, VANISH_SECONDS);
        Tweens.moveLocal(root, doorstep, VANISH_SECONDS).onComplete(open);
    }

    /// <summary>Gives the seconds until the present has been seen.</summary>
    public float fly(Vector3 from)
    {
        root.setActive(true);
        root.position = from;
        Flight.start(root, doorstep, FLIGHT_HEIGHT, FLIGHT_SECONDS).onComplete(open);
        return THROWN_SECONDS;
    }

    private void open()
    {
        (SceneObject lid, SceneObject present) = (EngineUtil.findObject(root, "top"), EngineUtil.findObject(root, "present"));
        Tweens.sequence(root).wait(UNOPENED_SECONDS).call(() =>
        {
            Tweens.moveLocal(lid, lid.localPosition + LID_FALLS, 0.3f).ease(Ease.inQuad);
            Tweens.rotateLocal(lid, new Vector3(0, 0, -75), 0.3f);
            Tweens.spin(present, Vector3.UnitY, 360, 2).repeat(0);
            Tweens.moveLocal(present, ITEM_RISES, 0.4f).ease(Ease.outCubic);
        }).then(() => Tweens.scale(present, new Vector3(ITEM_SIZE), 0.4f).ease(Ease.spring))
            .wait(SHOWN_SECONDS).then(() => Tweens.scale(root, Vector3.Zero, VANISH_SECONDS)).call(root.destroy);
    }
}
