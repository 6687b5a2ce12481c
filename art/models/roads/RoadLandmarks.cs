/*
 * Decides what stands beside and behind the road in each scenery. The methods that take a
 * RoadScenery add to it: large or single things go straight into its shape, while things that
 * recur are built once and handed to put for each place. The race sceneries set their own horizon
 * and then share one method for tyres, banners and cars. Places follow from the loop number alone,
 * so a road looks the same each time. The lamps' light is a mesh of its own and must agree with
 * the posts in place and height.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>What tells one scenery of quests and races from another.</summary>
internal static class RoadLandmarks
{
    private static readonly Color WOOD = Tint.of(0xA9683A, 0.25f);
    private static readonly Color DARK_WOOD = Tint.of(0x7A4726, 0.2f);
    private static readonly Color IRON = Tint.of(0x4A4663, 0.6f);

    public static void pirates(RoadScenery road)
    {
        Shape ship = PirateThings.ship();
        // each is well seen from one stand, on the side where no card stands
        for (int stand = 1; stand < road.plan.stands; stand += 3)
        {
            float side = stand % 2 == 0 ? -1 : 1;
            float z = stand * RoadPlan.SPACING;
            // Turned by the road's heading, so the ship lies ahead and to the side as seen along
            // the road there, about 265 away.
            Vector3 away = Vector3.Transform(new Vector3(side * 168, 0, 205), Matrix4x4.CreateRotationY(RoadPlan.heading(z)));
            // The hull is set 0.6 below the sea's level and the water's plane lies 0.25 below it,
            // so the keel is 0.35 under water.
            road.shape.add(ship, Place.at(new Vector3(RoadPlan.axis(z) + away.X, RoadPlan.LOW - 0.6f, z + away.Z), new Vector3(17), RoadPlan.heading(z) - side * 0.25f));
        }
        (Shape barrel, Shape cannon, Shape flag) = (PirateThings.barrel(road.sides(12)), PirateThings.cannon(road.sides(12)), PirateThings.flag());
        for (int k = 0; k <= road.plan.stands; k += 2)
        {
            float z = (k + 0.5f) * RoadPlan.SPACING;
            // k is even here, so the sides must alternate by k % 4; k % 2 would leave them all on
            // one side.
            float side = k % 4 == 0 ? 1 : -1;
            road.put(barrel, side * 13, z, 1.5f, 0.3f);
            road.put(barrel, side * 15.6f, z + 1.2f, 1.5f, 1.3f);
            road.put(barrel, side * 14.2f, z - 2.4f, 1.35f, 2, MathF.PI / 2, 1.2f);
            road.put(cannon, -side * 14.5f, z + 2, 1.5f, side * 0.5f);
            // One spacing further on, in the gap between stands that this loop skips.
            road.put(flag, -side * 12.5f, z + RoadPlan.SPACING, 1.15f);
        }
    }

    public static void mountainRace(RoadScenery road)
    {
        for (int k = 0; k < 17; k++)
        {
            // The remainders scatter distance and height without a random number, and are taken
            // before the sum: peak 3 is 330 + 23 = 353 away and 120 + 69 = 189 high.
            RaceThings.peak(road.shape, horizon(road, k, 330 + k * 71 % 190), 120 + k * 53 % 90, k);
        }
        race(road);
    }

    public static void desertRace(RoadScenery road)
    {
        for (int k = 0; k < 17; k++)
        {
            RaceThings.mesa(road.shape, horizon(road, k, 290 + k * 71 % 190), 85 + k * 53 % 70, k);
        }
        Shape pump = RaceThings.windPump();
        for (int k = 1; k <= road.plan.stands; k += 3)
        {
            // Steps of 3 switch between odd and even, so the pumps change sides: 1 is on the left,
            // 4 on the right.
            road.put(pump, (k % 2 == 0 ? 1 : -1) * 25, (k + 0.5f) * RoadPlan.SPACING, 1, 0.2f);
        }
        race(road);
    }

    public static void cityRace(RoadScenery road)
    {
        CityThings.skyline(road, [0x54458E, 0x463A80, 0x6A559E, 0x3C3474, 0x5C4A8C], 0xFFD97A);
        lanterns(road);
        race(road);
    }

    public static void city(RoadScenery road)
    {
        CityThings.skyline(road, [0xB58AC8, 0x9C7CC0, 0xD08CB0, 0x8C74B8, 0xE0A0A8], 0xFFE9B0);
        (Shape kiosk, Shape bench, Shape hydrant) = (CityThings.kiosk(), CityThings.bench(), CityThings.hydrant(road.sides(10)));
        Shape[] cars = carsOf(road, isRacer: false);
        for (int k = 0; k <= road.plan.stands; k++)
        {
            float z = (k + 0.5f) * RoadPlan.SPACING;
            // The side goes with k, so the kiosks, at even numbers, all stand on the right and the
            // cars, at odd ones, on the left.
            float side = k % 2 == 0 ? 1 : -1;
            road.put(bench, -side * 12.4f, z + 3, 1.1f, -side * 0.7f);
            road.put(hydrant, side * 11.6f, z - 3, 1.2f);
            if (k % 2 == 0)
            {
                road.put(kiosk, side * 15, z, 1.25f, side * 0.35f);
            }
            else
            {
                // Halving k first uses the paints in turn: 1, 3 and 5 take cars 0, 1 and 2.
                road.put(cars[k / 2 % cars.Length], side * 14.5f, z, 1.7f, side * 0.6f);
            }
        }
    }

    private static void race(RoadScenery road)
    {
        (Shape tyres, Shape banner) = (RaceThings.tyres(road.sides(14)), RaceThings.banner());
        Shape[] cars = carsOf(road, isRacer: true);
        for (int k = 0; k <= road.plan.stands; k++)
        {
            float z = (k + 0.5f) * RoadPlan.SPACING;
            float side = k % 2 == 0 ? 1 : -1;
            road.put(tyres, side * 12.6f, z, 1, k);
            road.put(tyres, side * 13, z + 2.6f, 1, k + 1);
            road.put(banner, -side * 13.5f, z + 4, 1);
            if (k % 2 == 0)
            {
                // Only even numbers get here, so the racers all stand on the left, on the banner's
                // side and 6 before it.
                road.put(cars[k / 2 % cars.Length], -side * 10.5f, z - 2, 1.5f, -side * 0.5f);
            }
        }
    }

    private static Shape[] carsOf(RoadScenery road, bool isRacer) =>
        [.. new uint[] { 0xE8445A, 0x2F86EB, 0xFFC233, 0x34B25A, 0x7A4FD8 }.Select(paint => RaceThings.car(paint, isRacer, road.sides(12)))];

    /// <summary>All round the far end of the road.</summary>
    private static Vector3 horizon(RoadScenery road, int number, float away)
    {
        // For 17 things this runs from -0.15 to 3.29, a little more than the half circle ahead.
        float angle = -0.15f + number * 0.215f;
        return new Vector3(MathF.Cos(angle) * away, RoadPlan.LOW, road.plan.end * 0.45f + MathF.Sin(angle) * away);
    }

    /// <summary>Air bubbles over a road on the ground of the sea.</summary>
    public static void bubbles(RoadScenery road)
    {
        for (int k = 0; k < 90; k++)
        {
            float side = k % 2 == 0 ? -1 : 1;
            // Bubble 5 floats 13 + 3 = 16 to the right and 4 + 19 = 23 above the ground. The 13
            // keeps them off the way.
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
            // The roof begins at 4.1 + 1.25 = 5.35 and the plate below ends at 4.1, which leaves
            // the space between them open for the flame.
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
            // Tilts the glow to the road's climb; laid flat, its far half would sink into the
            // ground.
            var tilt = Matrix4x4.CreateRotationX(-MathF.Atan(RoadPlan.RISE));
            light.add(Flat.glow(0.35f, warm, (0, 0.4f), (2.5f, 0.26f), (5, 0.1f), (8, 0)), tilt * Matrix4x4.CreateTranslation(at));
            // Reaches from 4.14 to 5.26 above the foot, so it just fits between the lantern's
            // plate and roof. Move one and the other must follow.
            light.add(Solids.ball(at + new Vector3(0, 4.7f, 0), new Vector3(0.5f, 0.56f, 0.5f), Tint.of(0xFFE9A8, 1), 8));
            // A halo that stands upright and faces back down the road, 0.8 in front of the flame's
            // middle, so that the flame, only 0.5 deep, doesn't cut through it.
            light.add(Turned.turn(14, [new(0, 0, warm.withOpacity(0.5f)), new(1, 0, warm.withOpacity(0.3f)), new(3.4f, 0, warm.withOpacity(0))]),
                Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(at + new Vector3(0, 4.7f, -0.8f)));
        }
        return light.toMesh();
    }
}
