/*
 * Shows how long the race lasts while one of its levels is played, and leaves the game when the
 * time is up. update reads the end of the race when a new client model comes into focus; fixedTick
 * measures the time left against it and posts the message and the exit.
 */
using engine;

namespace client;

/// <summary>At the table of a race: how long it still lasts, in its last minutes. Its end ends the level.</summary>
public class RaceStatusInGameMenu(ActiveGame activeGame, RaceManager raceManager, InQueue inQueue, Timer timer) : MissionStatusMenu
{
    /// <summary>
    /// Ten minutes.
    /// </summary>
    private const long ENDS_IN_VISIBLE_INTERVAL_MS = 600000;

    private SceneObject raceMenu = null!;
    private EndsInSection endsInSection = null!;
    private ClientModel? shown;

    /// <summary>0 when nothing ends any more.</summary>
    private long expiresAt;

    public void initialize(SceneObject menu)
    {
        raceMenu = EngineUtil.findObject(menu, "race_status");
        endsInSection = new EndsInSection(raceMenu, ENDS_IN_VISIBLE_INTERVAL_MS);
    }

    public void update()
    {
        raceMenu.setActive(activeGame.isRace);
        // Only a change of model sets expiresAt, so later updates of the same game can't bring
        // back an end that was already announced.
        if (activeGame.isRace && activeGame.clientModel != shown)
        {
            shown = activeGame.clientModel;
            expiresAt = raceManager.findRace()?.endsAt ?? 0;
        }
    }

    public void localize() => endsInSection.localize();

    public void fixedTick()
    {
        if (!raceMenu.activeInHierarchy || expiresAt <= 0)
        {
            return;
        }
        long left = expiresAt - timer.millis();
        endsInSection.show(left);
        if (left < 0)
        {
            // Set to 0 so that the next ticks return at the top and the message and the exit
            // aren't posted again.
            expiresAt = 0;
            inQueue.post(new UiMessage(Loc.t("race.finished")));
            inQueue.post(GameMovesProcedureMessage.exitGame());
        }
    }
}
