/*
 * Coins that were won are first entered as owed in the CoinManager, then ten coin objects of the
 * menu scatter around the place of the win and fly on to the coin counter. scheduleAnimation
 * records the debt and calls flyFrom after the delay, and flyFrom starts the flights and lets the
 * manager settle shortly afterwards. When no counter is visible, or the application pauses or
 * quits, the debt is settled without waiting for a flight.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>Lets won coins fly to the coin counter on the screen, and credits them on their way. Main thread.</summary>
public class CoinsAnimation : AudioCapable
{
    private const int NUM_COINS = 10;
    private const int SCATTERED = 250;
    private const float SCATTER_SECONDS = 0.25f;
    private const float FLIGHT_SECONDS = 0.5f;
    private const float NEXT_COIN_SECONDS = 0.1f;
    private const float CREDIT_SECONDS = 0.5f;

    /// <summary>From the counter's upper right corner, in canvas units.</summary>
    private static readonly Vector2 COIN_ON_COUNTER = new(-150, -80);

    private readonly CoinManager coinManager;
    private readonly AudioManager audioManager;

    public CoinsAnimation(CoinManager coinManager, AudioManager audioManager)
    {
        (this.coinManager, this.audioManager) = (coinManager, audioManager);
        Application.quitting.add(coinManager.settle);
        Application.paused.add(_ => coinManager.settle());
    }

    /// <summary>
    /// The setter drops what it is given, so this source reports itself as audible whatever is
    /// assigned.
    /// </summary>
    public bool muted
    {
        get => false;
        set { }
    }

    public SoundSource? audioSource { get; private set; }

    /// <param name="delay">Seconds until they fly. They are the player's from now on, even if the program ends before.</param>
    public void scheduleAnimation(SceneObject from, int numCoins, float delay = 0)
    {
        coinManager.owe(numCoins);
        Tweens.delayedCall(delay, () => flyFrom(from));
    }

    /// <summary>Lets those fly that are owed already.</summary>
    public void flyFrom(SceneObject from)
    {
        SceneObject menu = Scene.findRoot("menu")!;
        SceneObject? counter = menu.children.Where(each => each.activeSelf).Select(each => each.find("coin_status"))
            .FirstOrDefault(found => found is { activeInHierarchy: true });
        if (counter == null)
        {
            coinManager.settle();
            return;
        }
        // Set before the flights start, because each landing coin passes this object to playSound.
        audioSource = counter.get<SoundSource>();
        Vector3 start = from.position;
        Vector3 end = counter.position + new Vector3(Canvas.toScreen(COIN_ON_COUNTER), 0);
        for (int i = 0; i < NUM_COINS; i++)
        {
            // All coins start together and only the second leg differs: 0.5 s for coin 0, 1.4 s
            // for coin 9. With the 0.25 s of scattering they land 0.1 s apart, from 0.75 s to 1.65
            // s.
            fly(EngineUtil.findObject(menu, "flying_coin_" + i), start, end, FLIGHT_SECONDS + NEXT_COIN_SECONDS * i);
        }
        Tweens.delayedCall(CREDIT_SECONDS, coinManager.settle);
    }

    private void fly(SceneObject coin, Vector3 start, Vector3 end, float seconds)
    {
        // The ten objects are used again by each call, so one may still be on its way from the
        // call before.
        Tweens.cancel(coin);
        coin.setActive(true);
        coin.position = start;
        // Next gives 0 to 249 and half of 250 is taken off, so each axis gets -125 to 124 canvas
        // units: 200 and 50 become 75 and -75.
        Vector3 aside = start + new Vector3(Canvas.toScreen(new Vector2(Random.Shared.Next(SCATTERED), Random.Shared.Next(SCATTERED)) - new Vector2(SCATTERED / 2f)), 0);
        Tweens.sequence(coin)
            .then(() => Tweens.move(coin, aside, SCATTER_SECONDS).ease(Ease.outQuad))
            .then(() => Tweens.move(coin, end, seconds).ease(Ease.inExponential))
            .call(() =>
            {
                coin.setActive(false);
                audioManager.playSound(this, "coins");
            });
    }
}
