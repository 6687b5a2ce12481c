using System.Numerics;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class SceneContentTests : IDisposable
{
    private static readonly Mesh DOT = new("content/dot", () => new MeshData(
        [new(-1, 0, 0), new(0, 1, 0), new(1, 0, 0)],
        [.. Enumerable.Repeat(-Vector3.UnitZ, 3)], [.. Enumerable.Repeat(Color.WHITE, 3)], [], [0, 1, 2]));

    private readonly Camera camera = new SceneObject("camera").add(new Camera());
    private readonly SceneContent content = new();

    public SceneContentTests() => Patience.waitFor(() => DOT.built != null);

    public void Dispose() => Scene.clear();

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
        add(new Vector3(0, 0, 10)).setActive(false);

        content.collect(camera, 1600, 900);

        Assert.Equal(isSeen ? 1 : 0, content.moving.solid.Count);
    }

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
                card.localPosition = Vector3.Transform(card.localPosition, card.localRotation);
            }
        }

        content.collect(camera, 1600, 900);

        Assert.Equal([0.12f, 1], heights(isSoft: false));
        Assert.Equal([0, 1], heights(isSoft: true));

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

    private static SceneObject room(Vector3 place, Color haze)
    {
        var made = new SceneObject("room") { localPosition = place };
        made.add(new Atmosphere { haze = haze });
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
