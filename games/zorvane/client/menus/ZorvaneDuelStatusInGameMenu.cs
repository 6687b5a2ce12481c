/*
 * Shows the progress of both players in a panel of the in-game menu. initialize() must run first,
 * since it loads the panel and finds its two rows. update() shows the panel in Zorvane duels only
 * and hides the rows when the duel changes. process() calls it before reading a message, so news
 * is compared with the current duel and fills the rows again.
 */
using System.Numerics;
using core;
using engine;
using zorvane;

namespace client;

/// <summary>In a duel each solves the grids at a table of his own, so this tells how far both are.</summary>
public class ZorvaneDuelStatusInGameMenu(ActiveGame activeGame, ActiveDuel activeDuel, UserInfoService userInfoService) : MissionStatusMenu, DuelWatcher
{
    private const int MEMBERS = 2;
    private const float LEADER_SCALE = 1.2f;
    private const float SCALE_SECONDS = 0.2f;

    private SceneObject duelMenu = null!;
    private SceneObject[] items = [];
    /// <summary>
    /// Starts at -1, so the first duel with another id clears the rows.
    /// </summary>
    private int shownDuel = -1;

    public void initialize(SceneObject menu)
    {
        duelMenu = MenuMarkup.load("menu/in_game/zorvane_duel_status", EngineUtil.findObject(menu, "game_status"));
        items = [.. Enumerable.Range(0, MEMBERS).Select(member => EngineUtil.findObject(duelMenu, "player_" + member))];
    }

    public void update()
    {
        duelMenu.setActive(activeGame is { isDuel: true, gameType: ZorvaneModelConfig.TYPE });
        if (duelMenu.activeSelf && activeGame.duelId != shownDuel)
        {
            shownDuel = activeGame.duelId;
            // nothing is known of them yet
            Array.ForEach(items, item => item.setActive(false));
        }
    }

    public void localize() { }
    public void fixedTick() { }

    public void process(DuelMsg message)
    {
        update();
        if (message is ZorvaneDuelUpdateMsg news && duelMenu.activeSelf && news.duelId == shownDuel)
        {
            // Zip ends with the shorter list and Take at two, so the index stays within items.
            foreach ((int member, (int completed, int numCards)) in news.completed.Zip(news.numCardsOnTable).Take(MEMBERS).Index())
            {
                items[member].setActive(true);
                show(items[member], completed, news.targetPoints, numCards);
                // Whoever doesn't lead goes back to scale 1, which also undoes a lost lead.
                Tweens.scale(items[member], new Vector3(member == news.leader ? LEADER_SCALE : 1), SCALE_SECONDS);
            }
            foreach ((int member, ClientUser user) in activeDuel.users.Take(MEMBERS).Index())
            {
                userInfoService.adjustProfileImage(EngineUtil.findObject(items[member], "profile_image"), user.imageId, user.frame);
            }
        }
    }

    private static void show(SceneObject item, int completed, int target, int numCards)
    {
        item.setText("points", $"{completed} / {target}");
        item.setText("num_cards", $"{numCards}");
        // With 3 of 4 grids the ring is turned to 0.75; a target of 0 gives 0 instead of a
        // division by zero.
        EngineUtil.findObject(item, "circle").turnRing(target > 0 ? (float)completed / target : 0);
    }
}
