/*
 * Builds the podium in three separate pieces: the stage with rim, camera and confetti, one step
 * with its texts, and one framed picture. Each piece is a new object on every call, and nothing
 * here joins them or fills in names, points and portraits. The two sides carry the same children
 * with the suffixes 1 and 2, so both must be filled alike.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>Three steps on a stage, readable from both sides: everything written or pictured is there twice.</summary>
internal static class Podium
{
    private const float STAGE_RADIUS = 12.6f;
    private const float STEP_HEIGHT = 3.7f;
    private const float STEP_RADIUS = 3.7f;
    private const float PICTURE_RADIUS = 2.4f;

    /// <summary>The next step begins there.</summary>
    private const float NAME_WIDTH = 6.6f;

    /// <summary>
    /// The 90 degrees raise a flat picture upright, and the middle angle chooses the side it faces.
    /// </summary>
    private static readonly Vector3 NEAR_SIDE = new(90, 180, 0);
    private static readonly Vector3 FAR_SIDE = new(90, 0, 0);

    private static readonly Mesh STAGE = new("podium/stage",
        () => Turned.turn(64, [new(0, 0, Color.WHITE), new(STAGE_RADIUS, 0, Color.WHITE)], STAGE_RADIUS).toMesh());

    private static readonly Mesh RIM = new("podium/rim", () =>
    {
        Color gold = Tint.of(0xFFC93C, 0.6f);
        // The tube rises from radius 12.05 to a height of 0.4 above the carpet's edge at 12.6 and
        // comes down at 13.15, so it covers that edge. The last point adds the outer wall down to
        // -1.4.
        return Turned.turn(64, [.. Turned.tube(STAGE_RADIUS, -0.2f, 0.55f, 0.6f, 8, _ => gold), new(STAGE_RADIUS + 0.55f, -1.4f, gold.times(0.62f))])
            .toMesh();
    });

    /// <summary>Nearly white, since each place has its own metal.</summary>
    private static readonly Mesh STEP = new("podium/step", () =>
    {
        Color top = Tint.of(0xFFFFFF, 0.3f);
        Color side = Tint.of(0xE9E4F0, 0.5f);
        Color foot = side.times(0.74f);
        // From the middle outwards and down: a groove 0.07 deep between radius 2.8 and 3.05, a
        // bevelled edge, a wall set back by 0.28 and a foot that stands out by 0.1.
        return Turned.turn(48,
        [
            new(0, STEP_HEIGHT, top), new(STEP_RADIUS - 0.9f, STEP_HEIGHT, top), new(STEP_RADIUS - 0.85f, STEP_HEIGHT - 0.07f, foot),
            new(STEP_RADIUS - 0.7f, STEP_HEIGHT - 0.07f, foot), new(STEP_RADIUS - 0.65f, STEP_HEIGHT, top),
            new(STEP_RADIUS - 0.15f, STEP_HEIGHT, top), new(STEP_RADIUS, STEP_HEIGHT - 0.16f, top), new(STEP_RADIUS, STEP_HEIGHT - 0.6f, side),
            new(STEP_RADIUS - 0.28f, STEP_HEIGHT - 0.75f, foot), new(STEP_RADIUS - 0.28f, 0.5f, side), new(STEP_RADIUS + 0.1f, 0.35f, top),
            new(STEP_RADIUS + 0.1f, 0, foot),
        ]).toMesh();
    });

    private static readonly Mesh PICTURE = new("podium/picture",
        () => Turned.turn(28, [new(0, 0, Color.WHITE), new(PICTURE_RADIUS, 0, Color.WHITE)], PICTURE_RADIUS).toMesh());

    private static readonly Mesh FRAME = new("podium/frame",
        () => Flat.rectangle(PICTURE_RADIUS * 1.3f, PICTURE_RADIUS * 1.3f, 0.02f, Color.WHITE).toMesh());

    /// <summary>
    /// Lies at 0.03, before the frame at 0.02 and the image at 0, so that the three do not share
    /// one depth.
    /// </summary>
    private static readonly Mesh WREATH = new("podium/wreath",
        () => Flat.rectangle(PICTURE_RADIUS * 1.95f, PICTURE_RADIUS * 1.95f, 0.03f, Color.WHITE).toMesh());

    public static SceneObject build()
    {
        Material carpet = Look.pictured("table/podium/stage");
        carpet.unpainted = Tint.of(0xC62E4C, 1);
        SceneObject podium = new SceneObject("podium").show(STAGE, carpet);
        new SceneObject("rim", podium).show(RIM);
        // The camera stands on the -z side, where the texts with suffix 1 are, and starts switched
        // off.
        new SceneObject("snapshot_camera", podium) { localPosition = new Vector3(0, 9, -19), localEuler = new Vector3(12, 0, 0) }
            .add(new Camera { enabled = false, clearColor = Color.parse("#4A2E96") });
        new SceneObject("confetti", podium) { localPosition = new Vector3(0, 8, 0) }.add(Confetti.effect());
        return podium;
    }

    public static SceneObject item()
    {
        var item = new SceneObject("podium_item");
        // The mesh is shared but the material is new, so colouring one step leaves the others as
        // they are.
        new SceneObject("cylinders", item).show(STEP, new Material());
        foreach ((string side, int sign) in new[] { ("1", -1), ("2", 1) })
        {
            // Unturned text is read from -z, so the text at +z turns by 180 degrees.
            var turned = new Vector3(0, sign < 0 ? 0 : 180, 0);
            write("name" + side, 1, sign * 7, turned, 1.4f).longest = NAME_WIDTH;
            // At 4.1 the points stand just clear of the foot, whose radius is 3.8.
            write("points" + side, 2, sign * 4.1f, turned, 1.8f);
        }
        return item;

        SceneText write(string name, float y, float z, Vector3 turned, float size) =>
            new SceneObject(name, item) { localPosition = new Vector3(0, y, z), localEuler = turned }.add(new SceneText { size = size });
    }

    public static SceneObject picture()
    {
        var holder = new SceneObject("podium_item_image") { localPosition = new Vector3(0, 6, 0) };
        foreach ((string side, Vector3 turned) in new[] { ("1", NEAR_SIDE), ("2", FAR_SIDE) })
        {
            new SceneObject("image" + side, holder) { localEuler = turned }.show(PICTURE, Look.pictured(isLit: false));
            new SceneObject("frame" + side, holder) { localEuler = turned }.show(FRAME, Look.pictured(isLit: false, isTransparent: true));
            new SceneObject("wreath" + side, holder) { localEuler = turned }
                .show(WREATH, Look.pictured("menu/elements/laurel", isLit: false, isTransparent: true));
        }
        return holder;
    }
}
