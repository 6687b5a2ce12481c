/*
 * Turns each contour of a Skia path into a bevelled body within one Shape. extrude walks the
 * contours, points samples each one evenly and gives it a fixed direction of travel, and
 * addContour lays rows of corners from the cap down to the foot and joins them. cut then fills the
 * cap, relying on that same direction to tell bulging corners from hollow ones. Cap, bevel and
 * wall are made, but nothing closes the underside.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>Flat outlines (x to the right, z down the picture) given thickness and a bevelled upper edge.</summary>
internal static class Extruded
{
    // how far inside the outline, how much the normal leans outwards, how far below the top
    private static readonly (float inset, float lean, float drop)[] EDGE = [(1, 0, 0), (0.3f, 0.7f, 0.3f), (0, 1, 1)];

    public static Shape extrude(SKPath outline, float top, float thickness, float bevel, Color face, Color side, float step)
    {
        var shape = new Shape();
        using var measure = new SKPathMeasure(outline, false, 8);
        // A new measure already stands on its first contour, so the work comes before NextContour.
        do
        {
            addContour(shape, points(measure, step), top, thickness, bevel, face, side);
        } while (measure.NextContour());
        return shape;
    }

    private static Vector2[] points(SKPathMeasure measure, float step)
    {
        // At least 8 points, otherwise as many whole steps as fit: length 10 with step 0.3 gives
        // 33 points about 0.303 apart. The end is not sampled, so a closed contour does not get
        // its start twice.
        int count = Math.Max(8, (int)(measure.Length / step));
        var found = new Vector2[count];
        float area = 0;
        for (int k = 0; k < count; k++)
        {
            SKPoint at = measure.GetPosition(k * measure.Length / count);
            found[k] = new Vector2(at.X, at.Y);
        }
        for (int k = 0; k < count; k++)
        {
            Vector2 next = found[(k + 1) % count];
            area += found[k].X * next.Y - next.X * found[k].Y;
        }
        // The sum is twice the signed area. Below zero the points run the other way round, which
        // would turn both the outward normals and the ear test about.
        if (area < 0)
        {
            Array.Reverse(found);
        }
        return found;
    }

    private static void addContour(Shape shape, Vector2[] outline, float top, float thickness, float bevel, Color face, Color side)
    {
        int count = outline.Length;
        // Three bevel corners and one at the foot, so row r of point k is corner first + k * 4 +
        // r. Earlier contours may already fill the shape, hence first.
        int rows = EDGE.Length + 1;
        var cap = new Vector2[count];
        int first = -1;
        for (int k = 0; k < count; k++)
        {
            Vector2 along = Vector2.Normalize(outline[(k + 1) % count] - outline[(k - 1 + count) % count]);
            var outward = new Vector2(along.Y, -along.X);
            foreach ((float inset, float lean, float drop) in EDGE)
            {
                // With top 1 and bevel 0.1 the rows lie 0.1, 0.03 and 0 inside the outline, at
                // heights 1, 0.97 and 0.9.
                Vector2 at = outline[k] - outward * bevel * inset;
                var normal = Vector3.Normalize(new Vector3(outward.X * lean, 1 - lean * 0.8f, outward.Y * lean));
                int corner = shape.corner(new Vector3(at.X, top - drop * bevel, at.Y), normal, Tint.mix(face, side, lean * 0.6f));
                first = first < 0 ? corner : first;
            }
            cap[k] = outline[k] - outward * bevel;
            shape.corner(new Vector3(outline[k].X, top - thickness, outline[k].Y), new Vector3(outward.X, 0, outward.Y), side.times(0.75f));
        }
        for (int k = 0; k < count; k++)
        {
            (int a, int b) = (first + k * rows, first + (k + 1) % count * rows);
            for (int row = 0; row < rows - 1; row++)
            {
                shape.triangle(a + row, b + row, a + row + 1);
                shape.triangle(b + row, b + row + 1, a + row + 1);
            }
        }
        foreach ((int a, int b, int c) in cut(cap))
        {
            shape.triangle(first + a * rows, first + b * rows, first + c * rows);
        }
    }

    /// <summary>Cuts a polygon into triangles, one ear after the other.</summary>
    private static IEnumerable<(int, int, int)> cut(Vector2[] polygon)
    {
        var left = Enumerable.Range(0, polygon.Length).ToList();
        while (left.Count > 2)
        {
            int ear = left.FindIndex(corner => isEar(polygon, left, left.IndexOf(corner)));
            // No ear is found when, say, the remaining corners lie on one line; without this exit
            // the loop would not end.
            if (ear < 0)
            {
                yield break;
            }
            yield return (before(left, ear), left[ear], after(left, ear));
            left.RemoveAt(ear);
        }
    }

    private static bool isEar(Vector2[] polygon, List<int> left, int at)
    {
        (int a, int b, int c) = (before(left, at), left[at], after(left, at));
        // Twice the corner's signed area: hollow and straight corners are no ears.
        if (side(polygon[a], polygon[b], polygon[c]) <= 1e-6f)
        {
            return false;
        }
        return !left.Exists(other => other != a && other != b && other != c && side(polygon[a], polygon[b], polygon[other]) > 0
            && side(polygon[b], polygon[c], polygon[other]) > 0 && side(polygon[c], polygon[a], polygon[other]) > 0);
    }

    private static int before(List<int> ring, int at) => ring[(at + ring.Count - 1) % ring.Count];
    private static int after(List<int> ring, int at) => ring[(at + 1) % ring.Count];
    private static float side(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
