/*
 * Looks from a camera at the origin along +Z at two squares and checks which of them a point on
 * the screen hits. `under` projects a place in the world onto the screen and picks there, so a
 * test can name the spot it means. The constructor sets the screen size that the fixed pixel (640,
 * 360) relies on as its centre.
 */
using System.Numerics;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class PickingTests : IDisposable
{
    /// <summary>A square of 2 x 2 that faces the camera.</summary>
    private static readonly Mesh SQUARE = new("picking/square", () => new MeshData(
        [new(-1, -1, 0), new(1, -1, 0), new(1, 1, 0), new(-1, 1, 0)],
        [.. Enumerable.Repeat(-Vector3.UnitZ, 4)], [.. Enumerable.Repeat(Color.WHITE, 4)], [], [0, 2, 1, 0, 3, 2]));

    private readonly Camera camera = new SceneObject("camera").add(new Camera());
    private readonly SceneObject near = square("near", new Vector3(0, 0, 10));
    private readonly SceneObject far = square("far", new Vector3(0, 0, 20));

    public PickingTests()
    {
        far.localScale = new Vector3(3);
        Screen.resize(1280, 720);
        // without asking for the shape: the first touch must find it
        Wait.until(() => !Workshop.isBusy);
    }

    public void Dispose() => Scene.clear();

    [Fact]
    public void theNearestShownAndTouchableThingIsFound()
    {
        Assert.Same(near, under(new Vector3(0, 0, 10)));
        // The ray to x = 2.5 at depth 20 passes depth 10 at x = 1.25, just outside the near
        // square, which ends at 1.
        Assert.Same(far, under(new Vector3(2.5f, 0, 20)));

        near.get<Collider>()!.enabled = false;
        Assert.Same(far, under(new Vector3(0, 0, 10)));

        far.setActive(false);
        Assert.Null(under(new Vector3(0, 0, 10)));
    }

    [Fact]
    public void largeAndTurnedThingsAreMetWhereTheyAreSeen()
    {
        // Scaled along its own X and then turned, the near square reaches 3 up and down but still
        // 1 sideways. The ray through x = -1.1 therefore misses it and meets the far one at -2.2,
        // within its 3.
        near.localScale = new Vector3(3, 1, 1);
        near.turn(Vector3.UnitZ, 90);

        Assert.Same(near, under(new Vector3(0, 2.9f, 10)));
        Assert.Same(far, under(new Vector3(-1.1f, 0, 10)));
    }

    [Fact]
    public void whatIsTooFarAwayBehindTheCameraOrSeenFromItsBackIsNotFound()
    {
        Assert.Null(Picking.pick(camera, new Vector2(640, 360), distance: 9.9f));
        Assert.Same(near, Picking.pick(camera, new Vector2(640, 360), distance: 10.1f));

        // The near square stays in the line of sight and only shows its back; the far one moves
        // behind the camera.
        near.turn(Vector3.UnitY, 180);
        far.position = new Vector3(0, 0, -5);
        Assert.Null(Picking.pick(camera, new Vector2(640, 360)));
    }

    private SceneObject? under(Vector3 place)
    {
        Vector3 seen = camera.worldToScreen(place);
        return Picking.pick(camera, new Vector2(seen.X, seen.Y));
    }

    private static SceneObject square(string name, Vector3 place)
    {
        var made = new SceneObject(name) { localPosition = place };
        made.add(new Collider(SQUARE));
        return made;
    }
}
