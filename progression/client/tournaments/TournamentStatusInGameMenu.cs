/*
 * Shows points and rank during a tournament game and opens the ranking on a click. update fills in
 * what the pool knows and has to be called again when a result arrives, while fixedTick only
 * renews the time left. initialize must come before both, as it finds the menu.
 */
using engine;

namespace client;

/// <summary>How the player stands in the tournament of his table and, in the last minutes, how long it still runs.</summary>
public class TournamentStatusInGameMenu(ActiveGame activeGame, InQueue inQueue, ClientTournamentPool pool, TournamentCalculators calculators, Timer timer)
    : MissionStatusMenu
{
    /// <summary>
    /// Five minutes.
    /// </summary>
    private const long ENDS_IN_VISIBLE_INTERVAL_MS = 300000;

    private SceneObject tournamentMenu = null!;
    private EndsInSection endsInSection = null!;

    public void initialize(SceneObject menu)
    {
        tournamentMenu = EngineUtil.findObject(menu, "tournament_status");
        endsInSection = new EndsInSection(tournamentMenu, ENDS_IN_VISIBLE_INTERVAL_MS, "tournaments.finished");
        tournamentMenu.onClick(() => inQueue.post(GameMovesProcedureMessage.openMenu("ranking_menu")));
    }

    public void update()
    {
        tournamentMenu.setActive(activeGame.isTournament);
        if (activeGame.isTournament)
        {
            // Before the first result this stands for 0 points and a dash as rank.
            TournamentStatus status = pool.findTournamentStatus(activeGame.missionId) ?? new(activeGame.missionId);
            tournamentMenu.setText("points", status.pointsText);
            tournamentMenu.setText("rank", status.rankText);
            if (pool.findTournament(activeGame.missionId) is { } tournament)
            {
                EngineUtil.findObject(tournamentMenu, "icon").get<Image>()!.sprite = Resources.texture(calculators.of(tournament).iconResource);
            }
        }
    }

    public void localize() => endsInSection.localize();

    public void fixedTick()
    {
        if (tournamentMenu.activeInHierarchy)
        {
            // A tournament missing from the pool has no known end; the largest number keeps it far
            // from the last minutes.
            long left = pool.findTournament(activeGame.missionId) is { } tournament ? pool.expiresAt(tournament) - timer.steadyMillis() : long.MaxValue;
            endsInSection.show(left);
        }
    }
}
