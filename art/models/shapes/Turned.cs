using System.Numerics;
using engine;

namespace art;

/// <summary>One point of an outline that is turned round the upright axis.</summary>
internal readonly record struct Rim(float radius, float height, Color color);

/// <summary>Shapes as from a potter's wheel or a lathe.</summary>
internal static class Turned
{
    private const float CREASE_COSINE = 0.75f;

    /// <summary>
    /// The outline runs from the top's middle outwards and down; it is smooth where it bends by less than 40 degrees.
    /// A texture radius lays a picture flat over the shape, its left edge toward +x and its top edge toward -z.
    /// </summary>
    public static Shape turn(int sides, Rim[] outline, float textureRadius = 0)
    {
        var shape = new Shape();
        for (int k = 0; k + 1 < outline.Length; k++)
        {
            (Rim upper, Rim lower) = (outline[k], outline[k + 1]);
            Vector2 slope = slopeAt(outline, k);
            Vector2 above = blend(slope, slopeAt(outline, k - 1));
            Vector2 below = blend(slope, slopeAt(outline, k + 1));
            (int a, int b) = (0, 0);
            for (int j = 0; j <= sides; j++)
            {
                float angle = j * MathF.Tau / sides;
                int nextA = add(shape, upper, above, angle, textureRadius);
                int nextB = add(shape, lower, below, angle, textureRadius);
                if (j > 0)
                {
                    shape.triangle(a, nextA, b);
                    shape.triangle(b, nextA, nextB);
                }
                (a, b) = (nextA, nextB);
            }
        }
        return shape;
    }

    /// <summary>A thick disc with a rounded upper edge.</summary>
    public static Shape disc(int sides, float radius, float top, float thickness, float bevel, Color face, Color edge)
    {
        const int steps = 3;
        var outline = new List<Rim> { new(0, top, face), new(radius - bevel, top, face) };
        for (int k = 1; k <= steps; k++)
        {
            (float sin, float cos) = MathF.SinCos(k * MathF.PI / 2 / steps);
            outline.Add(new Rim(radius - bevel + bevel * sin, top - bevel + bevel * cos, Tint.mix(face, edge, k / (float)steps)));
        }
        outline.Add(new Rim(radius, top - thickness, edge.times(0.7f)));
        return turn(sides, [.. outline]);
    }

    /// <summary>The upper half of a round tube's outline, from the inner to the outer side.</summary>
    public static IEnumerable<Rim> tube(float radius, float height, float thick, float high, int steps, Func<float, Color> color)
    {
        for (int k = 0; k <= steps; k++)
        {
            float share = k / (float)steps;
            (float sin, float cos) = MathF.SinCos(MathF.PI * (1 - share));
            yield return new Rim(radius + thick * cos, height + high * sin, color(share));
        }
    }

    private static int add(Shape shape, Rim rim, Vector2 slope, float angle, float textureRadius)
    {
        Vector3 around = Place.around(angle);
        Vector2 texturePoint = textureRadius == 0 ? default
            : new Vector2(0.5f - rim.radius * around.X / textureRadius / 2, 0.5f + rim.radius * around.Z / textureRadius / 2);
        return shape.corner(new Vector3(around.X * rim.radius, rim.height, around.Z * rim.radius),
            new Vector3(around.X * slope.X, slope.Y, around.Z * slope.X), rim.color, texturePoint);
    }

    private static Vector2 slopeAt(Rim[] outline, int k)
    {
        if (k < 0 || k + 1 >= outline.Length)
        {
            return Vector2.Zero;
        }
        var along = new Vector2(outline[k + 1].radius - outline[k].radius, outline[k + 1].height - outline[k].height);
        return along.LengthSquared() < 1e-9f ? Vector2.Zero : Vector2.Normalize(new Vector2(-along.Y, along.X));
    }

    private static Vector2 blend(Vector2 own, Vector2 neighbour) =>
        Vector2.Dot(own, neighbour) > CREASE_COSINE ? Vector2.Normalize(own + neighbour) : own;
}
