/*
 * Defines the hats, glasses, beards and other things a person can wear, each as a Wear built from
 * lists of Layer shapes. Coordinates count from the middle of the head, with y growing downwards.
 * Layer.draw swaps HAIR, SKIN and ACCENT for the wearer's own colours while painting, so one
 * shared instance suits different entries in People. Within a list the shapes are laid out from
 * back to front, so their order matters.
 */
using static art.Layer;

namespace art;

/// <summary>What ordinary people wear.</summary>
internal static class Accessories
{
    /// <summary>
    /// Drawn with a pen rather than filled, so the eyes stay visible. Bridge and arms meet the rims
    /// exactly: 18 - 15 = 3 and 18 + 15 = 33.
    /// </summary>
    public static readonly Wear GLASSES = new(inFront: [new(ball(-18, 7, 15) + ball(18, 7, 15) + "M-3 5L3 5M-33 4L-46 0M33 4L46 0", INK, 4)]);

    public static readonly Wear SHADES = new(inFront:
    [
        new("M-37 -4L-3 -4C-2 14 -10 20 -20 20C-30 20 -37 12 -37 -4ZM37 -4L3 -4C2 14 10 20 20 20C30 20 37 12 37 -4Z", INK),
        new("M-46 -3L46 -3", INK, 5), new("M-31 3L-24 12M9 3L16 12", 0x8E78A8, 4),
    ]);

    public static readonly Wear CAP = new(inFront:
    [
        new("M-54 -20C-50 -82 50 -82 54 -20C20 -34 -20 -34 -54 -20Z", ACCENT), new("M0 -66L0 -32", ACCENT + SHADED, 3),
        new("M-58 -18C-20 -38 42 -36 70 -14C42 -20 -20 -24 -58 -18Z", ACCENT + SHADED),
    ]);

    /// <summary>
    /// The pompom comes first so that the dome hides its lower part, and the fold comes last to
    /// cover the lower ends of the ribs.
    /// </summary>
    public static readonly Wear BEANIE = new(inFront:
    [
        new(ball(0, -76, 12), CREAM), new("M-54 -20C-54 -86 54 -86 54 -20Z", ACCENT),
        new("M-30 -62L-32 -36M-10 -68L-11 -38M10 -68L11 -38M30 -62L32 -36", ACCENT + SHADED, 3),
        new("M-58 -34C-20 -44 20 -44 58 -34L57 -14C20 -24 -20 -24 -57 -14Z", ACCENT + BRIGHT),
    ]);

    public static readonly Wear HEADPHONES = new(inFront:
        [new("M-56 2C-62 -88 62 -88 56 2", INK, 8), new("M-56 0L-56 16M56 0L56 16", ACCENT, 19),
        new("M-60 2L-60 12M52 2L52 12", ACCENT + BRIGHT, 4)]);

    public static readonly Wear HEADBAND = new(inFront: [new("M-51 -32C-20 -44 20 -44 51 -32L52 -19C20 -31 -20 -31 -52 -19Z", ACCENT)]);

    public static readonly Wear FLOWER = new(inFront:
    [
        new(ball(38, -58, 8) + ball(51, -50, 8) + ball(47, -36, 8) + ball(32, -36, 8) + ball(27, -49, 8), ACCENT),
        new(ball(39, -46, 6), GOLD),
    ]);

    public static readonly Wear BOW = new(inFront:
        [new("M2 -66C-8 -88 -34 -88 -32 -66C-34 -44 -8 -46 2 -66C12 -88 38 -88 36 -66C38 -44 12 -46 2 -66Z", ACCENT),
        new(ball(2, -66, 8), ACCENT + SHADED)]);

    /// <summary>
    /// The lighter oval lies 3 higher than the darker one and is flatter, which leaves a dark rim
    /// of 7 below it but only 1 above.
    /// </summary>
    public static readonly Wear STRAW_HAT = new(inFront:
    [
        new("M-40 -36C-42 -88 42 -88 40 -36Z", 0xF2CC7C), new("M-41 -46L41 -46L42 -34L-42 -34Z", ACCENT),
        new(oval(0, -30, 76, 13), 0xE5B560),
        new(oval(0, -33, 70, 9), 0xF7DA96),
    ]);

    public static readonly Wear TURBAN = new(inFront:
    [
        new("M-58 -14C-74 -62 -30 -92 2 -88C44 -92 74 -58 58 -14C34 -38 -34 -38 -58 -14Z", ACCENT),
        new("M-54 -40C-20 -64 20 -74 48 -66M-56 -26C-30 -50 20 -58 58 -46M-10 -86C10 -74 44 -50 56 -24", ACCENT + SHADED, 3.5f),
    ]);

    /// <summary>
    /// The front piece is one path with two outlines running in opposite directions. Under the
    /// non-zero fill rule the inner one becomes a hole for the face; turned the other way, it would
    /// be filled in.
    /// </summary>
    public static readonly Wear SCARF_ON_HEAD = new(
        [new("M-62 -6C-70 -88 70 -88 62 -6C64 50 70 76 86 98L-86 98C-70 76 -64 50 -62 -6Z", ACCENT + SHADED)], inFront:
        [new("M-60 0C-66 -84 66 -84 60 0C62 44 42 80 0 84C-42 80 -62 44 -60 0ZM-40 -2C-42 38 -22 52 0 52C22 52 42 38 40 -2C36 -42 -36 -42 -40 -2Z", ACCENT)]);

    public static readonly Wear EARRINGS = new(inFront: [new(ball(-49, 27, 5) + ball(49, 27, 5), GOLD)]);

    public static readonly Wear FRECKLES = new(onSkin:
        [new(ball(-30, 16, 1.8f) + ball(-24, 20, 1.8f) + ball(-33, 22, 1.8f) + ball(30, 16, 1.8f) + ball(24, 20, 1.8f) + ball(33, 22, 1.8f), SKIN + SHADED)]);

    public static readonly Wear BEARD = new(onSkin:
        [new("M-47 -6C-50 48 -26 66 0 67C26 66 50 48 47 -6C43 14 32 22 20 20C8 16 -8 16 -20 20C-32 22 -43 14 -47 -6Z", HAIR)]);

    public static readonly Wear MOUSTACHE = new(inFront:
        [new("M0 20C-7 14 -22 16 -31 29C-18 33 -6 31 0 26C6 31 18 33 31 29C22 16 7 14 0 20Z", HAIR)]);
}
