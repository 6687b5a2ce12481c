namespace core;

/// <summary>Asks for a seat at a table of a tournament.</summary>
public class JoinGameForMissionMsg : MissionMsg
{
    public const int TYPE = 805;

    public JoinGameForMissionMsg() => type = TYPE;

    /// <summary>The table to return to; -1 for any.</summary>
    public int preferredGameId { get; set; } = -1;
}

public class JoinGameForMissionMsgSerializer(SerializersPool pool)
    : RecordSerializer<JoinGameForMissionMsg>(JoinGameForMissionMsg.TYPE, pool, new Fields<JoinGameForMissionMsg>()
        .wrapped(MissionMsg.MISSION_TYPE)
        .number(m => m.preferredGameId, (m, v) => m.preferredGameId = v, optional: true));
