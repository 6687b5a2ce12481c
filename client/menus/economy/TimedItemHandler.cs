using engine;

namespace client;

/// <summary>
/// The button of a booster, wherever it stands: shows how many are left, or what one more costs, and lets its action run only
/// when the player has one or can pay for it.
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
        if (obj.get<Image>() is { } picture)
        {
            picture.sprite = Resources.texture(item.imageResource);
        }
        obj.get<Button>()!.clicked.add(click);
        EngineUtil.playSoundOnButtonClick(obj);
        update();
    }

    /// <summary>Sends the move or request; the table takes the booster, or the coins, when it is accepted.</summary>
    public void setAction(Action action)
    {
        this.action = action;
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

    public void setItemButtonActive(bool active) => holder.get<Button>()!.interactable = active;

    private void click()
    {
        if (!boosterPayment.canUse(timedItem))
        {
            inQueue.post(GameMovesProcedureMessage.openMenu("store_menu"));
        }
        else
        {
            action?.Invoke();
        }
        update();
    }
}
