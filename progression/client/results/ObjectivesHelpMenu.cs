/*
 * Fills the help dialog from the current status of the mission being played. update looks the
 * status up in the pool each time and derives the objectives, the sand clock, the limit of
 * attempts and the advice from it; the back button leads to the primary menu.
 */
using core;
using engine;

namespace client;

/// <summary>Explains the mission at the table: what it asks for, and how much time there is.</summary>
public class ObjectivesHelpMenu(InQueue inQueue, ClientLocalMissionPool localMissionPool, ActiveGame activeGame)
    : Menu("objectives_help", "objectives_help_menu")
{
    private const int OBJECTIVES = 3;

    private readonly MissionObjectiveHandler objectivesHandler = new(inQueue, shouldLinkToHelp: false);
    private readonly MissionSandClockHandler sandClockHandler = new();

    public override void initialize()
    {
        base.initialize();
        onClick("button_back", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
        objectivesHandler.initialize(find("objectives_list"), OBJECTIVES);
        sandClockHandler.initialize(find("objectives_list"));
    }

    public override void localize()
    {
        setText("title", Loc.t("mission.objectives"));
        setText("maximum_text", Loc.t("mission.maximum"));
    }

    public override void update()
    {
        // Without a status the dialog keeps what it showed before.
        if (localMissionPool.findMissionStatus(activeGame.missionId) is not { } status)
        {
            return;
        }
        objectivesHandler.processStatus(status);
        sandClockHandler.processStatus(status);
        string limit = limitOf(status.mission.missionConstraints);
        // Only a quest shows the limit, and only if there is one; in other cases the text is set
        // but stays hidden.
        find("limitations").setActive(status.mission.isQuest() && limit.Length > 0);
        setText("attempts_text", limit);
        for (int i = 0; i < OBJECTIVES; i++)
        {
            SceneObject row = find("objective_" + i);
            row.setActive(i < status.objectives.Count);
            // Keeps the index within the list: with 2 objectives the row objective_2 is hidden and
            // the third entry is not read.
            if (row.activeSelf)
            {
                row.setText("title", status.objectives[i].title);
                EngineUtil.findObject(row, "icon").get<Image>()!.sprite = Resources.texture(status.objectives[i].iconResource);
            }
        }
        root.showAdvice(status);
        // Comes last, when the rows and the advice have their content for this status.
        fitDialog("help", mostUpright: 1560, mostLying: 940);
    }

    /// <summary>
    /// The first fitting case wins, so a limit of matches goes before a limit of moves. One match
    /// has a text of its own, 3 matches use the text with a number, and no limit gives an empty
    /// text, which hides the section.
    /// </summary>
    private static string limitOf(MissionConstraints constraints) => constraints switch
    {
        { maxMatchAttempts: 1 } => Loc.t("mission.x_match"),
        { maxMatchAttempts: > 1 and var matches } => Loc.t("mission.x_matches", matches),
        { maxMoveAttempts: > 0 and var moves } => Loc.t("mission.x_moves", moves),
        _ => "",
    };
}
