/*
 * Adds a count and a target for single matches to the common objective, and stores both after the
 * wrapped base record.
 */
namespace core;

/// <summary>An objective that counts within each match.</summary>
public class MissionMatchPointsObjective : MissionObjective
{
    public const int TYPE = 821;

    public MissionMatchPointsObjective() => type = TYPE;

    public int targetMatchPoints { get; set; }
    /// <summary>
    /// Processors overwrite this rather than add to it, and completed() doesn't look at it.
    /// </summary>
    public int matchPoints { get; set; }
}

public class MissionMatchPointsObjectiveSerializer(SerializersPool pool)
    : RecordSerializer<MissionMatchPointsObjective>(MissionMatchPointsObjective.TYPE, pool, new Fields<MissionMatchPointsObjective>()
        .wrapped(MissionObjective.OBJECTIVE_TYPE)
        .number(m => m.targetMatchPoints, (m, v) => m.targetMatchPoints = v)
        .number(m => m.matchPoints, (m, v) => m.matchPoints = v));
