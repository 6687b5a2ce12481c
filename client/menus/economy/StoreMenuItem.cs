/*
 * A row of the store that gives its item for a video, for coins or as a cheaper bundle. The
 * constructor wires the three options once; a press goes through the video or sell to grant, which
 * adds the items and redraws the stock. Prices are written by update, so it has to run before the
 * row is seen.
 */
using engine;

namespace client;

/// <summary>One booster of the store: how many there are, and three ways to get more.</summary>
public class StoreMenuItem
{
    private const int BUNDLE = 5;

    /// <summary>So many single ones cost as much as a bundle.</summary>
    private const int BUNDLE_PRICE = 4;

    /// <summary>Shields are small change: everybody gives twice as many.</summary>
    private const int SHIELDS = 2;

    private readonly SceneObject menuItem;
    private readonly TimedItem timedItem;
    private readonly TimedItemHandler timedItemHandler;
    private readonly CoinPayment coinPayment;
    private readonly ShieldService shieldService;

    public StoreMenuItem(
        SceneObject menuItem, TimedItem timedItem, TimedItemHandler timedItemHandler, AdManager adManager, CoinPayment coinPayment,
        ShieldService shieldService)
    {
        (this.menuItem, this.timedItem, this.timedItemHandler) = (menuItem, timedItem, timedItemHandler);
        (this.coinPayment, this.shieldService) = (coinPayment, shieldService);
        // The handler gets no action here, so it only shows the stock and never turns into a
        // button with a price.
        timedItemHandler.initialize(EngineUtil.findObject(menuItem, "timed_item"), timedItem);
        int single = timedItem.isShield ? SHIELDS : 1;
        offer("option_video", "button_watch", single, () => adManager.showReward(() => grant(single)));
        offer("option_coins", "button_buy", single, () => sell(single, timedItem.coinsPerItem));
        // At a price of 10 coins, one item costs 10 and five cost 40. Shields come in twos, so the
        // same prices buy 2 and 10.
        offer("option_discount", "button_buy", single * BUNDLE, () => sell(single * BUNDLE, timedItem.coinsPerItem * BUNDLE_PRICE));
    }

    public void localize() => menuItem.setText("name", Loc.t(timedItem.text));

    public void update()
    {
        timedItemHandler.update();
        showPrice("option_coins", timedItem.coinsPerItem);
        showPrice("option_discount", timedItem.coinsPerItem * BUNDLE_PRICE);
    }

    public void allowVideo(bool isAvailable) => EngineUtil.findObject(menuItem, "button_watch").get<Button>()!.interactable = isAvailable;

    /// <summary>
    /// The amount on the label and the one handed over by the action are given separately, so a
    /// change to one needs the same change to the other.
    /// </summary>
    private void offer(string option, string button, int amount, Action get)
    {
        SceneObject holder = EngineUtil.findObject(menuItem, option);
        holder.setText("text", $"+{amount}");
        EngineUtil.findObject(holder, button).onClick(get);
    }

    private void showPrice(string option, int coins) =>
        EngineUtil.findObject(menuItem, option).setText("button_buy", $"{coins}");

    private void sell(int amount, int coins)
    {
        // Nothing is granted unless pay returns true.
        if (coinPayment.pay(timedItem.id, coins))
        {
            grant(amount);
        }
    }

    private void grant(int amount)
    {
        timedItem.grant(amount);
        if (timedItem.isShield)
        {
            shieldService.check();
        }
        // Redraws the stock here, because a video is rewarded long after the press.
        timedItemHandler.update();
    }
}
