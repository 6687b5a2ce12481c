/*
 * Adds the scenery of one room to a shape that the caller passes in, and builds a boat as a shape
 * of its own. The landmark picks a case in add, whose local put sets finished pieces on the ground
 * with a place, a size and a turn. The small builders make their pieces around the origin from
 * turned outlines, blobs and flat facets, and partly from one another, as sunshade does from pole
 * and cone. Some are modelled about 1 or 2 high and enlarged by put, others have their final size
 * already. Only the fence works out its own places, along an arc.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>Two to four things behind the table that tell one room from another.</summary>
internal static class Landmarks
{
    private static readonly Color CREAM = Tint.of(0xFFF3DC);
    private static readonly Color CREAM_SHADE = Tint.of(0xE8D2AA);
    private static readonly Color SAND = Tint.of(0xF2CE8C);
    private static readonly Color SAND_SHADE = Tint.of(0xD9A964);
    private static readonly Color PAINT = Tint.of(0xFFFBF0);
    private static readonly Color FLAME = Tint.of(0xFF8A2A);
    private static readonly Color FLAME_TIP = Tint.of(0xFFC23C);

    public static void add(Shape shape, Landmark landmark, float ground)
    {
        // The lift goes on top of the ground height and is not multiplied by size. A thing centred
        // on its origin therefore needs its final radius as lift, as the beach ball does with size
        // 5 and lift 5.
        void put(Shape thing, float x, float z, float size = 1, float yaw = 0, float roll = 0, float lift = 0) =>
            shape.add(thing, Place.at(x, ground + lift, z, size, yaw, roll));

        switch (landmark)
        {
            case Landmark.BEACH:
                put(sunshade(), -58, -104, 30, 0.5f, -0.12f);
                // A board's lower tip is at its origin, so the lift of -2 sticks it into the sand.
                put(surfboard(0xFFC233, 0xFF5D6C), -92, 40, 17, 1.35f, 0.1f, -2);
                put(surfboard(0x45C7D8, 0xFFF8E9), -88, 50, 15, 1.6f, -0.12f, -2);
                put(beachBall(), -30, -84, 5, 0.8f, 0.5f, 5);
                put(sandCastle(), -62, 38, 9, 2.2f);
                break;
            case Landmark.CAMP:
                // With only four sides the cone becomes a tent.
                put(cone(4, 1, 1.15f, Tint.of(0xF2A04C, 0.1f), Tint.of(0xFFE3B0, 0.1f)), -84, -36, 17, 0.5f);
                // A log lies with its axis at height 0 and is 2.6 thick from there, so this lift
                // rests it on the ground.
                put(log(15), -52, -84, 1, 0.6f, lift: 2.6f);
                put(log(13), -66, 44, 1, 2.2f, lift: 2.6f);
                put(campfire(), -76, 40);
                for (int k = 0; k < 5; k++)
                {
                    put(mushroom(), -30 - k * 12, k % 2 == 0 ? -88 : 84, 1.2f);
                }
                break;
            case Landmark.RUINS:
                put(column(26), -86, -34);
                put(column(15), -94, -20);
                put(column(22), -88, 38);
                put(sunshade(), -58, -104, 28, 0.5f, -0.12f);
                break;
            case Landmark.REEF:
                for (int k = 0; k < 22; k++)
                {
                    // Remainders scatter the bubbles without a random generator, so they are the
                    // same each time. For k = 3 the radius is 1.2 + 2.1 = 3.3, x is -60 - 111 % 50
                    // = -71 and the lift is 8 + 39 = 47.
                    put(Solids.ball(Vector3.Zero, 1.2f + k % 4 * 0.7f, Tint.of(0xD8F4FF, 0.9f), 10), -60 - k * 37 % 50,
                        MathF.Sin(k * 2.4f) * 95, lift: 8 + k * 13 % 60);
                }
                put(starfish(0xFF8A6A, 0xD85A4A), -40, -80, 7, 0.4f);
                put(starfish(0xFFC45A, 0xE0902A), -66, 46, 6, 1.1f);
                break;
            case Landmark.FIRE_BOWLS:
                foreach (int side in new[] { -34, 34 })
                {
                    put(fireBowl(), -83, side);
                    // The flame starts at 13, the height of the glowing surface in fireBowl, and
                    // its radius of 3.6 stays within the 4.4 of that surface. Change the two
                    // together.
                    put(cone(7, 3.6f, 10, FLAME, FLAME_TIP), -83, side, lift: 13);
                }
                break;
            // Also takes a landmark that has no case of its own.
            default:
                addFence(shape, ground);
                put(hay(), -50, -84);
                put(hay(), -40, -92, 1, 1);
                put(hay(), -66, 50, 1, 2);
                break;
        }
    }

    public static Shape boat()
    {
        Color red = Tint.of(0xE8505E, 0.2f);
        // The hull is coloured by height: it reaches up to 0.38, and what lies above 0.26 becomes
        // a cream rim.
        var hull = new Blob { ground = 0, creaseShade = 0.3f, creaseWidth = 0.3f, pattern = (at, color) => at.Y > 0.26f ? CREAM : color };
        Shape boat = hull.ball(new Vector3(0, 0.12f, 0), new Vector3(0.3f, 0.26f, 0.95f), red).skin(16);
        // Each sail is laid twice, facing -x and +x, so that it has a front on both sides.
        foreach (int side in new[] { -1, 1 })
        {
            var outward = new Vector3(side, 0, 0);
            boat.facet(new Vector3(0, 2.1f, -0.05f), new Vector3(0, 0.45f, -0.05f), new Vector3(0, 0.5f, 0.85f), PAINT, outward);
            boat.facet(new Vector3(0, 1.9f, -0.15f), new Vector3(0, 0.5f, -0.15f), new Vector3(0, 0.5f, -0.75f), Tint.of(0xFFC95A), outward);
        }
        return boat;
    }

    /// <summary>
    /// A pointed roof or flame whose sides alternate between two colours. With an odd number of
    /// sides the last and the first get the same one.
    /// </summary>
    private static Shape cone(int sides, float radius, float height, Color one, Color other)
    {
        var shape = new Shape();
        for (int k = 0; k < sides; k++)
        {
            (Vector3 left, Vector3 right) = (Place.around(k * MathF.Tau / sides, radius), Place.around((k + 1) * MathF.Tau / sides, radius));
            // A point on the ring where each side bends. At 0.68 of the height a straight cone
            // would have 0.32 of its radius left; 0.55 makes the side swell outwards.
            Vector3 bulge(Vector3 edge) => edge * 0.55f + new Vector3(0, height * 0.68f, 0);
            Color color = k % 2 == 0 ? one : other;
            // Tells facet which way is out: away from the axis and somewhat upwards. Its length is
            // not 1.
            Vector3 outward = left + right + new Vector3(0, radius, 0);
            shape.facet(left, right, bulge(right), bulge(left), color, outward);
            shape.facet(bulge(left), bulge(right), new Vector3(0, height, 0), color, outward);
            // The inside of the lower part, in a darker and bluer tone, for a look under the rim.
            shape.facet(left, right, bulge(right), bulge(left), color.times(0.6f, 0.6f, 0.7f), -outward);
        }
        return shape;
    }

    /// <summary>
    /// Outlines run from the middle of the top outwards and then down, here as in the other turned
    /// pieces.
    /// </summary>
    private static Shape pole(float height) => Turned.turn(8, [new(0, height, CREAM), new(0.03f, height, CREAM), new(0.03f, 0, CREAM_SHADE)]);

    /// <summary>
    /// The canopy spans the heights 0.8 to 1.16. The ball around 1.2 hides both its tip and the end
    /// of the pole at 1.22.
    /// </summary>
    private static Shape sunshade() => pole(1.22f)
        .add(cone(12, 0.85f, 0.36f, Tint.of(0xF58A80, 0.1f), Tint.of(0xFFF0DA, 0.1f)), Matrix4x4.CreateTranslation(0, 0.8f, 0))
        .add(Solids.ball(new Vector3(0, 1.2f, 0), 0.045f, Tint.of(0xFFC233, 0.3f), 8));

    private static Shape surfboard(uint color, uint stripe)
    {
        // One stripe runs along the middle of the board and two bands cross it, at heights 0.48 to
        // 0.62 and 0.715 to 0.785 of a board 2 high.
        bool isStripe(Vector3 at) => MathF.Abs(at.X) < 0.045f || MathF.Abs(at.Y - 0.55f) < 0.07f || MathF.Abs(at.Y - 0.75f) < 0.035f;
        var board = new Blob { creaseShade = 0, pattern = (at, plain) => isStripe(at) ? Tint.of(stripe, 0.4f) : plain };
        return board.ball(new Vector3(0, 1, 0), new Vector3(0.3f, 1, 0.055f), Tint.of(color, 0.4f)).skin(30);
    }

    private static Shape beachBall()
    {
        uint[] stripes = [0xFF5D6C, 0xFFF8E9, 0xFFC233, 0xFFF8E9, 0x2F9BEB, 0xFFF8E9];
        const int rows = 10;
        var ball = new Shape();
        // Four columns to each of the six stripes make 24 around the ball, 15 degrees each.
        for (int stripe = 0; stripe < stripes.Length * 4; stripe++)
        {
            Color color = Tint.of(stripes[stripe / 4], 0.4f);
            // Corners are made anew for each column, so neighbouring stripes do not share a
            // colour. The position is passed twice because on a ball of radius 1 around the origin
            // it is also the outward normal.
            int corner(float column, float row)
            {
                (float level, float height) = MathF.SinCos(row * MathF.PI / rows);
                Vector3 at = Place.around(column * MathF.Tau / stripes.Length / 4, level, height);
                return ball.corner(at, at, color);
            }
            for (int row = 0; row < rows; row++)
            {
                (int a, int b, int c, int d) = (corner(stripe, row), corner(stripe + 1, row), corner(stripe + 1, row + 1), corner(stripe, row + 1));
                // In the first row a and b meet at the pole and this triangle has no area; in the
                // last row c and d meet and the next one has none.
                ball.triangle(a, b, c);
                ball.triangle(a, c, d);
            }
        }
        return ball;
    }

    private static Shape sandCastle()
    {
        var castle = new Shape();
        (float, float, float, float)[] towers = [(0, 0, 0.5f, 0.8f), (-0.62f, 0.35f, 0.3f, 0.5f), (0.62f, 0.3f, 0.3f, 0.55f), (0, 0.62f, 0.34f, 0.42f)];
        foreach ((float x, float z, float radius, float height) in towers)
        {
            castle.add(Turned.turn(12, [new(0, height, SAND), new(radius * 0.8f, height, SAND), new(radius, 0, SAND_SHADE)]), Place.at(x, 0, z));
            for (int k = 0; k < 6; k++)
            {
                // Six battlements stand in a ring at 0.62 of the tower's radius, within its flat
                // top of 0.8.
                castle.add(Turned.disc(6, radius * 0.2f, height + radius * 0.28f, radius * 0.3f, radius * 0.04f, SAND, SAND),
                    Matrix4x4.CreateTranslation(new Vector3(x, 0, z) + Place.around(k * MathF.Tau / 6, radius * 0.62f)));
            }
        }
        // The flagpole starts on the ground inside the middle tower, which is 0.8 high, so 0.7 of
        // it shows.
        castle.add(pole(1.5f));
        foreach (int side in new[] { -1, 1 })
        {
            castle.facet(new Vector3(0, 1.5f, 0), new Vector3(0, 1.2f, 0), new Vector3(0, 1.35f, 0.42f), Tint.of(0xFF5D6C), new Vector3(side, 0, 0));
        }
        return castle;
    }

    private static Shape log(float length)
    {
        Rim[] outline = [new(0, length, Tint.of(0xE6C08E)), new(2.1f, length, Tint.of(0xD8AE78)),
            new(2.6f, length - 0.4f, Tint.of(0x8F5E3C)), new(2.6f, 0, Tint.of(0x7A4E32))];
        // An outline is turned around y. This rotation lays the log along x, from 0 to its length.
        return new Shape().add(Turned.turn(10, outline), Matrix4x4.CreateRotationZ(-MathF.PI / 2));
    }

    private static Shape campfire()
    {
        Shape fire = cone(6, 2.6f, 6, FLAME, FLAME_TIP);
        for (int k = 0; k < 6; k++)
        {
            // Steps of 1.05 are close to a sixth of a turn, so six stones close the ring. Their
            // centres are at 0.8 with a radius of 1.3, which sinks them 0.5 into the ground.
            fire.add(Solids.ball(Place.around(k * 1.05f, 4.2f, 0.8f), 1.3f, Tint.of(0xA9A6A8), 7));
        }
        return fire;
    }

    private static Shape mushroom() => Turned.turn(10,
    [
        new(0, 4.4f, Tint.of(0xFF5D5D, 0.3f)), new(2.4f, 3.7f, Tint.of(0xF04848, 0.3f)), new(3.2f, 2.4f, Tint.of(0xD83838, 0.2f)),
        new(1, 2.2f, CREAM),
        new(1.2f, 0, Tint.of(0xF0DCC0)),
    ]);

    private static Shape column(float height)
    {
        Color stone = Tint.of(0xF3D9AC);
        Color shade = Tint.of(0xC99A66);
        // The top part is measured down from the height and the foot up from the ground, so
        // columns of different heights keep both alike. A height above 6 is needed to keep them
        // apart.
        return Turned.turn(10,
            [new(0, height, stone), new(5, height, stone), new(5, height - 2, shade), new(3.6f, height - 3, stone), new(3.9f, 3, stone),
                new(5.2f, 2.6f, stone), new(5.2f, 0, shade)]);
    }

    private static Shape starfish(uint color, uint edge)
    {
        using SKPath outline = Outline.star(5, 1, 0.5f);
        return Extruded.extrude(outline, 0.3f, 0.3f, 0.12f, Tint.of(color, 0.2f), Tint.of(edge, 0.2f), 0.2f);
    }

    private static Shape fireBowl() => Turned.turn(10,
    [
        new(0, 13, FLAME_TIP), new(4.4f, 13, FLAME), new(5.2f, 13.6f, Tint.of(0xB08A98)), new(3.6f, 9, Tint.of(0x7A5C70)),
        new(2, 6, Tint.of(0x6A5064)),
        new(3.4f, 0, Tint.of(0x4A3850)),
    ]);

    private static Shape hay() => Turned.turn(14,
        [new(0, 8, Tint.of(0xF7D774)), new(4.6f, 8, Tint.of(0xF0C85C)), new(5.2f, 7.2f, Tint.of(0xE6B84C)), new(5.2f, 0, Tint.of(0xC99432))]);

    private static void addFence(Shape shape, float ground)
    {
        const float radius = 104;
        const float step = 0.25f;
        const int posts = 9;
        for (int k = 0; k < posts; k++)
        {
            // The nine posts span 8 * 0.25 = 2 radians, from pi + 1 down to pi - 1, so the fence
            // is centred on the angle pi. Posts stand about 26 apart.
            Vector3 post = Place.around(MathF.PI + 1 - k * step, radius, ground);
            Vector3 next = Place.around(MathF.PI + 1 - (k + 1) * step, radius, ground);
            shape.add(Turned.turn(6, [new(0, 12, PAINT), new(1.2f, 10.6f, PAINT), new(1.2f, 0, Tint.of(0xE6DCC8))]),
                Matrix4x4.CreateTranslation(post));
            // Two rails lead from each post to the next one; the last post has none to lead to.
            foreach (float height in k < posts - 1 ? new[] { 4.4f, 8 } : [])
            {
                (Vector3 low, Vector3 high) = (new Vector3(0, height, 0), new Vector3(0, height + 1.6f, 0));
                foreach (int side in new[] { -1, 1 })
                {
                    // The ends already contain the ground height. Two facets per rail give it a
                    // front towards the clearing and one away from it.
                    shape.facet(post + low, next + low, next + high, post + high, PAINT, new Vector3(post.X, 0, post.Z) * side);
                }
            }
        }
    }
}
