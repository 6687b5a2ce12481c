/*
 * Checks the position and the turn of the camera on a road of a few stands, without running the
 * program. Each test lets load build a short-lived scene, hands it to the QuestCameraController,
 * moves along the road and reads the result from the MainCamera that both share.
 */
using System.Numerics;
using client;
using core;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public class RoadCameraTests
{
    private readonly MainCamera camera = new();
    private readonly QuestCameraController road;

    public RoadCameraTests() => road = new QuestCameraController(
        camera, new OrientationManager(new InQueue(new Config(), new ActiveServerConnections()), new MemoryStore()));

    /// <summary>Three stands, 10 apart, with the directions of both stretches in degrees.</summary>
    [Theory]
    [InlineData(0, 40, 0, 0)]
    [InlineData(0, 40, 5, 0)]
    [InlineData(0, 40, 10, 20)]
    [InlineData(0, 40, 12.5f, 30)]
    [InlineData(0, 40, 20, 40)]
    [InlineData(0, 40, 99, 40)]
    [InlineData(170, -170, 10, 180)]
    [InlineData(170, -170, 7.5f, 175)]
    public void theCameraTurnsEvenlyAndTheShortWayRound(float first, float second, float distance, float yaw)
    {
        // Each stand lies 10 further along its direction, so the road is 20 long and its bend is
        // at distance 10.
        Vector3 middle = along(first);
        load(Vector3.Zero, middle, middle + along(second));

        road.adjustCameraOnPath(distance);

        // The turn runs from the middle of one stretch to the middle of the next: with 0 and 40
        // degrees, 12.5 is three quarters of the way from 5 to 15, hence 30. The remainder ignores
        // whole turns, so 180 and -180 count as equal.
        Assert.Equal(0, MathF.IEEERemainder(camera.playerAngle - 180 - yaw, 360), 0.01f);
        Assert.Equal(Math.Min(distance, 20), road.currentDistance, 0.01f);
    }

    /// <summary>One stand is no way, and of two in one place nobody sees a direction.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void aRoadWithoutLengthHarmsNoCamera(int stands)
    {
        load([.. Enumerable.Repeat(Vector3.One, stands)]);

        road.adjustCameraOnPath(5);
        road.adjustCameraToPoint(7);

        // One NaN or infinite part makes the whole sum not finite, so a single check covers the
        // point and the angle.
        Assert.True(float.IsFinite(camera.lookAt.Length() + camera.playerAngle));
        Assert.Equal(0, road.currentDistance);
    }

    private static Vector3 along(float degrees) => 10 * new Vector3(MathF.Sin(degrees * MathF.PI / 180), 0, MathF.Cos(degrees * MathF.PI / 180));

    private void load(params Vector3[] stands)
    {
        var holder = new SceneObject("road");
        for (int number = 0; number < stands.Length; number++)
        {
            new SceneObject("point" + number, holder).position = stands[number];
        }
        road.loadQuest(holder, stands.Length, 0);
        // The stands are gone before the camera moves, so the controller has to manage with what
        // it took while loading.
        holder.destroy();
    }
}
