/*
 * Shows the daily mission's objectives and its countdown inside the game menu. initialize() must
 * run first, because the other methods use the objects it finds. update() decides whether the menu
 * is visible and draws a new status, and fixedTick() keeps the remaining time current for the
 * status drawn last.
 */
using engine;

namespace client;

/// <summary>The mission of the day at its table: objectives and, in the last minutes before midnight, how long it still counts.</summary>
public class DailyMissionStatusInGameMenu(ActiveGame activeGame, InQueue inQueue, ClientLocalMissionPool missionPool, Timer timer)
    : MissionStatusMenu, MissionWatcher
{
    private const int OBJECTIVES = 2;
    private const long ENDS_IN_VISIBLE_INTERVAL_MS = 600000;

    private readonly MissionObjectiveHandler objectivesHandler = new(inQueue, shouldLinkToHelp: true);
    private SceneObject missionMenu = null!;
    private EndsInSection endsInSection = null!;
    /// <summary>
    /// The status drawn last; null until there was one, and so long the countdown isn't touched.
    /// </summary>
    private LocalMissionStatus? shown;

    public void initialize(SceneObject menu)
    {
        missionMenu = EngineUtil.findObject(menu, "daily_mission_status");
        endsInSection = new EndsInSection(missionMenu, ENDS_IN_VISIBLE_INTERVAL_MS);
        objectivesHandler.initialize(missionMenu, OBJECTIVES);
    }

    public void update()
    {
        bool isShown = activeGame is { isMission: true, isOffline: true, isQuest: false };
        missionMenu.setActive(isShown);
        // A status equal to the one already drawn isn't drawn again.
        if (isShown && missionPool.findMissionStatus(activeGame.missionId) is { } status && status != shown)
        {
            shown = status;
            objectivesHandler.processStatus(status);
        }
    }

    public void localize() => endsInSection.localize();

    public void fixedTick()
    {
        if (missionMenu.activeInHierarchy && shown != null)
        {
            // With 600000 ms or more left the section stays hidden, with 599999 it appears, and
            // from 0 on it disappears, as no text for the end was given.
            long left = shown.mission.generalInfo.validUntil - timer.localMills();
            // whoever began before midnight plays on, and nobody hurries him
            endsInSection.show(left);
        }
    }

    public void processMissionData(LocalMissionStatus status) => update();
}
