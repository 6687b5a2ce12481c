namespace art;

/// <summary>What stands tall around the clearing.</summary>
internal enum TallThing { PALM, FIR, ROUND_TREE, CACTUS, CORAL, CRYSTAL }

/// <summary>What gives a room its own face behind the table.</summary>
internal enum Landmark { BEACH, CAMP, RUINS, REEF, FIRE_BOWLS, FARM }

/// <summary>Light and air.</summary>
/// <param name="strength">What the game sets the room's light to; the colours are those that arrive.</param>
internal sealed record Air(uint haze, uint fromBelow, uint fromAbove, uint sun, float strength = 1);

/// <summary>From the horizon inwards to the middle of the clearing. With water there are waves, boats and a beach.</summary>
internal sealed record Ground(bool isWater, uint far, uint near, uint shallow, uint foam, uint edge, uint outer, uint inner, uint middle,
    uint patch, uint otherPatch)
{
    /// <summary>A clearing whose colours follow from a few.</summary>
    public static Ground land(uint far, uint near, uint soil, uint middle, uint patch) => new(false, far, near,
        Tint.mix(near, 0xFFFFFF, 0.1f), Tint.mix(near, 0xFFFFFF, 0.22f), Tint.mix(soil, 0x1A1020, 0.2f), soil, Tint.mix(soil, middle, 0.6f), middle,
        patch, Tint.mix(patch, near, 0.35f));
}

internal sealed record Growth(uint dark, uint light, uint rockDark, uint rockLight, uint[] flowers);

/// <summary>Felt from the middle to the rim, and the wood round it.</summary>
internal sealed record TableColors(uint middle, uint felt, uint edge, uint wood, uint woodLight);

/// <summary>All that makes one room differ from the others; everything else is the same stage.</summary>
internal sealed record RoomStyle(string path, TallThing tall, Landmark landmark, Air air, Ground ground, Growth growth, TableColors table)
{
    public string name => path[(path.IndexOf('/') + 1)..];
}
