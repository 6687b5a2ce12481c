/*
 * Pins down the conventions of the scene: how angles turn, what a new parent does to a pose, how
 * names are searched and how menu areas map to pixels. Most expected values are worked out by hand
 * and compared through `near`, which allows for rounding. Scene and Screen are static, so objects
 * are cleared after each test and the screen test restores the size it changed.
 */
using System.Numerics;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public class SceneObjectTests : IDisposable
{
    public void Dispose() => Scene.clear();

    /// <summary>
    /// Angles must come back within 0 to 360, so 340 may not turn into -20. At x = 90 yaw and roll
    /// turn about the same axis, so the split between them is a choice; here all of it must go to
    /// yaw.
    /// </summary>
    [Theory]
    [InlineData(30, 0, 0)]
    [InlineData(0, 270, 0)]
    [InlineData(32, 90, 0)]
    [InlineData(340, 200, 15)]
    [InlineData(90, 40, 0)]
    public void anglesSurviveTheWayThroughARotation(float x, float y, float z) =>
        near(new Vector3(x, y, z), Euler.fromRotation(Euler.toRotation(new Vector3(x, y, z))), 0.1f);

    [Fact]
    public void turnsClockwiseAndAppliesYawLast()
    {
        near(new Vector3(1, 0, 0), Vector3.Transform(Vector3.UnitZ, Euler.toRotation(new Vector3(0, 90, 0))));
        near(new Vector3(0, -1, 0), Vector3.Transform(Vector3.UnitZ, Euler.toRotation(new Vector3(90, 0, 0))));
        near(new Vector3(0, 1, 0), Vector3.Transform(Vector3.UnitX, Euler.toRotation(new Vector3(0, 0, 90))));
        // Pitch first takes Z to -Y, which yaw leaves alone. With yaw first, Z would become X and
        // stay there.
        near(new Vector3(0, -1, 0), Vector3.Transform(Vector3.UnitZ, Euler.toRotation(new Vector3(90, 90, 0))));
    }

    [Fact]
    public void keepsOrDropsItsWorldPoseWithANewParent()
    {
        var table = new SceneObject("table") { localPosition = new Vector3(10, 0, 0), localEuler = new Vector3(0, 90, 0), localScale = new Vector3(2) };
        var card = new SceneObject("card") { localPosition = new Vector3(1, 2, 3), localScale = new Vector3(4) };
        card.setParent(table);
        near(new Vector3(1, 2, 3), card.position);
        // The world scale of 4 under a parent of scale 2 leaves a local scale of 2.
        near(new Vector3(2), card.localScale);
        card.setParent(null);
        near(new Vector3(1, 2, 3), card.position);
        card.setParent(table, keepWorldPose: false);
        near(table.toWorld(new Vector3(1, 2, 3)), card.position);
        // (1, 2, 3) is scaled to (2, 4, 6), turned by 90 degrees to (6, 4, -2) and moved by 10
        // along X.
        near(new Vector3(16, 4, -2), card.position);
        // The card is a child of the table by now, so this would close a circle.
        Assert.Throws<InvalidOperationException>(() => table.setParent(card));
    }

    [Fact]
    public void looksAtATargetWithUpStayingUp()
    {
        var eye = new SceneObject("eye") { localPosition = new Vector3(0, 5, -5) };
        eye.lookAt(Vector3.Zero);
        near(Vector3.Normalize(new Vector3(0, -1, 1)), eye.forward);
        near(Vector3.UnitX, eye.right);
    }

    [Fact]
    public void findsByNameDepthFirstParentsFirstHiddenIncluded()
    {
        var menu = new SceneObject("menu");
        var first = new SceneObject("panel", menu);
        var deep = new SceneObject("text", first);
        // A nearer child with the same name, but added after the panel: finding `deep` shows that
        // a branch is searched to its end before the next one.
        _ = new SceneObject("text", menu);
        first.setActive(false);
        Assert.Same(deep, menu.find("text"));
        Assert.Same(menu, Scene.findRoot("menu"));
        Assert.False(deep.activeInHierarchy);
        Assert.True(deep.activeSelf);
        menu.destroy();
        Assert.True(deep.isDestroyed);
        Assert.Null(Scene.findRoot("menu"));
    }

    [Fact]
    public void aMenuAreaStandsInScreenPixels()
    {
        Screen.resize(1920, 1080);
        var menu = new SceneObject("menu");
        menu.add(new Area()).anchor(Vector2.Zero, Vector2.One, new Vector2(0.5f));
        var corner = new SceneObject("corner", menu);
        Area area = corner.add(new Area());
        area.anchor(Vector2.One, Vector2.One, Vector2.One);
        (area.size, area.anchoredPosition) = (new Vector2(200, 100), new Vector2(-20, -10));
        // The upper right corner is the pivot, so the offset counts from the screen's corner: 1920
        // - 20 and 1080 - 10.
        near(new Vector3(1900, 1070, 0), corner.position);
        Screen.resize(960, 540);
        // On half the screen one unit is half a pixel: 960 - 10 and 540 - 5. The lower left corner
        // then lies 100 and 50 pixels further in, at (850, 485).
        near(new Vector3(950, 535, 0), corner.position);
        Assert.Equal(new Vector2(850, 485), area.toScreen(Vector2.Zero));
        corner.position = new Vector3(100, 100, 0);
        near(new Vector3(100, 100, 0), corner.position);
        // The size is static and would otherwise carry over into later tests.
        Screen.resize(1280, 720);
    }

    /// <summary>
    /// Compares the length of the difference, not each coordinate.
    /// </summary>
    internal static void near(Vector3 expected, Vector3 actual, float tolerance = 0.001f) =>
        Assert.True((expected - actual).Length() < tolerance, $"expected {expected}, got {actual}");
}
