/*
 * Shapes the hippo from soft blobs for body, head and tail, adds hard nostrils as extras, and
 * places the eyes once the head is complete.
 */
using System.Numerics;
using engine;

namespace art;

internal static class Hippo
{
    private static readonly Vector3 HEAD = new(0, 0.7f, 0.16f);
    private static readonly Color SKIN = Tint.of(0xB58BD0, 0.15f);
    private static readonly Color PALE = Tint.of(0xE3C2EE, 0.1f);
    private static readonly Color DARK = Tint.of(0x7D4C99, 0.1f);

    public static PetShape build()
    {
        var pet = new PetShape { neck = new Vector3(0, 0.56f, 0.02f), rump = new Vector3(0, 0.45f, -0.47f) };
        pet.body.ball(new Vector3(0, 0.4f, -0.14f), new Vector3(0.31f, 0.29f, 0.37f), SKIN);
        // Reaches about 0.03 further forward than the body, so the pale colour shows as a chest.
        pet.body.ball(new Vector3(0, 0.33f, 0.06f), new Vector3(0.22f, 0.2f, 0.2f), PALE);
        pet.legs(0.18f, 0.1f, -0.32f, 0.1f, SKIN, PALE);
        pet.tail.bar(new Vector3(0, 0.46f, -0.46f), new Vector3(0, 0.36f, -0.57f), 0.04f, 0.032f, SKIN, 0.03f);

        Blob head = pet.head;
        head.ball(HEAD, new Vector3(0.26f, 0.25f, 0.24f), SKIN, 0.08f);
        head.ball(HEAD + new Vector3(0, -0.1f, 0.24f), new Vector3(0.27f, 0.19f, 0.2f), PALE, 0.06f);
        head.both(side => head.ball(HEAD + new Vector3(side * 0.19f, 0.24f, -0.03f), new Vector3(0.075f, 0.08f, 0.055f), SKIN, 0.03f));
        foreach (int side in new[] { -1, 1 })
        {
            // The muzzle's surface lies near 0.38 in front of HEAD at this height, so the
            // nostrils, centred at 0.395, are about half sunk into it.
            pet.headExtras.add(Solids.ball(HEAD + new Vector3(side * 0.1f, 0.015f, 0.395f), new Vector3(0.034f, 0.026f, 0.03f), DARK, 8));
        }
        pet.addEyes(HEAD, new Vector3(0.4f, 0.34f, 0.9f), 0.045f);
        return pet;
    }
}
