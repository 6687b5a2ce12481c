namespace core;

/// <summary>Something to reach in a mission.</summary>
public class MissionObjective : Serializable
{
    public const int OBJECTIVE_TYPE = 817;

    public MissionObjective() => type = OBJECTIVE_TYPE;

    public int objectiveType { get; set; }
    public int points { get; set; }
    public int secondTryPoints { get; set; }
    public int targetPoints { get; set; }

    public virtual bool completed(bool secondTry) => (secondTry ? secondTryPoints : points) >= targetPoints;

    /// <summary>Whether more moves, or more matches, could still help.</summary>
    public virtual bool allowsExtendMoves(bool secondTry) => true;

    /// <inheritdoc cref="allowsExtendMoves"/>
    public virtual bool allowsExtendMatch(bool secondTry) => true;

    public virtual bool hasVisibleIcon() => true;

    /// <summary>False when what it brings to the table can't be played, or not be won.</summary>
    public virtual bool isPlayable() => true;

    public void clearPoints(bool isSecondTry) =>
        (points, secondTryPoints) = isSecondTry ? (points, 0) : (0, secondTryPoints);

    public void acceptSecondTry() => (points, secondTryPoints) = (secondTryPoints, 0);
}

public class MissionObjectiveSerializer(SerializersPool pool)
    : RecordSerializer<MissionObjective>(MissionObjective.OBJECTIVE_TYPE, pool, new Fields<MissionObjective>()
        .number(m => m.objectiveType, (m, v) => m.objectiveType = v)
        .number(m => m.points, (m, v) => m.points = v)
        .number(m => m.secondTryPoints, (m, v) => m.secondTryPoints = v)
        .number(m => m.targetPoints, (m, v) => m.targetPoints = v));
