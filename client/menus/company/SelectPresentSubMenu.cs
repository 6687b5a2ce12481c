using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>What can be given to another player: drinks to anybody, boosters, emojis and coins to people.</summary>
public class SelectPresentSubMenu(
    ActiveGame activeGame, ClientSender clientSender, InQueue inQueue, TimedItems timedItems, BoosterPayment boosterPayment)
{
    // canvas units, upright and lying: the frame is as high as its rows need
    private static readonly (int upright, int lying) DRINKS_HEIGHT = (290, 240);
    private static readonly (int upright, int lying) ITEMS_HEIGHT = (640, 510);

    private static readonly string[] DRINKS = ["cocktail_0", "cocktail_1", "cocktail_2", "cocktail_3", "cocktail_4"];

    private static readonly string[] ITEMS =
    [
        "crazy_eights_super_wild_two", "crazy_eights_super_wild_color", "crazy_eights_draw_5", "spy", "shield", "kick",
        "emoji_0", "emoji_1", "emoji_2", "emoji_3", "emoji_4", "emoji_5", "coins_10", "coins_50",
    ];

    private readonly List<TimedItemHandler> buttons = [];
    private SceneObject root = null!;
    private int clickedPlace = -1;

    public bool isActive => root.activeSelf;

    public void initialize(SceneObject menu)
    {
        root = EngineUtil.findObject(menu, "select_present");
        EngineUtil.onClick(find("button_back"), close);
        fill(find("gifts"), DRINKS, PlayerToPlayerMove.GIFT_ACTION);
        fill(find("items"), ITEMS, PlayerToPlayerMove.GIVE_PRESENT_ACTION);
    }

    public void localize() => find("title").get<Label>()!.text = Loc.t("game_menu.give_present");

    public void open(int place, bool areDrinks)
    {
        clickedPlace = place;
        buttons.ForEach(button => button.update());
        find("gifts").setActive(areDrinks);
        find("items").setActive(!areDrinks);
        (int upright, int lying) = areDrinks ? DRINKS_HEIGHT : ITEMS_HEIGHT;
        root.area!.height = Canvas.isPortrait ? upright : lying;
        root.setActive(true);
    }

    public void close() => root.setActive(false);

    public bool contains(Vector2 position) => PlayerInfoSubMenu.isIn(root, position);

    private void fill(SceneObject list, string[] presents, int action)
    {
        foreach (string present in presents)
        {
            SceneObject button = Resources.blueprint("menu/items/timed_item_button");
            button.setParent(list, keepWorldPose: false);
            var handler = new TimedItemHandler(inQueue, boosterPayment);
            handler.initialize(button, timedItems.find(present)!);
            handler.setAction(() => give(present, action));
            buttons.Add(handler);
        }
    }

    /// <summary>The table takes it from the stock, or its price, when the server has agreed.</summary>
    private void give(string present, int action)
    {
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
