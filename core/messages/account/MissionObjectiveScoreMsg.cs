/*
 * Pairs an objective's type with its points; MissionScoreMsg holds a list of these.
 */
namespace core;

/// <summary>The points in one objective of a mission.</summary>
public class MissionObjectiveScoreMsg : Serializable
{
    public const int TYPE = 55;

    public MissionObjectiveScoreMsg() => type = TYPE;

    public int objectiveType { get; set; } = -1;
    public int points { get; set; } = -1;
}

/// <summary>
/// As text, 55[2:5] reads as objectiveType 2 and points 5; swapping the two calls would swap the
/// values without an error.
/// </summary>
public class MissionObjectiveScoreMsgSerializer(SerializersPool pool)
    : RecordSerializer<MissionObjectiveScoreMsg>(MissionObjectiveScoreMsg.TYPE, pool, new Fields<MissionObjectiveScoreMsg>()
        .number(m => m.objectiveType, (m, v) => m.objectiveType = v)
        .number(m => m.points, (m, v) => m.points = v));
