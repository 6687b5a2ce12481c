/*
 * Serves as both request and answer, so every field is written in both directions, and those a
 * sender leaves alone travel with their defaults.
 */
namespace core;

/// <summary>Asks for the running race; the answer is the same message with it, its scores and its rewards.</summary>
public class RaceSyncMsg : RaceMsg
{
    public const int TYPE = 1503;

    public RaceSyncMsg() => type = TYPE;

    public string clientId { get; set; } = "";
    public string version { get; set; } = "";
    public string currentRaceId { get; set; } = "";
    public int currentRaceLevelsVersion { get; set; }
    /// <summary>
    /// Starts as an empty object because this field may not be missing: writing null throws an
    /// InvalidOperationException.
    /// </summary>
    public RaceConfiguration raceConfiguration { get; set; } = new();
    public RaceScoresInfo raceScoresInfo { get; set; } = new();
    public RaceCurrentRewards raceRewards { get; set; } = new();
    public List<int> currentScores { get; set; } = [];
}

/// <summary>
/// RaceMsg wraps Message in turn, so the text begins "1503[0[0[". Both base serializers must be in
/// the pool, or the lookup by type throws.
/// </summary>
public class RaceSyncMsgSerializer(SerializersPool pool)
    : RecordSerializer<RaceSyncMsg>(RaceSyncMsg.TYPE, pool, new Fields<RaceSyncMsg>()
        .wrapped(RaceMsg.RACE_TYPE)
        .text(m => m.clientId, (m, v) => m.clientId = v)
        .text(m => m.version, (m, v) => m.version = v)
        .text(m => m.currentRaceId, (m, v) => m.currentRaceId = v)
        .number(m => m.currentRaceLevelsVersion, (m, v) => m.currentRaceLevelsVersion = v)
        .record(m => m.raceConfiguration, (m, v) => m.raceConfiguration = v)
        .record(m => m.raceScoresInfo, (m, v) => m.raceScoresInfo = v)
        .record(m => m.raceRewards, (m, v) => m.raceRewards = v)
        .numbers(m => m.currentScores));
