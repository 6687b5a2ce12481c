/*
 * Lists the boosters on sale, one row for each. initialize builds the rows from a blueprint, and
 * localize and update pass on to them. While the menu is open, each tick compares whether a
 * rewarded video is available with the last known answer, and tells the rows only when that has
 * changed.
 */
using engine;

namespace client;

/// <summary>Where the player gets more boosters, gifts and emojis.</summary>
public class StoreMenu(
    InQueue inQueue, CoinStatus coinStatus, CoinPayment coinPayment, BoosterPayment boosterPayment, AdManager adManager,
    ShieldService shieldService, TimedItems timedItems) : Menu("store_menu", "store_menu"), FixedTickListener
{
    private StoreMenuItem[] storeItems = [];
    /// <summary>
    /// Null until the first tick with the menu open, so that the first answer, true or false,
    /// counts as a change and reaches the buttons.
    /// </summary>
    private bool? isVideoAvailable;

    public override void initialize()
    {
        base.initialize();
        onClick("button_back", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
        coinStatus.initialize(root);
        SceneObject list = find("items");
        storeItems = [.. timedItems.sold.Select(item =>
        {
            SceneObject row = Resources.blueprint("menu/coins/store_item");
            row.setParent(list, keepWorldPose: false);
            return new StoreMenuItem(row, item, new TimedItemHandler(inQueue, boosterPayment), adManager, coinPayment, shieldService);
        })];
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        adManager.preloadReward();
        root.getBelow<ScrollView>()!.verticalPosition = 1;
        update();
    }

    public void fixedTick()
    {
        // The "is var" pattern matches whatever comes; it only names the answer for the comparison
        // and the lines below.
        if (isOpen && adManager.isRewardAvailable() is var isAvailable && isAvailable != isVideoAvailable)
        {
            isVideoAvailable = isAvailable;
            Array.ForEach(storeItems, item => item.allowVideo(isAvailable));
        }
    }

    public override void localize()
    {
        setText("title", Loc.t("coin.marketplace"));
        Array.ForEach(storeItems, item => item.localize());
    }

    public override void update()
    {
        Array.ForEach(storeItems, item => item.update());
        fitDialog("items", mostUpright: 1560, mostLying: 880);
    }
}
