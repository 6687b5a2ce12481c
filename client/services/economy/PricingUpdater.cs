namespace client;

/// <summary>Hands a new price list to everybody who keeps prices of his own.</summary>
public class PricingUpdater(
    PricingManager pricingManager, TimedItems timedItems, BackgroundsService backgroundsService, AnimalsService animalsService,
    AvatarService avatarService, FrameService frameService, LocalMissionRewards missionRewards, InQueue inQueue)
{
    public void updateWithLocal()
    {
        pricingManager.loadLocal();
        updateServices();
        // the list says for how long, so only now a room whose time is over can give way
        backgroundsService.currentBackground();
    }

    public void updateFromServer(string value)
    {
        pricingManager.updateWithValue(value);
        updateServices();
    }

    public bool needsUpdate(string? version) => pricingManager.needsUpdate(version);

    private void updateServices()
    {
        timedItems.updatePricing(pricingManager);
        backgroundsService.updatePricing(pricingManager);
        animalsService.updatePricing(pricingManager);
        avatarService.updatePricing(pricingManager);
        frameService.updatePricing(pricingManager);
        missionRewards.updatePricing(pricingManager);
        inQueue.post(GameMovesProcedureMessage.updateMenus());
    }
}
