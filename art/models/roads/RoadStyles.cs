namespace art;

/// <summary>Seven days, each in its own light, and the sceneries of quests and races.</summary>
internal static class RoadStyles
{
    private const int DAILY_STANDS = 8;
    private const int QUEST_STANDS = 20;

    private static readonly Way TREASURE_MAP = new(0xEFD29A, 0xB8A898, 0xE8DCCB, 0xC8553C);
    private static readonly Way ASPHALT = new(0x5E6078, 0xFF5D5D, 0xFFF6E6, 0xFFE9B0, true);

    private static readonly Air NIGHT_AIR = new(0x0C1322, 0x3C3E6A, 0x4E64A4, 0x4A5478);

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
        quest("pirate", room("tropical"), TREASURE_MAP, RoadLandmarks.pirates, 24),
        quest("racing_mountain", room("woods"), ASPHALT, RoadLandmarks.mountainRace),
    ];

    private static RoadStyle day(int day, RoomStyle room, Sky sky) => new("mission/day_" + day, DAILY_STANDS, room, sky,
        new(Tint.mix(room.ground.middle, 0xF0D6A8, 0.6f), room.growth.rockDark, room.growth.rockLight, Tint.mix(room.ground.middle, sky.top, 0.4f)));

    private static RoadStyle quest(string scenery, RoomStyle room, Way way, Action<RoadScenery> landmarks, float shoulder = 30) =>
        new("quest/" + scenery, QUEST_STANDS, room, new(0xA3C2FF, 0x7CC4F8, 0x3FA0EC, 0xFFFFFF, SkyLight.SUN), way, landmarks, 5, shoulder);

    private static RoomStyle room(string name) => Array.Find(RoomStyles.ALL, room => room.name == name)!;
}
