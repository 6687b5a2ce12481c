/*
 * Draws the race in two places from what RaceManager has stored: a card, filled anew by each call
 * of show, and a row in the list of quests. The row has to be bound by initializeInList before
 * fillRaceInfo or fixedTick run, as both use its fields. A tick checks the row's countdown and
 * fills the row again once that has run out. isAvailable only reads the stored race, and when
 * there is none it asks the server, whose answer arrives later through RaceManager.
 */
using core;
using engine;

namespace client;

/// <summary>The way to the race: a card of the start screen or, when that has none for it, the first row in the list of quests.</summary>
public class RaceCard(
    RaceManager raceManager, IntroCardsConfig introCardsConfig, OnlineConnectionManager onlineConnectionManager, ActiveGame activeGame,
    InQueue inQueue, Timer timer)
{
    /// <summary>
    /// Milliseconds that have to pass between two requests made by pressing the card.
    /// </summary>
    private const int ASK_AGAIN_MS = 5000;

    private static readonly Color AWAY = new(0.5f, 0.5f, 0.5f);

    /// <summary>
    /// Steady time of the last request made here; null until the first, which therefore goes out at
    /// once.
    /// </summary>
    private long? lastSyncSent;
    private SceneObject listItem = null!;
    private CountdownMenuItem countdown = null!;

    /// <summary>On the start screen.</summary>
    public void show(SceneObject card)
    {
        RaceConfiguration? race = raceManager.findRace();
        Image scenery = EngineUtil.findObject(card, "image").get<Image>()!;
        // Without a race the picture stays as it was and is only greyed.
        scenery.sprite = race == null ? scenery.sprite : Resources.texture("menu/quest/" + race.environment);
        scenery.color = race == null ? AWAY : Color.WHITE;
        card.setText("not_available_text", Loc.t("common.not_available"));
        EngineUtil.findObject(card, "not_available_text").setActive(race == null);
        EngineUtil.findObject(card, "active_indicator").get<Image>()!.frame = race?.isRunning(timer) == true ? "badge_green" : "badge_red";
        EngineUtil.findObject(card, "prize_available").setActive(raceManager.unclaimedRewards().Count > 0);
    }

    /// <summary>Without a race the player is told so, and the server is asked for one.</summary>
    public bool isAvailable()
    {
        if (raceManager.findRace() != null)
        {
            return true;
        }
        long now = timer.steadyMillis();
        // After a request at 10000 a press at 15000 is still too early, and one at 15001 asks
        // again.
        if (lastSyncSent == null || lastSyncSent + ASK_AGAIN_MS < now)
        {
            lastSyncSent = now;
            raceManager.sendSync(silent: true);
        }
        // Said at each press, also when no request went out.
        inQueue.post(new UiMessage(Loc.t("common.not_available")));
        return false;
    }

    /// <summary>The row in the list of quests.</summary>
    public void initializeInList(SceneObject item)
    {
        listItem = item;
        countdown = new CountdownMenuItem(timer, EngineUtil.findObject(item, "countdown").get<Label>()!, "");
        EngineUtil.findObject(item, "button_play").onClick(() =>
        {
            // Set directly, while the menu opens through the queue.
            activeGame.activeRace = true;
            inQueue.post(GameMovesProcedureMessage.openMenu("race_road"));
        });
    }

    /// <inheritdoc cref="initializeInList"/>
    public void fillRaceInfo()
    {
        RaceConfiguration? race = raceManager.findRace();
        // The row stands in for the card, so it hides when the start screen has one, and also
        // without a race or a configured server.
        bool isHere = race != null && onlineConnectionManager.isConfigured && !introCardsConfig.isRacePresentInCards(hasServer: true);
        listItem.setActive(isHere);
        if (!isHere)
        {
            return;
        }
        EngineUtil.findObject(listItem, "image").get<Image>()!.sprite = Resources.texture("menu/quest/" + race!.environment);
        listItem.setText("title", $"{Loc.t("race.title")} · {Loc.t("quests." + race.environment)}");
        RaceLocalScores scores = raceManager.raceScores();
        listItem.setText("progress", $"{scores.numPassedLevels()} / {scores.scores.Count}");
        // The cast comes before the division: 3 of 8 levels give 0.375, where whole numbers would
        // give 0.
        EngineUtil.findObject(listItem, "xp_bar").get<Image>()!.fillAmount = (float)scores.numPassedLevels() / scores.scores.Count;
        RaceTime.show(race, timer, listItem, countdown);
    }

    public void fixedTick()
    {
        countdown.check();
        if (countdown.isExpired())
        {
            fillRaceInfo();
        }
    }
}
