/*
 * Runs the menu over an open road, with the time left for the day's missions and a button that
 * buys others. setTimer hands in when they end, fixedTick counts down to it, and at the end a
 * message in the queue sends the player back to the primary menu. initialize has to run first, as
 * the rest works on the scene objects it finds.
 */
using core;
using engine;

namespace client;

/// <summary>Over a road: the way back and, over that of a day, how long its missions last and what others cost.</summary>
public class RoadMenuHandler(
    ActiveGame activeGame, GameConfigs games, CoinPayment coinPayment, InQueue inQueue, ClientSender clientSender, PricingManager pricingManager,
    Timer timer)
{
    private const int NEW_MISSIONS_COINS = 50;
    private const int OVER = -1;

    private SceneObject roadMenu = null!;
    private SceneObject endsIn = null!;
    private CountdownMenuItem countdown = null!;
    private long validUntil;

    /// <summary>
    /// Asked anew at each use, while the button keeps its text until refreshPricing runs again.
    /// </summary>
    private int coinsRequired => pricingManager.coins("new_daily_missions", NEW_MISSIONS_COINS);

    public void initialize(SceneObject menu)
    {
        roadMenu = EngineUtil.findObject(menu, "road_menu");
        endsIn = EngineUtil.findObject(roadMenu, "ends_in");
        countdown = new CountdownMenuItem(timer, EngineUtil.findObject(endsIn, "time").get<Label>()!, "");
        EngineUtil.findObject(endsIn, "request_missions_button").onClick(requestMissions);
    }

    public void localize()
    {
        endsIn.setText("ends_in_text", Loc.t("tournaments.ends_in"));
        endsIn.setText("request_missions_text", Loc.t("mission.request_new_missions"));
    }

    public void refreshPricing() => endsIn.setText("request_missions_button", $"{coinsRequired}");

    public void setActive(bool active)
    {
        roadMenu.setActive(active);
        endsIn.setActive(activeGame.activeDailyMissions);
    }

    /// <param name="validUntil">Local milliseconds; 0 while nobody knows.</param>
    public void setTimer(long validUntil)
    {
        this.validUntil = validUntil;
        // The old time goes at once; a later fixedTick sets up the new one.
        countdown.endOfTime = 0;
        endsIn.setText("time", "");
    }

    public void fixedTick()
    {
        // With 0 there is no end to count to, so the text stays empty and nobody is sent back.
        if (!roadMenu.activeInHierarchy || !activeGame.activeDailyMissions || validUntil == 0)
        {
            return;
        }
        // it follows the clock, which somebody may set
        long now = timer.localMills();
        countdown.setUp(MissionGeneralInfo.lasts(validUntil, now) ? validUntil - now : OVER);
        countdown.check();
        if (countdown.isExpired())
        {
            // shown anew, the menu opens the road of the new day
            inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu());
        }
    }

    private void requestMissions()
    {
        // The request leaves only when pay returns true.
        if (coinPayment.pay("request_daily_missions", coinsRequired, MissionPersistence.STORAGE_KEY))
        {
            clientSender.sendMessage(new RequestNewDailyMissionsMsg { gameTypes = games.gameTypes(activeGame.activeGameType) }, ClientSender.LOCAL_SERVER);
        }
    }
}
