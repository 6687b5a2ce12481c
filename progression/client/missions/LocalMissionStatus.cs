using core;

namespace client;

/// <summary>How far the player is with a mission in one of its two tries.</summary>
/// <param name="gameType">Null for one that this program doesn't know.</param>
public class LocalMissionStatus(LocalMission mission, bool secondTry, CardModelConfig? gameType)
{
    /// <summary>As it was when this was computed.</summary>
    public LocalMission mission { get; } = mission;

    public bool secondTry { get; } = secondTry;
    public CardModelConfig? gameType { get; } = gameType;

    /// <summary>In the order of the mission's objectives.</summary>
    public List<LocalObjectiveStatus> objectives { get; } = [];

    /// <summary>One is enough to think of.</summary>
    public string advice => objectives.Select(objective => objective.advice).FirstOrDefault(text => text.Length > 0, "");

    public string resultText => objectives.Select(objective => objective.resultText).FirstOrDefault(text => text.Length > 0, "");

    /// <summary>The try can't be won any more.</summary>
    public bool failed { get; set; }

    /// <summary>0 to 3.</summary>
    public int stars { get; set; }

    /// <summary>The level before must be won first.</summary>
    public bool isLocked { get; set; } = true;

    /// <summary>The road doesn't show the level yet.</summary>
    public bool isHidden { get; set; } = true;

    public bool canRestart => completed;
    public bool canPlay => !completed;
    public int missionId => mission.generalInfo.missionId;
    public string questId => mission.generalInfo.questId;
    public bool completed => mission.completed(secondTry);
    public int attempts => mission.missionConstraints.attempts(secondTry);

    /// <summary>With what the player has bought; 0 for as many as he likes, also when he has bought time.</summary>
    public int maxAttempts => mission.missionConstraints is { } limits && limits.hasMaxAttempts() ? limits.maxAttempts() : 0;

    /// <summary>Whole matches are counted, not moves.</summary>
    public bool isMatchAttempts => mission.missionConstraints.isMatchAttempts();

    public bool treasureTaken => mission.generalInfo.treasure?.claimed == true;
    public int treasureCoins => mission.generalInfo.treasure?.coins ?? 0;

    public bool supportsStartMissionMenu => gameType?.startsAtOnce() != true;
}
