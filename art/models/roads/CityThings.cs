/*
 * Makes the town's background houses and the shapes of its street things. skyline walks along the
 * road, works out place, width, height, colours and roof of each house from a running number, and
 * lets house add the faces to road.shape. No chance is involved, so the same road and colours give
 * the same town. kiosk, bench and hydrant stand alone: each returns a new Shape round its own zero
 * point, with its foot at height 0.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>Houses far and high, and what stands on pavements.</summary>
internal static class CityThings
{
    private static readonly Color CREAM = Tint.of(0xFFF3DC, 0.05f);
    private static readonly Color RED = Tint.of(0xE8445A, 0.3f);
    private static readonly Color WOOD = Tint.of(0xB9784A, 0.25f);
    private static readonly Color IRON = Tint.of(0x4A4663, 0.5f);

    private static readonly float[] WIDTHS = [17, 22, 14, 26, 19];

    /// <summary>Rows of houses on both sides of the ridge; they grow with the road, so that their roofs are always above it.</summary>
    public static void skyline(RoadScenery road, uint[] walls, uint window)
    {
        int number = 0;
        for (float z = -30; z < road.plan.end + 190; z += 27)
        {
            foreach (int side in new[] { -1, 1 })
            {
                for (int row = 0; row < 2; row++)
                {
                    number++;
                    // The number adds 0 to 23, so the first row stands 86 to 109 from the axis and
                    // the second 138 to 161. Houses 26 wide still keep the rows apart: 109 + 13 is
                    // less than 138 - 13.
                    float away = side * (86 + row * 52 + number * 37 % 24);
                    // The road's height at z, held between its start and end, plus 26 to 59 for
                    // the first row and 52 to 85 for the second.
                    float top = MathF.Max(0, MathF.Min(z, road.plan.end)) * RoadPlan.RISE + 26 + row * 26 + number * 53 % 34;
                    var foot = new Vector3(RoadPlan.axis(z) + away, RoadPlan.LOW - 1, z + number * 17 % 11);
                    // The remainders keep the number within both lists; walls must not be empty.
                    house(road.shape, foot, WIDTHS[number % WIDTHS.Length], top - foot.Y, -side, Tint.of(walls[number % walls.Length]), Tint.of(window, 0.4f), number);
                }
            }
        }
    }

    /// <summary>Only the sides that can be seen from the road, which is to the right (1) or left.</summary>
    private static void house(Shape shape, Vector3 foot, float width, float height, int toRoad, Color wall, Color window, int seed)
    {
        float half = width / 2;
        Vector3 at(float x, float y, float z) => foot + new Vector3(x, y, z);
        float inner = toRoad * half;
        Color shaded = wall.times(0.84f);
        shape.facet(at(-half, 0, -half), at(half, 0, -half), at(half, height, -half), at(-half, height, -half), wall, -Vector3.UnitZ);
        shape.facet(at(inner, 0, -half), at(inner, 0, half), at(inner, height, half), at(inner, height, -half), shaded, new Vector3(toRoad, 0, 0));
        shape.facet(at(-half, height, -half), at(half, height, -half), at(half, height, half), at(-half, height, half), wall.times(1.15f), Vector3.UnitY);
        float floor = 6.5f;
        // Rows of windows start 5 below the roof and stop at 5 above the foot or 75 below the
        // roof, whichever is higher; a house 100 high gets 11 rows, from 95 down to 30.
        for (float y = height - 5; y > MathF.Max(5, height - 75); y -= floor)
        {
            // in most rooms somebody is at home
            int lights = (int)(y + seed * 7) % 5;
            (float from, float to) = (lights == 0 ? -0.1f : -0.76f, lights == 3 ? 0.2f : 0.76f);
            // The windows lie 0.5 in front of the wall, since two faces in one plane would
            // flicker. With lights at 0 the strip starts at -0.1 instead of -0.76, with 3 it ends
            // at 0.2.
            shape.facet(at(from * half, y, -half - 0.5f), at(to * half, y, -half - 0.5f), at(to * half, y + 2.6f, -half - 0.5f), at(from * half, y + 2.6f, -half - 0.5f),
                window, -Vector3.UnitZ);
            float outside = inner + toRoad * 0.5f;
            shape.facet(at(outside, y, -to * half), at(outside, y, -from * half), at(outside, y + 2.6f, -from * half), at(outside, y + 2.6f, -to * half),
                window.times(0.9f), new Vector3(toRoad, 0, 0));
        }
        // Remainder 0 gives a pointed roof, 1 a thin mast, 2 a round drum, and 3 leaves the roof
        // flat. With five widths, width and roof repeat together after 20 houses.
        switch (seed % 4)
        {
            case 0:
                Solids.stump(shape, at(0, height, 0), at(0, height + half * 1.2f, 0), half * 1.2f, 0, 4, 0.5f, wall.times(0.7f), wall.times(0.8f));
                break;
            case 1:
                Solids.stump(shape, at(0, height, 0), at(0, height + 14, 0), 0.9f, 0.3f, 4, 0, shaded, wall);
                break;
            case 2:
                Solids.stump(shape, at(half * 0.2f, height, 0), at(half * 0.2f, height + 5, 0), half * 0.5f, half * 0.5f, 8, 0, shaded, wall.times(1.1f));
                break;
        }
    }

    /// <summary>A striped roof over a counter.</summary>
    public static Shape kiosk()
    {
        var kiosk = new Shape();
        kiosk.add(Solids.box(new Vector3(0, 1, 0), new Vector3(4, 2, 2.4f), 0.15f, Tint.of(0x4FB3A6, 0.2f)));
        kiosk.add(Solids.box(new Vector3(0, 2.1f, -0.2f), new Vector3(4.4f, 0.25f, 3), 0.1f, CREAM));
        foreach (int side in new[] { -1, 1 })
        {
            Solids.stump(kiosk, new Vector3(side * 1.9f, 2, 0.9f), new Vector3(side * 1.9f, 4.4f, 0.9f), 0.12f, 0.12f, 5, 0, WOOD, WOOD);
        }
        // Eight stripes of 0.625 fill the roof's width of 5; each ends in a point that hangs 0.6
        // down at the front, in the stripe's own colour.
        const int stripes = 8;
        for (int k = 0; k < stripes; k++)
        {
            (float left, float right) = (-2.5f + k * 5f / stripes, -2.5f + (k + 1) * 5f / stripes);
            Color color = k % 2 == 0 ? RED : CREAM;
            kiosk.facet(new Vector3(left, 5, 1.2f), new Vector3(right, 5, 1.2f), new Vector3(right, 4.1f, -1.9f), new Vector3(left, 4.1f, -1.9f), color, Vector3.UnitY);
            kiosk.facet(new Vector3(left, 4.1f, -1.9f), new Vector3(right, 4.1f, -1.9f), new Vector3((left + right) / 2, 3.5f, -1.9f), color, -Vector3.UnitZ);
        }
        return kiosk;
    }

    public static Shape bench()
    {
        var bench = new Shape();
        // The height also chooses the kind of plank: at 1 it lies flat as a seat, above 1 it
        // stands upright as a back.
        foreach ((float y, float z) in new[] { (1f, -0.3f), (1, 0.25f), (1.6f, 0.6f), (2.1f, 0.7f) })
        {
            bench.add(Solids.box(new Vector3(0, y, z), new Vector3(4, y > 1 ? 0.36f : 0.16f, y > 1 ? 0.14f : 0.44f), 0.05f, WOOD));
        }
        foreach (int side in new[] { -1, 1 })
        {
            bench.add(Solids.box(new Vector3(side * 1.6f, 0.5f, 0), new Vector3(0.18f, 1, 0.9f), 0.05f, IRON));
        }
        return bench;
    }

    /// <summary>
    /// The outline is given as radius and height, from the tip at radius 0 down to the ground, and
    /// turned round the upright axis.
    /// </summary>
    public static Shape hydrant(int sides) => Turned.turn(sides,
    [
        new(0, 1.9f, RED), new(0.3f, 1.8f, RED), new(0.46f, 1.45f, RED), new(0.58f, 1.42f, CREAM), new(0.58f, 1.25f, CREAM), new(0.4f, 1.22f, RED), new(0.4f, 0.3f, RED),
        new(0.6f, 0.26f, RED.times(0.8f)), new(0.6f, 0, RED.times(0.8f)),
    ]);
}
