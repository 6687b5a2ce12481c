using core;

namespace spades;

/// <summary>What the mission of a table asks of its computers.</summary>
public static class MissionWishes
{
    /// <summary>Without points and rounds to win a nil bid means nothing.</summary>
    public static bool isAboutPoints(LocalMission mission) => mission.objectives.Exists(objective => objective.objectiveType
        is SpadesObjectives.TEAM_COLLECT_POINTS or SpadesObjectives.COLLECT_POINTS
        or SpadesObjectives.WIN_ROUND or SpadesObjectives.TEAM_WIN_ROUND);

    /// <summary>Whether some open objective is served by taking this trick, and none by leaving it.</summary>
    public static bool needsTake(LocalMission mission, bool hasHumanTeammate, bool isMissionSecondTry, List<Card> trick)
    {
        List<MissionObjective> open = mission.objectives.FindAll(objective => !objective.completed(isMissionSecondTry));
        return open.TrueForAll(objective => objective.objectiveType != SpadesObjectives.TEAM_AVOID_WIN_HANDS)
            && open.Exists(objective => objective.objectiveType switch
            {
                SpadesObjectives.TEAM_WIN_HANDS or SpadesObjectives.TEAM_COLLECT_POINTS or SpadesObjectives.TEAM_BREAK_THE_SPADES
                    or SpadesObjectives.COLLECT_POINTS or SpadesObjectives.WIN_ROUND or SpadesObjectives.TEAM_WIN_ROUND => true,
                SpadesObjectives.TEAM_TAKE_SUIT =>
                    objective is MissionColorObjective { color: var suit } && SpadesGameUtil.hasCardWithSuit(trick, suit),
                SpadesObjectives.TEAM_WIN_EXACT_HANDS =>
                    objective is MissionMatchPointsObjective exact && exact.matchPoints < exact.targetMatchPoints,
                SpadesObjectives.AVOID_WINNING_HANDS => hasHumanTeammate,
                _ => false,
            });
    }
}
