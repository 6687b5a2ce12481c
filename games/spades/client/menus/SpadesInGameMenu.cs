/*
 * Loads the in-game section for spades and passes turn changes, finished tricks, timer values and
 * language changes on to its submenus. changeOnTurn stores two flags and queues update, which
 * reads the current client model and lets each submenu redraw itself. Each one learns whether it
 * may act from the turn flag combined with the game status. initialize has to come first, since it
 * creates the section that update works on.
 */
using core;
using engine;
using spades;

namespace client;

/// <summary>What lies above the table: the bid, the boosters, how the match stands, and a look back.</summary>
public class SpadesInGameMenu(
    ActiveGame activeGame, MainThreadExecutor mainThreadExecutor, SpadesBidInGameMenu bidMenu, SpadesItemsSubMenu itemsMenu,
    SpadesLastHandMenu lastHandMenu) : GameTypeInGameMenu
{
    private SceneObject section = null!;
    /// <summary>
    /// Written in changeOnTurn and read by update on the main thread; volatile makes the new value
    /// visible there.
    /// </summary>
    private volatile bool isActive;
    private volatile bool isOnTurn;

    public string gameType => SpadesModelConfig.TYPE;

    public void initialize(SceneObject holder)
    {
        section = MenuMarkup.load("menu/in_game/spades", holder);
        bidMenu.initialize(section, () =>
        {
            // Ends the turn locally as soon as the bid menu calls back, so the controls close
            // without waiting for the next changeOnTurn.
            isOnTurn = false;
            update();
        });
        itemsMenu.initialize(section);
        lastHandMenu.initialize(section);
    }

    public void update()
    {
        var table = activeGame.clientModel as SpadesClientModel;
        section.setActive(isActive && table?.status != null);
        if (section.activeSelf)
        {
            int gameStatus = table!.status!.gameStatus;
            bidMenu.update(table, isOnTurn && gameStatus == SpadesStatus.WAIT_FOR_BID);
            itemsMenu.update(table, isOnTurn && gameStatus == CardStatus.WAIT_FOR_MOVE);
            lastHandMenu.update(table, isOnTurn && gameStatus == CardStatus.WAIT_FOR_MOVE);
        }
    }

    public void changeOnTurn(bool active, bool onTurn)
    {
        (isActive, isOnTurn) = (active, onTurn);
        mainThreadExecutor.executeUpdate(update);
    }

    /// <summary>Main thread: the finished tricks, which the player has asked for.</summary>
    public void displayHands(SpadesHandsMove move)
    {
        lastHandMenu.displayHands(move.hands);
        update();
    }

    public void setTimerValue(int gameId, int player, int seconds) => itemsMenu.setRemainingSeconds(gameId, player, seconds);

    public void localize()
    {
        bidMenu.localize();
        lastHandMenu.localize();
    }
}
