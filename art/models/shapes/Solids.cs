/*
 * Adds balls, rounded boxes and stumps to a Shape as grids or facets of corners. ball and box
 * return a new shape with smooth normals, while stump appends flat facets to the caller's. They
 * rely on Shape.triangle to turn each triangle towards its normals and to drop those without area,
 * so winding and collapsed corners need no care here.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>Balls and many-sided stumps.</summary>
internal static class Solids
{
    /// <summary>
    /// An absolute length, not a share of the box: below it a side has 4 grid lines each way, from
    /// it on 6.
    /// </summary>
    private const float WIDE_ROUNDING = 0.12f;

    /// <summary>
    /// Corners run row by row from the top pole, sides + 1 to a row because the last repeats the
    /// first to close the seam. 12 sides give 7 rows of 13 corners.
    /// </summary>
    public static Shape ball(Vector3 center, Vector3 radius, Color color, int sides = 12)
    {
        var shape = new Shape();
        int rows = sides / 2;
        for (int y = 0; y <= rows; y++)
        {
            for (int x = 0; x <= sides; x++)
            {
                (float across, float up) = MathF.SinCos(y * MathF.PI / rows);
                Vector3 outward = Place.around(x * MathF.Tau / sides, across, up);
                // Dividing by the radius keeps normals upright on a stretched ball, so no part of
                // the radius may be zero.
                int corner = shape.corner(center + outward * radius, Vector3.Normalize(outward / radius), color);
                if (x > 0 && y > 0)
                {
                    // corner - sides - 1 is the corner straight above, and one less is its left
                    // neighbour. At the poles one triangle of each pair has no area and is
                    // dropped.
                    shape.triangle(corner - 1, corner, corner - sides - 2);
                    shape.triangle(corner, corner - sides - 1, corner - sides - 2);
                }
            }
        }
        return shape;
    }

    public static Shape ball(Vector3 center, float radius, Color color, int sides = 12) => ball(center, new Vector3(radius), color, sides);

    /// <summary>A box with round edges; a picture covers each of its sides.</summary>
    public static Shape box(Vector3 center, Vector3 size, float rounding, Color color)
    {
        var shape = new Shape();
        Vector3 half = size / 2;
        // The rounding must be above zero, or the normals below have no direction, and at most
        // half the shortest edge, or this core turns inside out.
        Vector3 inner = half - new Vector3(rounding);
        foreach ((Vector3 outward, Vector3 right, Vector3 up) in SIDES)
        {
            (float wide, float high) = (length(half, right), length(half, up));
            float[] columns = lines(wide, rounding);
            float[] rows = lines(high, rounding);
            int first = -1;
            foreach (float y in rows)
            {
                foreach (float x in columns)
                {
                    Vector3 onBox = outward * half + right * x + up * y;
                    // Each grid point is pulled to the nearest point of the core and pushed out by
                    // the rounding. With half 1 and rounding 0.1, the outermost line of a side
                    // ends at 0.9 + 0.071, leaning 45 degrees, just where the next side begins.
                    Vector3 core = Vector3.Clamp(onBox, -inner, inner);
                    Vector3 normal = Vector3.Normalize(onBox - core);
                    int corner = shape.corner(center + core + normal * rounding, normal, color,
                        new Vector2(0.5f + x / wide / 2, 0.5f - y / high / 2));
                    first = first < 0 ? corner : first;
                }
            }
            for (int cell = 0; cell < (rows.Length - 1) * columns.Length; cell++)
            {
                // The last column has no cell to its right; joining it would reach into the next
                // row.
                if (cell % columns.Length < columns.Length - 1)
                {
                    int at = first + cell;
                    shape.triangle(at, at + 1, at + columns.Length);
                    shape.triangle(at + 1, at + columns.Length + 1, at + columns.Length);
                }
            }
        }
        return shape;
    }

    // outwards, to the viewer's right, up the picture
    private static readonly (Vector3, Vector3, Vector3)[] SIDES =
    [
        (-Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY), (Vector3.UnitZ, -Vector3.UnitX, Vector3.UnitY),
        (Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY), (-Vector3.UnitX, -Vector3.UnitZ, Vector3.UnitY),
        (Vector3.UnitY, -Vector3.UnitX, -Vector3.UnitZ), (-Vector3.UnitY, Vector3.UnitX, -Vector3.UnitZ),
    ];

    private static float length(Vector3 size, Vector3 axis) => MathF.Abs(Vector3.Dot(size, axis));

    /// <summary>Narrow edges are bent once, wide ones twice.</summary>
    private static float[] lines(float half, float rounding) => rounding < WIDE_ROUNDING
        ? [-half, rounding - half, half - rounding, half]
        : [-half, rounding * 0.45f - half, rounding - half, half - rounding, half - rounding * 0.45f, half];

    /// <summary>A flat-sided stump from one ring up to another; every second side is a little lighter.</summary>
    public static void stump(Shape shape, Vector3 foot, Vector3 top, float footRadius, float topRadius, int sides, float turn, Color dark,
        Color light)
    {
        // turn counts in sides, so 0.5 turns the stump by half a side.
        for (int k = 0; k < sides; k++)
        {
            Vector3 left = Place.around((k + turn) * MathF.Tau / sides);
            Vector3 right = Place.around((k + 1 + turn) * MathF.Tau / sides);
            Color color = Tint.mix(dark, light, 0.5f + k % 2 * 0.12f);
            // Just the half space matters to facet; the small lift makes a level ring, with foot
            // and top at one height, face up.
            Vector3 outward = left + right + new Vector3(0, 0.3f, 0);
            (Vector3 a, Vector3 b) = (foot + left * footRadius, foot + right * footRadius);
            shape.facet(a, b, top + right * topRadius, top + left * topRadius, color, outward);
            // A stump that narrows upwards gets a shallow hollow underneath, its tip a tenth of
            // the way up.
            if (footRadius > topRadius)
            {
                shape.facet(foot + (top - foot) * 0.1f, a, b, dark.times(0.55f), -Vector3.UnitY);
            }
        }
    }
}
