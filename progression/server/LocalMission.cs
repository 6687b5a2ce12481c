namespace core;

/// <summary>A task fulfilled at the table: a daily mission or one level of a quest.</summary>
public class LocalMission : Serializable
{
    public const int TYPE = 819;

    public LocalMission() => type = TYPE;

    public MissionGeneralInfo generalInfo { get; set; } = null!;
    public MissionGameInfo gameInfo { get; set; } = null!;
    public MissionConstraints missionConstraints { get; set; } = null!;

    /// <summary>All must be completed.</summary>
    public List<MissionObjective> objectives { get; set; } = [];

    /// <summary>Avatars of the computer players, in the order of their seats.</summary>
    public List<string> opponents { get; set; } = [];

    public List<string> teammates { get; set; } = [];

    /// <summary>The cards of successive games, where they are given.</summary>
    public List<MissionInitialState> initialState { get; set; } = [];

    /// <summary>Milliseconds left; for the client alone.</summary>
    public long expiresIn { get; set; }
}

public class LocalMissionSerializer(SerializersPool pool)
    : RecordSerializer<LocalMission>(LocalMission.TYPE, pool, new Fields<LocalMission>()
        .record(l => l.generalInfo, (l, v) => l.generalInfo = v)
        .record(l => l.gameInfo, (l, v) => l.gameInfo = v)
        .record(l => l.missionConstraints, (l, v) => l.missionConstraints = v)
        .records(l => l.objectives, '|')
        .texts(l => l.opponents, optional: true)
        .texts(l => l.teammates, optional: true)
        .records(l => l.initialState, '|', optional: true));
