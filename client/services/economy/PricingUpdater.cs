namespace client;

/// <summary>Hands a new price list to everybody who keeps prices of his own.</summary>
public class PricingUpdater(
    PricingManager pricingManager, TimedItems timedItems, BackgroundsService backgroundsService, AnimalsService animalsService,
    AvatarService avatarService, FrameService frameService, MenuManager menuManager)
{
    public void updateWithLocal()
    {
        pricingManager.loadLocal();
        updateServices();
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
        menuManager.update();
    }
}
