/*
 * Fills a small scene, lets SceneContent collect what a camera at the origin would draw, and
 * checks the resulting lists and light. `add` makes a single thing and `room` a thing with an
 * Atmosphere around it. Opaque things arrive in `moving.solid`, transparent ones in
 * `moving.seeThrough`. The scene is static, so it is cleared after each test, and the shared test
 * collection keeps such tests from running at the same time.
 */
using System.Numerics;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class SceneContentTests : IDisposable
{
    private static readonly Mesh DOT = triangle("content/dot", -Vector3.UnitZ);

    /// <summary>Seen from all sides, as it isn't flat.</summary>
    private static readonly Mesh BENT = triangle("content/bent", Vector3.UnitX);

    private readonly Camera camera = new SceneObject("camera").add(new Camera());
    private readonly SceneContent content = new();

    /// <summary>
    /// Waits for both meshes, so that no count depends on how far their building has come.
    /// </summary>
    public SceneContentTests() => Wait.until(() => DOT.built != null && BENT.built != null);

    public void Dispose() => Scene.clear();

    /// <summary>
    /// The triangle reaches 1 to each side and 1 up from its place. At x = 10.9 its corner at 9.9
    /// is still in view, at 13 the corner at 12 is not; likewise -6.5 reaches up to -5.5, but -8
    /// only to -7.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10, true)]
    [InlineData(0, 0, -10, false)]
    [InlineData(10.9f, 0, 10, true)]
    [InlineData(13, 0, 10, false)]
    [InlineData(0, -6.5f, 10, true)]
    [InlineData(0, -8, 10, false)]
    public void onlyWhatTheCameraSeesIsDrawn(float x, float y, float z, bool isSeen)
    {
        add(new Vector3(x, y, z));
        // Stands in full view but is hidden, so it must not add to the count.
        add(new Vector3(0, 0, 10)).setActive(false);

        content.collect(camera, 1600, 900);

        Assert.Equal(isSeen ? 1 : 0, content.moving.solid.Count);
    }

    /// <summary>
    /// Blending needs the farthest first; the things are added in mixed order, so that the order of
    /// adding can't pass for sorting.
    /// </summary>
    [Fact]
    public void seeThroughThingsComeFromBackToFront()
    {
        foreach (float z in new float[] { 20, 40, 10, 30 })
        {
            add(new Vector3(0, 0, z), isTransparent: true);
        }

        content.collect(camera, 1600, 900);

        Assert.Equal([40, 30, 20, 10], content.moving.seeThrough.Select(item => item.world.Translation.Z));
    }

    /// <summary>
    /// Heights from 0 to 0.12 in steps of 0.04 form one pile, and 1 stands apart. Of the pile only
    /// the face at 0.12 and the soft shadow at 0 remain.
    /// </summary>
    [Fact]
    public void ofAPileOnlyTheUppermostFaceAndTheLowestShadowAreDrawn()
    {
        foreach (float height in new[] { 0, 0.04f, 0.08f, 0.12f, 1 })
        {
            foreach (bool isSoft in new[] { true, false })
            {
                SceneObject card = add(new Vector3(0, height - 5, 20), isTransparent: true);
                card.get<MeshRenderer>()!.material.isSoft = isSoft;
                card.turn(Vector3.UnitX, -20);
                // Turns the place along with the card, so that the pile is tilted as a whole and
                // its cards lie above each other along their own Y axis.
                card.localPosition = Vector3.Transform(card.localPosition, card.localRotation);
            }
        }

        content.collect(camera, 1600, 900);

        Assert.Equal([0.12f, 1], heights(isSoft: false));
        Assert.Equal([0, 1], heights(isSoft: true));

        // Undoes the tilt: the second row of the matrix is the card's Y axis, and the place
        // measured along it gives height - 5, for example -4.88 + 5 = 0.12. Sorting means that the
        // drawing order isn't checked here.
        float[] heights(bool isSoft) => [.. content.moving.seeThrough.Where(item => item.material.isSoft == isSoft)
            .Select(item => MathF.Round(Vector3.Dot(item.world.Translation, new Vector3(item.world.M21, item.world.M22, item.world.M23)) + 5, 2)).Order()];
    }

    [Fact]
    public void ofSeveralRoomsOnlyTheNearestIsDrawn()
    {
        SceneObject far = room(new Vector3(0, 0, 30), Color.BLACK);
        SceneObject near = room(new Vector3(0, 0, 20), Color.WHITE);

        content.collect(camera, 1600, 900);
        Assert.Equal([near.position], content.moving.solid.Select(item => item.world.Translation));
        Assert.Equal(Color.WHITE, content.light.haze);

        near.destroy();
        content.collect(camera, 1600, 900);
        Assert.Equal([far.position], content.moving.solid.Select(item => item.world.Translation));
    }

    [Fact]
    public void theSunOfAnotherRoomDoesNotBrightenOneWithItsOwnLight()
    {
        // This light belongs to no room. It doubles the sun of the atmosphere until that one has
        // its own light.
        new SceneObject("sun").add(new Light { intensity = 2 });
        Atmosphere air = room(new Vector3(0, 0, 20), Color.WHITE).get<Atmosphere>()!;

        content.collect(camera, 1600, 900);
        Assert.Equal(air.sun.r * 2, content.light.sun.r);

        air.hasOwnLight = true;
        content.collect(camera, 1600, 900);
        Assert.Equal(air.sun, content.light.sun);
    }

    [Fact]
    public void particlesFlyFromTheCallUntilTheirLifeIsOverOrTheyAreStopped()
    {
        // Five particles that begin after 0.1 s and live for 1 s are gone after 1.1 s: they fly at
        // 0.5 s, but no longer at 0.5 + 0.7 = 1.2 s.
        var flight = new ParticleFlight(5, Vector3.Zero, Vector3.UnitY, Vector3.Zero, 1, 1, 0, 0, begin: 0.1f, life: 1);
        ParticleEffect effect = new SceneObject("effect") { localPosition = new(0, 0, 20) }.add(new ParticleEffect(BENT, [new Material()], flight));
        Assert.Equal(0, flying(0.5));

        effect.play();
        Assert.Equal(5, flying(0.5));
        Assert.Equal(0, flying(0.7));

        effect.play();
        Assert.Equal(5, flying(0.5));
        effect.stop();
        Assert.Equal(0, flying(0));

        int flying(double later)
        {
            // Goes in steps of 0.1 s like frames; rounding may add one step. With 0 no time
            // passes, which shows that `stop` works at once.
            for (double left = later; left > 0; left -= 0.1)
            {
                Application.advance(0.1);
            }
            content.collect(camera, 1600, 900);
            return content.moving.solid.Count;
        }
    }

    private static Mesh triangle(string name, Vector3 firstNormal) => new(name, () => new MeshData(
        [new(-1, 0, 0), new(0, 1, 0), new(1, 0, 0)],
        [firstNormal, -Vector3.UnitZ, -Vector3.UnitZ], [.. Enumerable.Repeat(Color.WHITE, 3)], [], [0, 1, 2]));

    private static SceneObject room(Vector3 place, Color haze)
    {
        var made = new SceneObject("room") { localPosition = place };
        made.add(new Atmosphere { haze = haze });
        // `setParent` keeps the world pose, so the thing stays at `place` instead of being moved
        // by it twice.
        add(place).setParent(made);
        return made;
    }

    private static SceneObject add(Vector3 place, bool isTransparent = false)
    {
        var made = new SceneObject("thing") { localPosition = place };
        made.add(new MeshRenderer(DOT, new Material { isTransparent = isTransparent }));
        return made;
    }
}
