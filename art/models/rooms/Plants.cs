/*
 * Builds plants and stones. Leaves, tufts and flowers are written facet by facet into a shape that
 * the caller passes in, with tuft calling leaf for each blade; bush and rock melt a few balls into
 * a new shape and return it. Variation comes from between, on a generator passed in or one made
 * from a seed, so the same seed and the same order of draws give the same plant.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>What grows, and the stones between it.</summary>
internal static class Plants
{
    private static readonly Color WHITE = Tint.of(0xFFFFFF);
    private static readonly Color POLLEN = Tint.of(0xFFD34D, 0.2f);

    /// <summary>How a leaf bends: it climbs at first and droops towards its tip.</summary>
    public readonly record struct Bend(float length, float rise, float droop, float width);

    /// <summary>A folded leaf: two rows of facets along its rib. A frond is cut like a comb.</summary>
    public static void leaf(Shape shape, Vector3 root, float yaw, Bend bend, Color dark, Color light, bool isFrond, int steps)
    {
        Vector3 outward = Place.around(yaw);
        var side = new Vector3(-outward.Z, 0, outward.X);
        // A leaf that climbs more than twice its length stands almost like a wall, so its upper
        // face is turned towards the plant's middle and both faces get the same tone.
        bool isUpright = bend.rise > bend.length * 2;
        Vector3 top = isUpright ? -outward : Vector3.UnitY;
        // The middle line from root (t = 0) to tip (t = 1). With length 10, rise 12 and droop 9 it
        // is highest at t = 0.67, 4 above the root, and ends 3 above it and 8.9 out.
        Vector3 rib(float t) => root + outward * bend.length * (t - 0.12f * t * t * MathF.Min(bend.droop / bend.length, 1))
            + Vector3.UnitY * (bend.rise * t - bend.droop * t * t);
        // Half the width: 0.44 of the full value at the root, all of it near t = 0.44. Ask only
        // for t below 1, since at the end the float sine of pi falls just under zero and its power
        // is not a number.
        float width(float t) => bend.width * MathF.Pow(MathF.Sin(MathF.PI * MathF.Min(1, 0.1f + t * 0.9f)), 0.7f);
        // The margin hangs below the rib by a share of the width, which makes the fold.
        Vector3 edge(float t, int hand, float sink) => rib(t) + side * hand * width(t) - Vector3.UnitY * width(t) * sink;

        for (int k = 0; k < steps; k++)
        {
            (float from, float to) = (k / (float)steps, (k + 1f) / steps);
            Color upper = Tint.mix(dark, light, from);
            Color under = isUpright ? upper : upper.times(0.62f, 0.72f, 0.74f);
            foreach (int hand in new[] { -1, 1 })
            {
                // One half is a little paler, so the fold shows even in flat light.
                Color lit = hand > 0 ? upper : Tint.mix(upper, WHITE, 0.07f);
                if (isFrond)
                {
                    float middle = (from + to) / 2;
                    // The tooth leans forward by almost two steps: with 10 steps the first stands
                    // on 0 to 0.1 and points to 0.19. The limit of 1.04 keeps the last ones from
                    // shooting past the tip.
                    Vector3 tip = rib(MathF.Min(1.04f, from + 1.9f / steps)) + side * hand * width(middle) - Vector3.UnitY * width(middle) * 0.45f;
                    shape.facet(rib(from), rib(to), tip, lit, Vector3.UnitY);
                    shape.facet(rib(from), rib(to), tip, under, -Vector3.UnitY);
                    continue;
                }
                // Both ends close on the rib itself, which also keeps width away from t = 1. A
                // leaf that is no frond needs at least two steps; with one it has no area.
                Vector3 near = k == 0 ? rib(0) : edge(from, hand, 0.3f);
                Vector3 far = k == steps - 1 ? rib(1) : edge(to, hand, 0.3f);
                shape.facet(rib(from), rib(to), far, near, lit, top);
                shape.facet(rib(from), rib(to), far, near, under, -top);
            }
        }
    }

    public static void tuft(Shape shape, Vector3 at, float size, Random random, Color dark, Color light)
    {
        for (int k = 0; k < 9; k++)
        {
            var bend = new Bend(size * random.between(0.7f, 1), size * random.between(0.9f, 1.4f), size * random.between(0.7f, 1.1f), size * 0.2f);
            // Turning by 2.4 radians, about 137 degrees, spreads the leaves around without laying
            // one on another.
            leaf(shape, at, k * 2.4f, bend, dark, light, isFrond: false, 6);
        }
    }

    public static void flower(Shape shape, Vector3 at, float size, Color color)
    {
        const int petals = 5;
        for (int k = 0; k < petals; k++)
        {
            float angle = k * MathF.Tau / petals;
            // Half a petal is 0.5 radians wide and half its share of the circle 0.63, so a gap
            // stays between petals.
            Vector3 point(float turn, float radius, float height) => at + Place.around(angle + turn, radius, height) * size;
            shape.facet(at, point(-0.5f, 0.72f, 0.22f), point(0, 1.05f, 0.12f), color, Vector3.UnitY);
            shape.facet(at, point(0, 1.05f, 0.12f), point(0.5f, 0.72f, 0.22f), color.times(0.94f), Vector3.UnitY);
            shape.facet(point(0, 0.3f, 0.18f), point(MathF.Tau / petals, 0.3f, 0.18f), at + new Vector3(0, 0.42f * size, 0), POLLEN, Vector3.UnitY);
        }
    }

    /// <summary>A heap of leaf balls, about 1 high.</summary>
    public static Shape bush(int seed, Color dark, Color light, int cells)
    {
        var random = new Random(seed);
        var heap = new Blob { ground = 0, creaseShade = 0.7f, creaseWidth = 0.8f, pattern = (at, _) => Tint.mix(dark, light, (at.Y - 0.1f) / 1.1f) };
        for (int k = 0; k < 6; k++)
        {
            float size = random.between(0.42f, 0.7f);
            // The first ball sits raised in the middle, the others in a ring around it. Each ring
            // ball is a quarter of its radius below the ground. The colour given here is replaced
            // by the pattern, which goes by height.
            heap.ball(Place.around(k * 1.1f, k == 0 ? 0 : 0.62f, size * 0.75f + (k == 0 ? 0.3f : 0)), new Vector3(size), dark);
        }
        return heap.skin(cells, flat: true);
    }

    public static Shape rock(int seed, Color dark, Color light, int cells = 8)
    {
        var random = new Random(seed);
        var stone = new Blob { ground = 0, creaseShade = 0.5f, creaseWidth = 0.5f, pattern = (at, _) => Tint.mix(dark, light, at.Y * 1.2f) };
        for (int k = 0; k < 3; k++)
        {
            // Eight draws per ball, taken in the order written; swapping arguments reshapes the
            // stones of all seeds.
            stone.ball(new Vector3(random.between(-0.5f, 0.5f), random.between(0.1f, 0.35f), random.between(-0.4f, 0.4f)),
                new Vector3(random.between(0.45f, 0.8f), random.between(0.4f, 0.75f), random.between(0.4f, 0.7f)), dark, 0.12f,
                yaw: random.between(0, 90), pitch: random.between(-15, 15));
        }
        return stone.skin(cells, flat: true);
    }

    public static float between(this Random random, float low, float high) => low + (high - low) * random.NextSingle();
}
