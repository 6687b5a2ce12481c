/*
 * Carries the progress of one quest as plain counts, from which isPassed is worked out instead of
 * being stored.
 */
namespace core;

/// <summary>How far a quest has been played.</summary>
public class QuestSummary : Serializable
{
    public const int TYPE = 829;

    public QuestSummary() => type = TYPE;

    public string questName { get; set; } = "";
    public int passedLevels { get; set; }
    public int totalLevels { get; set; }
    public bool isDependencyPassed { get; set; }

    /// <summary>
    /// 4 of 5 levels is not passed, 5 of 5 is; a quest with no levels counts as passed, since 0
    /// &gt;= 0.
    /// </summary>
    public bool isPassed() => passedLevels >= totalLevels;
}

public class QuestSummarySerializer(SerializersPool pool)
    : RecordSerializer<QuestSummary>(QuestSummary.TYPE, pool, new Fields<QuestSummary>()
        .text(q => q.questName, (q, v) => q.questName = v)
        .number(q => q.passedLevels, (q, v) => q.passedLevels = v)
        .number(q => q.totalLevels, (q, v) => q.totalLevels = v)
        .flag(q => q.isDependencyPassed, (q, v) => q.isDependencyPassed = v));
