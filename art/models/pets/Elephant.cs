/*
 * Shapes the elephant from soft blobs for body, head and tail, all in the space of the whole pet.
 * The eyes come last, because they are placed on the head's surface as it is by then. Pets calls
 * build once for the plan and again for each mesh, so it must give the same numbers every time.
 */
using System.Numerics;
using engine;

namespace art;

internal static class Elephant
{
    private static readonly Vector3 HEAD = new(0, 0.78f, 0.16f);
    private static readonly Color SKIN = Tint.of(0x8FA9D8, 0.12f);
    private static readonly Color PALE = Tint.of(0xB9CBEF, 0.1f);
    private static readonly Color PINK = Tint.of(0xF5B5C4, 0.05f);
    private static readonly Color TUSK = Tint.of(0xFFF8E9, 0.5f);

    public static PetShape build()
    {
        var pet = new PetShape { neck = new Vector3(0, 0.62f, 0.04f), rump = new Vector3(0, 0.5f, -0.45f) };
        pet.body.ball(new Vector3(0, 0.43f, -0.14f), new Vector3(0.29f, 0.29f, 0.35f), SKIN);
        pet.legs(0.17f, 0.1f, -0.32f, 0.105f, SKIN, PALE);
        pet.tail.bar(new Vector3(0, 0.5f, -0.43f), new Vector3(0, 0.3f, -0.55f), 0.035f, 0.03f, SKIN, 0.04f);

        Blob head = pet.head;
        head.ball(HEAD, new Vector3(0.29f, 0.28f, 0.25f), SKIN);
        head.both(side =>
        {
            head.ball(HEAD + new Vector3(side * 0.38f, 0.03f, -0.05f), new Vector3(0.235f, 0.26f, 0.08f), SKIN, 0.04f, yaw: side * -22);
            head.ball(HEAD + new Vector3(side * 0.392f, 0.02f, 0.012f), new Vector3(0.165f, 0.185f, 0.06f), PINK, 0.02f, yaw: side * -22);
        });
        // Each further bar of the trunk starts at the point and radius where the last one ended,
        // so change these in pairs.
        head.bar(HEAD + new Vector3(0, -0.05f, 0.2f), HEAD + new Vector3(0, -0.26f, 0.36f), 0.1f, 0.078f, SKIN, 0.08f);
        head.bar(HEAD + new Vector3(0, -0.26f, 0.36f), HEAD + new Vector3(0, -0.25f, 0.52f), 0.078f, 0.068f, SKIN, 0.05f);
        head.bar(HEAD + new Vector3(0, -0.25f, 0.52f), HEAD + new Vector3(0, -0.1f, 0.62f), 0.068f, 0.066f, SKIN, 0.05f);
        foreach (int side in new[] { -1, 1 })
        {
            // Made round zero, because the rotation must come before the move: 0.5 radians, about
            // 29 degrees, tips the front end down round the tusk's own middle.
            pet.headExtras.add(Solids.ball(Vector3.Zero, new Vector3(0.03f, 0.03f, 0.1f), TUSK, 8),
                Matrix4x4.CreateRotationX(0.5f) * Matrix4x4.CreateTranslation(HEAD + new Vector3(side * 0.135f, -0.17f, 0.27f)));
        }
        pet.addEyes(HEAD, new Vector3(0.47f, 0.08f, 0.9f), 0.045f);
        return pet;
    }
}
