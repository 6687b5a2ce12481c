/*
 * Describes a race by its times, its levels and some settings, and pairs it with a serializer. It
 * derives from Serializable directly, so no parent fields are wrapped or inlined.
 */
namespace core;

/// <summary>A race: when it runs and its levels.</summary>
public class RaceConfiguration : Serializable
{
    public const int TYPE = 1502;

    public RaceConfiguration() => type = TYPE;

    public string id { get; set; } = "";
    public long startsAt { get; set; }
    public long endsAt { get; set; }

    /// <summary>Milliseconds left when it was sent.</summary>
    public long startsIn { get; set; }

    public long endsIn { get; set; }
    public bool rewardsAvailable { get; set; }
    public int levelsVersion { get; set; }
    public List<RaceLevelInitialState> levels { get; set; } = [];
    public string environment { get; set; } = "";
    public int startingPoint { get; set; }
}

/// <summary>
/// Levels are parted by '|' because a level uses ';' between its own card boxes; with one sign for
/// both, their borders would blur.
/// </summary>
public class RaceConfigurationSerializer(SerializersPool pool)
    : RecordSerializer<RaceConfiguration>(RaceConfiguration.TYPE, pool, new Fields<RaceConfiguration>()
        .text(r => r.id, (r, v) => r.id = v)
        .longNumber(r => r.startsAt, (r, v) => r.startsAt = v)
        .longNumber(r => r.endsAt, (r, v) => r.endsAt = v)
        .longNumber(r => r.startsIn, (r, v) => r.startsIn = v)
        .longNumber(r => r.endsIn, (r, v) => r.endsIn = v)
        .flag(r => r.rewardsAvailable, (r, v) => r.rewardsAvailable = v)
        .number(r => r.levelsVersion, (r, v) => r.levelsVersion = v)
        .records(r => r.levels, '|')
        .text(r => r.environment, (r, v) => r.environment = v)
        .number(r => r.startingPoint, (r, v) => r.startingPoint = v));
