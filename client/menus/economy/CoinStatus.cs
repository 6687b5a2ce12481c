/*
 * Shows the coin balance and animates each change while the counter is visible. initialize shows
 * the first balance without counting, then coinManager.changed drives adjustCoins.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>The coin counter of a menu. It counts up or down to every new balance.</summary>
public class CoinStatus(CoinManager coinManager)
{
    private const float COUNT_SECONDS = 0.5f;
    private const float PULSE_SECONDS = 0.1f;
    private const float PULSE_SCALE = 1.1f;

    private SceneObject container = null!;
    private Label numCoins = null!;
    /// <summary>
    /// The number on display, also in the middle of a count: if 100 is on its way to 200 and the
    /// balance becomes 120 at 150, the next count runs from 150.
    /// </summary>
    private int currentCoins;

    public void initialize(SceneObject menu)
    {
        container = EngineUtil.findObject(EngineUtil.findObject(menu, "coin_status"), "container");
        numCoins = EngineUtil.findObject(container, "text").get<Label>()!;
        show(coinManager.numCoins());
        coinManager.changed.add(adjustCoins);
    }

    private void adjustCoins()
    {
        int coins = coinManager.numCoins();
        // also when the balance is back before the counter has moved
        Tweens.cancel(container);
        // Cancelling may have stopped a pulse halfway, so the scale is reset too.
        if (coins == currentCoins || !container.activeInHierarchy)
        {
            container.localScale = Vector3.One;
            show(coins);
            return;
        }
        // The cast cuts off fractions, so the end value is set once more.
        Tweens.value(currentCoins, coins, COUNT_SECONDS, value => show((int)value), container).onComplete(() => show(coins));
        Tweens.scale(container, new Vector3(PULSE_SCALE, PULSE_SCALE, 1), PULSE_SECONDS)
            .onComplete(() => Tweens.scale(container, Vector3.One, PULSE_SECONDS));
    }

    private void show(int coins)
    {
        currentCoins = coins;
        numCoins.text = coins.ToString();
    }
}
