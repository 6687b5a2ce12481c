/*
 * Shows the result of a mission that doesn't belong to a quest; quest levels are ignored here and
 * go to QuestFinishedMenu. missionFinished keeps the ids for the buttons, pauses the table and
 * lets the shared panel show the rest.
 */
namespace client;

/// <summary>A mission of the day is won; its table stands still below.</summary>
public class DailyMissionCompletedMenu(MissionResultPanel panel, MissionTable table, InQueue inQueue)
    : Menu("daily_mission_completed_menu", "daily_mission_completed_menu"), MissionWatcher
{
    /// <summary>
    /// Set by missionFinished and read when a button is pressed, not when initialize links it.
    /// </summary>
    private int currentMissionId;
    private int nextMissionId;

    public override bool isPrimary => true;
    public override bool? menuMusic => true;

    public override void initialize()
    {
        base.initialize();
        panel.initialize(root, "offline_mission_status");
        onClick("back_button", () => inQueue.post(GameMovesProcedureMessage.exitGame()));
        onClick("next_button", () => inQueue.post(GameMovesProcedureMessage.exitGame(nextMissionId)));
        onClick("replay_button", () => table.restart(currentMissionId));
    }

    public override void localize()
    {
        panel.localize();
        setText("replay_button", Loc.t("common.replay"));
    }

    public override void update() => panel.adjustHeight(isPortrait);

    public void missionFinished(FinishedMission result)
    {
        if (!result.status.mission.isQuest())
        {
            (currentMissionId, nextMissionId) = (result.status.missionId, result.nextMissionId);
            // Pauses whichever game is active, so this must happen while the finished one still
            // is.
            table.pause();
            panel.show(result);
        }
    }
}
