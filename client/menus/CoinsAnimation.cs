/*
 * Grants won coins, then plays a show of ten icons, however many coins were won. scheduleAnimation
 * finds the counter in the open menu and hands each icon to fly, which moves it a little aside,
 * then to the counter, and hides it with a sound. Icons stay in a list for the next call. The
 * counter found last is shared state, since the landing sounds come from it.
 */
using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>Won coins fly from where they lay to the counter of the open menu.</summary>
public class CoinsAnimation(CoinManager coinManager, AudioManager audioManager) : AudioCapable
{
    private const int NUM_COINS = 10;
    private const int SCATTER_UNITS = 125;
    private const float SCATTER_SECONDS = 0.25f;
    private const float FLIGHT_SECONDS = 0.5f;
    private const float LATER_SECONDS = 0.1f;

    private readonly List<SceneObject> coins = [];
    private SceneObject? counter;

    public bool muted { get; set; }
    /// <summary>
    /// Null until a counter is found, and again after a call that finds none.
    /// </summary>
    public SoundSource? audioSource => counter?.get<SoundSource>();

    public void scheduleAnimation(SceneObject from, int numCoins)
    {
        // kept at once, so that nothing is lost when the player leaves while they fly
        coinManager.grant(numCoins);
        counter = Scene.findRoot("menu")!.children.Where(menu => menu.activeSelf).Select(menu => menu.find("coin_status"))
            .FirstOrDefault(status => status is { activeInHierarchy: true });
        // The coins are granted by now, so without a visible counter just the show is left out.
        if (counter == null)
        {
            return;
        }
        Vector3 goal = EngineUtil.findObject(counter, "coins").position;
        for (int i = 0; i < NUM_COINS; i++)
        {
            // Flights last from 0.5 to 1.4 seconds, so that the coins land one after the other.
            fly(coinAt(i), from.position, goal, FLIGHT_SECONDS + i * LATER_SECONDS);
        }
    }

    private void fly(SceneObject coin, Vector3 start, Vector3 goal, float seconds)
    {
        static int scattered() => Utils.rand(-SCATTER_UNITS, SCATTER_UNITS);
        Vector3 aside = start + new Vector3(Canvas.toScreen(new Vector2(scattered(), scattered())), 0);
        // A reused icon may still be flying from an earlier call, and two sequences would pull at
        // it.
        Tweens.cancel(coin);
        coin.setActive(true);
        coin.position = start;
        Tweens.sequence(coin)
            .then(() => Tweens.move(coin, aside, SCATTER_SECONDS))
            .then(() => Tweens.move(coin, goal, seconds).ease(Ease.inExponential))
            .call(() =>
            {
                coin.setActive(false);
                audioManager.playSound(this, "coins");
            });
    }

    private SceneObject coinAt(int index)
    {
        // Adds at most one icon, so the index may not be greater than the count.
        if (index == coins.Count)
        {
            SceneObject coin = Resources.blueprint("menu/coins/coin_icon");
            coin.setParent(EngineUtil.findInMenu("overlays"), keepWorldPose: false);
            coins.Add(coin);
        }
        return coins[index];
    }
}
