/*
 * Builds the shapes for race roads: mountains and flat-topped rocks for the horizon, and a wind
 * pump, tyre piles, banners and toy cars for the roadside. The horizon builders add straight to a
 * Shape that the caller passes in, at a given place and size, and vary by seed alone, so the same
 * seed gives the same rock. The others return a new Shape round the origin, with its front towards
 * -z or, for the car, its nose towards +z.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>What belongs to a race, and the land that it goes through.</summary>
internal static class RaceThings
{
    private static readonly Color CREAM = Tint.of(0xFFF3DC, 0.05f);
    private static readonly Color RED = Tint.of(0xE8445A, 0.3f);
    private static readonly Color NIGHT = Tint.of(0x3A2C58, 0.1f);
    private static readonly Color STEEL = Tint.of(0xB8C0D8, 0.5f);

    public static void peak(Shape shape, Vector3 at, float height, int seed)
    {
        Color rock = Tint.of(0x7C88B8);
        float radius = height * 0.85f;
        Vector3 waist = at + new Vector3(0, height * 0.62f, 0);
        Solids.stump(shape, at, waist, radius, radius * 0.36f, 7, seed * 0.4f, rock.times(0.86f), rock);
        // The cap takes over the waist, its radius, the 7 sides and the turn of the rock below, so
        // that their edges meet. For a height of 120 the radius is 102 at the foot and 36.7 at the
        // waist, 74.4 up.
        Solids.stump(shape, waist, at + new Vector3(0, height, 0), radius * 0.36f, 0, 7, seed * 0.4f, Tint.of(0xDCE8FA), Tint.of(0xFFFFFF));
    }

    /// <summary>A flat-topped rock in layers.</summary>
    public static void mesa(Shape shape, Vector3 at, float height, int seed)
    {
        Color[] layers = [Tint.of(0xB8603C), Tint.of(0xD98A54), Tint.of(0xC46E44), Tint.of(0xE8A868)];
        // The seed picks one of three widths: 0.7, 0.95 or 1.2 times the height.
        float radius = height * (0.7f + seed % 3 * 0.25f);
        float low = 0;
        for (int k = 0; k < layers.Length; k++)
        {
            // Layers end at 0.26, 0.52 and 0.78; the last is set to 1 so that the rock reaches its
            // full height.
            float high = k == layers.Length - 1 ? 1 : (k + 1) * 0.26f;
            float waist(float share) => radius * (1.25f - 0.55f * MathF.Sqrt(share));
            // Odd layers end 6% narrower than the curve, while the next one starts on the curve
            // again, which leaves a ledge between them.
            Solids.stump(shape, at + new Vector3(0, low * height, 0), at + new Vector3(0, high * height, 0), waist(low), waist(high) * (k % 2 == 0 ? 1 : 0.94f),
                9, seed * 0.4f, layers[k].times(0.92f), layers[k]);
            low = high;
        }
        // The lid isn't turned by the seed as the rock is, so it must be larger than the top. That
        // ends at 0.7 * 0.94 = 0.658 of the radius, and a nine-sided lid of 0.72 still reaches
        // 0.72 * cos 20° = 0.677 at its narrowest.
        shape.add(Turned.turn(9, [new(0, height, layers[^1]), new(radius * 0.72f, height, layers[^1])]), Place.at(at, Vector3.One));
    }

    /// <summary>It fetches water for whoever lives out here.</summary>
    public static Shape windPump()
    {
        var pump = new Shape();
        foreach ((float x, float z) in new[] { (-1f, -1f), (1, -1), (1, 1), (-1, 1) })
        {
            Solids.stump(pump, new Vector3(x * 1.3f, 0, z * 1.3f), new Vector3(x * 0.25f, 9, z * 0.25f), 0.13f, 0.1f, 4, 0, STEEL.times(0.7f), STEEL);
        }
        foreach (float height in new[] { 3f, 6 })
        {
            // Follows the legs, which come in from 1.3 to 0.25 over a height of 9: at 3 it gives
            // 0.955, where their middle is at 0.95.
            float half = 1.3f - height * 0.115f;
            pump.add(Solids.box(new Vector3(0, height, 0), new Vector3(half * 2, 0.16f, half * 2), 0.05f, STEEL.times(0.8f)));
        }
        const int blades = 12;
        for (int k = 0; k < blades; k++)
        {
            Vector3 at(float turn, float away)
            {
                (float sin, float cos) = MathF.SinCos((k + turn) * MathF.Tau / blades);
                // A larger turn also moves the corner forward, so the blades are twisted. They
                // fill 0.3 of their 30 degrees at the hub and 0.7 at the rim, which leaves gaps
                // between them.
                return new Vector3(sin * away, 9 + cos * away, -0.6f - turn * 0.3f);
            }
            Color color = k % 2 == 0 ? RED : CREAM;
            pump.facet(at(0, 0.5f), at(0.3f, 0.5f), at(0.7f, 2.6f), at(0, 2.6f), color, -Vector3.UnitZ);
            pump.facet(at(0, 0.5f), at(0.3f, 0.5f), at(0.7f, 2.6f), at(0, 2.6f), color.times(0.8f), Vector3.UnitZ);
        }
        foreach (int side in new[] { -1, 1 })
        {
            pump.facet(new Vector3(0, 9.2f, 0.2f), new Vector3(0, 10.2f, 3), new Vector3(0, 8.2f, 3), RED, new Vector3(side, 0, 0));
        }
        return pump.add(Solids.ball(new Vector3(0, 9, -0.6f), 0.5f, STEEL, 8));
    }

    public static Shape tyres(int sides)
    {
        var pile = new Shape();
        for (int k = 0; k < 3; k++)
        {
            Color color = k == 1 ? CREAM : RED;
            // The tyres are 0.72 apart, and each lies 0.06 further along x, so the pile leans a
            // little.
            pile.add(Turned.turn(sides, [new(0.5f, 0.35f, NIGHT), .. Turned.tube(0.88f, 0.35f, 0.42f, 0.4f, 4, _ => color), new(1.3f, 0, color.times(0.7f))]),
                Matrix4x4.CreateTranslation(k * 0.06f, k * 0.72f, 0));
        }
        return pile;
    }

    /// <summary>Checked, between two poles.</summary>
    public static Shape banner()
    {
        var banner = new Shape();
        foreach (int side in new[] { -1, 1 })
        {
            Solids.stump(banner, new Vector3(side * 2.6f, 0, 0), new Vector3(side * 2.6f, 4.6f, 0), 0.16f, 0.13f, 7, 0, RED.times(0.8f), RED);
        }
        for (int x = 0; x < 8; x++)
        {
            for (int y = 0; y < 3; y++)
            {
                (float left, float top) = (-2.5f + x * 0.625f, 4.5f - y * 0.6f);
                banner.facet(new Vector3(left, top, 0), new Vector3(left + 0.625f, top, 0), new Vector3(left + 0.625f, top - 0.6f, 0), new Vector3(left, top - 0.6f, 0),
                    (x + y) % 2 == 0 ? NIGHT : CREAM, -Vector3.UnitZ);
                // The plain back is set off by 0.02, so that it doesn't share a plane with the
                // checked front.
                banner.facet(new Vector3(left, top, 0.02f), new Vector3(left + 0.625f, top, 0.02f), new Vector3(left + 0.625f, top - 0.6f, 0.02f),
                    new Vector3(left, top - 0.6f, 0.02f), NIGHT, Vector3.UnitZ);
            }
        }
        return banner;
    }

    /// <summary>A toy that drives away up the road, with its number on the roof.</summary>
    public static Shape car(uint paint, bool isRacer, int sides)
    {
        Color color = Tint.of(paint, 0.6f);
        var body = new Blob { ground = 0.12f, creaseShade = 0.3f, creaseWidth = 0.15f };
        body.ball(new Vector3(0, 0.5f, 0), new Vector3(0.95f, 0.38f, 1.75f), color);
        body.ball(new Vector3(0, 0.85f, -0.15f), new Vector3(0.68f, 0.46f, 0.85f), color, 0.12f);
        body.pattern = (at, plain) => at.Y > 0.84f && at.Y < 1.12f && MathF.Abs(at.X) > 0.1f - at.Y ? Tint.of(0x9FE0F8, 0.9f)
            : plain;
        // Only the body is thinned: the wheels are added afterwards and take their detail from
        // sides directly. With 12 sides the body gets 540, the wheels 10 and the hubcaps 6.
        Shape car = body.skin(22).thinned(sides * 45);
        foreach ((float x, float z) in new[] { (-0.85f, -1), (0.85f, -1), (-0.85f, 1.05f), (0.85f, 1.05f) })
        {
            car.add(Solids.ball(new Vector3(x, 0.36f, z), new Vector3(0.2f, 0.4f, 0.4f), NIGHT, sides - 2));
            // The cap reaches 0.85 * 1.16 + 0.1 = 1.086, just beyond the wheel's outside at 1.05;
            // any less and the wheel would hide it.
            car.add(Solids.ball(new Vector3(x * 1.16f, 0.36f, z), new Vector3(0.1f, 0.2f, 0.2f), CREAM, sides / 2));
        }
        if (!isRacer)
        {
            return car;
        }
        car.add(Solids.box(new Vector3(0, 1.02f, -1.6f), new Vector3(1.7f, 0.1f, 0.42f), 0.04f, CREAM));
        car.add(Solids.box(new Vector3(-0.5f, 0.82f, -1.55f), new Vector3(0.1f, 0.36f, 0.16f), 0.03f, NIGHT));
        return car.add(Solids.box(new Vector3(0.5f, 0.82f, -1.55f), new Vector3(0.1f, 0.36f, 0.16f), 0.03f, NIGHT));
    }
}
