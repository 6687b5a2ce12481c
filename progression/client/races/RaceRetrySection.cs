/*
 * Runs the button that starts a level of the race, for the menu that binds it with initialize.
 * setUp then chooses the level, and update draws the button, its price and the reason when the
 * race isn't running. A press checks the race again, takes the coins, leaves the old table if
 * there is one and asks the local server for a new game. After that no level is chosen, so further
 * presses do nothing until the next setUp.
 */
using core;
using engine;

namespace client;

/// <summary>The button that starts a level of the race. The first try is free, every later one has its price.</summary>
public class RaceRetrySection(
    InQueue inQueue, ClientSender sender, CoinPayment coinPayment, RaceManager raceManager, PricingManager pricingManager, Timer timer)
{
    private const int RETRY_COINS = 5;
    private const int MOST_ATTEMPTS = 5;
    private const int NONE = -1;

    private SceneObject holder = null!;
    /// <summary>
    /// Counted from 0; NONE before the first setUp and after a start.
    /// </summary>
    private int levelOrderNum = NONE;
    private bool justFailed;
    private bool leavePreviousGame;

    /// <summary>
    /// The constant is handed over as the default for the price.
    /// </summary>
    private int retryPrice => pricingManager.coins("race_retry", RETRY_COINS);

    public void initialize(SceneObject menu)
    {
        holder = EngineUtil.findObject(menu, "race_retry_section");
        EngineUtil.findObject(holder, "retry_button").onClick(press);
    }

    /// <summary>
    /// The attempts are those RaceManager has recorded, and it leaves out losses before the first
    /// win, so the level stays free until it has been won once.
    /// </summary>
    public int calcCoinsRequired(int attempts) => attempts == 0 ? 0 : retryPrice;

    /// <param name="justFailed">The player sees that he has lost the level.</param>
    /// <param name="leavePreviousGame">Its table lies below.</param>
    public void setUp(int levelOrderNum, bool justFailed, bool leavePreviousGame)
    {
        (this.levelOrderNum, this.justFailed, this.leavePreviousGame) = (levelOrderNum, justFailed, leavePreviousGame);
        update();
    }

    public void update()
    {
        // Without a race or a chosen level the section stays as it was last drawn.
        if (raceManager.findRace() is not { } race || levelOrderNum == NONE)
        {
            return;
        }
        int coins = calcCoinsRequired(attempts());
        bool isRunning = race.isRunning(timer);
        EngineUtil.findObject(holder, "retry_button").setActive(isRunning);
        EngineUtil.findObject(holder, "not_active_text").setActive(!isRunning);
        // Seen only while the race isn't running, so a time before its start means too early and
        // any other means over.
        holder.setText("not_active_text", Loc.t(timer.millis() < race.startsAt ? "race.not_started" : "race.finished"));
        EngineUtil.findObject(holder, "retry_text").setActive(isRunning && coins > 0);
        holder.setText("retry_text", Loc.t("common.retry"));
        SceneObject button = EngineUtil.findObject(holder, "retry_button");
        button.setText("text", Loc.t(justFailed ? "common.replay" : "common.start"));
        // The button shows either a word or a price: at 0 coins the word, above that the coins.
        EngineUtil.findObject(button, "text").setActive(coins == 0);
        EngineUtil.findObject(button, "coins_holder").setActive(coins > 0);
        button.setText("coins", $"{coins}");
    }

    private int attempts() => raceManager.raceScores().scores.ElementAtOrDefault(levelOrderNum)?.attempts ?? 0;

    private void press()
    {
        // the race may have ended while the player read
        if (raceManager.findRace() is not { } race || !race.isRunning(timer) || levelOrderNum < 0 || levelOrderNum >= race.levels.Count)
        {
            update();
            return;
        }
        // Serves both the price and the weakening below: 3 tries take 0 to 0.27 off the skill, and
        // from 5 on it is at most 0.45.
        int tries = attempts();
        // A free level skips the payment. If paying fails, the level stays chosen and the player
        // can press again.
        if (calcCoinsRequired(tries) is > 0 and var coins && !coinPayment.pay("race_level_retry", coins))
        {
            return;
        }
        // Fetched before the number is cleared.
        RaceLevelInitialState level = race.levels[levelOrderNum];
        // nobody starts a level twice
        levelOrderNum = NONE;
        if (leavePreviousGame)
        {
            // Posted ahead of the new table's menu, so that the old table is left first.
            inQueue.post(GameMovesProcedureMessage.exitGame());
        }
        inQueue.post(GameMovesProcedureMessage.openMenu("in_game"));
        // the others play a little weaker the more often he tries
        level.computerSkill -= Math.Min(tries, MOST_ATTEMPTS) * 0.01f * Random.Shared.Next(10);
        sender.sendMessage(new StartRaceGameSrvMsg { raceId = race.id, level = level }, ClientSender.LOCAL_SERVER);
    }
}
