/*
 * Offers the tip on stacking at an offline mission table while stacking is on and the mission has
 * an objective of kind Skip; in other cases, an unknown mission included, it gives null.
 */
using crazyeights;

namespace client;

/// <summary>Who has to skip others does it more easily without stacking.</summary>
public class CrazyEightsTipsManager(GlobalMissionPool missionPool, CrazyEightsSettingsStorage settings) : GameTipsManager
{
    public string? tip(ClientModel table) => table is { isMission: true, isOffline: true } && settings.stackCards
        && missionPool.findLocalMissionById(table.missionId) is { } mission
        && mission.objectives.Exists(objective => CrazyEightsObjective.kindOf(objective.objectiveType) == ObjectiveKind.Skip)
            ? Loc.t("mission.crazy_eights.tip_stacking")
            : null;
}
