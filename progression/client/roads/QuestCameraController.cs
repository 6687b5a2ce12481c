using System.Numerics;
using engine;

namespace client;

/// <summary>Leads the main camera along the stands of a road. Main thread only.</summary>
public class QuestCameraController(MainCamera mainCamera, OrientationManager orientationManager)
{
    private const float ANGLE = 10;
    private const float ANGLE_ROOM = 5;
    private const float DISTANCE = 40;
    private const float DISTANCE_PORTRAIT = 50;
    private const float DISTANCE_ROOM = 10;

    /// <summary>The camera looks so far beyond the point where it stands.</summary>
    private const float AHEAD = 20;

    private const float UNITS_PER_STEP = 1 / 20f;

    private readonly List<Vector3> positions = [];

    /// <summary>From the first stand of the path to each one, along the path.</summary>
    private readonly List<float> distances = [];

    private int startingPoint;

    public float currentDistance { get; private set; }
    public float maxDistance => distances.Count > 0 ? distances[^1] : 0;

    /// <summary>The path leads over so many stands of the road, beginning with this one.</summary>
    public void loadQuest(SceneObject activeQuest, int numPoints, int startingPoint)
    {
        this.startingPoint = startingPoint;
        positions.Clear();
        distances.Clear();
        currentDistance = 0;
        for (int point = startingPoint; point < startingPoint + numPoints; point++)
        {
            Vector3 place = EngineUtil.findObject(activeQuest, "point" + point).position;
            distances.Add(positions.Count == 0 ? 0 : distances[^1] + Vector3.Distance(positions[^1], place));
            positions.Add(place);
        }
    }

    /// <summary>To a stand; one that isn't on the path leaves the camera where it is.</summary>
    public void adjustCameraToPoint(int point)
    {
        if (point >= startingPoint && point < startingPoint + positions.Count)
        {
            adjustCameraOnPath(distances[point - startingPoint]);
        }
    }

    /// <summary>After something else has moved the camera, or the window has changed its shape.</summary>
    public void repositionCamera() => adjustCameraOnPath(currentDistance);

    /// <param name="diff">20 lead one unit on; below 0 it goes back.</param>
    public void walk(float diff) => adjustCameraOnPath(currentDistance + diff * UNITS_PER_STEP);

    /// <param name="distance">From the first stand; it ends at the last one.</param>
    public void adjustCameraOnPath(float distance)
    {
        currentDistance = Math.Clamp(distance, 0, maxDistance);
        if (positions.Count < 2)
        {
            return;
        }
        int to = 1;
        while (to < positions.Count - 1 && currentDistance >= distances[to])
        {
            to++;
        }
        float length = distances[to] - distances[to - 1];
        float share = length <= 0 ? 0 : (currentDistance - distances[to - 1]) / length;
        float yaw = length <= 0 ? 0 : yawAt(to - 1, share);
        Vector3 point = Vector3.Lerp(positions[to - 1], positions[to], share);
        float away = orientationManager.orientation().isPortrait ? DISTANCE_PORTRAIT : DISTANCE;
        mainCamera.setLimits(ANGLE - ANGLE_ROOM, ANGLE + ANGLE_ROOM, away - DISTANCE_ROOM, away + DISTANCE_ROOM);
        mainCamera.set(ANGLE, yaw + 180, away, point + AHEAD * Vector3.Transform(Vector3.UnitZ, Euler.about(Vector3.UnitY, yaw)));
    }

    /// <summary>
    /// In degrees. The middle of each stretch is passed in its own direction; from there to the next middle the camera turns
    /// evenly, the short way round.
    /// </summary>
    private float yawAt(int stretch, float share)
    {
        float own = direction(stretch);
        int neighbour = Math.Clamp(share < 0.5f ? stretch - 1 : stretch + 1, 0, positions.Count - 2);
        float turn = MathF.IEEERemainder(direction(neighbour) - own, 360);
        return own + turn * MathF.Abs(0.5f - share);
    }

    private float direction(int stretch)
    {
        Vector3 way = positions[stretch + 1] - positions[stretch];
        return way.LengthSquared() < 1e-15f ? 0 : MathF.CopySign(MathF.Acos(Math.Clamp(way.Z / way.Length(), -1, 1)), way.X) * 180 / MathF.PI;
    }
}
