/*
 * Rates and describes an objective by its kind and by whether teams play. processObjective takes
 * the base class's status, rates it against two thresholds from ratios and adds the picture. For
 * the kinds that ask for less than a number, the stars are mirrored and isFailed looks at
 * completion alone. Where one attempt brings one point at most, isFailed weighs the attempts left
 * against the points missing; the remaining kinds go to the base class.
 */
using core;
using crazyeights;

namespace client;

/// <summary>Shows one type of objective of either game: its picture, its stars, and when it can't be reached any more.</summary>
public class CrazyEightsObjectiveCalculator(CrazyEightsObjective row, bool isForTeams) : LocalObjectiveCalculator(row.type)
{
    private const string ICONS = "menu/missions/icons/";
    /// <summary>
    /// Subtracting from it mirrors a rating: 1 becomes 3, 2 stays 2 and 3 becomes 1.
    /// </summary>
    private const int ALL_STARS = 4;

    /// <summary>Of an average game, for each opponent.</summary>
    private const float POINTS = 30;

    private readonly ObjectiveKind kind = row.kind;

    /// <summary>These never come true; who reaches the target has lost.</summary>
    private bool isLessThan => kind is ObjectiveKind.CollectLessThanPoints or ObjectiveKind.ChangeColorLessThan;

    /// <summary>They count by the match, all others by the move.</summary>
    private bool isMatchAttempts => kind is ObjectiveKind.Win or ObjectiveKind.CollectPoints or ObjectiveKind.CollectLessThanPoints
        or ObjectiveKind.ChangeColorExact;

    public override LocalObjectiveStatus processObjective(LocalMissionStatus mission, MissionObjective objective, bool secondTry)
    {
        LocalObjectiveStatus status = defaultObjectiveStatus(mission, objective, secondTry);
        (float two, float three) = ratios(mission.mission.gameInfo.numPlayers);
        int reached = stars(status, mission, two, three, isMatchAttempts);
        status.stars = isLessThan ? ALL_STARS - reached : reached;
        status.iconResource = ICONS + icon(objective);
        return status;
    }

    public override string objectiveName(LocalMission mission, MissionObjective objective)
    {
        string key = $"mission.name.{objectiveType}";
        int target = objective.targetPoints;
        // The first two cases go by the objective's type and the third sends other kinds than Win
        // to the base class, so what follows the switch is for Win.
        switch (objective)
        {
            case MissionColorObjective colored:
                return Loc.t($"{key}.{colored.color}", target);
            case MissionMatchPointsObjective exact:
                return target < 2 ? Loc.t(key + ".s", exact.targetMatchPoints) : Loc.t(key + ".p", exact.targetMatchPoints, target);
            case var _ when kind != ObjectiveKind.Win:
                return base.objectiveName(mission, objective);
        }
        if (isForTeams)
        {
            return target < 2 ? Loc.t(key) : Loc.t(key + ".multiple", target);
        }
        // Two wins against 3 opponents take the key ending in .multiple.p with 3 and 2; a single
        // win against 1 takes .s with 1.
        int opponents = mission.gameInfo.numPlayers - 1;
        string number = opponents == 1 ? ".s" : ".p";
        return target < 2 ? Loc.t(key + number, opponents) : Loc.t($"{key}.multiple{number}", opponents, target);
    }

    public override bool isFailed(LocalMissionStatus missionStatus, LocalObjectiveStatus objectiveStatus)
    {
        if (isLessThan)
        {
            return !objectiveStatus.completed;
        }
        // in a team, or with several cards at once, one move can bring many points
        bool isOneByOne = kind == ObjectiveKind.Win || (!isForTeams && kind is ObjectiveKind.ColorCards or ObjectiveKind.ChangeColor
            or ObjectiveKind.ChangeDirection or ObjectiveKind.Skip or ObjectiveKind.WildCards);
        if (!isOneByOne)
        {
            return base.isFailed(missionStatus, objectiveStatus);
        }
        int missing = objectiveStatus.targetPoints - objectiveStatus.points;
        // If attempts are counted in the unit that brings one point, matches for Win and moves for
        // the others, each missing point costs an attempt; otherwise a single attempt may be
        // enough. With target 5, points 3 and 9 of 10 attempts used, 1 is less than 2 and it has
        // failed; in the other unit 1 isn't less than 1 and it stays open.
        int needed = missionStatus.isMatchAttempts == (kind == ObjectiveKind.Win) ? missing : 1;
        // With maxAttempts at 0 nothing fails here.
        return !objectiveStatus.completed && missionStatus.maxAttempts > 0
            && missionStatus.maxAttempts - missionStatus.attempts < needed;
    }

    /// <summary>From how many points an attempt on there are two stars, and three.</summary>
    private (float two, float three) ratios(int numPlayers)
    {
        // The opponents are half the players in teams, otherwise all but one: 4 players give 2 *
        // 30 = 60 or 3 * 30 = 90.
        float usualPoints = POINTS * (isForTeams ? numPlayers / 2f : numPlayers - 1);
        // For 4 players a single Win has the thresholds 0.35 and 0.55, an even chance of 0.25 plus
        // a margin. CollectLessThanPoints, and CollectPoints in teams, take the last line, which
        // gives 60 and 75 for 4 players in teams.
        return (kind, isForTeams) switch
        {
            (ObjectiveKind.Win, false) => (1f / numPlayers + 0.1f, 1f / numPlayers + 0.3f),
            (ObjectiveKind.Win, true) => (0.6f, 0.8f),
            (ObjectiveKind.ColorCards, false) => (0.16f, 0.3f),
            (ObjectiveKind.ColorCards, true) => (0.25f, 0.4f),
            (ObjectiveKind.ChangeColor, false) => (0.2f, 0.4f),
            (ObjectiveKind.ChangeColor, true) => (0.35f, 0.55f),
            (ObjectiveKind.ChangeDirection, false) => (0.07f, 0.15f),
            (ObjectiveKind.ChangeDirection, true) => (0.15f, 0.3f),
            (ObjectiveKind.Skip, false) => (0.22f, 0.4f),
            (ObjectiveKind.Skip, true) => (0.35f, 0.55f),
            (ObjectiveKind.CollectPoints, false) => (usualPoints * 1.1f, usualPoints * 1.25f),
            (ObjectiveKind.WildCards, false) => (0.15f, 0.3f),
            (ObjectiveKind.WildCards, true) => (0.3f, 0.5f),
            (ObjectiveKind.AttackCards, false) => (0.3f, 0.5f),
            (ObjectiveKind.AttackCards, true) => (0.5f, 0.65f),
            (ObjectiveKind.ChangeColorExact, _) => (0.4f, 0.6f),
            (ObjectiveKind.ChangeColorLessThan, false) => (0.2f, 0.5f),
            (ObjectiveKind.ChangeColorLessThan, true) => (0.2f, 0.4f),
            _ => (usualPoints, usualPoints * 1.25f),
        };
    }

    private string icon(MissionObjective objective)
    {
        string name = kind switch
        {
            ObjectiveKind.Win => isForTeams ? "win_2vs2_match" : "win_single_match",
            ObjectiveKind.ColorCards => $"throw_{(objective as MissionColorObjective)?.color}_cards",
            ObjectiveKind.ChangeDirection => "change_direction",
            ObjectiveKind.Skip => "skip",
            ObjectiveKind.CollectPoints => "collect_points",
            ObjectiveKind.WildCards => "throw_wild_cards",
            ObjectiveKind.AttackCards => "draw_cards",
            ObjectiveKind.CollectLessThanPoints => "less_points",
            ObjectiveKind.ChangeColorLessThan => "change_color_less",
            _ => "change_color",
        };
        // A team's win has a picture name of its own above, so it gets no prefix; a team's skip
        // becomes team_skip.
        return isForTeams && kind != ObjectiveKind.Win ? "team_" + name : name;
    }
}
