/*
 * Exchanges mission progress in both directions: a single passed mission, the client's list and
 * the list to be updated, with a checksum beside them. It travels as an optional part of SyncMsg.
 */
namespace core;

/// <summary>The mission scores in a synchronisation.</summary>
public class SyncMissionsMsg : Serializable
{
    public const int TYPE = 56;

    public SyncMissionsMsg() => type = TYPE;

    public string clientId { get; set; } = "";

    /// <summary>The last one the server gave.</summary>
    public long checksum { get; set; } = -1;

    /// <summary>The server wants the whole list.</summary>
    public bool requestSync { get; set; }

    /// <summary>
    /// Starts as an object with an empty missionId and counts of -1, not as null, so a message
    /// without a passed mission still has a record to write.
    /// </summary>
    public MissionScoreMsg passedMission { get; set; } = new();
    public List<MissionScoreMsg> clientMissions { get; set; } = [];
    public List<MissionScoreMsg> missionsForUpdate { get; set; } = [];
}

/// <summary>
/// The two lists are given by getter alone, so reading fills the list the message already holds,
/// which must not be null.
/// </summary>
public class SyncMissionsMsgSerializer(SerializersPool pool)
    : RecordSerializer<SyncMissionsMsg>(SyncMissionsMsg.TYPE, pool, new Fields<SyncMissionsMsg>()
        .text(m => m.clientId, (m, v) => m.clientId = v)
        .longNumber(m => m.checksum, (m, v) => m.checksum = v)
        .flag(m => m.requestSync, (m, v) => m.requestSync = v)
        .record(m => m.passedMission, (m, v) => m.passedMission = v)
        .records(m => m.clientMissions, ';')
        .records(m => m.missionsForUpdate, ';'));
