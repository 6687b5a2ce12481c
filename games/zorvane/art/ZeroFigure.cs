/*
 * Makes the mascot as a solid toy with a soft shadow. outline gives the rings of the body from top
 * to bottom, TOY turns them into a solid and sets the balls of feet, eyes and mouth on it, and
 * build hangs both meshes under one object. Only the toy is tilted, so the shadow stays flat.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>The mascot as a toy that watches beside the board. It looks along z and stands at 0.</summary>
internal static class ZeroFigure
{
    private const float RADIUS = 5.6f;
    private const float HEIGHT = 15.5f;
    private const float FLAT = 0.74f;
    private const float LEAN = 24;

    private static readonly Color GOLD = Tint.of(0xEDAE2C, 0.35f);
    private static readonly Color ORANGE = Tint.of(0xE8690F, 0.35f);

    private static readonly Mesh TOY = new("zorvane/zero", () =>
    {
        // Only the body is flattened, to about 4.1 in front of its axis. The balls added later
        // keep their own measures and have to reach beyond that to be seen.
        Shape toy = new Shape().add(Turned.turn(40, [.. outline()]), Matrix4x4.CreateScale(1, 1, FLAT));
        void ball(float x, float y, float z, float width, float height, float depth, uint color, float gloss = 0.6f) =>
            toy.add(Solids.ball(new Vector3(x, y, z), new Vector3(width, height, depth), Tint.of(color, gloss), 20));
        foreach (int side in new[] { -1, 1 })
        {
            ball(side * 2.5f, 0.9f, 0.9f, 2.1f, 1.2f, 2.6f, 0xC9550A, 0.3f);
            ball(side * 1.85f, 12.1f, 3.1f, 1.95f, 2, 1.5f, 0xE8E8EC);
        }
        // x runs to the onlooker's left
        ball(1.45f, 11.6f, 4.15f, 0.92f, 0.95f, 0.6f, 0x24123A, 0.9f);
        ball(-1.6f, 12.7f, 4.1f, 0.92f, 0.95f, 0.6f, 0x24123A, 0.9f);
        // The hole of the mouth comes forward to 4.4. The tongue reaches 4.65 and the teeth 4.47,
        // so both stand out of it.
        ball(0, 6, 3.25f, 2.75f, 3.3f, 1.15f, 0x5A1030, 0.2f);
        ball(0, 4.4f, 3.75f, 1.9f, 1.5f, 0.9f, 0xE8647C, 0.4f);
        ball(0, 8.5f, 3.85f, 1.8f, 0.72f, 0.62f, 0xE8E8EC, 0.5f);
        return toy.toMesh();
    });

    private static readonly Mesh SHADOW = new("zorvane/zero_shadow",
        () => Flat.glow(0.08f, Tint.of(0x051A33), (0, 0.5f), (4.5f, 0.42f), (8, 0)).toMesh());

    public static SceneObject build()
    {
        var zero = new SceneObject("zero");
        // seen from above, it leans back and looks up
        new SceneObject("toy", zero) { localEuler = new Vector3(-LEAN, 0, 0) }.show(TOY);
        new SceneObject("shadow", zero) { localPosition = new Vector3(0.5f, 0, -2) }.show(SHADOW, Look.SOFT);
        return zero;
    }

    private static IEnumerable<Rim> outline()
    {
        const int steps = 12;
        // Steps 12 and 13 share the angle of 90 degrees, the first at height 9.9, the second at
        // 6.2, and between them the side is straight. The upper half circle starts at 15.5 and the
        // lower one ends at 0.6.
        for (int k = 0; k <= steps * 2 + 1; k++)
        {
            bool isUpper = k <= steps;
            (float sin, float cos) = MathF.SinCos((isUpper ? k : k - 1) * MathF.PI / 2 / steps);
            float height = (isUpper ? HEIGHT - RADIUS : RADIUS + 0.6f) + RADIUS * cos;
            // The share of gold is 0 at height 3 and 1 at 12.5.
            yield return new Rim(RADIUS * sin, height, Tint.mix(ORANGE, GOLD, (height - 3) / (HEIGHT - 6)));
        }
    }
}
