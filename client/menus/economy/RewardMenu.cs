/*
 * Shows one RewardOffer with two ways to get it, coins or a video. prepare has to choose the offer
 * before the menu opens; update then lays out the menu for energy or for a locked item, and runs
 * again whenever the energy changes. watch and buy both end in grant, which calls the offer's own
 * action. The offer and the shape of its picture are the state that these steps share.
 */
using engine;

namespace client;

/// <summary>Offers something that is locked, or more energy: for coins, or for watching an advertisement.</summary>
public class RewardMenu(
    InQueue inQueue, AdManager adManager, CoinPayment coinPayment, EnergyManager energyManager, RewardOffers offers, CoinStatus coinStatus,
    EnergyStatus energyStatus) : Menu("reward", "reward_menu"), FixedTickListener
{
    /// <summary>With more than this nothing is offered.</summary>
    private const float SUFFICIENT_ENERGY = 80;

    /// <summary>With less than this the player may want to go.</summary>
    private const float LOW_ENERGY = 2;

    /// <summary>Width by height of the pictures of rooms; all others are square.</summary>
    private const float ROOM_SHAPE = 4 / 3f;

    private const string NEXT_STEP = "green";
    private const string OTHER_STEP = "blue";

    private RewardOffer? offer;
    private float shape = 1;

    private SceneObject icon => EngineUtil.findObject(find("duration_item"), "icon");
    private bool isEnergy => offer?.name == RewardOffers.ENERGY;

    public override void initialize()
    {
        base.initialize();
        onClick("button_back", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
        onClick("button_home", () => inQueue.post(GameMovesProcedureMessage.exitGame()));
        onClick("button_watch", watch);
        onClick("button_buy", buy);
        coinStatus.initialize(root);
        energyStatus.initialize(root);
        // This also fires while the menu is closed; update returns at once then.
        energyManager.changed.add(update);
    }

    /// <summary>What it offers when it opens next. False when there is nothing of that kind.</summary>
    public bool prepare(string kind, string item, string picture)
    {
        // On a miss the former offer stays as it was, so the result has to be looked at before
        // opening.
        if (offers.find(kind, item) is not { } found)
        {
            return false;
        }
        // Must be set before the next check, because isEnergy reads the name from it.
        offer = found;
        if (!isEnergy)
        {
            icon.get<Image>()!.sprite = Resources.texture(picture);
            shape = kind == "background" ? ROOM_SHAPE : 1;
        }
        return true;
    }

    public void fixedTick()
    {
        if (isOpen)
        {
            // Asked at each tick, since a video can become available, or stop being so, while the
            // menu is open.
            find("button_watch").get<Button>()!.interactable = adManager.isRewardAvailable();
        }
    }

    public override void localize()
    {
        setText("button_watch", Loc.t("common.watch"));
        setText("button_home", Loc.t("common.home"));
        setText("energy_text", Loc.t("reward_menu.energy_sufficient"));
    }

    public override void update()
    {
        // The offer is null once a locked item has been granted; the menu then keeps its last look
        // until it closes.
        if (!isOpen || offer == null)
        {
            return;
        }
        float energy = energyManager.energy();
        // At exactly 80 energy is still offered.
        bool isSufficient = isEnergy && energy > SUFFICIENT_ENERGY;
        setText("title", Loc.t(isEnergy ? "reward_menu.charge_energy" : "reward_menu.title"));
        find("energy_status").setActive(isEnergy);
        find("duration_item").setActive(!isEnergy);
        // The height stays and the width follows: a height of 120 gives 160 for a room and 120 for
        // all else.
        icon.area!.width = icon.area.height * shape;
        find("bying_options").setActive(!isSufficient);
        find("energy_text").setActive(isSufficient);
        find("button_home").setActive(isEnergy && energy < LOW_ENERGY);
        // without any energy this menu would open again at once
        bool canPlayOn = !isEnergy || energy > 0;
        find("button_back").setActive(canPlayOn);
        // With an energy of 0 only the home button is left, so it takes over the escape key. At
        // 1.5 both buttons are shown and home doesn't answer it.
        find("button_home").get<Button>()!.answersEscape = !canPlayOn;
        showWay("watch_video", isEnergy ? "reward_menu.video.energy" : "reward_menu.video.explanation", isEnergy ? RewardOffers.ENERGY_FOR_AD : 0);
        showWay("coins", isEnergy ? "reward_menu.coins.energy" : "reward_menu.coins.explanation", isEnergy ? RewardOffers.ENERGY_FOR_COINS : 0);
        bool canPay = coinPayment.canPay(offer.coins);
        // The way the player can go now stands out: buying when the coins suffice, otherwise
        // watching.
        find("button_buy").get<Button>()!.style = canPay ? NEXT_STEP : OTHER_STEP;
        find("button_watch").get<Button>()!.style = canPay ? OTHER_STEP : NEXT_STEP;
        find("button_buy").setText("text", offer.coins.ToString());
        find("duration_item").setText("text", $"{offer.days} {Loc.t("reward_menu.days")}");
        fitDialog("get_extra_items", mostUpright: 1020, mostLying: 830);
    }

    private void showWay(string name, string text, float energy)
    {
        SceneObject way = find(name);
        way.setText("text", Loc.t(text));
        // Locked items pass 0, as they have no amount to show; energy shows +10 for a video and
        // +20 for coins.
        EngineUtil.findObject(way, "amount").setActive(energy > 0);
        way.setText("amount", $"+{energy}");
    }

    private void watch()
    {
        if (offer is { } watched)
        {
            // The callback keeps the offer of the moment of the press, as the field may hold
            // another one, or null, by the time the reward is earned.
            adManager.showReward(() => grant(watched, isPaid: false));
        }
    }

    private void buy()
    {
        // Granted only if pay returns true; otherwise the offer stays open.
        if (offer is { } bought && coinPayment.pay(bought.name, bought.coins))
        {
            grant(bought, isPaid: true);
        }
    }

    private void grant(RewardOffer taken, bool isPaid)
    {
        // energy stays on offer; all else is unlocked once, however often the buttons are pressed until the menu closes
        offer = isEnergy ? offer : null;
        // The flag decides how much energy is given, 20 when paid and 10 for a video. Unlocking an
        // item ignores it.
        taken.grant(isPaid);
    }
}
