/*
 * Shapes the giraffe and paints its patches. build fills the blobs of a PetShape and hands patched
 * to body and head as their pattern; patched turns a point and its colour into the final colour,
 * and scatter gives each cell of space its own fixed point. Tail, horns and eyes get no pattern.
 */
using System.Numerics;
using engine;

namespace art;

internal static class Giraffe
{
    private const float PATCHES_PER_UNIT = 7.2f;
    private static readonly Vector3 HEAD = new(0, 1.16f, 0.24f);
    private static readonly Color COAT = Tint.of(0xFFC94D, 0.12f);
    private static readonly Color CREAM = Tint.of(0xFFEFC8, 0.1f);
    private static readonly Color PATCH = Tint.of(0xC06A2B, 0.1f);
    private static readonly Color HOOF = Tint.of(0x8A4B2A, 0.2f);

    public static PetShape build()
    {
        var pet = new PetShape { neck = new Vector3(0, 0.55f, 0.08f), rump = new Vector3(0, 0.55f, -0.32f) };
        pet.body.ball(new Vector3(0, 0.47f, -0.1f), new Vector3(0.2f, 0.2f, 0.28f), COAT);
        pet.legs(0.11f, 0.07f, -0.26f, 0.07f, COAT, HOOF);
        pet.tail.bar(new Vector3(0, 0.55f, -0.32f), new Vector3(0, 0.33f, -0.42f), 0.03f, 0.03f, COAT, 0.04f);
        pet.tail.ball(new Vector3(0, 0.3f, -0.43f), new Vector3(0.05f, 0.07f, 0.05f), PATCH, 0.02f);

        Blob head = pet.head;
        // The long neck belongs to the head's blob and starts inside the body, so it swings along
        // when the head nods.
        head.bar(new Vector3(0, 0.5f, 0.04f), HEAD + new Vector3(0, -0.05f, -0.05f), 0.15f, 0.095f, COAT);
        head.ball(HEAD, new Vector3(0.17f, 0.16f, 0.18f), COAT, 0.06f);
        head.ball(HEAD + new Vector3(0, -0.05f, 0.17f), new Vector3(0.125f, 0.1f, 0.12f), CREAM, 0.05f);
        head.both(side => head.ball(HEAD + new Vector3(side * 0.21f, 0.07f, -0.05f), new Vector3(0.1f, 0.055f, 0.045f), COAT, 0.03f,
            roll: side * 20));
        foreach (int side in new[] { -1, 1 })
        {
            // too thin for the skin's cells
            pet.headExtras.add(Solids.ball(HEAD + new Vector3(side * 0.083f, 0.19f, -0.045f), new Vector3(0.026f, 0.1f, 0.026f), COAT, 6));
            pet.headExtras.add(Solids.ball(HEAD + new Vector3(side * 0.09f, 0.28f, -0.05f), 0.045f, PATCH, 8));
        }
        pet.body.pattern = pet.head.pattern = patched;
        pet.addEyes(HEAD, new Vector3(0.62f, 0.22f, 0.9f), 0.042f);
        return pet;
    }

    /// <summary>Patches round scattered points, with light seams where two are equally near.</summary>
    private static Color patched(Vector3 at, Color color)
    {
        // Lets only the coat through: cream is too blue, patch and hoof have too little red, and
        // the top of the head and the lowest part of the feet stay plain.
        if (color.b > 0.55f || color.r < 0.8f || at.Y is > 1.06f or < 0.16f)
        {
            return color;
        }
        Vector3 place = at * PATCHES_PER_UNIT;
        (float nearest, float second) = (9, 9);
        // Visits the cell of the point and its neighbours, from -1 to 1 on each axis; cell 14
        // gives (1, 0, 0).
        for (int cell = 0; cell < 27; cell++)
        {
            var corner = new Vector3(MathF.Floor(place.X) + cell % 3 - 1, MathF.Floor(place.Y) + cell / 3 % 3 - 1,
                MathF.Floor(place.Z) + cell / 9 - 1);
            float distance = (corner + new Vector3(scatter(corner, 1), scatter(corner, 2), scatter(corner, 3)) - place).Length();
            (nearest, second) = (MathF.Min(nearest, distance), MathF.Min(second, MathF.Max(nearest, distance)));
        }
        // The share is 0 where the two distances differ by 0.16 and reaches 1 at about 0.3.
        return Tint.mix(color, PATCH, (second - nearest - 0.16f) * 7);
    }

    private static float scatter(Vector3 corner, float salt)
    {
        // The same corner and salt must give the same number, from 0 up to 1, because neighbouring
        // points ask for the same cell.
        float noise = MathF.Sin(corner.X * 12.9f + corner.Y * 78.2f + corner.Z * 37.7f + salt) * 43758.5f;
        return noise - MathF.Floor(noise);
    }
}
