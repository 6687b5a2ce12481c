/*
 * Lists the rooms on offer in three groups and derives the resource paths of each from its name.
 * BackgroundManager finds rooms by that name and saves it in the settings, so renaming one changes
 * its paths and makes stored choices of it unknown.
 */
using engine;

namespace client;

/// <summary>A room by name: what stands around each table, its light and the colour of its sky.</summary>
public record Room(string name, string surroundings, string icon, Color color, float lightIntensity)
{
    /// <summary>
    /// Must stay above the lists: static fields are set in the order they are written, and the
    /// lists read this one.
    /// </summary>
    private static readonly Color SKY = new(0.63671875f, 0.7578125f, 0.99609375f);

    /// <summary>In the order in which they are offered.</summary>
    public static readonly Room[] NATURE =
    [
        nature("tropical", SKY, 1), nature("poker_table", Color.BLACK, 1.3f), nature("wooden_table", SKY, 1), nature("woods", SKY, 1),
        nature("desert_island", new(0.99609375f, 0.7890625f, 0.32421875f), 1.2f), nature("landscape_1", SKY, 1.2f),
        nature("landscape_2", SKY, 1.2f),
    ];

    public static readonly Room[] DREAMS =
    [
        dream("absurd", new(0.19921875f, 0.109375f, 0.54296875f), 1.5f), dream("deepsea", new(0.84765625f, 0.203125f, 0.953125f), 1.3f),
        dream("desert", new(0.4609375f, 0.25f, 0.3125f), 1), dream("desolation2", new(0.296875f, 0.12109375f, 0.46875f), 1.17f),
        dream("dungeon", new(0.0390625f, 0.19921875f, 0.10546875f), 1), dream("forest", new(0.9453125f, 0.09375f, 0.99609375f), 1.25f),
        dream("grassland", SKY, 1), dream("lava", new(0.68359375f, 0.2578125f, 0.17578125f), 1.15f),
        dream("meadow", new(0.375f, 0.48828125f, 0.90625f), 1.35f), dream("mine", new(0.046875f, 0.07421875f, 0.1328125f), 1),
        dream("mystic", new(0.328125f, 0.07421875f, 0.4375f), 1.95f), dream("seabed", new(0, 0.265625f, 0.73828125f), 1),
    ];

    /// <summary>
    /// These rooms differ only in name and icon. The name also picks the felt's texture, so "red"
    /// needs both "menu/background/surface_icons/red" and "table/surface/red".
    /// </summary>
    public static readonly Room[] SURFACES = [.. "red blue yellow green carpet_1 carpet_2 wood_1 wood_2 wood_3 grass_1 grass_2 sand stone scifi"
        .Split(' ').Select(name => new Room(name, "table/surface/table_surface", "menu/background/surface_icons/" + name, Color.BLACK, 1))];

    private static Room nature(string name, Color color, float light) =>
        new(name, "environments/default/" + name, "menu/background/default_icons/" + name, color, light);

    /// <summary>
    /// The name is the last part of both paths: "lava" gives "environments/dream/lava" and
    /// "menu/background/dream_icons/lava".
    /// </summary>
    private static Room dream(string name, Color color, float light) =>
        new(name, "environments/dream/" + name, "menu/background/dream_icons/" + name, color, light);
}
