/*
 * Shapes a crocodile pet from blended balls and bars for body, tail and head, with nostrils, teeth
 * and eyes as extras on the head. Parts of the head are placed relative to one point and mirrored
 * by side. The tail starts at the rump, so the two positions belong together.
 */
using System.Numerics;
using engine;

namespace art;

internal static class Crocodile
{
    private static readonly Vector3 HEAD = new(0, 0.6f, 0.14f);
    private static readonly Color SKIN = Tint.of(0x58C26B, 0.2f);
    private static readonly Color PALE = Tint.of(0xF3EBA9, 0.1f);
    private static readonly Color DARK = Tint.of(0x2F8F52, 0.1f);
    private static readonly Color TOOTH = Tint.of(0xFFFFFF, 0.4f);

    public static PetShape build()
    {
        var pet = new PetShape { neck = new Vector3(0, 0.5f, 0), rump = new Vector3(0, 0.3f, -0.42f) };
        pet.body.ball(new Vector3(0, 0.34f, -0.14f), new Vector3(0.25f, 0.23f, 0.35f), SKIN);
        pet.body.ball(new Vector3(0, 0.3f, 0.06f), new Vector3(0.18f, 0.2f, 0.2f), PALE, 0.08f);
        pet.legs(0.18f, 0.08f, -0.3f, 0.085f, SKIN, DARK);
        for (int k = 1; k < 5; k++)
        {
            // Four ridges run down the back, falling with the square of k to follow its curve:
            // heights 0.537, 0.498, 0.433 and 0.342.
            pet.body.ball(new Vector3(0, 0.55f - k * k * 0.013f, -k * 0.13f), new Vector3(0.045f, 0.07f, 0.06f), DARK, 0.02f);
        }
        pet.tail.bar(new Vector3(0, 0.3f, -0.42f), new Vector3(0.08f, 0.18f, -0.72f), 0.15f, 0.09f, SKIN, 0.08f);
        // Starts where the first bar ends and with the same thickness of 0.09, so the tail bends
        // without a step. Change both together.
        pet.tail.bar(new Vector3(0.08f, 0.18f, -0.72f), new Vector3(0.24f, 0.13f, -0.9f), 0.09f, 0.05f, SKIN, 0.05f);

        Blob head = pet.head;
        head.ball(HEAD, new Vector3(0.24f, 0.2f, 0.21f), SKIN, 0.08f);
        // The pale lower jaw reaches up to -0.07 and the upper one down to -0.113, so they overlap
        // and the mouth is closed.
        head.ball(HEAD + new Vector3(0, -0.13f, 0.27f), new Vector3(0.185f, 0.06f, 0.27f), PALE, 0.03f);
        head.ball(HEAD + new Vector3(0, -0.035f, 0.28f), new Vector3(0.2f, 0.078f, 0.29f), SKIN, 0.02f);
        head.ball(HEAD + new Vector3(0, 0, 0.5f), new Vector3(0.12f, 0.07f, 0.08f), SKIN, 0.05f);
        head.both(side => head.ball(HEAD + new Vector3(side * 0.12f, 0.18f, 0.05f), new Vector3(0.09f, 0.09f, 0.08f), SKIN, 0.03f));
        foreach (int side in new[] { -1, 1 })
        {
            pet.headExtras.add(Solids.ball(HEAD + new Vector3(side * 0.055f, 0.065f, 0.53f), new Vector3(0.026f, 0.02f, 0.026f), DARK, 6));
            for (int k = 0; k < 3; k++)
            {
                // The teeth cover the line where the jaws meet. They move inwards as the snout
                // narrows: x is 0.17, 0.158 and 0.122 from back to front.
                pet.headExtras.add(Solids.ball(
                    HEAD + new Vector3(side * (0.17f - k * k * 0.012f), -0.095f, 0.26f + k * 0.1f), new Vector3(0.022f, 0.04f, 0.022f), TOOTH, 6));
            }
        }
        // The eyes sit in the two bumps on top of the head, so moving the bumps means moving this
        // point too.
        pet.addEyes(HEAD + new Vector3(0.12f, 0.15f, 0.03f), new Vector3(0.25f, 0.25f, 1), 0.05f);
        return pet;
    }
}
