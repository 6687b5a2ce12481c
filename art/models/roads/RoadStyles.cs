/*
 * Lists the roads there are, each as a RoadStyle put together from a room's look, a sky and a way.
 * The helpers day and quest fill in what their kind has in common, and with-expressions change
 * single values afterwards. The table is read by Roads, which makes a scene and pictures for each
 * entry.
 */
namespace art;

/// <summary>Seven days, each in its own light, and the sceneries of quests and races.</summary>
internal static class RoadStyles
{
    private const int DAILY_STANDS = 8;
    private const int QUEST_STANDS = 20;

    private static readonly Way TREASURE_MAP = new(0xEFD29A, 0xB8A898, 0xE8DCCB, 0xC8553C);
    /// <summary>
    /// The last argument marks a race track, for which RoadScenery leaves out the round border
    /// stones.
    /// </summary>
    private static readonly Way ASPHALT = new(0x5E6078, 0xFF5D5D, 0xFFF6E6, 0xFFE9B0, true);

    private static readonly Way PAVEMENT = new(0xC8BCD0, 0xF4ECF4, 0xE2D6E6, 0xF8F0E0, true);

    private static readonly Ground PARK = Ground.land(0xC49AA8, 0xB8A0B0, 0x9CC070, 0xBCE488, 0xA8D870);
    private static readonly Ground NIGHT_PARK = Ground.land(0x5C4C9C, 0x6C5CAC, 0x70A0B0, 0x8CC8C0, 0x70B4B8);
    private static readonly Ground DUNES = Ground.land(0xE8B870, 0xECC07C, 0xDCA05C, 0xF4CC88, 0xE8AE68);

    private static readonly Sky BLUE_SKY = new(0xA3C2FF, 0x7CC4F8, 0x3FA0EC, 0xFFFFFF, SkyLight.SUN);

    private static readonly Air NIGHT_AIR = new(0x0C1322, 0x3C3E6A, 0x4E64A4, 0x4A5478);

    /// <summary>
    /// Must stay below the fields it uses. Static fields get their values from top to bottom, so a
    /// Way or Sky declared after it would still be null here.
    /// </summary>
    public static readonly RoadStyle[] ALL =
    [
        day(0, room("landscape_1"), new(0x764050, 0xC0687A, 0x5A3560, 0xFFC4B4, SkyLight.SUN)),
        day(1, room("seabed"), new(0x0044BD, 0x1A6CE0, 0x0A2C8C, 0x8CC4FF, SkyLight.STARS)) with { landmarks = RoadLandmarks.bubbles },
        day(2, room("desert"), new(0xAF422D, 0xF08048, 0x7C2C48, 0xFFC48C, SkyLight.SUN)),
        day(3, room("meadow"), new(0xA3C2FF, 0x7CB4FA, 0x3F86E8, 0xFFFFFF, SkyLight.SUN)),
        day(4, room("mystic"), new(0x541370, 0x8C34A8, 0x2C0C58, 0xE08CF0, SkyLight.STARS)),
        day(5, room("desolation2"), new(0x331C8B, 0x4C38B8, 0x160C50, 0x8C84E8, SkyLight.MOON)),
        day(6, room("woods") with { air = NIGHT_AIR }, new(0x0C1322, 0x1C2C54, 0x080C1C, 0x4C6090, SkyLight.MOON)) with
        {
            landmarks = RoadLandmarks.lanterns, hasLamps = true,
        },
        quest("pirate", room("tropical"), TREASURE_MAP, BLUE_SKY, RoadLandmarks.pirates) with { shoulder = 24 },
        quest("city", room("meadow") with { air = new(0xFFC9A0, 0x9A7488, 0xA898C0, 0xB08058), ground = PARK }, PAVEMENT,
            new(0xFFC8A4, 0xFF9C80, 0x8C5AA0, 0xFFE0C4, SkyLight.SUN), RoadLandmarks.city),
        quest("racing_city", room("meadow") with { air = new(0x5A4A9C, 0x5C5088, 0x7070C4, 0x605890), ground = NIGHT_PARK }, ASPHALT,
            new(0x5A4A9C, 0x3C2E88, 0x161042, 0x7A6CC4, SkyLight.MOON), RoadLandmarks.cityRace) with { hasLamps = true },
        quest("racing_desert", room("desert_island") with { ground = DUNES }, ASPHALT,
            new(0xFFDDA6, 0xFFBE74, 0xF0904C, 0xFFF0CC, SkyLight.SUN), RoadLandmarks.desertRace),
        quest("racing_mountain", room("woods"), ASPHALT, BLUE_SKY, RoadLandmarks.mountainRace),
    ];

    /// <summary>
    /// The way gets its colours from the room: a sandy mix of its ground, borders like its rocks,
    /// and marks tinted by the top of the sky. With no chestEvery given, only the last of the 8
    /// stands has a chest.
    /// </summary>
    private static RoadStyle day(int day, RoomStyle room, Sky sky) => new("mission/day_" + day, DAILY_STANDS, room, sky,
        new(Tint.mix(room.ground.middle, 0xF0D6A8, 0.6f), room.growth.rockDark, room.growth.rockLight, Tint.mix(room.ground.middle, sky.top, 0.4f)));

    /// <summary>
    /// The closing 5 is chestEvery: of the 20 stands, numbers 4, 9, 14 and 19, counted from 0, have
    /// a chest.
    /// </summary>
    private static RoadStyle quest(string scenery, RoomStyle room, Way way, Sky sky, Action<RoadScenery> landmarks) =>
        new("quest/" + scenery, QUEST_STANDS, room, sky, way, landmarks, 5);

    /// <summary>
    /// The name must be one in RoomStyles.ALL. Find returns null for another, which the exclamation
    /// mark only hides from the compiler, and building the table would then fail.
    /// </summary>
    private static RoomStyle room(string name) => Array.Find(RoomStyles.ALL, room => room.name == name)!;
}
