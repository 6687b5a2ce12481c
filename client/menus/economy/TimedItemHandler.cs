using engine;

namespace client;

/// <summary>
/// A booster, wherever it stands: shows how many are left. With an action it is a button, which shows what one more costs when
/// none is left, and which works only when the player has one or can pay for it.
/// </summary>
public class TimedItemHandler(InQueue inQueue, BoosterPayment boosterPayment)
{
    private SceneObject holder = null!;
    private TimedItem timedItem = null!;
    private Action? action;

    /// <param name="obj">A "timed_item" of the scenes.</param>
    public void initialize(SceneObject obj, TimedItem item)
    {
        (holder, timedItem) = (obj, item);
        obj.get<Image>()?.sprite = Resources.texture(item.imageResource);
        update();
    }

    /// <summary>It sends the move or request; the table takes the booster, or the coins, when that is accepted.</summary>
    public void setAction(Action use)
    {
        action = use;
        holder.get<Button>()!.clicked.removeAll();
        EngineUtil.onClick(holder, click);
        update();
    }

    public void update()
    {
        int stock = timedItem.available();
        bool isSold = stock <= 0 && action != null;
        EngineUtil.findObject(holder, "num_items_holder").setActive(!isSold);
        EngineUtil.findObject(holder, "num_items").get<Label>()!.text = $"{stock}";
        EngineUtil.findObject(holder, "num_coins_holder").setActive(isSold);
        EngineUtil.findObject(holder, "num_coins").get<Label>()!.text = $"{timedItem.coinsPerItem}";
    }

    private void click()
    {
        if (boosterPayment.canUse(timedItem))
        {
            action!();
        }
        else
        {
            inQueue.post(GameMovesProcedureMessage.openMenu("store_menu"));
        }
        update();
    }
}
