/*
 * Shapes a lion and a tiger from the same body and face. The body comes first, then the lion's
 * mane or the tiger's stripes go with a face whose ears and blending differ. Parts of the head are
 * placed relative to one fixed point, so changing it moves face, mane and ears together, but not
 * the height limits of the tiger's stripes.
 */
using System.Numerics;
using engine;

namespace art;

internal static class Cats
{
    private static readonly Vector3 HEAD = new(0, 0.78f, 0.2f);
    private static readonly Color CREAM = Tint.of(0xFFE9C4, 0.1f);
    private static readonly Color NOSE = Tint.of(0x5A2A2A, 0.6f);
    private static readonly Color MANE = Tint.of(0xB5561F, 0.1f);
    private static readonly Color STRIPE = Tint.of(0x3B2235, 0.1f);

    public static PetShape lion()
    {
        const int curls = 11;
        Color fur = Tint.of(0xF9B548, 0.12f);
        PetShape cat = body(fur, MANE);
        for (int k = 0; k < curls; k++)
        {
            (float sin, float cos) = MathF.SinCos(k * MathF.Tau / curls + 0.29f);
            cat.head.ball(HEAD + new Vector3(cos * 0.31f, sin * 0.3f - 0.01f, -0.09f), new Vector3(0.155f, 0.155f, 0.15f), MANE, 0.06f);
        }
        // Fills the ring from behind, so no gap shows between curls and head.
        cat.head.ball(HEAD + new Vector3(0, 0, -0.14f), new Vector3(0.33f, 0.33f, 0.2f), MANE, 0.05f);
        // The ears move outwards by 0.03 to stand clear of the mane, and the small blend keeps the
        // face distinct from it.
        addFace(cat, fur, 0.03f, 0.025f);
        return cat;
    }

    public static PetShape tiger()
    {
        Color fur = Tint.of(0xFF9A3C, 0.12f);
        PetShape cat = body(fur, STRIPE);
        addFace(cat, fur, 0, 0.08f);
        // Only the upper back is striped, with a stripe about every 0.23 along z. The share of |x|
        // bends the stripes alike on both flanks.
        cat.body.pattern = (at, color) => striped(color, at.Y > 0.3f && at.Z < 0.1f ? MathF.Sin(at.Z * 27 + MathF.Abs(at.X) * 6) : 0);
        cat.head.pattern = (at, color) => striped(color, headStripes(at));
        return cat;
    }

    private static PetShape body(Color fur, Color tailTip)
    {
        var cat = new PetShape { neck = new Vector3(0, 0.6f, 0.1f), rump = new Vector3(0, 0.42f, -0.36f) };
        cat.body.ball(new Vector3(0, 0.37f, -0.1f), new Vector3(0.235f, 0.25f, 0.32f), fur);
        cat.body.ball(new Vector3(0, 0.33f, 0.1f), new Vector3(0.16f, 0.2f, 0.15f), CREAM, 0.08f);
        cat.legs(0.14f, 0.13f, -0.28f, 0.085f, fur, CREAM);
        cat.tail.bar(new Vector3(0, 0.4f, -0.36f), new Vector3(0, 0.62f, -0.6f), 0.05f, 0.045f, fur, 0.05f);
        cat.tail.ball(new Vector3(0, 0.68f, -0.63f), new Vector3(0.085f, 0.1f, 0.085f), tailTip, 0.03f);
        return cat;
    }

    private static void addFace(PetShape cat, Color fur, float earsOut, float blend)
    {
        Blob head = cat.head;
        head.ball(HEAD, new Vector3(0.3f, 0.27f, 0.25f), fur, blend);
        head.both(side =>
        {
            head.ball(HEAD + new Vector3(side * (0.225f + earsOut), 0.235f + earsOut, 0.03f + earsOut), new Vector3(0.1f, 0.1f, 0.07f), fur, 0.02f);
            // The inner ear is smaller but sits 0.045 further forward, so it shows as a cream
            // patch inside the fur.
            head.ball(HEAD + new Vector3(side * (0.225f + earsOut), 0.232f + earsOut, 0.075f + earsOut),
                new Vector3(0.055f, 0.055f, 0.045f), CREAM, 0.015f);
        });
        head.both(side => head.ball(HEAD + new Vector3(side * 0.075f, -0.105f, 0.215f), new Vector3(0.1f, 0.08f, 0.085f), CREAM, 0.04f));
        cat.headExtras.add(Solids.ball(HEAD + new Vector3(0, -0.035f, 0.29f), new Vector3(0.05f, 0.036f, 0.035f), NOSE, 8));
        cat.addEyes(HEAD, new Vector3(0.42f, 0.16f, 0.9f), 0.045f);
    }

    private static float headStripes(Vector3 at)
    {
        float aside = MathF.Abs(at.X);
        if (at.Y > 0.9f && aside < 0.16f)
        {
            // Gives three stripes on the forehead, at x = -0.1, 0 and 0.1: there the strength is
            // 1.2, and halfway between, at 0.05, it is -0.5.
            return 1.2f - MathF.Min(aside, MathF.Abs(aside - 0.1f)) * 34;
        }
        // The cheeks get level stripes about 0.14 apart; the rest of the face gets none.
        return aside > 0.2f && at.Y < 0.88f ? MathF.Sin(at.Y * 44) : 0;
    }

    /// <summary>
    /// Cream keeps its colour because of its high blue, so muzzle and inner ears stay plain. For
    /// other fur the share of stripe passes 0 at strength 0.42 and 1 at 0.62, which gives a narrow
    /// soft edge.
    /// </summary>
    private static Color striped(Color color, float strength) =>
        color.g < 0.5f || color.b > 0.5f ? color : Tint.mix(color, STRIPE, (strength - 0.42f) * 5);
}
