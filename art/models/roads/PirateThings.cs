/*
 * Builds pirate scenery as engine shapes: a ship, a barrel, a cannon and a flag. Sails, hull and
 * flag are facets whose corners a local function computes from a step number; round bodies are
 * profiles of radius and height that Turned spins round the y axis. The ship passes its own Shape
 * on to the sail builder, which adds to it. The public builders return a new Shape with its foot
 * near y = 0, for the caller to scale and place.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>What pirates left along their road, and their ships.</summary>
internal static class PirateThings
{
    private static readonly Color WOOD = Tint.of(0xA9683A, 0.25f);
    private static readonly Color DARK_WOOD = Tint.of(0x7A4726, 0.2f);
    private static readonly Color IRON = Tint.of(0x4A4663, 0.6f);
    private static readonly Color CREAM = Tint.of(0xFFF3DC, 0.05f);
    private static readonly Color RED = Tint.of(0xE8445A, 0.3f);
    private static readonly Color NIGHT = Tint.of(0x3A2C58, 0.1f);

    public static Shape ship()
    {
        var ship = new Shape();
        const int ribs = 12;
        for (int k = 0; k < ribs; k++)
        {
            // the sides bend inwards to bow and stern, where the deck is higher
            Vector3 at(int rib, int side, float wide, float high)
            {
                float along = rib * 2f / ribs - 1;
                // Only ribs 0 to 2 get the raised stern: rib 3 lies at exactly -0.5 and stays at
                // 0.855, while rib 2 jumps to 1.337.
                float deck = 0.75f + 0.42f * along * along + (along < -0.5f ? 0.4f : 0);
                // The 0.02 leaves bow and stern a half width of 0.62 * 0.14 = 0.088 instead of a
                // sharp edge. Height also stretches z, so both ends lean outwards, from 1.4 at the
                // keel to 1.75 at the rail.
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
            // At 0.9 of the side's height, so the top tenth of the hull stands above the deck as a
            // rail.
            ship.facet(at(k, -1, 1, 0.9f), at(k, 1, 1, 0.9f), at(k + 1, 1, 1, 0.9f), at(k + 1, -1, 1, 0.9f), WOOD, Vector3.UnitY);
        }
        // Closes the slit at the stern. Its numbers repeat the result for rib 0, a deck of 0.75 +
        // 0.42 + 0.4 = 1.57 and z from -1.4 to -1.75, and must follow when that formula changes.
        ship.facet(new Vector3(-0.1f, 0, -1.4f), new Vector3(0.1f, 0, -1.4f), new Vector3(0.1f, 1.57f, -1.75f), new Vector3(-0.1f, 1.57f, -1.75f), DARK_WOOD, -Vector3.UnitZ);
        foreach ((float z, float height) in new[] { (-0.75f, 2.9f), (0.25f, 3.5f), (1.1f, 2.7f) })
        {
            Solids.stump(ship, new Vector3(0, 0.9f, z), new Vector3(0, height + 0.3f, z), 0.06f, 0.045f, 6, 0, DARK_WOOD, WOOD);
            for (int row = 0; row < 2; row++)
            {
                // Sails start 30% of the height apart and are 27% tall, which leaves a gap: 3.5 to
                // 2.555, then 2.45 to 1.505 on the middle mast.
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
                // The sine is 0 at the upper edge, peaks at a share of 0.59 and is still 0.45 at
                // the foot, so the belly sits low. The 0.08 holds the cloth in front of the mast,
                // whose radius is at most 0.06.
                return new Vector3(wide * half * (0.86f + 0.14f * share), float.Lerp(top, bottom, share), z + 0.08f + 0.26f * MathF.Sin(share * MathF.PI * 0.85f));
            }
            foreach (int side in new[] { -1, 1 })
            {
                ship.facet(at(k, -1), at(k, 1), at(k + 1, 1), at(k + 1, -1), color.times(side > 0 ? 1 : 0.86f), new Vector3(0, 0, side));
            }
        }
    }

    /// <summary>
    /// The profile runs from the axis over the lid, down the outside and back to the axis, so the
    /// body is closed. The lid at 1.9 lies below the rim at 2.
    /// </summary>
    public static Shape barrel(int sides) => Turned.turn(sides,
    [
        new(0, 1.9f, WOOD), new(0.62f, 1.9f, WOOD), new(0.66f, 2, DARK_WOOD), new(0.78f, 2, DARK_WOOD), new(0.86f, 1.62f, WOOD), new(0.9f, 1.6f, IRON),
        new(0.93f, 1.38f, IRON), new(0.92f, 1.36f, WOOD), new(0.97f, 1, WOOD), new(0.92f, 0.64f, WOOD), new(0.93f, 0.62f, IRON), new(0.9f, 0.4f, IRON),
        new(0.86f, 0.38f, WOOD), new(0.76f, 0, DARK_WOOD), new(0, 0, DARK_WOOD),
    ]);

    public static Shape cannon(int sides)
    {
        // Starts with a dark disc at 2.6, which is 0.3 behind the muzzle at 2.9 and so looks like
        // a bore.
        Shape tube = Turned.turn(sides,
        [
            new(0, 2.6f, NIGHT.times(0.4f)), new(0.26f, 2.6f, NIGHT.times(0.4f)), new(0.3f, 2.9f, IRON), new(0.5f, 2.9f, IRON), new(0.52f, 2.6f, IRON), new(0.38f, 2.5f, IRON),
            new(0.5f, 1, IRON), new(0.6f, 0.96f, IRON), new(0.6f, 0.7f, IRON), new(0.55f, 0.2f, IRON), new(0, -0.1f, IRON),
        ]);
        var cannon = new Shape();
        cannon.add(Solids.box(new Vector3(0, 0.75f, 0.1f), new Vector3(1, 0.5f, 2), 0.12f, WOOD));
        // Turned first, then moved. The tube is built along y; the turn points it towards -z and
        // the 0.22 lifts the muzzle by about 13 degrees.
        cannon.add(tube, Matrix4x4.CreateRotationX(-MathF.PI / 2 + 0.22f) * Matrix4x4.CreateTranslation(0, 1.25f, 1));
        foreach ((float x, float z) in new[] { (-0.62f, -0.5f), (0.62f, -0.5f), (-0.62f, 0.7f), (0.62f, 0.7f) })
        {
            cannon.add(Solids.ball(new Vector3(x, 0.42f, z), new Vector3(0.15f, 0.42f, 0.42f), DARK_WOOD, sides));
        }
        for (int k = 0; k < 4; k++)
        {
            // Integer divisions place the balls: 0 to 2 lie on the ground at (1.6, 0), (2.22, 0)
            // and (1.6, 0.6), and only ball 3 is raised, at x = 1.92.
            cannon.add(Solids.ball(new Vector3(1.6f + k % 2 * 0.62f - k / 3 * 0.3f, k == 3 ? 0.85f : 0.33f, k / 2 * 0.6f), 0.34f, IRON, sides));
        }
        return cannon;
    }

    /// <summary>The dizzy eight is no skull, but it does what it can.</summary>
    public static Shape flag()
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
            // The rings are turned upright, and z = -0.24 keeps them just in front of the cloth,
            // which waves by 0.22 at most.
            flag.add(Turned.turn(20, [.. Turned.tube(size, 0, 0.13f, 0.06f, 4, _ => Tint.of(0xFF9B2F, 0.2f))]),
                Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(1.65f, y, -0.24f));
        }
        return flag;
    }
}
