using System.Numerics;
using engine;

namespace art;

/// <summary>Level things without thickness. A picture's left edge lies toward +x and its top edge toward -z, as on a card.</summary>
internal static class Flat
{
    /// <summary>Facing up, or down with the picture mirrored so that it reads from below.</summary>
    public static Shape rectangle(float halfWidth, float halfDepth, float height, Color color, bool faceDown = false)
    {
        var shape = new Shape();
        Vector3 normal = faceDown ? -Vector3.UnitY : Vector3.UnitY;
        foreach ((int x, int z) in new[] { (-1, -1), (1, -1), (1, 1), (-1, 1) })
        {
            float across = faceDown ? 0.5f + x * 0.5f : 0.5f - x * 0.5f;
            shape.corner(new Vector3(x * halfWidth, height, z * halfDepth), normal, color, new Vector2(across, 0.5f + z * 0.5f));
        }
        shape.triangle(0, 1, 2);
        shape.triangle(0, 2, 3);
        return shape;
    }

    /// <summary>Rings from the middle outwards whose opacity changes softly; seen from above.</summary>
    public static Shape glow(float height, Color color, params (float radius, float opacity)[] rings) =>
        Turned.turn(40, [.. rings.Select(ring => new Rim(ring.radius, height, color.withOpacity(ring.opacity)))]);

    /// <summary>A rounded rectangle that fades out over its edge; seen from above, or from below.</summary>
    public static Shape softRectangle(float halfWidth, float halfDepth, float fade, float height, Color color, bool faceDown = false)
    {
        const int cornerSteps = 3;
        var shape = new Shape();
        Vector3 normal = faceDown ? -Vector3.UnitY : Vector3.UnitY;
        int middle = shape.corner(new Vector3(0, height, 0), normal, color);
        int first = middle + 1;
        for (int step = 0; step < 4 * (cornerSteps + 1); step++)
        {
            int quarter = step / (cornerSteps + 1);
            float angle = (quarter + step % (cornerSteps + 1) / (float)cornerSteps) * MathF.PI / 2;
            var corner = new Vector3(quarter is 0 or 3 ? halfWidth - fade : fade - halfWidth, height,
                quarter < 2 ? halfDepth - fade : fade - halfDepth);
            shape.corner(corner, normal, color);
            shape.corner(corner + Place.around(angle, 2 * fade), normal, color.withOpacity(0));
        }
        const int corners = 4 * (cornerSteps + 1);
        for (int step = 0; step < corners; step++)
        {
            (int inner, int next) = (first + step * 2, first + (step + 1) % corners * 2);
            shape.triangle(middle, inner, next);
            shape.triangle(inner, inner + 1, next + 1);
            shape.triangle(inner, next + 1, next);
        }
        return shape;
    }
}
