/*
 * Defines the hairstyles as Wear values painted in the wearer's hair colour, which Layer.draw
 * fills in. Hair that hangs or puffs out behind the head goes in the first list, and the part over
 * the forehead goes in inFront. Styles with only a front part are built by the helper front. The
 * outlines are centred on the head like those of Accessories and Costumes, so they can be combined
 * in People.
 */
using static art.Layer;

namespace art;

internal static class Hair
{
    /// <summary>
    /// The outline runs over the top of the head and back along the hairline, so the second half of
    /// the path decides how much forehead shows.
    /// </summary>
    public static readonly Wear SHORT = front(
        "M-54 2C-62 -64 -20 -80 12 -74C46 -76 62 -40 54 2C48 -14 44 -26 36 -32C14 -22 -14 -24 -32 -34C-42 -26 -48 -14 -54 2Z");

    public static readonly Wear QUIFF = front(
        "M-53 0C-58 -26 -54 -46 -42 -56C-34 -84 26 -96 50 -72C64 -58 58 -22 53 0C49 -12 46 -22 42 -31C20 -36 -8 -32 -34 -40C-44 -28 -49 -14 -53 0Z");

    public static readonly Wear SPIKES = front(
        "M-54 2C-59 -14 -59 -26 -55 -38L-66 -50L-48 -55L-46 -75L-26 -67L-12 -88L6 -71L26 -85L32 -66L53 -68L49 -50L64 -41L55 -30C58 -18 57 -8 54 2C48 -14 44 -24 36 -32C14 -26 -14 -26 -34 -33C-44 -24 -48 -14 -54 2Z");

    public static readonly Wear FRINGE = front(
        "M-54 4C-64 -80 64 -80 54 4C50 -4 50 -12 48 -19C32 -14 18 -25 4 -19C-10 -13 -28 -19 -48 -16C-50 -10 -50 -4 -54 4Z");

    public static readonly Wear CURLS = new(
        [new(ball(-42, -40, 24) + ball(-16, -60, 25) + ball(18, -61, 26) + ball(44, -40, 24) + ball(-55, -12, 18) + ball(55, -12, 18), HAIR)],
        inFront: [new(ball(-32, -40, 15) + ball(-11, -48, 16) + ball(12, -49, 16) + ball(33, -40, 15), HAIR)]);

    /// <summary>
    /// The oval reaches from -84 down to 48 and would hide the face if it were in front; the front
    /// piece adds only the hairline.
    /// </summary>
    public static readonly Wear AFRO = new(
        [new(oval(0, -18, 74, 66), HAIR)], inFront: [new("M-50 -4C-56 -66 56 -66 50 -4C46 -26 30 -38 0 -38C-30 -38 -46 -26 -50 -4Z", HAIR)]);

    /// <summary>
    /// The back is shaded so that it stands apart from the front hair, which has the same base
    /// colour.
    /// </summary>
    public static readonly Wear LONG = new(
        [new("M-58 -10C-70 60 -60 84 -46 94L46 94C60 84 70 60 58 -10Z", HAIR + SHADED)], inFront:
        [new("M-54 16C-64 -66 -10 -78 6 -72C46 -76 64 -30 54 16C50 -6 44 -22 28 -38C8 -20 -30 -14 -44 -18C-50 -8 -52 6 -54 16Z", HAIR)]);

    public static readonly Wear WAVES = new(
        [new("M-56 -12C-74 8 -56 22 -68 42C-78 62 -60 76 -52 96L52 96C60 76 78 62 68 42C56 22 74 8 56 -12Z", HAIR + SHADED)], inFront:
        [new("M-55 18C-66 -66 -12 -80 0 -72C12 -80 66 -66 55 18C50 -8 38 -30 0 -45C-38 -30 -50 -8 -55 18Z", HAIR)]);

    public static readonly Wear BOB = new(
        [new("M-60 -14C-66 -80 66 -80 60 -14L60 36C54 52 40 50 34 42L-34 42C-40 50 -54 52 -60 36Z", HAIR + SHADED)], inFront:
        [new("M-53 14C-64 -76 64 -76 53 14C52 -6 49 -16 45 -24C20 -18 -20 -18 -45 -24C-49 -16 -52 -6 -53 14Z", HAIR)]);

    /// <summary>
    /// The hair tie is in ACCENT, so whoever wears this needs an accent colour; the same goes for
    /// PLAITS.
    /// </summary>
    public static readonly Wear PONYTAIL = new(
        [new("M30 -58C78 -86 98 -24 78 34C70 48 58 38 62 20C66 -8 54 -22 34 -34Z", HAIR + SHADED)], inFront:
        [
            new("M-52 4C-60 -66 -14 -80 8 -74C48 -76 60 -34 52 4C50 -12 46 -24 38 -34C8 -28 -26 -22 -42 -30C-48 -18 -50 -8 -52 4Z", HAIR),
            new(ball(44, -58, 9), ACCENT),
        ]);

    public static readonly Wear BUNS = new(
        [new(ball(-48, -54, 22) + ball(48, -54, 22), HAIR)], inFront:
        [new("M-50 -4C-56 -66 56 -66 50 -4C44 -26 30 -36 0 -36C-30 -36 -44 -26 -50 -4Z", HAIR)]);

    /// <summary>
    /// The balls shrink downwards and their centres are closer than their radii combined, 20
    /// against 13 + 12, so they join into one plait. The front piece is the same path as in WAVES.
    /// </summary>
    public static readonly Wear PLAITS = new(
        [
            new(ball(-56, 24, 13) + ball(-60, 44, 12) + ball(-62, 62, 10) + ball(56, 24, 13) + ball(60, 44, 12) + ball(62, 62, 10), HAIR),
            new(ball(-62, 76, 8) + ball(62, 76, 8), ACCENT),
        ], inFront: [new("M-55 18C-66 -66 -12 -80 0 -72C12 -80 66 -66 55 18C50 -8 38 -30 0 -45C-38 -30 -50 -8 -55 18Z", HAIR)]);

    /// <summary>
    /// There is no front part, so the top of the head stays bare and hair shows only where it
    /// sticks out at the sides.
    /// </summary>
    public static readonly Wear THIN = new(
        [new("M-56 -20C-60 0 -56 14 -48 18L48 18C56 14 60 0 56 -20Z", HAIR)]);

    private static Wear front(string path) => new(inFront: [new(path, HAIR)]);
}
