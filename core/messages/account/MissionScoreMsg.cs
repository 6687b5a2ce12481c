/*
 * Records the attempts, player count and objective points of one mission, and is itself an entry
 * in the lists of SyncMissionsMsg.
 */
namespace core;

/// <summary>How far the player got in one mission.</summary>
public class MissionScoreMsg : Serializable
{
    public const int TYPE = 54;

    public MissionScoreMsg() => type = TYPE;

    public string missionId { get; set; } = "";
    public int moveAttempts { get; set; } = -1;
    public int matchAttempts { get; set; } = -1;
    public int numPlayers { get; set; } = -1;
    public List<MissionObjectiveScoreMsg> objectives { get; set; } = [];
}

/// <summary>
/// The objectives are joined by "|" because SyncMissionsMsg separates whole missions by ";" and
/// Slice.split cuts inside brackets too. With ";" here, a mission with two objectives would be torn
/// apart.
/// </summary>
public class MissionScoreMsgSerializer(SerializersPool pool)
    : RecordSerializer<MissionScoreMsg>(MissionScoreMsg.TYPE, pool, new Fields<MissionScoreMsg>()
        .text(m => m.missionId, (m, v) => m.missionId = v)
        .number(m => m.moveAttempts, (m, v) => m.moveAttempts = v)
        .number(m => m.matchAttempts, (m, v) => m.matchAttempts = v)
        .number(m => m.numPlayers, (m, v) => m.numPlayers = v)
        .records(m => m.objectives, '|'));
