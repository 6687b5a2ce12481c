using core;

namespace client;

/// <summary>How far the player is with one objective in one of the two tries.</summary>
public class LocalObjectiveStatus(MissionObjective objective, bool secondTry)
{
    public MissionObjective objective { get; } = objective;
    public bool secondTry { get; } = secondTry;

    /// <summary>In the player's language.</summary>
    public string title { get; set; } = "";

    /// <summary>The path of its picture.</summary>
    public string iconResource { get; set; } = "";

    /// <summary>How it is reached, or what brings its stars; empty for what needs no words.</summary>
    public string advice { get; set; } = "";

    /// <summary>What the result says instead of praise: why there are so many stars.</summary>
    public string resultText { get; set; } = "";

    /// <summary>0 to 3.</summary>
    public int stars { get; set; }

    /// <summary>It can't be reached any more.</summary>
    public bool failed { get; set; }

    public int points => secondTry ? objective.secondTryPoints : objective.points;
    public int targetPoints => objective.targetPoints;

    /// <summary>0 to 1.</summary>
    public float progress => targetPoints == 0 ? 1 : Math.Min(1, (float)points / targetPoints);

    public bool completed => objective.completed(secondTry);
}
