/*
 * Offers two lists of things to give to the player at one place, and shows one at a time.
 * initialize builds the buttons of both lists once; open then sets the receiver, refreshes the
 * buttons and picks the list. A button's action ends in give, which sends the move to the table's
 * server and closes the panel.
 */
using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>What can be given to another player: drinks to anybody, boosters, emojis and coins to people.</summary>
public class SelectPresentSubMenu(
    ActiveGame activeGame, ClientSender clientSender, InQueue inQueue, TimedItems timedItems, BoosterPayment boosterPayment)
{
    /// <summary>What the frame is higher than the rows in it, in canvas units.</summary>
    private static readonly (int upright, int lying) FRAME_HEIGHT = (184, 144);

    private readonly List<TimedItemHandler> buttons = [];
    private SceneObject root = null!;
    /// <summary>
    /// The receiver's place, -1 until the first open. The buttons outlive a single opening, so give
    /// reads it when it runs.
    /// </summary>
    private int clickedPlace = -1;

    public bool isActive => root.activeSelf;

    public void initialize(SceneObject menu)
    {
        root = EngineUtil.findObject(menu, "select_present");
        find("button_back").onClick(close);
        fill(find("gifts"), timedItems.drinks, PlayerToPlayerMove.GIFT_ACTION);
        fill(find("items"), timedItems.presents, PlayerToPlayerMove.GIVE_PRESENT_ACTION);
    }

    public void localize() => root.setText("title", Loc.t("game_menu.give_present"));

    public void open(int place, bool areDrinks)
    {
        clickedPlace = place;
        buttons.ForEach(button => button.update());
        find("gifts").setActive(areDrinks);
        find("items").setActive(!areDrinks);
        root.setActive(true);
        // The frame follows the list it holds: one of 300 units gives 484 in portrait and 444
        // otherwise.
        root.area!.height = find(areDrinks ? "gifts" : "items").area!.height + (Canvas.isPortrait ? FRAME_HEIGHT.upright : FRAME_HEIGHT.lying);
    }

    public void close() => root.setActive(false);

    public bool contains(Vector2 position) => PlayerInfoSubMenu.isIn(root, position);

    /// <summary>
    /// The action is bound to the list, so that the server can tell a drink from another present.
    /// Each call appends to buttons, which open refreshes for both lists together.
    /// </summary>
    private void fill(SceneObject list, IEnumerable<TimedItem> presents, int action)
    {
        foreach (TimedItem present in presents)
        {
            SceneObject button = Resources.blueprint("menu/items/timed_item_button");
            button.setParent(list, keepWorldPose: false);
            var handler = new TimedItemHandler(inQueue, boosterPayment);
            handler.initialize(button, present);
            handler.setAction(() => give(present.id, action));
            buttons.Add(handler);
        }
    }

    /// <summary>The table takes it from the stock, or its price, when the server has agreed.</summary>
    private void give(string present, int action)
    {
        // An onlooker has no seat to give from: nothing is sent, but the panel closes all the
        // same.
        if (activeGame.seatOnPlace >= 0)
        {
            clientSender.sendMessage(new PlayerToPlayerMove
            {
                gameId = activeGame.gameId, action = action, player1 = activeGame.seatOnPlace, player2 = clickedPlace, present = present,
            }, activeGame.serverId);
        }
        close();
    }

    private SceneObject find(string name) => EngineUtil.findObject(root, name);
}
