/*
 * Adds one tall plant, coral or group of crystals to a shape that the caller owns, in the kind
 * that the room's style names. The add method chooses the builder and adjusts the height to the
 * kind; each builder then works in proportions of that height. Palms, firs and crystals are put
 * together from stumps, leaves and balls, while cactus and coral are modelled as a Blob about one
 * unit tall, skinned and then scaled. What varies follows from the seed, so the same arguments
 * give the same thing.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>Trees and what takes their place elsewhere; each stands on the ground and leans a little.</summary>
/// <param name="isCoarse">With half of the triangles, for what is only seen from afar.</param>
internal sealed class TallThings(RoomStyle style, Shape[] bushes, bool isCoarse = false)
{
    private static readonly Color BARK = Tint.of(0x9A6542);
    private static readonly Color BARK_LIGHT = Tint.of(0xC08A5C);
    private static readonly uint[] CORALS = [0xFF7FA8, 0xFF9A6A, 0xFFD06A, 0x6AE0D0, 0xE88AF0];

    private readonly Color dark = Tint.of(style.growth.dark, 0.06f);
    private readonly Color light = Tint.of(style.growth.light, 0.06f);

    /// <summary>
    /// The seed must not be negative, because it picks bushes, corals and flowers by remainder. Not
    /// every kind uses all arguments: a fir heeds neither yaw, lean nor seed, and only the palm
    /// uses lean.
    /// </summary>
    public void add(Shape shape, Vector3 at, float height, float yaw, float lean, int seed)
    {
        switch (style.tall)
        {
            case TallThing.PALM:
                palm(shape, at, height, yaw, lean, new Random(seed));
                break;
            case TallThing.FIR:
                fir(shape, at, height * 1.05f);
                break;
            case TallThing.ROUND_TREE:
                Solids.stump(shape, at, at + new Vector3(0, height * 0.5f, 0), height * 0.06f, height * 0.04f, 7, 0, BARK, BARK_LIGHT);
                // The bush is set at 0.38 of the height while the trunk goes on to 0.5, so the
                // trunk's end is hidden in the leaves.
                shape.add(bushes[seed % bushes.Length],
                    Place.at(at + new Vector3(0, height * 0.38f, 0), new Vector3(0.24f, 0.27f, 0.24f) * height, seed));
                break;
            case TallThing.CACTUS:
                cactus(shape, at, height * 0.62f, seed);
                break;
            case TallThing.CORAL:
                coral(shape, at, height, yaw, seed);
                break;
            default:
                crystals(shape, at, height * 0.6f, seed);
                break;
        }
    }

    private void palm(Shape shape, Vector3 at, float height, float yaw, float lean, Random random)
    {
        int rings = isCoarse ? 5 : 10;
        const int fronds = 9;
        float thick = height * 0.05f;
        // The sideways part grows with the square of t, so the trunk leaves the ground upright and
        // bends further up. With height 74 and lean 16 it is 4 aside at half height and 16 at the
        // top.
        Vector3 trunk(float t) => at + Place.around(yaw) * lean * t * t + Vector3.UnitY * height * t;
        for (int k = 0; k < rings; k++)
        {
            float from = k / (float)rings;
            // Rings get thinner upwards, from 1.35 to 0.675 of the thickness with ten rings, and
            // the lowest is widened by another 1.3 as a foot.
            float radius = thick * (1.35f - 0.75f * from) * (k == 0 ? 1.3f : 1);
            Color bark = Tint.mix(Tint.of(0xA86E45), Tint.of(0xD69A62), from * 0.8f + k % 2 * 0.18f);
            (Vector3 low, Vector3 high) = (trunk(from), trunk((k + 1.12f) / rings));
            Solids.stump(shape, low, high, radius, radius * 1.16f, 8, 0, bark, bark);
            // Each ring ends 1.16 times as wide as it starts and juts out over the next one; this
            // disc covers the ledge.
            shape.add(Turned.turn(8, [new(0, 0, bark.times(0.9f)), new(radius * 1.16f, 0, bark.times(0.9f))]), Matrix4x4.CreateTranslation(high));
        }
        Vector3 crown = trunk(1) + Vector3.UnitY * thick;
        for (int k = 0; k < fronds; k++)
        {
            var bend = new Plants.Bend(height * 0.62f * random.between(0.9f, 1.08f), height * random.between(0.16f, 0.3f),
                height * random.between(0.36f, 0.5f), height * 0.15f);
            // Fronds are 40 degrees apart and stray by at most 0.15 radians, less than 9 degrees,
            // so they never change places. The random numbers are drawn in a fixed order, bend
            // first and angle after it; another draw in between changes every later frond.
            Plants.leaf(shape, crown, yaw + k * MathF.Tau / fronds + random.between(-0.15f, 0.15f), bend, Tint.of(0x2E9E4F, 0.1f),
                Tint.of(0x9BD84A, 0.1f), isFrond: true, isCoarse ? 6 : 11);
        }
        // A shorter inner crown without chance, turned by 0.4 against the first.
        for (int k = 0; k < 5; k++)
        {
            var bend = new Plants.Bend(height * 0.4f, height * 0.3f, height * 0.22f, height * 0.12f);
            Plants.leaf(shape, crown, yaw + 0.4f + k * MathF.Tau / 5, bend, Tint.of(0x49B653, 0.1f), Tint.of(0xB9E65C, 0.1f), isFrond: true, isCoarse ? 5 : 8);
        }
        for (int k = 0; k < (isCoarse ? 0 : 4); k++)
        {
            shape.add(Solids.ball(crown + Place.around(k * 1.7f, 1, -0.7f) * thick * 1.5f, thick * 1.05f, Tint.of(0x8A4B2E, 0.3f), 6));
        }
    }

    private void fir(Shape shape, Vector3 at, float height)
    {
        Solids.stump(shape, at, at + new Vector3(0, height * 0.35f, 0), height * 0.06f, height * 0.035f, 7, 0, BARK, BARK_LIGHT);
        for (int tier = 0; tier < 4; tier++)
        {
            // Tiers begin at 0.16, 0.35, 0.54 and 0.73 of the height and are 0.3 tall, so each
            // covers the foot of the next by 0.11. The trunk ends at 0.35, inside the lowest tier,
            // and the top tier ends at 1.03.
            float foot = height * (0.16f + tier * 0.19f);
            float radius = height * (0.27f - tier * 0.05f);
            Solids.stump(shape, at + new Vector3(0, foot, 0), at + new Vector3(0, foot + height * 0.3f, 0), radius, radius * 0.18f, 9, tier * 0.4f,
                Tint.mix(dark, light, tier * 0.22f), Tint.mix(dark, light, tier * 0.22f + 0.35f));
        }
    }

    private void cactus(Shape shape, Vector3 at, float height, int seed)
    {
        // The part of the stem's round end that lies below 0 isn't built, since the ground is
        // there.
        var plant = new Blob { ground = 0, creaseShade = 0.5f, creaseWidth = 0.3f };
        plant.bar(Vector3.Zero, new Vector3(0, 0.9f, 0), 0.15f, 0.13f, dark, 0.05f);
        plant.both(side =>
        {
            // The arms sit at different heights: the elbow is at 0.48 on side 1 and at 0.28 on
            // side -1.
            float elbow = 0.38f + side * 0.1f;
            var bend = new Vector3(side * 0.3f, elbow + 0.05f, 0);
            plant.bar(new Vector3(0, elbow, 0), bend, 0.085f, 0.09f, dark, 0.05f);
            plant.bar(bend, new Vector3(side * 0.32f, elbow + 0.33f, 0), 0.09f, 0.08f, dark, 0.04f);
        });
        // This replaces the colours given to the bars: lighter with height, with ten stripes round
        // the stem. It has to be set before the skin is made, which is when it is read.
        plant.pattern = (point, _) => Tint.mix(dark, light, point.Y * 0.7f + 0.25f * MathF.Sin(MathF.Atan2(point.Z, point.X) * 10));
        shape.add(plant.skin(isCoarse ? 13 : 20), Place.at(at, new Vector3(height), MathF.PI / 2 + seed * 0.3f));
        Plants.flower(shape, at + new Vector3(0, height * 1.04f, 0), height * 0.05f,
            Tint.of(style.growth.flowers[seed % style.growth.flowers.Length], 0.1f));
    }

    private void coral(Shape shape, Vector3 at, float height, float yaw, int seed)
    {
        var random = new Random(seed);
        Color color = Tint.of(CORALS[seed % CORALS.Length], 0.15f);
        var tree = new Blob { ground = 0, creaseShade = 0.6f, creaseWidth = 0.3f };
        // Two levels of forks: the stem splits in three and each of those in two, which makes ten
        // bars and six round tips.
        branch(Vector3.Zero, Vector3.UnitY, 0.36f, 0.085f, 2);
        // Point heights are those of the model before scaling, so the colour runs from dark at the
        // foot to pale at the top whatever the coral's size.
        tree.pattern = (point, _) => Tint.mix(color.times(0.72f, 0.62f, 0.85f), Tint.mix(color, Color.WHITE.withOpacity(0.15f), 0.25f), point.Y);
        shape.add(tree.skin(isCoarse ? 15 : 24), Place.at(at, new Vector3(height * 0.72f), yaw));
        for (int k = 0; k < 5; k++)
        {
            float angle = k * 1.3f + seed;
            var bend = new Plants.Bend(height * 0.12f, height * (0.5f + k % 3 * 0.15f), 0, height * 0.035f);
            Plants.leaf(shape, at + Place.around(angle, height * 0.28f), angle, bend, dark, light, isFrond: false, 8);
        }

        // Calls itself with one fork less until none is left, and a ball rounds off the last bar.
        // Each level is 0.74 as long as the one before: 0.36, 0.27, 0.2. Random numbers are drawn
        // depth first, so a change to one branch reshapes those after it.
        void branch(Vector3 from, Vector3 direction, float length, float thick, int forks)
        {
            Vector3 end = from + direction * length;
            tree.bar(from, end, thick, thick * 0.8f, color, 0.05f);
            if (forks == 0)
            {
                tree.ball(end, new Vector3(thick * 1.15f), color, 0.03f);
            }
            for (int k = 0; k < (forks == 0 ? 0 : forks + 1); k++)
            {
                Vector3 aside = Place.around(k * MathF.Tau / 3 + random.NextSingle() * 2, 1, 0.1f) * 0.75f;
                branch(end, Vector3.Normalize(direction + aside), length * 0.74f, thick * 0.78f, forks - 1);
            }
        }
    }

    private static void crystals(Shape shape, Vector3 at, float height, int seed)
    {
        Color deep = Tint.of(0x7A4CC8, 0.5f);
        Color glowing = Tint.of(0xFF9A7A, 0.6f);
        for (int k = 0; k < 6; k++)
        {
            // The first crystal is full size and stands in the middle. For the others the
            // remainder mixes the sizes without repeating one: 0.53, 0.71, 0.44, 0.62 and 0.35 for
            // k = 1 to 5.
            float size = k == 0 ? 1 : 0.35f + k * 37 % 5 * 0.09f;
            Vector3 foot = at + Place.around(k * 1.05f + seed, k == 0 ? 0 : height * 0.2f);
            Vector3 shoulder = foot + new Vector3(0, height * 0.72f * size, 0);
            // Each crystal widens up to a shoulder at 0.72 of its size and then closes to a point.
            // The colour jumps from 0.45 to 0.6 at the shoulder, so that its edge shows.
            Solids.stump(shape, foot, shoulder, height * 0.09f * size, height * 0.12f * size, 6, k * 0.3f, deep, Tint.mix(deep, glowing, 0.45f));
            Solids.stump(shape, shoulder, foot + new Vector3(0, height * size, 0), height * 0.12f * size, 0, 6, k * 0.3f,
                Tint.mix(deep, glowing, 0.6f), glowing);
        }
    }
}
