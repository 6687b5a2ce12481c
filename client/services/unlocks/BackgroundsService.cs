/*
 * Decides which backgrounds the player may use: some are free, others are unlocked for a time
 * through LockedItemsService. The current one is held by BackgroundManager, not here.
 */
using core;

namespace client;

public class BackgroundsService(Timer timer, KeyValueStore store, BackgroundManager backgroundManager, InQueue inQueue)
{
    private const string DEFAULT = "tropical";
    /// <summary>
    /// Seven days, until updatePricing brings another duration.
    /// </summary>
    private const long PERIOD_MS = 604800000;

    private static readonly string[] free = [DEFAULT, "poker_table", .. Room.SURFACES.Select(room => room.name)];

    public LockedItemsService items { get; } = new(timer, store, PERIOD_MS, "background_unlocked_");

    public bool isBackgroundUnlocked(string background) => free.Contains(background) || items.isUnlocked(background);

    /// <summary>One that has expired gives way to the default.</summary>
    public string currentBackground()
    {
        // Asking for the current background can change it. Unlike selectBackground, this fallback
        // posts no ChangeBackgroundLocalMessage.
        if (!isBackgroundUnlocked(backgroundManager.room.name))
        {
            backgroundManager.backgroundChanged(DEFAULT);
        }
        return backgroundManager.room.name;
    }

    public void updatePricing(PricingManager pricing) => items.updatePricing(pricing.find<UnlockItemPricing>("background"));

    public void selectBackground(string background)
    {
        backgroundManager.backgroundChanged(background);
        inQueue.post(new ChangeBackgroundLocalMessage { background = background });
    }
}
