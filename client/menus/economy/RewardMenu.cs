using engine;

namespace client;

/// <summary>Offers something that is locked, or more energy: for coins, or for watching an advertisement.</summary>
public class RewardMenu : Menu, FixedTickListener
{
    public const string ENERGY = "energy";

    private const int ENERGY_COINS = 10;
    private const float ENERGY_FOR_COINS = 20;
    private const float ENERGY_FOR_AD = 10;

    /// <summary>With more than this nothing is offered.</summary>
    private const float SUFFICIENT_ENERGY = 80;

    /// <summary>With less than this the player may want to go.</summary>
    private const float LOW_ENERGY = 2;

    /// <summary>Width by height of their pictures; all others are square.</summary>
    private const float ROOM_SHAPE = 4 / 3f;

    private const string NEXT_STEP = "green";
    private const string OTHER_STEP = "blue";

    private readonly InQueue inQueue;
    private readonly AdManager adManager;
    private readonly CoinPayment coinPayment;
    private readonly EnergyManager energyManager;
    private readonly PricingManager pricingManager;
    private readonly NotificationService notificationService;
    private readonly UiMessages uiMessages;
    private readonly CoinStatus coinStatus;
    private readonly EnergyStatus energyStatus;
    private readonly Unlocks unlocks;
    private readonly AccountSync accountSync;
    private Offer? offer;

    /// <param name="picture">Null for energy, which stays on offer after a purchase.</param>
    private record Offer(string name, int coins, int days, string? picture, Action<bool> grant, float shape = 1);

    public RewardMenu(
        InQueue inQueue, AdManager adManager, CoinPayment coinPayment, CoinManager coinManager, EnergyManager energyManager,
        PricingManager pricingManager, NotificationService notificationService, UiMessages uiMessages, Unlocks unlocks,
        AccountSync accountSync) : base("reward", "reward_menu")
    {
        (this.inQueue, this.adManager, this.coinPayment) = (inQueue, adManager, coinPayment);
        (this.energyManager, this.pricingManager) = (energyManager, pricingManager);
        (this.notificationService, this.uiMessages) = (notificationService, uiMessages);
        (this.unlocks, this.accountSync) = (unlocks, accountSync);
        coinStatus = new CoinStatus(coinManager);
        energyStatus = new EnergyStatus(energyManager, inQueue);
    }

    public override void initialize()
    {
        base.initialize();
        onClick("button_back", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
        onClick("button_home", () => inQueue.post(GameMovesProcedureMessage.exitGame()));
        onClick("button_watch", watch);
        onClick("button_buy", buy);
        coinStatus.initialize(root);
        energyStatus.initialize(root);
        energyManager.changed.add(update);
    }

    /// <summary>What it offers when it opens next. False when there is nothing of that kind.</summary>
    public bool prepare(string kind, string item, string picture)
    {
        if (kind == ENERGY)
        {
            offer = new Offer(ENERGY, pricingManager.coins(ENERGY, ENERGY_COINS), 0, null, grantEnergy);
            return true;
        }
        if (unlocks.lockOf(kind, item) is not { } itsLock)
        {
            return false;
        }
        offer = new Offer($"{kind}_{item}", itsLock.coinsRequired, itsLock.unlockDays, picture, _ => grantItem(kind, item),
            kind == "background" ? ROOM_SHAPE : 1);
        return true;
    }

    public void fixedTick()
    {
        if (isOpen)
        {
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
        if (!isOpen || offer == null)
        {
            return;
        }
        bool isEnergy = offer.picture == null;
        float energy = energyManager.energy();
        bool isSufficient = isEnergy && energy > SUFFICIENT_ENERGY;
        setText("title", Loc.t(isEnergy ? "reward_menu.charge_energy" : "reward_menu.title"));
        find("energy_status").setActive(isEnergy);
        find("duration_item").setActive(!isEnergy);
        find("bying_options").setActive(!isSufficient);
        find("energy_text").setActive(isSufficient);
        find("button_home").setActive(isEnergy && energy < LOW_ENERGY);
        // without any energy this menu would open again at once
        bool canPlayOn = !isEnergy || energy > 0;
        find("button_back").setActive(canPlayOn);
        find("button_home").get<Button>()!.answersEscape = !canPlayOn;
        showWay("watch_video", isEnergy ? "reward_menu.video.energy" : "reward_menu.video.explanation", isEnergy ? ENERGY_FOR_AD : 0);
        showWay("coins", isEnergy ? "reward_menu.coins.energy" : "reward_menu.coins.explanation", isEnergy ? ENERGY_FOR_COINS : 0);
        bool canPay = coinPayment.canPay(offer.coins);
        find("button_buy").get<Button>()!.style = canPay ? NEXT_STEP : OTHER_STEP;
        find("button_watch").get<Button>()!.style = canPay ? OTHER_STEP : NEXT_STEP;
        find("button_buy").setText("text", offer.coins.ToString());
        if (offer.picture != null)
        {
            SceneObject item = find("duration_item");
            SceneObject icon = EngineUtil.findObject(item, "icon");
            icon.get<Image>()!.sprite = Resources.texture(offer.picture);
            icon.area!.width = icon.area.height * offer.shape;
            item.setText("text", $"{offer.days} {Loc.t("reward_menu.days")}");
        }
    }

    private void showWay(string name, string text, float energy)
    {
        SceneObject way = find(name);
        way.setText("text", Loc.t(text));
        EngineUtil.findObject(way, "amount").setActive(energy > 0);
        way.setText("amount", $"+{energy}");
    }

    private void watch()
    {
        if (offer is { } watched)
        {
            adManager.showReward(() => watched.grant(false));
        }
    }

    private void buy()
    {
        if (offer is { } bought && coinPayment.pay(bought.name, bought.coins))
        {
            bought.grant(true);
        }
    }

    private void grantEnergy(bool isPaid)
    {
        energyManager.grant(isPaid ? ENERGY_FOR_COINS : ENERGY_FOR_AD);
        notificationService.scheduleNotifications();
        uiMessages.show(Loc.t("reward_menu.energy_granted"));
    }

    private void grantItem(string kind, string item)
    {
        // one unlock, however often the buttons are pressed until the menu closes
        offer = null;
        unlocks.unlockAndSelect(kind, item);
        accountSync.itemPurchased(kind, item);
        inQueue.post(GameMovesProcedureMessage.updateUserInfo());
        inQueue.post(kind is "frame" or "animal" ? GameMovesProcedureMessage.openMenu("profile") : GameMovesProcedureMessage.backToPrimaryMenu());
        uiMessages.show(Loc.t($"reward_menu.{kind}_granted"));
    }
}
