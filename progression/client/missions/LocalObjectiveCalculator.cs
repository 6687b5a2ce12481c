/*
 * Base for what turns an objective into its status, looked up by objectiveType, which therefore
 * must be unique among the calculators. Subclasses write processObjective and can start from
 * defaultObjectiveStatus, which sets title and failure but doesn't call stars.
 */
using core;

namespace client;

/// <summary>Says what the player sees of one type of objective. Each game has its own.</summary>
public abstract class LocalObjectiveCalculator(int objectiveType)
{
    public int objectiveType { get; } = objectiveType;

    public abstract LocalObjectiveStatus processObjective(LocalMissionStatus mission, MissionObjective objective, bool secondTry);

    protected LocalObjectiveStatus defaultObjectiveStatus(LocalMissionStatus missionStatus, MissionObjective objective, bool secondTry)
    {
        var status = new LocalObjectiveStatus(objective, secondTry) { title = objectiveName(missionStatus.mission, objective) };
        status.failed = isFailed(missionStatus, status);
        return status;
    }

    public virtual string objectiveName(LocalMission mission, MissionObjective objective) =>
        Loc.t($"mission.name.{objective.objectiveType}", objective.targetPoints);

    /// <summary>More points for each attempt bring more stars.</summary>
    public virtual int stars(
        LocalObjectiveStatus status, LocalMissionStatus missionStatus, float twoStarsRatio, float threeStarsRatio, bool isMatchAttempts)
    {
        if (!status.completed)
        {
            return 0;
        }
        MissionConstraints used = missionStatus.mission.missionConstraints;
        // A match count of 0 is taken as 1, so the points themselves become the ratio; a move
        // count of 0 stays and gives three stars below.
        float attempts = isMatchAttempts
            ? Math.Max(1, status.secondTry ? used.secondTryMatchAttempts : used.matchAttempts)
            : status.secondTry ? used.secondTryMoveAttempts : used.moveAttempts;
        float ratio = attempts == 0 ? float.PositiveInfinity : status.points / attempts;
        // 9 points in 3 attempts make 3: two stars for limits of 2 and 4. A ratio equal to a limit
        // earns the higher number.
        return ratio < twoStarsRatio ? 1 : ratio < threeStarsRatio ? 2 : 3;
    }

    /// <summary>
    /// With 5 allowed, an objective still open at the fifth attempt has failed; a maximum of 0
    /// means no limit.
    /// </summary>
    public virtual bool isFailed(LocalMissionStatus missionStatus, LocalObjectiveStatus objectiveStatus) =>
        !objectiveStatus.completed && missionStatus.maxAttempts > 0 && missionStatus.attempts >= missionStatus.maxAttempts;
}
