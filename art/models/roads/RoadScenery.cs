/*
 * Fills one big mesh with all that stands along a road: landmarks, border stones, trees, bushes,
 * rocks, flowers and far islets. The static build makes a private instance, runs its steps in a
 * fixed order and hands out only the finished shape. Tall and low things draw their places from
 * one seeded random, so a style gets the same scenery each time. The coarse version makes the same
 * draws with simpler parts, which keeps it in line with the fine one that it replaces from afar.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>What grows and stands along a road. Nothing high comes near its middle: there the camera flies.</summary>
internal sealed class RoadScenery
{
    /// <summary>About how many there are on each unit of the way.</summary>
    private const int CORNERS = 790;
    private const int COARSE_CORNERS = 260;

    /// <summary>Things grow so far behind the last stand.</summary>
    private const float GROWN_BEHIND = 60;

    private readonly bool isCoarse;

    /// <summary>Gets what nobody misses from afar.</summary>
    private readonly Shape details;

    private readonly Shape[] bushes;
    private readonly Shape[] farBushes;
    private readonly Shape[] rocks;
    private readonly TallThings tall;
    /// <summary>
    /// Shared by addTallThings and addLowThings. Both versions must take the same numbers in the
    /// same order, or things would jump when the coarse mesh takes over, so no draw may depend on
    /// isCoarse.
    /// </summary>
    private readonly Random random = new(12);

    private RoadScenery(RoadStyle style, bool isCoarse)
    {
        (this.style, this.isCoarse) = (style, isCoarse);
        shape = new Shape((int)(plan.end + GROWN_BEHIND) * (isCoarse ? COARSE_CORNERS : CORNERS));
        // When coarse, tufts and flowers go into a shape that is never added to the result. They
        // are still made, because making them takes numbers from random.
        details = isCoarse ? new Shape() : shape;
        (uint dark, uint light) = (style.room.growth.dark, style.room.growth.light);
        Shape[] grow(int cells) => [.. Enumerable.Range(0, 5).Select(k =>
            Plants.bush(k + 3, Tint.of(Tint.mix(dark, light, k * 0.07f)), Tint.of(Tint.mix(light, dark, k * 0.09f)), cells))];
        farBushes = grow(4);
        bushes = isCoarse ? farBushes : grow(8);
        // Coarse parts keep their seeds but get fewer cells, rounded down: sides(7) is 21 / 5 = 4
        // and sides(9) is 27 / 5 = 5.
        rocks = [.. Enumerable.Range(11, 4).Select(seed => Plants.rock(seed, Tint.of(style.room.growth.rockDark), Tint.of(style.room.growth.rockLight), sides(7)))];
        tall = new TallThings(style.room, [.. Enumerable.Range(1, 3).Select(seed => crown(seed, Tint.of(dark), Tint.of(light), sides(9)))], isCoarse);
    }

    public RoadStyle style { get; }
    public RoadPlan plan => style.plan;
    public Shape shape { get; }

    /// <summary>Of round things; fewer on what is only seen from afar.</summary>
    public int sides(int fine) => isCoarse ? fine * 3 / 5 : fine;

    /// <param name="isCoarse">The same things in the same places, with a third of the triangles.</param>
    public static Shape build(RoadStyle style, bool isCoarse)
    {
        var scenery = new RoadScenery(style, isCoarse);
        style.landmarks?.Invoke(scenery);
        scenery.addStones();
        // Must stay before addLowThings: swapped, each would get the other's random numbers and
        // put its things elsewhere.
        scenery.addTallThings();
        scenery.addLowThings();
        scenery.addDistance();
        return scenery.shape;
    }

    /// <summary>Puts a thing beside the road; yaw 0 has its front where the player comes from.</summary>
    public void put(Shape thing, float aside, float z, float size = 1, float yaw = 0, float roll = 0, float lift = 0) =>
        shape.add(thing, Place.at(plan.on(aside, z) + new Vector3(0, lift, 0), new Vector3(size), yaw + RoadPlan.heading(z), roll));

    /// <summary>Round stones along the way.</summary>
    private void addStones()
    {
        if (style.way.isRaceTrack || isCoarse)
        {
            return;
        }
        // A generator of its own. The coarse version has returned above, so stones drawn from the
        // shared one would make the two versions differ from here on.
        var random = new Random(5);
        for (float z = 14 - RoadPlan.BEFORE; z < plan.end + 44; z += 1.45f)
        {
            foreach (int side in new[] { -1, 1 })
            {
                float size = random.between(0.36f, 0.66f);
                Vector3 at = plan.onWay(side * (RoadPlan.WAY + random.between(-0.05f, 0.3f)), z + random.between(-0.3f, 0.3f));
                Color color = Tint.mix(Tint.of(style.way.border, 0.1f), Tint.of(style.way.otherBorder, 0.1f), random.NextSingle());
                shape.add(Solids.ball(Vector3.Zero, new Vector3(1, 0.62f, 0.85f) * size, color, 7), Place.at(at + new Vector3(0, 0.1f, 0), Vector3.One, random.between(0, 6)));
            }
        }
    }

    /// <summary>A treetop, which is seen from below too.</summary>
    private static Shape crown(int seed, Color dark, Color light, int cells)
    {
        var random = new Random(seed);
        var heap = new Blob { creaseShade = 0.5f, creaseWidth = 0.7f, pattern = (at, _) => Tint.mix(dark, light, at.Y / 1.15f) };
        // The first ball sits in the middle, 0.4 higher than an equal one of the ring; the other
        // five stand round it at 0.55, 1.1 radians apart.
        for (int k = 0; k < 6; k++)
        {
            float size = random.between(0.48f, 0.7f);
            heap.ball(Place.around(k * 1.1f, k == 0 ? 0 : 0.55f, size * 0.6f + (k == 0 ? 0.5f : 0.1f)), new Vector3(size), dark);
        }
        return heap.skin(cells, flat: true);
    }

    /// <summary>
    /// One every 17 units on alternating sides, so 34 apart on the same side. A shoulder of 30 puts
    /// them 21.6 to 30 from the middle, each with a bush 2.5 nearer to the road.
    /// </summary>
    private void addTallThings()
    {
        int seed = 1;
        for (float z = -14; z < plan.end + GROWN_BEHIND; z += 17)
        {
            int side = seed % 2 == 0 ? -1 : 1;
            float away = random.between(0.72f, 1) * plan.shoulder;
            float height = random.between(17, 25);
            Vector3 at = plan.on(side * away, z + random.between(-3, 3)) - new Vector3(0, 0.6f, 0);
            tall.add(shape, at, height, side > 0 ? random.between(-0.6f, 0.6f) : random.between(2.5f, 3.7f), height * 0.2f, seed);
            // Drawn before the test, so that a bush left out near a chest doesn't shift the
            // numbers of what follows.
            float size = random.between(1.6f, 2.7f);
            if (!isBesideChest(side, away - 2.5f, z + 3))
            {
                shape.add(bushes[seed % 5], Place.at(plan.on(side * (away - 2.5f), z + 3), new Vector3(size), seed));
            }
            seed++;
        }
    }

    private void addLowThings()
    {
        for (float z = -30; z < plan.end + GROWN_BEHIND; z += 4.4f)
        {
            foreach (int side in new[] { -1, 1 })
            {
                float away = random.between(12.5f, plan.shoulder);
                Vector3 at = plan.on(side * away, z);
                if (isBesideChest(side, away, z))
                {
                    continue;
                }
                // Of seven equally likely numbers, 0 and 1 give a bush, 2 a rock, 3 and 4 a tuft,
                // 5 and 6 a group of three flowers.
                switch (random.Next(7))
                {
                    case 0 or 1 when away > 12:
                        shape.add(bushes[random.Next(5)], Place.at(at, new Vector3(random.between(1.6f, 3)), random.between(0, 6)));
                        break;
                    case 2:
                        shape.add(rocks[random.Next(4)], Place.at(at, new Vector3(random.between(0.7f, 1.9f)), random.between(0, 6)));
                        break;
                    case 3 or 4:
                        Plants.tuft(details, at, random.between(1.3f, 2.3f), random, Tint.of(style.room.growth.dark, 0.1f), Tint.of(style.room.growth.light, 0.1f));
                        break;
                    default:
                        uint color = style.room.growth.flowers[random.Next(style.room.growth.flowers.Length)];
                        for (int k = 0; k < 3; k++)
                        {
                            Vector3 beside = plan.on(side * away + random.between(-1.4f, 1.4f), z + random.between(-1.4f, 1.4f));
                            Plants.flower(details, beside + new Vector3(0, 0.5f, 0), random.between(0.4f, 0.6f), Tint.of(color, 0.1f));
                        }
                        break;
                }
            }
        }
    }

    /// <summary>
    /// True on the side the road swings to, less than 19 from the middle, along the whole stretch
    /// whose nearest stand has a chest. Roads puts the chest on that side, 10.8 out, so bushes and
    /// low things leave it in view. Spots before the first stand or past the last count as
    /// belonging to that one.
    /// </summary>
    private bool isBesideChest(int side, float away, float z)
    {
        int stand = Math.Clamp((int)MathF.Round(z / RoadPlan.SPACING), 0, plan.stands - 1);
        return away < 19 && style.hasChest(stand) && side * RoadPlan.swing(z) > 0;
    }

    /// <summary>Islets, or hills in the mist.</summary>
    private void addDistance()
    {
        var far = new TallThings(style.room, farBushes, isCoarse: true);
        Ground ground = style.room.ground;
        // Nine spots on the half circle ahead, from 0.2 to 2.92 radians. The remainder scatters
        // their distances between 300 and 519: k = 3 gives 291 % 230 = 61, so 361 away with a size
        // of about 21.6. Farther ones are larger, or they would shrink to nothing.
        for (int k = 0; k < 9; k++)
        {
            float angle = 0.2f + k * 0.34f;
            float away = 300 + k * 97 % 230;
            float size = 9 + away * 0.035f;
            var at = new Vector3(MathF.Cos(angle) * away, RoadPlan.LOW, plan.end * 0.3f + MathF.Sin(angle) * away);
            shape.add(Turned.disc(16, size * 2.5f, 0.8f, 2, 1, Tint.of(ground.inner), Tint.of(ground.outer)), Place.at(at, Vector3.One));
            shape.add(farBushes[k % 5], Place.at(at, new Vector3(size * 1.5f), k));
            shape.add(rocks[k % 4], Place.at(at + new Vector3(size, 0, -size * 0.7f), new Vector3(size * 0.9f), k));
            far.add(shape, at, size * 4, k, size, k);
        }
    }
}
