/*
 * Gathers all that stands around the table of one room in a single shape and returns it as one
 * mesh. The constructor grows a few bushes and rocks in the room's colours, and the add methods
 * place copies of them by the fixed tables of positions, along with trees, flowers, a landmark,
 * islets and strokes on the far ground. Boats are added where the ground is water. Each build has
 * its own instance, and random choices start from fixed seeds, so a style gives the same scenery
 * each time.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>
/// What stands around the table, the same in every room: the own seat is at +x and looks to -x. Tall things keep clear of the
/// view, low ones stand all round.
/// </summary>
internal sealed class Scenery
{
    public const float GROUND = -24;
    private const int CORNERS = 170_000;

    /// <summary>
    /// Places with negative x, across the table from the own seat. The position in the list also
    /// settles the seed, so a new entry changes the look of those after it, including the ones in
    /// ASIDE.
    /// </summary>
    private static readonly (float x, float z, float height, float yaw, float lean)[] TALL =
    [
        (-62, -74, 74, 2.6f, 16), (-78, -60, 58, 3.9f, 14), (-66, 78, 70, 2.2f, 14), (-84, 62, 54, 1.6f, 16), (-98, 4, 38, 3.3f, 12),
    ];

    /// <summary>At the picture's edges only palms are slim enough to be large.</summary>
    private static readonly (float x, float z, float height, float yaw, float lean)[] ASIDE = [(6, -92, 62, 4.5f, 10), (2, 96, 60, 1.7f, 12)];

    private static readonly (float x, float z, float size)[] BUSHES =
    [
        (-70, -66, 10), (-58, -84, 8), (-76, 68, 10), (-62, 86, 8), (-88, -44, 7), (-92, 46, 7), (8, -98, 10), (18, -86, 6), (0, 102, 11),
        (14, 90, 7),
        (-20, -98, 7), (-24, 100, 7), (-100, 12, 7), (-104, -8, 5), (62, -80, 8), (74, -66, 6), (84, 52, 8), (70, 70, 6), (102, -14, 7), (100, 8, 5),
    ];

    private static readonly (float x, float z, float size)[] ROCKS =
    [
        (-50, -72, 6), (-44, -78, 4), (-52, 76, 6), (-96, -26, 6), (-102, 28, 5), (28, -78, 5), (24, 82, 5), (-112, -52, 8), (-128, 58, 9),
        (-134, 50, 5),
        (92, -34, 6), (96, 32, 5), (120, 40, 8),
    ];

    private static readonly (float x, float z)[] TUFTS =
        [(-48, -62), (-84, -34), (-50, 66), (-88, 34), (30, -70), (4, -82), (30, 74), (4, 84), (-66, 62), (80, -46), (78, 40)];

    private static readonly (float x, float z, float size)[] ISLETS =
    [
        (-330, -40, 13), (-420, 210, 17), (-390, -290, 18), (-760, 60, 40), (-900, -420, 60), (-860, 520, 56), (340, 120, 14),
        (420, -240, 18), (60, -380, 16),
        (20, 400, 17), (800, 60, 46),
    ];

    private static readonly (float x, float z, float size, float yaw)[] BOATS =
        [(-215, 62, 13, 0.9f), (-300, -130, 12, 2.2f), (-560, 120, 15, 1.6f), (240, -90, 13, 0.4f)];

    private readonly Shape shape = new(CORNERS);
    private readonly RoomStyle style;
    private readonly Shape[] bushes;
    private readonly Shape[] farBushes;
    private readonly Shape[] rocks;

    private Scenery(RoomStyle style)
    {
        this.style = style;
        // Six bushes each: the finer ones stand near the table, those with 8 cells on the islets.
        bushes = grow(12);
        farBushes = grow(8);
        // Four rocks, from the seeds 11 to 14. The islets count on this number, and on six bushes,
        // when they pick by k % 4 and k % 6.
        rocks = [.. Enumerable.Range(11, 4).Select(seed => Plants.rock(seed, Tint.of(style.growth.rockDark), Tint.of(style.growth.rockLight)))];
    }

    public static MeshData build(RoomStyle style)
    {
        var scenery = new Scenery(style);
        scenery.addTallThings();
        scenery.addLowThings();
        Landmarks.add(scenery.shape, style.landmark, GROUND);
        scenery.addIslets();
        if (style.ground.isWater)
        {
            scenery.addBoats();
        }
        scenery.addStrokes();
        return scenery.shape.toMesh();
    }

    private Shape[] grow(int cells)
    {
        (uint dark, uint light) = (style.growth.dark, style.growth.light);
        (uint, uint)[] shades =
            [(dark, light), (Tint.mix(dark, light, 0.14f), Tint.mix(light, 0xFFFFAA, 0.15f)),
                (Tint.mix(dark, 0x0A5A5A, 0.2f), Tint.mix(light, dark, 0.35f))];
        // Three pairs of shades over six seeds: bushes k and k + 3 share their colours but not
        // their seed.
        return [.. Enumerable.Range(0, 6).Select(k => Plants.bush(k + 3, Tint.of(shades[k % 3].Item1), Tint.of(shades[k % 3].Item2), cells))];
    }

    private void addTallThings()
    {
        var tall = new TallThings(style, bushes);
        // Anything but a palm gets half the height at the sides, so 62 becomes 31 for a fir.
        float aside = style.tall == TallThing.PALM ? 1 : 0.5f;
        int seed = 1;
        foreach ((float x, float z, float height, float yaw, float lean) in TALL)
        {
            tall.add(shape, new Vector3(x, GROUND, z), height, yaw, lean, seed++);
        }
        foreach ((float x, float z, float height, float yaw, float lean) in ASIDE)
        {
            tall.add(shape, new Vector3(x, GROUND, z), height * aside, yaw, lean, seed++);
        }
    }

    private void addLowThings()
    {
        // One sequence runs through all tufts, so adding or removing one changes those that
        // follow.
        var random = new Random(5);
        for (int k = 0; k < BUSHES.Length; k++)
        {
            shape.add(bushes[k % bushes.Length], Place.at(BUSHES[k].x, GROUND, BUSHES[k].z, BUSHES[k].size, k * 1.3f));
        }
        for (int k = 0; k < ROCKS.Length; k++)
        {
            shape.add(rocks[k % rocks.Length], Place.at(ROCKS[k].x, GROUND, ROCKS[k].z, ROCKS[k].size, k * 1.7f));
        }
        for (int k = 0; k < TUFTS.Length; k++)
        {
            Color light = Tint.of(Tint.mix(style.growth.light, 0xF4FF9A, k % 2 * 0.25f), 0.1f);
            Plants.tuft(shape, new Vector3(TUFTS[k].x, GROUND, TUFTS[k].z), 9 + k % 3 * 2, random, Tint.of(style.growth.dark, 0.1f), light);
        }
        for (int k = 0; k < 40; k++)
        {
            // The integer division puts flowers in pairs with the same x, one on either side, from
            // -95 to 64.6 in steps of 8.4.
            float x = -95 + k / 2 * 8.4f;
            // The distance to the side swings between 60 and 86, and from k = 16 on, where x
            // passes -30, another 14 keeps flowers further from the table. For k = 2, x is -86.6
            // and z is -(60 + 0.87 * 26), about -82.7.
            float z = (k % 2 == 0 ? -1 : 1) * (60 + MathF.Abs(MathF.Sin(k * 2.1f)) * 26 + (x > -30 ? 14 : 0));
            // The style needs at least one flower colour, or the remainder divides by zero.
            uint color = style.growth.flowers[k % style.growth.flowers.Length];
            Plants.flower(shape, new Vector3(x, GROUND + 1.5f + k % 3, z), 1.5f + k % 3 * 0.3f, Tint.of(color, 0.1f));
        }
    }

    private void addIslets()
    {
        var tall = new TallThings(style, farBushes);
        for (int k = 0; k < ISLETS.Length; k++)
        {
            (float x, float z, float size) = ISLETS[k];
            // The disc has its height in its own outline already, so it is placed at y = 0, while
            // everything else on the islet is placed at GROUND.
            shape.add(Turned.disc(18, size * 2.6f, GROUND + 0.8f, 2, 1, Tint.of(style.ground.inner), Tint.of(style.ground.outer)), Place.at(x, 0, z));
            shape.add(farBushes[k % 6], Place.at(x, GROUND, z, size * 1.4f, k));
            shape.add(farBushes[(k + 1) % 6], Place.at(x + size, GROUND, z + size * 1.3f, size, k));
            shape.add(rocks[k % 4], Place.at(x - size * 0.4f, GROUND, z - size * 1.5f, size, k));
            // Everything scales with the islet: size 13 gives a disc of radius 33.8 and a tall
            // thing of height 65.
            tall.add(shape, new Vector3(x, GROUND, z), size * 5, k, size, k);
        }
    }

    private void addBoats()
    {
        Shape boat = Landmarks.boat();
        foreach ((float x, float z, float size, float yaw) in BOATS)
        {
            shape.add(boat, Place.at(x, GROUND, z, size, yaw));
        }
    }

    /// <summary>Short light strokes far out: waves, or tufts of grass.</summary>
    private void addStrokes()
    {
        const int pieces = 4;
        var random = new Random(7);
        Color color = style.ground.isWater ? Tint.of(0xE9FBFF) : Tint.of(style.ground.foam);
        for (int k = 0; k < 240; k++)
        {
            // The small lift keeps strokes clear of the far ground, which lies exactly at GROUND.
            Vector3 middle = Place.around(random.between(0, MathF.Tau), random.between(150, 700), GROUND + 0.25f);
            Vector3 across = Vector3.Normalize(new Vector3(middle.X, 0, middle.Z));
            // A horizontal direction at right angles to the line from the table, so strokes run
            // round the clearing. Its length is half of the stroke's, which is 10 to 26 in all.
            Vector3 along = new Vector3(-across.Z, 0, across.X) * random.between(5, 13);
            Vector3 point(int piece, float thick)
            {
                // The bend is 0 at both ends and 1 in the middle. There the edges lie 2.2 and 1.3
                // nearer to the table, a width of 0.9; at the ends they meet in a point.
                float bend = MathF.Sin(piece * MathF.PI / pieces);
                return middle + along * (piece * 2f / pieces - 1) + across * bend * (thick - 2.2f);
            }
            for (int piece = 0; piece < pieces; piece++)
            {
                shape.facet(point(piece, 0), point(piece + 1, 0), point(piece + 1, 0.9f), point(piece, 0.9f), color, Vector3.UnitY);
            }
        }
    }
}
