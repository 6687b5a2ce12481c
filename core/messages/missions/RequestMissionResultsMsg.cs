namespace core;

/// <summary>Asks how the missions or tournaments stand.</summary>
public class RequestMissionResultsMsg : MissionMsg
{
    public const int TYPE = 804;

    public RequestMissionResultsMsg() => type = TYPE;

    /// <summary>None asks the server inside the program for those that still owe the player something.</summary>
    public List<int> missions { get; set; } = [];
}

public class RequestMissionResultsMsgSerializer(SerializersPool pool)
    : RecordSerializer<RequestMissionResultsMsg>(RequestMissionResultsMsg.TYPE, pool, new Fields<RequestMissionResultsMsg>()
        .wrapped(MissionMsg.MISSION_TYPE)
        .numbers(m => m.missions));
