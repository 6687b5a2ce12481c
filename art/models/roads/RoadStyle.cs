namespace art;

/// <summary>What hangs in the sky besides clouds.</summary>
internal enum SkyLight { SUN, MOON, STARS }

/// <summary>The horizon is what everything fades into.</summary>
internal sealed record Sky(uint horizon, uint middle, uint top, uint cloud, SkyLight light);

/// <summary>The way from stand to stand: its surface, stones or kerbs in two colours on both sides, and dashes in its middle.</summary>
internal sealed record Way(uint surface, uint border, uint otherBorder, uint mark, bool isRaceTrack = false);

/// <summary>All that makes one road differ from the others. Plants, ground and light are those of a room.</summary>
internal sealed record RoadStyle(string path, int stands, RoomStyle room, Sky sky, Way way, Action<RoadScenery>? landmarks = null, int chestEvery = 0, float shoulder = 30,
    bool hasLamps = false)
{
    public RoadPlan plan => new(stands, shoulder);

    public string name => path.Replace('/', '_');

    /// <summary>Daily roads have one treasure, at the end.</summary>
    public bool hasChest(int stand) => chestEvery == 0 ? stand == stands - 1 : stand % chestEvery == chestEvery - 1;
}
