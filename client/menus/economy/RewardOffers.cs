namespace client;

/// <summary>What can be had for coins or for watching an advertisement: something that is locked, or more energy.</summary>
public class RewardOffers(
    EnergyManager energyManager, PricingManager pricingManager, Unlocks unlocks, SyncMsgProcessor accountSync,
    NotificationService notificationService, InQueue inQueue, UiMessages uiMessages)
{
    public const string ENERGY = "energy";
    public const float ENERGY_FOR_COINS = 20;
    public const float ENERGY_FOR_AD = 10;

    private const int ENERGY_COINS = 10;

    /// <summary>Null when there is nothing of that kind.</summary>
    public RewardOffer? find(string kind, string item) =>
        kind == ENERGY ? new RewardOffer(ENERGY, pricingManager.coins(ENERGY, ENERGY_COINS), 0, grantEnergy)
        : unlocks.lockOf(kind, item) is { } itsLock
            ? new RewardOffer($"{kind}_{item}", itsLock.coinsRequired, itsLock.unlockDays, _ => unlock(kind, item))
        : null;

    private void grantEnergy(bool isPaid)
    {
        energyManager.grant(isPaid ? ENERGY_FOR_COINS : ENERGY_FOR_AD);
        notificationService.scheduleNotifications();
        uiMessages.show(Loc.t("reward_menu.energy_granted"));
    }

    private void unlock(string kind, string item)
    {
        unlocks.unlockAndSelect(kind, item);
        accountSync.itemPurchased(kind, item);
        inQueue.post(GameMovesProcedureMessage.updateUserInfo());
        inQueue.post(kind is "frame" or "animal" ? GameMovesProcedureMessage.openMenu("profile") : GameMovesProcedureMessage.backToPrimaryMenu());
        uiMessages.show(Loc.t($"reward_menu.{kind}_granted"));
    }
}

/// <param name="name">In reports.</param>
/// <param name="days">For which it is unlocked.</param>
/// <param name="grant">Told whether it was paid with coins.</param>
public record RewardOffer(string name, int coins, int days, Action<bool> grant);
