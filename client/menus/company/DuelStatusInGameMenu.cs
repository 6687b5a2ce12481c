using engine;

namespace client;

/// <summary>At the table of a duel: what there is to win. A game that each plays for himself shows his opponents instead.</summary>
public class DuelStatusInGameMenu(ActiveGame activeGame, ActiveDuel activeDuel) : MissionStatusMenu
{
    private SceneObject duelMenu = null!;

    public void initialize(SceneObject menu) => duelMenu = EngineUtil.findObject(menu, "duel_status");

    public void update()
    {
        bool isShown = activeGame is { isDuel: true, numPlayers: > 1 } && activeDuel.club != null;
        duelMenu.setActive(isShown);
        if (isShown)
        {
            duelMenu.showPrizes(activeDuel.club!);
        }
    }

    public void localize()
    {
    }

    public void fixedTick()
    {
    }
}
