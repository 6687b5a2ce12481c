namespace art;

/// <summary>What stands tall around the clearing.</summary>
internal enum TallThing { PALM, FIR, ROUND_TREE, CACTUS, CORAL, CRYSTAL }

/// <summary>What gives a room its own face behind the table.</summary>
internal enum Landmark { BEACH, CAMP, RUINS, REEF, FIRE_BOWLS, FARM }

/// <summary>Light and air.</summary>
internal sealed record Air(uint haze, uint fromBelow, uint fromAbove, uint sun);

/// <summary>From the horizon inwards to the middle of the clearing. With water there are waves, boats and a beach.</summary>
internal sealed record Ground(bool isWater, uint far, uint near, uint shallow, uint foam, uint edge, uint outer, uint inner, uint middle, uint patch, uint otherPatch);

internal sealed record Growth(uint dark, uint light, uint rockDark, uint rockLight, uint[] flowers);

/// <summary>Felt from the middle to the rim, and the wood round it.</summary>
internal sealed record TableColors(uint middle, uint felt, uint edge, uint wood, uint woodLight);

/// <summary>All that makes one room differ from the others; everything else is the same stage.</summary>
internal sealed record RoomStyle(string path, TallThing tall, Landmark landmark, Air air, Ground ground, Growth growth, TableColors table)
{
    private static readonly RoomStyle TROPICAL = new("default/tropical", TallThing.PALM, Landmark.BEACH,
        new(0xCCEDF7, 0x997870, 0x99ADCC, 0x9E8761),
        new(true, 0x1B93BE, 0x27B3C9, 0x7FE3DF, 0xFFFFFF, 0xD9B178, 0xEBC88D, 0xF8DFA8, 0xFCE8B8, 0xA5D068, 0x93C55D),
        new(0x1E8A50, 0x7FD25A, 0x8C8296, 0xD9CDC6, [0xFF6F91, 0xFFFFFF, 0xFF9B54, 0xFF5D6C, 0xFFE27A]),
        new(0x4FB3A6, 0x369A95, 0x227579, 0xC98148, 0xE9A869));

    private static readonly RoomStyle WOODS = new("default/woods", TallThing.FIR, Landmark.CAMP,
        new(0xD5EBDD, 0x8C7A66, 0x94ADB8, 0xA38F62),
        new(false, 0x5E9A62, 0x6DAE66, 0x7DBD6C, 0x8CCB76, 0x8E7A52, 0xA89262, 0xBDA874, 0xCBB784, 0x86BE5C, 0x73AE55),
        new(0x22744F, 0x64B45C, 0x7E8A8C, 0xC4CCBE, [0xFF5D6C, 0xFFFFFF, 0xFFC94D, 0xFF5D6C, 0xB58BE8]),
        new(0x9C7A9E, 0x7F5F86, 0x593F62, 0x8F5A34, 0xC08A55));

    private static readonly RoomStyle DESERT_ISLAND = new("default/desert_island", TallThing.CACTUS, Landmark.RUINS,
        new(0xFFE3B0, 0xA67A5C, 0xB3A89C, 0xA8895A),
        new(true, 0x2FA9A6, 0x49C1B4, 0xA6E5C8, 0xFFFDF0, 0xD39A58, 0xE9B66C, 0xF4C97F, 0xF9D690, 0xE7A95C, 0xDB9A50),
        new(0x3D9B5F, 0x93CC6A, 0xB8734A, 0xEDB27C, [0xFF6F91, 0xFFF3DC, 0xFF5D6C, 0xFFE27A]),
        new(0x6C87B4, 0x526D9B, 0x384E73, 0xB5653A, 0xE09A62));

    private static readonly RoomStyle DEEP_SEA = new("dream/deepsea", TallThing.CORAL, Landmark.REEF,
        new(0xB98BF0, 0x8A5C94, 0x8C9CE0, 0x80809E),
        new(false, 0x5048A0, 0x6258B2, 0x7A6CC4, 0x9C86DC, 0x8660B8, 0xA884D2, 0xBE9CE0, 0xCDB0EA, 0x7FC4D8, 0x6FA8DC),
        new(0x2E8FA8, 0x7FE0C8, 0x6A5AA8, 0xB8A0E8, [0xFF8FB8, 0xFFD27A, 0xFF9B7A, 0x9CF0E0]),
        new(0x6AA2A8, 0x4C848C, 0x315F69, 0xD98AA8, 0xFFC0C8));

    private static readonly RoomStyle LAVA = new("dream/lava", TallThing.CRYSTAL, Landmark.FIRE_BOWLS,
        new(0xE8825A, 0x9A5238, 0x8C7088, 0xA87A58),
        new(false, 0xF0642C, 0xF98A32, 0xFFB648, 0xFFE08A, 0x3A2A3C, 0x55404E, 0x6A525C, 0x7A606A, 0x5C4458, 0x4E3A4E),
        new(0x6A3A58, 0xB0607A, 0x4A3850, 0x94788C, [0xFFB648, 0xFF7A3C, 0xFFE08A]),
        new(0x8C6AB8, 0x6C4C9C, 0x4A3276, 0x6A4A4E, 0xA87868));

    private static readonly RoomStyle MEADOW = new("dream/meadow", TallThing.ROUND_TREE, Landmark.FARM,
        new(0xD3E6FA, 0x8C8068, 0x99ADCC, 0xA8925E),
        new(false, 0x7CC06A, 0x8ACC6E, 0x98D676, 0xAAE284, 0x9CC86A, 0xA8D474, 0xB4DC7C, 0xC0E488, 0xC8E88A, 0xA2D06C),
        new(0x3E9C4C, 0x9ADA62, 0x9098A4, 0xD8DCE0, [0xFFFFFF, 0xFF8FB0, 0xFFD34D, 0xB58BE8, 0xFF6F6F]),
        new(0x7C8FC0, 0x6073A6, 0x43527C, 0xD09A5C, 0xF0C488));

    public static readonly RoomStyle[] ALL = [TROPICAL, WOODS, DESERT_ISLAND, DEEP_SEA, LAVA, MEADOW];

    public string name => path[(path.IndexOf('/') + 1)..];
}
