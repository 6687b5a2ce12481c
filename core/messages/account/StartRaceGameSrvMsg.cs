/*
 * Names a race and carries the starting state of its level, with the serializer that writes and
 * reads both.
 */
namespace core;

/// <summary>Asks the local server for the table of a race level.</summary>
public class StartRaceGameSrvMsg : ServerMsg
{
    public const int TYPE = 57;

    public StartRaceGameSrvMsg() => type = TYPE;

    public string raceId { get; set; } = "";
    public RaceLevelInitialState? level { get; set; }
}

/// <summary>
/// The level is nullable, hence mayBeMissing; SerializersPool.write throws for a null record.
/// </summary>
public class StartRaceGameSrvMsgSerializer(SerializersPool pool)
    : RecordSerializer<StartRaceGameSrvMsg>(StartRaceGameSrvMsg.TYPE, pool, new Fields<StartRaceGameSrvMsg>()
        .wrapped(ServerMsg.SERVER_MSG_TYPE)
        .text(m => m.raceId, (m, v) => m.raceId = v)
        .record(m => m.level, (m, v) => m.level = v, mayBeMissing: true));
