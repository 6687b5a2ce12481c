/*
 * Lists the ready-made people as Person values, combining colours with pieces from Hair,
 * Accessories and Costumes. A person carries plain colours, and Layer.draw puts them in place of
 * HAIR, SKIN, SHIRT and ACCENT when a worn shape is painted. The worn pieces are shared instances,
 * so changing one alters everybody who wears it. There is one newcomer, a list of everyday
 * neighbours and a list of costumed characters.
 */
using static art.Accessories;
using static art.Costumes;
using static art.Hair;

namespace art;

/// <summary>Who there is to choose from: behind them, skin, hair, shirt and one more colour, then what they wear.</summary>
internal static class People
{
    /// <summary>
    /// The soft colours down to ROSE are backgrounds. NEIGHBOURS uses no others, while CHARACTERS
    /// also takes strong ones such as VIOLET or RED.
    /// </summary>
    private const uint SKY = 0x7FD3F0;
    private const uint SUNNY = 0xFFD27A;
    private const uint LILAC = 0xC9B6FF;
    private const uint MINT = 0xA9E6B0;
    private const uint PEACH = 0xFFB9A4;
    private const uint SEA = 0x8CDDD4;
    private const uint ROSE = 0xF5B8DC;

    private const uint PALE = 0xFFD9BC;
    private const uint LIGHT = 0xF6C9A0;
    private const uint TAN = 0xE0A676;
    private const uint BROWN = 0xA86C44;
    private const uint DARK = 0x7E4C34;

    /// <summary>
    /// Person takes bare numbers, so nothing stops a colour from another group being used as hair:
    /// one neighbour has PINK hair and the cat has ORANGE.
    /// </summary>
    private const uint BLACK_HAIR = 0x2C2030;
    private const uint BROWN_HAIR = 0x6B3A1E;
    private const uint CHESTNUT = 0x9C5228;
    private const uint GINGER = 0xE8702A;
    private const uint BLOND = 0xF4C552;
    private const uint GREY = 0xC9C4D0;
    private const uint WHITE_HAIR = 0xF2EEF6;

    private const uint RED = 0xEB4055;
    private const uint ORANGE = 0xFF8B1F;
    private const uint YELLOW = 0xFFC233;
    private const uint GREEN = 0x34B25A;
    private const uint TEAL = 0x1FA7A0;
    private const uint BLUE = 0x2F86EB;
    private const uint VIOLET = 0x7A4FD8;
    private const uint PINK = 0xF0709C;
    /// <summary>
    /// Not the CREAM of Layer, which is 0xFFF8E9 and isn't imported here. This one is used for
    /// shirts.
    /// </summary>
    private const uint CREAM = 0xFFF1D9;
    private const uint NIGHT = 0x3E3560;

    /// <summary>
    /// The 0 stands for no accent colour, which works because SHORT has no shape in ACCENT.
    /// </summary>
    public static readonly Person NEWCOMER = new(SKY, LIGHT, BROWN_HAIR, ORANGE, 0, SHORT);

    /// <summary>
    /// An accent of 0 is only given where none of the worn pieces uses ACCENT. Before adding such a
    /// piece, say CAP or PLAITS, to one of those people, set a colour, as Layer.draw would
    /// otherwise paint it from the number 0. The hair of 0 beside SCARF_ON_HEAD follows the same
    /// rule, as the scarf has no shape in HAIR.
    /// </summary>
    public static readonly Person[] NEIGHBOURS =
    [
        new(SUNNY, DARK, BLACK_HAIR, TEAL, ORANGE, SHORT, HEADPHONES),
        new(LILAC, PALE, GINGER, GREEN, 0, LONG, FRECKLES),
        new(MINT, TAN, BROWN_HAIR, RED, BLUE, SHORT, CAP),
        new(PEACH, PALE, BLOND, VIOLET, PINK, PLAITS),
        new(SEA, BROWN, BLACK_HAIR, YELLOW, RED, AFRO, FLOWER),
        new(ROSE, LIGHT, GINGER, BLUE, 0, SPIKES, FRECKLES),
        new(SUNNY, LIGHT, BLACK_HAIR, RED, 0, FRINGE, GLASSES),
        new(SKY, PALE, CHESTNUT, GREEN, RED, BOB, STRAW_HAT),
        new(LILAC, TAN, CHESTNUT, TEAL, 0, CURLS),
        new(MINT, BROWN, BLACK_HAIR, PINK, YELLOW, PONYTAIL, EARRINGS),
        new(PEACH, PALE, GREY, NIGHT, 0, THIN, BEARD, GLASSES),
        new(SEA, DARK, BLACK_HAIR, ORANGE, PINK, BUNS, HEADBAND),
        new(SKY, TAN, BLACK_HAIR, GREEN, 0, QUIFF, MOUSTACHE),
        new(ROSE, TAN, 0, VIOLET, TEAL, SCARF_ON_HEAD),
        new(SUNNY, LIGHT, BROWN_HAIR, BLUE, GREEN, SHORT, BEANIE),
        new(MINT, BROWN, BLACK_HAIR, CREAM, ORANGE, TURBAN, BEARD),
        new(SKY, LIGHT, CHESTNUT, RED, BLUE, WAVES, BOW),
        new(LILAC, PALE, WHITE_HAIR, TEAL, 0, FRINGE, MOUSTACHE),
        new(PEACH, LIGHT, BLACK_HAIR, TEAL, 0, BOB, GLASSES),
        new(SEA, DARK, BLACK_HAIR, YELLOW, 0, THIN, BEARD, EARRINGS),
        new(ROSE, BROWN, BLACK_HAIR, NIGHT, 0, CURLS, SHADES),
        new(SUNNY, PALE, GREY, VIOLET, 0, BUNS, GLASSES, EARRINGS),
        new(MINT, TAN, BROWN_HAIR, ORANGE, RED, QUIFF, FRECKLES),
        new(SKY, LIGHT, PINK, NIGHT, YELLOW, BOB, HEADPHONES),
        new(PEACH, PALE, BLOND, GREEN, 0, SPIKES, SHADES),
    ];

    /// <summary>
    /// The same rule for 0 holds here: ALIEN has no shape in HAIR, only its stalks in shaded skin
    /// colour. One costume can serve several people through the accent, as POINTED_HAT is violet
    /// for one and blue for another. Hair is listed before the headgear, except that FRINGE follows
    /// SPACE_HELMET.
    /// </summary>
    public static readonly Person[] CHARACTERS =
    [
        new(MINT, PALE, GINGER, PINK, 0, WAVES, WREATH),
        new(ORANGE, 0xBCCBE0, 0x7A88A4, 0x7A88A4, 0, ROBOT),
        new(VIOLET, PALE, BLACK_HAIR, NIGHT, 0x5C3CA8, LONG, POINTED_HAT),
        new(SKY, LIGHT, GINGER, 0x8A5A34, 0, LONG_BEARD, HORNED_HELMET),
        new(BLUE, LIGHT, 0x2FC4B8, PINK, 0, WAVES, SHELL_TIARA),
        new(YELLOW, PALE, WHITE_HAIR, BLUE, BLUE, LONG_BEARD, POINTED_HAT),
        new(TEAL, TAN, BLACK_HAIR, CREAM, RED, LONG, PIRATE, EARRINGS),
        new(RED, LIGHT, BLACK_HAIR, 0x2C2644, 0, NINJA),
        new(NIGHT, BROWN, BLACK_HAIR, CREAM, 0, SPACE_HELMET, FRINGE),
        new(RED, LIGHT, GREY, RED, BLUE, CURLS, BEARD, CROWN, FUR_COLLAR),
        new(VIOLET, BROWN, BLACK_HAIR, VIOLET, RED, WAVES, CROWN, EARRINGS, FUR_COLLAR),
        new(GREEN, PALE, BLOND, GREEN, RED, BOB, FEATHER_CAP),
        new(SUNNY, LIGHT, BROWN_HAIR, 0x9C5E36, 0, FLYING_CAP),
        new(PINK, PALE, ORANGE, TEAL, 0, BOB, CAT),
        new(GREEN, PALE, BLOND, 0x2E8C50, 0, LONG, ELF),
        new(ORANGE, DARK, BLACK_HAIR, CREAM, 0, BUNS, COOK),
        new(SKY, LIGHT, BLACK_HAIR, YELLOW, 0, BOB, BEE),
        new(VIOLET, 0x8FD86A, 0, NIGHT, 0, ALIEN),
        new(LILAC, PALE, 0xFF8FC4, 0xFFF8E9, 0, WAVES, UNICORN),
        new(SUNNY, TAN, BROWN_HAIR, BLUE, 0, SHORT, MOUSTACHE, COWBOY),
        new(BLUE, LIGHT, BROWN_HAIR, 0x7A88A4, 0, KNIGHT),
    ];
}
