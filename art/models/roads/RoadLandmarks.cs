using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>What tells one scenery of quests and races from another.</summary>
internal static class RoadLandmarks
{
    private static readonly Color WOOD = Tint.of(0xA9683A, 0.25f);
    private static readonly Color DARK_WOOD = Tint.of(0x7A4726, 0.2f);
    private static readonly Color IRON = Tint.of(0x4A4663, 0.6f);
    private static readonly Color CREAM = Tint.of(0xFFF3DC, 0.05f);
    private static readonly Color RED = Tint.of(0xE8445A, 0.3f);
    private static readonly Color NIGHT = Tint.of(0x3A2C58, 0.1f);

    public static void pirates(RoadScenery road)
    {
        Shape ship = RoadLandmarks.ship();
        // each is well seen from one stand, on the side where no card stands
        for (int stand = 1; stand < road.plan.stands; stand += 3)
        {
            float side = stand % 2 == 0 ? -1 : 1;
            float z = stand * RoadPlan.SPACING;
            Vector3 away = Vector3.Transform(new Vector3(side * 168, 0, 205), Matrix4x4.CreateRotationY(RoadPlan.heading(z)));
            road.shape.add(ship, Place.at(new Vector3(RoadPlan.axis(z) + away.X, RoadPlan.LOW - 0.6f, z + away.Z), new Vector3(17), RoadPlan.heading(z) - side * 0.25f));
        }
        (Shape barrel, Shape cannon, Shape flag) = (RoadLandmarks.barrel(), RoadLandmarks.cannon(), RoadLandmarks.flag());
        for (int k = 0; k <= road.plan.stands; k += 2)
        {
            float z = (k + 0.5f) * RoadPlan.SPACING;
            float side = k % 4 == 0 ? 1 : -1;
            road.put(barrel, side * 13, z, 1.5f, 0.3f);
            road.put(barrel, side * 15.6f, z + 1.2f, 1.5f, 1.3f);
            road.put(barrel, side * 14.2f, z - 2.4f, 1.35f, 2, MathF.PI / 2, 1.2f);
            road.put(cannon, -side * 14.5f, z + 2, 1.5f, side * 0.5f);
            road.put(flag, -side * 12.5f, z + RoadPlan.SPACING, 1.15f);
        }
    }

    public static void mountainRace(RoadScenery road)
    {
        for (int k = 0; k < 17; k++)
        {
            float angle = -0.15f + k * 0.215f;
            float away = 330 + k * 71 % 190;
            peak(road.shape, new Vector3(MathF.Cos(angle) * away, RoadPlan.LOW, road.plan.end * 0.45f + MathF.Sin(angle) * away), 120 + k * 53 % 90, k);
        }
        (Shape tyres, Shape banner) = (RoadLandmarks.tyres(), RoadLandmarks.banner());
        uint[] paints = [0xE8445A, 0x2F86EB, 0xFFC233, 0x34B25A, 0x7A4FD8];
        for (int k = 0; k <= road.plan.stands; k++)
        {
            float z = (k + 0.5f) * RoadPlan.SPACING;
            float side = k % 2 == 0 ? 1 : -1;
            road.put(tyres, side * 12.6f, z, 1, k);
            road.put(tyres, side * 13, z + 2.6f, 1, k + 1);
            road.put(banner, -side * 13.5f, z + 4, 1);
            if (k % 2 == 0)
            {
                road.put(car(paints[k / 2 % paints.Length], k / 2 + 3), -side * 10.5f, z - 2, 1.5f, -side * 0.5f);
            }
        }
    }

    /// <summary>Air bubbles over a road on the ground of the sea.</summary>
    public static void bubbles(RoadScenery road)
    {
        for (int k = 0; k < 90; k++)
        {
            float side = k % 2 == 0 ? -1 : 1;
            Vector3 at = road.plan.on(side * (13 + k * 37 % 26), k * 61 % (road.plan.end + 70)) + new Vector3(0, 4 + k * 13 % 23, 0);
            road.shape.add(Solids.ball(at, 0.35f + k % 4 * 0.22f, Tint.of(0xC8F0FF, 0.9f), 10));
        }
    }

    /// <summary>Posts for the lamps of a dark road.</summary>
    public static void lanterns(RoadScenery road)
    {
        foreach (Vector3 at in road.plan.lamps())
        {
            Solids.stump(road.shape, at, at + new Vector3(0, 4, 0), 0.2f, 0.15f, 7, 0, DARK_WOOD, WOOD);
            road.shape.add(Turned.turn(8, [new(0, 1.9f, IRON), new(0.9f, 1.25f, IRON), new(0, 1.25f, IRON.times(0.7f))]), Place.at(at + new Vector3(0, 4.1f, 0), Vector3.One));
            road.shape.add(Turned.turn(8, [new(0, 0.1f, IRON), new(0.6f, 0.1f, IRON), new(0.6f, -0.1f, IRON)]), Place.at(at + new Vector3(0, 4, 0), Vector3.One));
        }
    }

    /// <summary>The flames, and the light on the ground below them.</summary>
    public static MeshData lamplight(RoadPlan plan)
    {
        var light = new Shape();
        Color warm = Tint.of(0xFFCE7A);
        foreach (Vector3 at in plan.lamps())
        {
            var tilt = Matrix4x4.CreateRotationX(-MathF.Atan(RoadPlan.RISE));
            light.add(Flat.glow(0.35f, warm, (0, 0.4f), (2.5f, 0.26f), (5, 0.1f), (8, 0)), tilt * Matrix4x4.CreateTranslation(at));
            light.add(Solids.ball(at + new Vector3(0, 4.7f, 0), new Vector3(0.5f, 0.56f, 0.5f), Tint.of(0xFFE9A8, 1), 14));
            light.add(Turned.turn(24, [new(0, 0, warm.withOpacity(0.5f)), new(1, 0, warm.withOpacity(0.3f)), new(3.4f, 0, warm.withOpacity(0))]),
                Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(at + new Vector3(0, 4.7f, -0.8f)));
        }
        return light.toMesh();
    }

    private static Shape ship()
    {
        var ship = new Shape();
        const int ribs = 12;
        for (int k = 0; k < ribs; k++)
        {
            // the sides bend inwards to bow and stern, where the deck is higher
            Vector3 at(int rib, int side, float wide, float high)
            {
                float along = rib * 2f / ribs - 1;
                float deck = 0.75f + 0.42f * along * along + (along < -0.5f ? 0.4f : 0);
                return new Vector3(side * wide * 0.62f * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(MathF.Abs(along), 2.8f)) + 0.02f), deck * high, along * (1.4f + 0.35f * high));
            }
            foreach (int side in new[] { -1, 1 })
            {
                foreach ((float low, float high, Color color) in new[] { (0, 0.45f, DARK_WOOD), (0.45f, 0.62f, CREAM), (0.62f, 0.88f, WOOD), (0.88f, 1, Tint.of(0xFFC95A, 0.3f)) })
                {
                    float wide(float height) => 0.4f + 0.6f * MathF.Sqrt(height);
                    ship.facet(at(k, side, wide(low), low), at(k + 1, side, wide(low), low), at(k + 1, side, wide(high), high), at(k, side, wide(high), high), color,
                        new Vector3(side, 0, 0));
                }
            }
            ship.facet(at(k, -1, 1, 0.9f), at(k, 1, 1, 0.9f), at(k + 1, 1, 1, 0.9f), at(k + 1, -1, 1, 0.9f), WOOD, Vector3.UnitY);
        }
        ship.facet(new Vector3(-0.1f, 0, -1.4f), new Vector3(0.1f, 0, -1.4f), new Vector3(0.1f, 1.57f, -1.75f), new Vector3(-0.1f, 1.57f, -1.75f), DARK_WOOD, -Vector3.UnitZ);
        foreach ((float z, float height) in new[] { (-0.75f, 2.9f), (0.25f, 3.5f), (1.1f, 2.7f) })
        {
            Solids.stump(ship, new Vector3(0, 0.9f, z), new Vector3(0, height + 0.3f, z), 0.06f, 0.045f, 6, 0, DARK_WOOD, WOOD);
            for (int row = 0; row < 2; row++)
            {
                float top = height - row * height * 0.3f;
                cloth(ship, z, top, top - height * 0.27f, 0.62f + row * 0.16f, row == 0 && z is > 0 and < 1 ? RED : CREAM);
            }
        }
        foreach (int side in new[] { -1, 1 })
        {
            ship.facet(new Vector3(0, 3.8f, 0.25f), new Vector3(0, 3.45f, 0.25f), new Vector3(0, 3.6f, -0.45f), NIGHT, new Vector3(side, 0, 0));
        }
        return ship;
    }

    /// <summary>A sail full of wind.</summary>
    private static void cloth(Shape ship, float z, float top, float bottom, float half, Color color)
    {
        const int steps = 5;
        for (int k = 0; k < steps; k++)
        {
            Vector3 at(int step, float wide)
            {
                float share = step / (float)steps;
                return new Vector3(wide * half * (0.86f + 0.14f * share), float.Lerp(top, bottom, share), z + 0.08f + 0.26f * MathF.Sin(share * MathF.PI * 0.85f));
            }
            foreach (int side in new[] { -1, 1 })
            {
                ship.facet(at(k, -1), at(k, 1), at(k + 1, 1), at(k + 1, -1), color.times(side > 0 ? 1 : 0.86f), new Vector3(0, 0, side));
            }
        }
    }

    private static Shape barrel() => Turned.turn(14,
    [
        new(0, 1.9f, WOOD), new(0.62f, 1.9f, WOOD), new(0.66f, 2, DARK_WOOD), new(0.78f, 2, DARK_WOOD), new(0.86f, 1.62f, WOOD), new(0.9f, 1.6f, IRON),
        new(0.93f, 1.38f, IRON), new(0.92f, 1.36f, WOOD), new(0.97f, 1, WOOD), new(0.92f, 0.64f, WOOD), new(0.93f, 0.62f, IRON), new(0.9f, 0.4f, IRON),
        new(0.86f, 0.38f, WOOD), new(0.76f, 0, DARK_WOOD), new(0, 0, DARK_WOOD),
    ]);

    private static Shape cannon()
    {
        Shape tube = Turned.turn(14,
        [
            new(0, 2.6f, NIGHT.times(0.4f)), new(0.26f, 2.6f, NIGHT.times(0.4f)), new(0.3f, 2.9f, IRON), new(0.5f, 2.9f, IRON), new(0.52f, 2.6f, IRON), new(0.38f, 2.5f, IRON),
            new(0.5f, 1, IRON), new(0.6f, 0.96f, IRON), new(0.6f, 0.7f, IRON), new(0.55f, 0.2f, IRON), new(0, -0.1f, IRON),
        ]);
        var cannon = new Shape();
        cannon.add(Solids.box(new Vector3(0, 0.75f, 0.1f), new Vector3(1, 0.5f, 2), 0.12f, WOOD));
        cannon.add(tube, Matrix4x4.CreateRotationX(-MathF.PI / 2 + 0.22f) * Matrix4x4.CreateTranslation(0, 1.25f, 1));
        foreach ((float x, float z) in new[] { (-0.62f, -0.5f), (0.62f, -0.5f), (-0.62f, 0.7f), (0.62f, 0.7f) })
        {
            cannon.add(Solids.ball(new Vector3(x, 0.42f, z), new Vector3(0.15f, 0.42f, 0.42f), DARK_WOOD, 12));
        }
        for (int k = 0; k < 4; k++)
        {
            cannon.add(Solids.ball(new Vector3(1.6f + k % 2 * 0.62f - k / 3 * 0.3f, k == 3 ? 0.85f : 0.33f, k / 2 * 0.6f), 0.34f, IRON, 12));
        }
        return cannon;
    }

    /// <summary>The dizzy eight is no skull, but it does what it can.</summary>
    private static Shape flag()
    {
        var flag = new Shape();
        Solids.stump(flag, Vector3.Zero, new Vector3(0, 5.8f, 0), 0.14f, 0.1f, 7, 0, DARK_WOOD, WOOD);
        flag.add(Solids.ball(new Vector3(0, 5.9f, 0), 0.2f, Tint.of(0xFFC93C, 0.7f), 8));
        const int steps = 8;
        for (int k = 0; k < steps; k++)
        {
            Vector3 at(int step, float y) => new(0.1f + step * 0.4f, y - step * 0.04f, 0.22f * MathF.Sin(step * 0.95f));
            foreach (int side in new[] { -1, 1 })
            {
                flag.facet(at(k, 5.6f), at(k + 1, 5.6f), at(k + 1, 3.6f), at(k, 3.6f), k % 4 < 2 ? NIGHT : NIGHT.times(1.25f), new Vector3(0, 0, side));
            }
        }
        foreach ((float y, float size) in new[] { (4.95f, 0.36f), (4.3f, 0.45f) })
        {
            flag.add(Turned.turn(20, [.. Turned.tube(size, 0, 0.13f, 0.06f, 4, _ => Tint.of(0xFF9B2F, 0.2f))]),
                Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(1.65f, y, -0.24f));
        }
        return flag;
    }

    private static void peak(Shape shape, Vector3 at, float height, int seed)
    {
        Color rock = Tint.of(0x7C88B8);
        float radius = height * 0.85f;
        Vector3 waist = at + new Vector3(0, height * 0.62f, 0);
        Solids.stump(shape, at, waist, radius, radius * 0.36f, 7, seed * 0.4f, rock.times(0.86f), rock);
        Solids.stump(shape, waist, at + new Vector3(0, height, 0), radius * 0.36f, 0, 7, seed * 0.4f, Tint.of(0xDCE8FA), Tint.of(0xFFFFFF));
    }

    private static Shape tyres()
    {
        var pile = new Shape();
        for (int k = 0; k < 3; k++)
        {
            Color color = k == 1 ? CREAM : RED;
            pile.add(Turned.turn(18, [new(0.5f, 0.35f, NIGHT), .. Turned.tube(0.88f, 0.35f, 0.42f, 0.4f, 6, _ => color), new(1.3f, 0, color.times(0.7f))]),
                Matrix4x4.CreateTranslation(k * 0.06f, k * 0.72f, 0));
        }
        return pile;
    }

    /// <summary>Checked, between two poles.</summary>
    private static Shape banner()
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
                banner.facet(new Vector3(left, top, 0.02f), new Vector3(left + 0.625f, top, 0.02f), new Vector3(left + 0.625f, top - 0.6f, 0.02f),
                    new Vector3(left, top - 0.6f, 0.02f), NIGHT, Vector3.UnitZ);
            }
        }
        return banner;
    }

    /// <summary>A toy that drives away up the road, with its number on the roof.</summary>
    private static Shape car(uint paint, int seed)
    {
        Color color = Tint.of(paint, 0.6f);
        var body = new Blob { ground = 0.12f, creaseShade = 0.3f, creaseWidth = 0.15f };
        body.ball(new Vector3(0, 0.5f, 0), new Vector3(0.95f, 0.38f, 1.75f), color);
        body.ball(new Vector3(0, 0.85f, -0.15f), new Vector3(0.68f, 0.46f, 0.85f), color, 0.12f);
        body.pattern = (at, plain) => at.Y > 0.84f && at.Y < 1.12f && MathF.Abs(at.X) > 0.1f - at.Y ? Tint.of(0x9FE0F8, 0.9f)
            : plain;
        Shape car = body.skin(22);
        foreach ((float x, float z) in new[] { (-0.85f, -1), (0.85f, -1), (-0.85f, 1.05f), (0.85f, 1.05f) })
        {
            car.add(Solids.ball(new Vector3(x, 0.36f, z), new Vector3(0.2f, 0.4f, 0.4f), NIGHT, 14));
            car.add(Solids.ball(new Vector3(x * 1.16f, 0.36f, z), new Vector3(0.1f, 0.2f, 0.2f), CREAM, 10));
        }
        car.add(Solids.box(new Vector3(0, 1.02f, -1.6f), new Vector3(1.7f, 0.1f, 0.42f), 0.04f, seed % 2 == 0 ? RED : CREAM));
        car.add(Solids.box(new Vector3(-0.5f, 0.82f, -1.55f), new Vector3(0.1f, 0.36f, 0.16f), 0.03f, NIGHT));
        return car.add(Solids.box(new Vector3(0.5f, 0.82f, -1.55f), new Vector3(0.1f, 0.36f, 0.16f), 0.03f, NIGHT));
    }
}
