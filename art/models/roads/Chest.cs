/*
 * Builds a chest as a small tree of scene objects: shade, lid, base and coins under one parent
 * that is placed beside the road. The meshes are static and shared by the chests, so what changes
 * for one chest, such as the lid's angle or whether coins show, belongs on its objects. The lid's
 * mesh has its zero point at the hinge, base and coins have theirs in the middle of the chest's
 * foot. The front, with the lock, faces -z.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>A treasure beside a level. Its lid turns round the hinge at the back; closed it isn't turned.</summary>
internal static class Chest
{
    private const float HALF_WIDTH = 2.3f;
    private const float HALF_DEPTH = 1.45f;
    private const float HEIGHT = 1.75f;
    private const float FAR = 90;

    private static readonly Color WOOD = Tint.of(0xA4602F, 0.25f);
    private static readonly Color DARK_WOOD = Tint.of(0x7A4020, 0.2f);
    private static readonly Color GOLD = Tint.of(0xFFC93C, 0.75f);
    private static readonly Color INSIDE = Tint.of(0x4A2430);

    private static readonly Mesh BASE = new("roads/chest", () =>
    {
        var chest = new Shape();
        // four walls round an open box
        wall(new Vector3(0, HEIGHT / 2, -HALF_DEPTH + 0.14f), new Vector3(HALF_WIDTH * 2, HEIGHT, 0.3f));
        wall(new Vector3(0, HEIGHT / 2, HALF_DEPTH - 0.14f), new Vector3(HALF_WIDTH * 2, HEIGHT, 0.3f));
        wall(new Vector3(-HALF_WIDTH + 0.14f, HEIGHT / 2, 0), new Vector3(0.3f, HEIGHT, HALF_DEPTH * 2));
        wall(new Vector3(HALF_WIDTH - 0.14f, HEIGHT / 2, 0), new Vector3(0.3f, HEIGHT, HALF_DEPTH * 2));
        // Fills the lower part of the hollow; its top at 0.95 is the floor seen from above, and
        // its sides end inside the walls.
        chest.add(Solids.box(new Vector3(0, 0.5f, 0), new Vector3(HALF_WIDTH * 1.9f, 0.9f, HALF_DEPTH * 1.9f), 0.05f, INSIDE));
        // The straps at 0.62 of the half width meet the lid's gold bands, which run from 0.5 to
        // 0.75.
        foreach ((float x, float z) in new[] { (-0.62f, -1f), (0.62f, -1), (-0.62f, 1), (0.62f, 1) })
        {
            chest.add(Solids.box(new Vector3(x * HALF_WIDTH, HEIGHT / 2, z * (HALF_DEPTH - 0.1f)), new Vector3(0.5f, HEIGHT + 0.08f, 0.4f), 0.08f, GOLD.times(0.95f)));
        }
        chest.add(Solids.box(new Vector3(0, 0.16f, 0), new Vector3(HALF_WIDTH * 2 + 0.14f, 0.34f, HALF_DEPTH * 2 + 0.14f), 0.1f, GOLD));
        chest.add(Solids.ball(new Vector3(0, HEIGHT - 0.28f, -HALF_DEPTH - 0.04f), new Vector3(0.42f, 0.48f, 0.16f), GOLD, 14));
        chest.add(Solids.ball(new Vector3(0, HEIGHT - 0.3f, -HALF_DEPTH - 0.19f), new Vector3(0.15f, 0.2f, 0.06f), INSIDE, 8));
        return chest.toMesh();

        void wall(Vector3 middle, Vector3 size) => chest.add(Solids.box(middle, size, 0.1f, WOOD));
    });

    private static readonly Mesh PLAIN = new("roads/chest_plain", () =>
        Solids.box(new Vector3(0, HEIGHT / 2, 0), new Vector3(HALF_WIDTH * 2, HEIGHT, HALF_DEPTH * 2), 0.1f, WOOD).toMesh());

    /// <summary>Half a barrel, from the hinge towards the player.</summary>
    private static readonly Mesh LID = new("roads/chest_lid", () =>
    {
        const int steps = 10;
        var lid = new Shape();
        // Cuts across the width, as shares of HALF_WIDTH; the second and fourth piece are the gold
        // bands, drawn 5 percent larger so that they stand out.
        float[] cuts = [-1, -0.75f, -0.5f, 0.5f, 0.75f, 1];
        for (int part = 0; part < cuts.Length - 1; part++)
        {
            bool isBand = part is 1 or 3;
            float grown = isBand ? 1.05f : 1;
            for (int k = 0; k < steps; k++)
            {
                // Walks the arch from the hinge: at size 1, step 0 is y 0, z 0, step 5 the top at
                // 1.15, -1.45, and step 10 the front edge at 0, -2.9.
                Vector3 at(float x, int step, float size) => new(x * HALF_WIDTH,
                    MathF.Sin(step * MathF.PI / steps) * 1.15f * size, -HALF_DEPTH + MathF.Cos(step * MathF.PI / steps) * HALF_DEPTH * size);
                Color color = isBand ? GOLD : k % 2 == 0 ? WOOD : Tint.mix(WOOD, DARK_WOOD, 0.35f);
                // Adding twice HALF_DEPTH cancels the shift of the arch, which leaves a direction
                // away from its axis; the 0.1 tilts it a little upwards.
                Vector3 outward = at(0, k, 1) + at(0, k + 1, 1) + new Vector3(0, 0.1f, 2 * HALF_DEPTH);
                lid.facet(at(cuts[part], k, grown), at(cuts[part + 1], k, grown), at(cuts[part + 1], k + 1, grown), at(cuts[part], k + 1, grown), color, outward);
                // The lining lies at 0.9 of the size and faces inwards, so that the open lid shows
                // an inside.
                lid.facet(
                    at(cuts[part], k, 0.9f), at(cuts[part + 1], k, 0.9f), at(cuts[part + 1], k + 1, 0.9f), at(cuts[part], k + 1, 0.9f),
                    INSIDE.times(1.5f), -outward);
            }
        }
        for (int k = 0; k < steps; k++)
        {
            foreach (int side in new[] { -1, 1 })
            {
                Vector3 at(int step) => new(side * HALF_WIDTH, MathF.Sin(step * MathF.PI / steps) * 1.15f, -HALF_DEPTH + MathF.Cos(step * MathF.PI / steps) * HALF_DEPTH);
                // Each end is a fan of triangles round the middle of its straight edge, drawn once
                // facing out and once facing in.
                lid.facet(at(k), at(k + 1), new Vector3(side * HALF_WIDTH, 0, -HALF_DEPTH), DARK_WOOD, new Vector3(side, 0, 0));
                lid.facet(at(k), at(k + 1), new Vector3(side * HALF_WIDTH, 0, -HALF_DEPTH), INSIDE.times(1.5f), new Vector3(-side, 0, 0));
            }
        }
        lid.add(Solids.box(new Vector3(0, 0.02f, -HALF_DEPTH * 2), new Vector3(HALF_WIDTH * 2 + 0.1f, 0.26f, 0.24f), 0.08f, GOLD));
        return lid.toMesh();
    });

    private static readonly Mesh COINS = new("roads/chest_coins", () =>
    {
        var random = new Random(4);
        var heap = new Shape();
        heap.add(Solids.ball(new Vector3(0, 1.2f, 0), new Vector3(HALF_WIDTH * 0.9f, 0.8f, HALF_DEPTH * 0.85f), Tint.of(0xD98A10, 0.4f), 16));
        Shape coin = Turned.disc(10, 0.4f, 0.07f, 0.16f, 0.05f, Tint.of(0xFFE27A, 0.5f), Tint.of(0xE89410, 0.6f));
        for (int k = 0; k < 90; k++)
        {
            float angle = random.between(0, MathF.Tau);
            // The root spreads the coins evenly over the disc instead of crowding them in the
            // middle. The 0.95 keeps 1 - away * away above 0; the outermost coins lie at about
            // 1.49, a coin in the middle at 2.03.
            float away = MathF.Sqrt(random.NextSingle()) * 0.95f;
            var at = new Vector3(MathF.Cos(angle) * away * HALF_WIDTH * 0.86f, 1.25f + 0.78f * MathF.Sqrt(1 - away * away), MathF.Sin(angle) * away * HALF_DEPTH * 0.8f);
            var turn = Matrix4x4.CreateFromYawPitchRoll(random.between(0, 6), random.between(-0.35f, 0.35f), random.between(-0.35f, 0.35f));
            // Tilted round its own middle first, then moved; the other order would swing the coin
            // round the heap's zero point.
            heap.add(coin, turn * Matrix4x4.CreateTranslation(at));
        }
        return heap.toMesh();
    });

    private static readonly Mesh SHADE = new("roads/chest_shade", () => Flat.glow(0.02f, Tint.of(0x2E2258), (0, 0.5f), (0.7f, 0.44f), (1, 0)).toMesh());

    public static SceneObject build(string name, SceneObject road, Vector3 at, float heading)
    {
        var chest = new SceneObject(name, road) { localPosition = at, localEuler = new Vector3(-6, heading, 0), localScale = new Vector3(0.86f) };
        new SceneObject("shade", chest) { localPosition = new Vector3(0.5f, 0.15f, 0.2f), localScale = new Vector3(3.5f, 1, 2.7f) }.show(SHADE, Look.SOFT);
        // Stands at the top of the back wall, so turning this object opens the lid round its
        // hinge.
        new SceneObject("lid", chest) { localPosition = new Vector3(0, HEIGHT, HALF_DEPTH) }.show(LID).add(new Collider(LID));
        SceneObject box = new SceneObject("base", chest).show(BASE);
        box.add(new Collider(BASE));
        box.get<MeshRenderer>()!.distant = (PLAIN, FAR);
        new SceneObject("coins", chest).show(COINS).setActive(false);
        return chest;
    }
}
