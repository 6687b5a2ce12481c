using engine;

namespace client;

/// <summary>
/// A booster, wherever it stands: shows how many are left. With an action it is a button, which shows what one more costs when
/// none is left, and which works only when the player has one or can pay for it.
/// </summary>
public class TimedItemHandler(InQueue inQueue, BoosterPayment boosterPayment)
{
    /// <summary>The table answers later, so a double press would use or pay for two.</summary>
    private const double DOUBLE_PRESS_SECONDS = 0.5;

    /// <summary>The second press must come by then.</summary>
    private const double ANSWER_SECONDS = 5;

    private SceneObject holder = null!;
    private TimedItem timedItem = null!;
    private Action? action;
    private double lastUse = double.NegativeInfinity;
    private double askedAt = double.NegativeInfinity;
    private string question = "";

    /// <summary>The first press only explains what it does: its sign doesn't tell everybody.</summary>
    public bool asksFirst { get; set; }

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
        holder.onClick(click);
        update();
    }

    public void update()
    {
        int stock = timedItem.available();
        bool isSold = stock <= 0 && action != null;
        EngineUtil.findObject(holder, "num_items_holder").setActive(!isSold);
        holder.setText("num_items", $"{stock}");
        EngineUtil.findObject(holder, "num_coins_holder").setActive(isSold);
        holder.setText("num_coins", $"{timedItem.coinsPerItem}");
    }

    private void click()
    {
        double now = Application.seconds;
        if (now - Math.Max(lastUse, askedAt) < DOUBLE_PRESS_SECONDS)
        {
            return;
        }
        if (!boosterPayment.canUse(timedItem))
        {
            inQueue.post(GameMovesProcedureMessage.openMenu("store_menu"));
        }
        else if (asksFirst && now - askedAt > ANSWER_SECONDS)
        {
            askedAt = now;
            string whatItDoes = Loc.t(timedItem.text);
            question = timedItem.available() > 0
                ? Loc.t("message.use_booster", whatItDoes)
                : Loc.t("message.buy_booster", whatItDoes, timedItem.coinsPerItem);
            inQueue.post(new UiMessage(question));
        }
        else
        {
            (lastUse, askedAt) = (now, double.NegativeInfinity);
            inQueue.post(new UiMessage(question) { isAnswered = true });
            action!();
        }
        update();
    }
}
