/*
 * Serves as both request and answer: the prefix, game types and sync flag describe what is wanted,
 * and missions holds what was found.
 */
namespace core;

/// <summary>Asks for missions; the answer is the same message with them.</summary>
public class FindLocalMissionsMsg : MissionMsg
{
    public const int TYPE = 822;

    public FindLocalMissionsMsg() => type = TYPE;

    /// <summary>
    /// Starts empty rather than null; its serializer entry has only a getter, so reading fills this
    /// instance.
    /// </summary>
    public List<LocalMission> missions { get; set; } = [];

    /// <summary>How the wanted missions' ids begin.</summary>
    public string questPrefix { get; set; } = "";

    public List<string> gameTypes { get; set; } = [];
    public bool requestMissionsForSync { get; set; }
}

public class FindLocalMissionsMsgSerializer(SerializersPool pool)
    : RecordSerializer<FindLocalMissionsMsg>(FindLocalMissionsMsg.TYPE, pool, new Fields<FindLocalMissionsMsg>()
        .wrapped(MissionMsg.MISSION_TYPE)
        .records(m => m.missions, ';')
        .text(m => m.questPrefix, (m, v) => m.questPrefix = v)
        .texts(m => m.gameTypes)
        .flag(m => m.requestMissionsForSync, (m, v) => m.requestMissionsForSync = v));
