/*
 * Defines the costumes that turn a plain figure into a character, as Wear values built from Layer
 * shapes around the middle of the head. A costume can split its shapes over several lists: the
 * first holds what belongs behind the head, such as horns, ears and plumes, and inFront holds what
 * covers it. Within a list, later shapes are meant to cover earlier ones. Shapes in HAIR, SKIN or
 * ACCENT take the wearer's colours in Layer.draw, while the others look the same on everybody. The
 * instances are built once and shared by the people who wear them.
 */
using static art.Layer;

namespace art;

/// <summary>What makes an ordinary person a pirate or a queen.</summary>
internal static class Costumes
{
    private const uint DARK_GOLD = 0xC07A10;
    private const uint STEEL = 0xB9C6DA;
    private const uint DARK_STEEL = 0x7A88A4;
    /// <summary>
    /// Private to this class, so People, which imports these costumes by name, keeps using its own
    /// and slightly different RED.
    /// </summary>
    private const uint RED = 0xE5394F;
    private const uint LEAF = 0x3DAA57;

    /// <summary>
    /// The green band lies below, then the flowers, and the gold hearts come last because flower
    /// leaves its middle open.
    /// </summary>
    public static readonly Wear WREATH = new(inFront:
    [
        new("M-52 -26C-28 -48 28 -48 52 -26", LEAF, 8), new(flower(-42, -36) + flower(0, -47) + flower(42, -36), 0xFF8FB8),
        new(flower(-21, -45) + flower(21, -45), CREAM),
        new(ball(-42, -36, 3.5f) + ball(0, -47, 3.5f) + ball(42, -36, 3.5f) + ball(-21, -45, 3.5f) + ball(21, -45, 3.5f), GOLD),
    ]);

    /// <summary>
    /// All three lists are used here. The antenna's stem belongs to the first and its red ball to
    /// the last, where the ball, reaching from -87 to -67, hides the stem's end at -72.
    /// </summary>
    public static readonly Wear ROBOT = new(
        [new("M-58 -8L-58 18M58 -8L58 18", DARK_STEEL, 16), new("M0 -40L0 -72", DARK_STEEL, 6)],
        [new("M-46 -18L46 -18", DARK_STEEL, 3), new(ball(-36, -27, 3) + ball(36, -27, 3) + ball(-38, 32, 3) + ball(38, 32, 3), DARK_STEEL)],
        [new(ball(0, -77, 10), RED), new(ball(-3, -80, 3), CREAM)]);

    /// <summary>
    /// The gold band appears twice on purpose: the brim, spanning -40 to -18 in the middle, covers
    /// the first one, so a second is laid over the brim.
    /// </summary>
    public static readonly Wear POINTED_HAT = new(inFront:
    [
        new("M-44 -32C-30 -56 -18 -84 14 -98C12 -84 28 -58 44 -32Z", ACCENT),
        new("M-43 -40C-20 -50 20 -50 43 -40L46 -28C20 -38 -20 -38 -46 -28Z", GOLD),
        new(oval(0, -29, 78, 11), ACCENT + SHADED), new("M-45 -37C-20 -46 20 -46 45 -37L47 -29C20 -38 -20 -38 -47 -29Z", GOLD),
    ]);

    /// <summary>
    /// The upper edge follows that of BEARD almost exactly, so it leaves the same room round the
    /// mouth; only the lower end differs, reaching 98 instead of 67.
    /// </summary>
    public static readonly Wear LONG_BEARD = new(onSkin:
        [new("M-47 -8C-54 50 -38 76 0 98C38 76 54 50 47 -8C43 14 32 22 20 20C8 16 -8 16 -20 20C-32 22 -43 14 -47 -8Z", HAIR)]);

    /// <summary>
    /// The horns go in the first list so that their roots disappear under the steel dome.
    /// </summary>
    public static readonly Wear HORNED_HELMET = new(
        [new("M-40 -36C-70 -36 -86 -56 -76 -88C-66 -70 -54 -62 -36 -58ZM40 -36C70 -36 86 -56 76 -88C66 -70 54 -62 36 -58Z", CREAM)], inFront:
        [
            new("M-54 -14C-56 -80 56 -80 54 -14C30 -26 -30 -26 -54 -14Z", STEEL),
            new("M-56 -26C-30 -38 30 -38 56 -26L55 -10C30 -22 -30 -22 -55 -10Z", GOLD),
            new("M0 -64L0 -34", DARK_STEEL, 8), new(ball(-38, -21, 3) + ball(38, -21, 3) + ball(0, -27, 3), DARK_GOLD),
        ]);

    public static readonly Wear SHELL_TIARA = new(inFront:
    [
        new("M-46 -34C-20 -48 20 -48 46 -34", GOLD, 5), new("M0 -42C-24 -50 -22 -74 0 -80C22 -74 24 -50 0 -42Z", 0xFFB3C8),
        new("M0 -44L-12 -70M0 -44L0 -76M0 -44L12 -70", 0xE77A9C, 2.5f), new(ball(-30, -42, 5) + ball(30, -42, 5), CREAM),
    ]);

    /// <summary>
    /// The strap is a straight line that runs behind the patch: at x = 18 it passes at about -6,
    /// just inside the patch, whose top is at -8.
    /// </summary>
    public static readonly Wear PIRATE = new(
        [new("M50 -24L84 -12L72 2L90 18L52 -8Z", ACCENT + SHADED)], inFront:
        [
            new("M-54 -12C-62 -82 62 -82 54 -12C30 -34 -30 -34 -54 -12Z", ACCENT),
            new(ball(-30, -46, 4) + ball(-4, -56, 4) + ball(22, -50, 4) + ball(42, -34, 4) + ball(-14, -38, 4) + ball(10, -38, 4), CREAM),
            new("M-50 -16L48 -2", INK, 4), new(oval(18, 5, 14, 13), INK),
        ]);

    /// <summary>
    /// The slit for the eyes is a second outline running against the first, which the non-zero fill
    /// rule leaves open. Reversing either outline alone would cover the eyes.
    /// </summary>
    public static readonly Wear NINJA = new(
        [new("M48 -28L88 -34L80 -20L90 -8L50 -16Z", RED)], inFront:
        [
            new("M-58 0C-64 -82 64 -82 58 0C60 46 40 72 0 76C-40 72 -60 46 -58 0ZM-44 -8C-46 4 -44 16 -38 20C-16 14 16 14 38 20C44 16 46 4 44 -8C20 -16 -20 -16 -44 -8Z", 0x3A3358),
            new("M-56 -30C-20 -42 20 -42 56 -30L57 -14C20 -26 -20 -26 -57 -14Z", RED), new("M-16 -36L16 -36L16 -22L-16 -22Z", STEEL),
        ]);

    /// <summary>
    /// The two discs must stay in the first list, since in front they would cover the face. The
    /// front ring has radius 74 and pen 13, so it spans 67.5 to 80.5 and slightly overlaps the dark
    /// disc of 68; the thin grey ring, from 65 to 68, covers that seam. Change these radii together
    /// or a gap may show.
    /// </summary>
    public static readonly Wear SPACE_HELMET = new(
        [new(ball(0, -2, 82), CREAM), new(ball(0, -2, 68), 0x4A5C8C)], inFront:
        [
            new(ball(0, -2, 74), CREAM, 13), new(ball(0, -2, 66.5f), 0x9AA8C4, 3), new("M-78 -12L-78 14M78 -12L78 14", 0xFF8B1F, 14),
            new("M-44 -34C-36 -46 -28 -52 -18 -56", CREAM, 7),
        ]);

    /// <summary>
    /// The blue glass is smaller than the gold oval below it, 13 by 9.5 against 18 by 14, and the
    /// difference is the rim of the goggles.
    /// </summary>
    public static readonly Wear FLYING_CAP = new(inFront:
    [
        new("M-56 30C-72 -116 72 -116 56 30C48 30 46 16 44 -20C20 -36 -20 -36 -44 -20C-46 16 -48 30 -55 30Z", 0x9C5E36),
        new("M-57 -36C-20 -52 20 -52 57 -36", 0x5E3520, 8),
        new(oval(-20, -48, 18, 14) + oval(20, -48, 18, 14), GOLD), new(oval(-20, -48, 13, 9.5f) + oval(20, -48, 13, 9.5f), 0x8FE4FF),
        new("M-27 -50L-20 -54M13 -50L20 -54", CREAM, 4),
    ]);

    /// <summary>
    /// The ears use the wearer's hair colour, so they match the hair worn with them. Their pink
    /// insides follow in the same list to lie on top.
    /// </summary>
    public static readonly Wear CAT = new(
        [new("M-52 -26L-54 -86L-8 -58ZM52 -26L54 -86L8 -58Z", HAIR),
        new("M-46 -40L-48 -72L-22 -56ZM46 -40L48 -72L22 -56Z", 0xFFB3C8)], inFront:
        [new("M-30 20L-58 14M-30 26L-58 28M30 20L58 14M30 26L58 28", CREAM, 3), new("M-6 13L6 13L0 20Z", 0xE0507A)]);

    public static readonly Wear ELF = new(
        [new("M-42 -4L-86 -26L-72 4L-44 20ZM42 -4L86 -26L72 4L44 20Z", SKIN + SHADED)], inFront:
        [
            new("M-50 -28C-24 -44 24 -44 50 -28", DARK_GOLD, 4),
            new("M0 -40C-14 -52 -10 -70 0 -80C10 -70 14 -52 0 -40ZM-22 -39C-38 -42 -44 -56 -42 -68C-28 -64 -20 -52 -22 -39ZM22 -39C38 -42 44 -56 42 -68C28 -64 20 -52 22 -39Z", LEAF),
        ]);

    /// <summary>
    /// Three balls and the body of the hat share one path. They overlap without leaving holes
    /// because the outlines all run clockwise, as those from ball do.
    /// </summary>
    public static readonly Wear COOK = new(inFront:
    [
        new(ball(-32, -64, 20) + ball(0, -74, 23) + ball(32, -64, 20) + "M-38 -66L38 -66L40 -30L-40 -30Z", CREAM),
        new("M-43 -40C-20 -48 20 -48 43 -40L44 -24C20 -33 -20 -33 -44 -24Z", 0xE6D8C8), new("M-16 -54L-14 -66M16 -54L14 -66", 0xE6D8C8, 4),
    ]);

    public static readonly Wear BEE = new(
        [new("M-18 -54C-24 -74 -34 -82 -44 -82M18 -54C24 -74 34 -82 44 -82", INK, 5),
        new(oval(-74, 52, 26, 18) + oval(74, 52, 26, 18), 0xD8F2FF)], inFront:
        [new(ball(-46, -82, 8) + ball(46, -82, 8), GOLD), new("M-50 82C-20 70 20 70 50 82M-62 96C-20 84 20 84 62 96", INK, 7)]);

    public static readonly Wear ALIEN = new(
        [new("M-24 -40L-34 -72M24 -40L34 -72", SKIN + SHADED, 6)], inFront:
        [
            new(ball(-35, -76, 10) + ball(35, -76, 10), 0xFFE06B), new(ball(0, -22, 13), CREAM), new(ball(0, -21, 7), 0x2B1A33),
            new(ball(2.5f, -24, 2.5f), CREAM),
        ]);

    public static readonly Wear UNICORN = new(
        [new("M-48 -34L-50 -72L-20 -54ZM48 -34L50 -72L20 -54Z", CREAM),
        new("M-44 -44L-45 -62L-28 -53ZM44 -44L45 -62L28 -53Z", 0xFFB3D0)], inFront:
        [new("M-10 -42L4 -98L14 -42Z", GOLD), new("M-8 -52L12 -56M-4 -66L9 -70M-1 -79L7 -82", DARK_GOLD, 3)]);

    public static readonly Wear COWBOY = new(inFront:
    [
        new("M-38 -36C-44 -78 -26 -90 0 -78C26 -90 44 -78 38 -36Z", 0xA8683C), new("M-39 -46L39 -46L40 -34L-40 -34Z", 0x5E3520),
        new("M-84 -46C-60 -18 60 -18 84 -46C70 -30 52 -38 38 -38L-38 -38C-52 -38 -70 -30 -84 -46Z", 0x8A4F2C), new(ball(0, -40, 6), GOLD),
    ]);

    /// <summary>
    /// The steel is a single outline that goes over the head and returns along the face, so it is
    /// open at the bottom and needs no hole. The dark visor and its slits are laid over it.
    /// </summary>
    public static readonly Wear KNIGHT = new(
        [new("M-4 -66C-10 -100 40 -104 74 -74C50 -78 30 -70 14 -60Z", RED)], inFront:
        [
            new("M-57 34C-74 -116 74 -116 57 34L44 44C48 10 48 -8 44 -18C20 -28 -20 -28 -44 -18C-48 -8 -48 10 -44 44Z", STEEL),
            new("M-58 -16C-54 -64 54 -64 58 -16C30 -36 -30 -36 -58 -16Z", DARK_STEEL),
            new("M-36 -37L-16 -43M36 -37L16 -43M-6 -44L6 -44", INK, 4),
            new(ball(-50, -12, 6) + ball(50, -12, 6), GOLD),
        ]);

    /// <summary>
    /// The balls sit on the outer tips at -80, but the middle one is 2 below its tip at -94, so it
    /// ends at -98.
    /// </summary>
    public static readonly Wear CROWN = new(inFront:
    [
        new("M-42 -34L-52 -80L-26 -62L0 -94L26 -62L52 -80L42 -34C18 -44 -18 -44 -42 -34Z", GOLD),
        new("M-42 -40C-18 -50 18 -50 42 -40", DARK_GOLD, 5),
        new(ball(0, -60, 7), ACCENT), new(ball(-26, -52, 5) + ball(26, -52, 5), CREAM),
        new(ball(-52, -80, 6) + ball(0, -92, 6) + ball(52, -80, 6), 0xFFE58A),
    ]);

    public static readonly Wear FUR_COLLAR = new(inFront:
        [new("M-66 94C-40 66 -16 74 0 86C16 74 40 66 66 94", CREAM, 17),
        new(ball(-42, 80, 3) + ball(-20, 78, 3) + ball(42, 80, 3) + ball(20, 78, 3) + ball(-58, 92, 3) + ball(58, 92, 3), INK)]);

    public static readonly Wear FEATHER_CAP = new(
        [new("M28 -52C40 -92 76 -98 88 -84C80 -62 58 -46 32 -42Z", CREAM), new("M34 -46C50 -62 64 -74 80 -82", 0xD8C8B4, 3)], inFront:
        [new("M-56 -26C-60 -80 48 -94 56 -34C30 -46 -26 -40 -56 -26Z", ACCENT),
        new("M-60 -20C-30 -46 36 -50 60 -30C34 -36 -24 -32 -60 -20Z", GOLD)]);

    /// <summary>
    /// Five petals of radius 6 round a middle point, joined into one path so that a single Layer
    /// paints them. The petal centres are 7.2 or 8 away from (x, y), so the middle stays uncovered
    /// and the caller has to put something there: flower(0, -47) has its top petal at (0, -55) and
    /// a bare spot at (0, -47).
    /// </summary>
    private static string flower(float x, float y) =>
        ball(x - 6, y - 4, 6) + ball(x + 6, y - 4, 6) + ball(x - 4, y + 6, 6) + ball(x + 4, y + 6, 6) + ball(x, y - 8, 6);
}
