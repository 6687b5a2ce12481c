using System.Globalization;

namespace core;

/// <summary>What a mission is called, how long it is there and what it costs and brings.</summary>
public class MissionGeneralInfo : Serializable
{
    public const int TYPE = 815;

    /// <summary>Of two that fit, the longer one comes first.</summary>
    private static readonly string[] sceneries = ["pirate", "racing_city", "racing_desert", "racing_mountain", "city"];

    public MissionGeneralInfo() => type = TYPE;

    public int missionId { get; set; } = -1;

    /// <summary>"daily_mission_" or the quest's name, then the number within it.</summary>
    public string questId { get; set; } = "";

    /// <summary>Local time in milliseconds.</summary>
    public long validUntil { get; set; }

    public float difficulty { get; set; }
    public bool rewardGiven { get; set; }
    public MissionTreasure? treasure { get; set; }
    public int entryFee { get; set; }
    public int reward { get; set; } = 20;
    public bool isStartedOnce { get; set; }

    /// <summary>
    /// A mission of a day ends at the midnight for which it was made, also when the player has travelled west meanwhile; one that
    /// ends still later was made before somebody set the clock back.
    /// </summary>
    public bool lasts(long now) => lasts(validUntil, now);

    /// <inheritdoc cref="lasts"/>
    public static bool lasts(long validUntil, long now) => validUntil > now && validUntil <= now + 2 * Timer.DAY_MS;

    /// <summary>The name of the quest: the id without the number of the level.</summary>
    public string questPrefix => questId.TrimEnd([.. "0123456789"]);

    /// <summary>The number of the level; 0 without one.</summary>
    public int questOrderNumber => questId[questPrefix.Length..] is { Length: > 0 } digits
        ? int.TryParse(digits, CultureInfo.InvariantCulture, out int number) ? number : int.MaxValue
        : 0;

    /// <summary>The scenery of the quest's road; empty when its name tells none.</summary>
    public string questPrefab => sceneryIn(questPrefix) ?? "";

    /// <summary>The scenery that a name tells of; null for none.</summary>
    public static string? sceneryIn(string name) => Array.Find(sceneries, name.Contains);
}

public class MissionGeneralInfoSerializer(SerializersPool pool)
    : RecordSerializer<MissionGeneralInfo>(MissionGeneralInfo.TYPE, pool, new Fields<MissionGeneralInfo>()
        .number(m => m.missionId, (m, v) => m.missionId = v)
        .text(m => m.questId, (m, v) => m.questId = v)
        .longNumber(m => m.validUntil, (m, v) => m.validUntil = v)
        .real(m => m.difficulty, (m, v) => m.difficulty = v)
        .flag(m => m.rewardGiven, (m, v) => m.rewardGiven = v)
        .record(m => m.treasure, (m, v) => m.treasure = v, mayBeMissing: true, optional: true)
        .number(m => m.entryFee, (m, v) => m.entryFee = v, optional: true)
        .number(m => m.reward, (m, v) => m.reward = v, optional: true)
        .flag(m => m.isStartedOnce, (m, v) => m.isStartedOnce = v, optional: true));
