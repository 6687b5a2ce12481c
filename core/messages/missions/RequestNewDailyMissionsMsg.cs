/*
 * Sends a list of game types along with the inherited mission fields; the list starts empty and is
 * filled in place, as texts gets no setter.
 */
namespace core;

/// <summary>Asks for other daily missions.</summary>
public class RequestNewDailyMissionsMsg : MissionMsg
{
    public const int TYPE = 807;

    public RequestNewDailyMissionsMsg() => type = TYPE;

    public List<string> gameTypes { get; set; } = [];
}

public class RequestNewDailyMissionsMsgSerializer(SerializersPool pool)
    : RecordSerializer<RequestNewDailyMissionsMsg>(RequestNewDailyMissionsMsg.TYPE, pool, new Fields<RequestNewDailyMissionsMsg>()
        .wrapped(MissionMsg.MISSION_TYPE)
        .texts(m => m.gameTypes));
