using System.Numerics;

namespace engine;

/// <summary>A smooth way through points; the first and the last point only shape its ends (Catmull-Rom).</summary>
public static class Spline
{
    public static Vector3 at(IReadOnlyList<Vector3> points, float share)
    {
        int pieces = points.Count - 3;
        float along = share * pieces;
        int piece = Math.Clamp((int)MathF.Floor(along), 0, pieces - 1);
        float t = along - piece;
        (Vector3 before, Vector3 start, Vector3 end, Vector3 after) =
            (points[piece], points[piece + 1], points[piece + 2], points[piece + 3]);
        return 0.5f * (2 * start
            + (end - before) * t
            + (2 * before - 5 * start + 4 * end - after) * (t * t)
            + (3 * start - before - 3 * end + after) * (t * t * t));
    }
}
