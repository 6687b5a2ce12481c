/*
 * Passes the status of the quest level in play to three handlers, which draw it below one menu
 * object. initialize has to run first, as it finds the objects they draw on. update takes the
 * status from the pool, and fixedTick moves the clock on between two statuses.
 */
using engine;

namespace client;

/// <summary>The level of a quest at its table: objectives, what is left of moves or matches, and of the time.</summary>
public class QuestMissionStatusInGameMenu(ActiveGame activeGame, InQueue inQueue, ClientLocalMissionPool missionPool)
    : MissionStatusMenu, MissionWatcher
{
    private const int OBJECTIVES = 3;

    private readonly MissionObjectiveHandler objectivesHandler = new(inQueue, shouldLinkToHelp: true);
    private readonly MissionSandClockHandler sandClockHandler = new();
    private readonly MissionTimerHandler missionTimerHandler = new(activeGame, inQueue);
    private SceneObject missionMenu = null!;
    private LocalMissionStatus? shown;

    public void initialize(SceneObject menu)
    {
        missionMenu = EngineUtil.findObject(menu, "quest_mission_status");
        objectivesHandler.initialize(missionMenu, OBJECTIVES);
        sandClockHandler.initialize(missionMenu);
        missionTimerHandler.initialize(missionMenu);
    }

    public void update()
    {
        missionMenu.setActive(activeGame.isQuest);
        // Compares references: each computed result is a new object, while a flag changed later on
        // the same one draws nothing anew.
        if (activeGame.isQuest && missionPool.findMissionStatus(activeGame.missionId) is { } status && status != shown)
        {
            shown = status;
            processStatus(status);
        }
    }

    public void localize() { }
    public void fixedTick() => missionTimerHandler.updateTimer();

    /// <summary>
    /// The status told may be that of a neighbouring level, so update asks the pool for the one
    /// played here.
    /// </summary>
    public void processMissionData(LocalMissionStatus status) => update();

    private void processStatus(LocalMissionStatus status)
    {
        objectivesHandler.processStatus(status);
        sandClockHandler.processStatus(status);
        missionTimerHandler.processStatus(status);
    }
}
