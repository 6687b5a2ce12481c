/*
 * Shows a present box with the coins that ExtraPresentStats works out, and hands them over when it
 * is pressed. initialize must run before all else, since it creates the stats and finds the box.
 * After that the owner reports spending through coinsSpent and calls update to redraw.
 */
using core;
using engine;

namespace client;

/// <summary>The box in which a menu offers the present of its <see cref="ExtraPresentStats"/>. Every menu has its own.</summary>
public class ExtraPresentBox(
    KeyValueStore store, CoinManager coinManager, CoinsAnimation coinsAnimation, Analytics analytics, ActiveGame activeGame, Timer timer)
{
    private string section = "";
    private ExtraPresentStats stats = null!;
    private Func<int> requiredCoins = () => 0;
    private SceneObject box = null!;

    /// <summary>
    /// Worked out anew at each reading, from what the owner's function returns at that moment.
    /// </summary>
    private int coins => stats.presentCoins(requiredCoins());

    /// <param name="requiredCoins">For the next try.</param>
    public void initialize(SceneObject menu, string section, Func<int> requiredCoins)
    {
        (this.section, this.requiredCoins) = (section, requiredCoins);
        stats = new ExtraPresentStats(section, store, coinManager, timer);
        box = EngineUtil.findObject(menu, "present_box");
        box.onClick(take);
    }

    public void coinsSpent(int numCoins) => stats.coinsSpent(numCoins);

    public void update()
    {
        int present = coins;
        box.setActive(present > 0);
        box.setText("num_coins", $"{present} x");
    }

    private void take()
    {
        if (coins is > 0 and var present)
        {
            // The amount was put into present before the claim is recorded, so the animation and
            // the statistics get the same number, whatever the stats answer afterwards.
            stats.presentClaimed();
            coinsAnimation.scheduleAnimation(box, present);
            analytics.logCoinsEarned(section + "_present_box", present, activeGame.clientModel);
            box.setActive(false);
        }
    }
}
