namespace client;

/// <summary>Hands out coins that were won elsewhere, after a video if there is one.</summary>
public class CoinsRewardMenu(
    InQueue inQueue, AdManager adManager, CoinsAnimation coinsAnimation, Analytics analytics, ActiveGame activeGame, CoinStatus coinStatus)
    : Menu("coins_reward_menu", "coins_reward_menu")
{
    private int coinAmount;
    private string fromPlace = "";
    private Action? takeCoinsAction;
    private Action? closeAction;

    public override void initialize()
    {
        base.initialize();
        onClick("button_close", close);
        onClick("done_button", close);
        onClick("claim_button", claim);
        onClick("video_button", () => adManager.showReward(() => displayVideoButton(false)));
        coinStatus.initialize(root);
    }

    /// <summary>Before it is opened. Closing without claiming grants nothing.</summary>
    /// <param name="place">For the statistics.</param>
    /// <param name="takeCoins">What else a claim means, such as that the prize is gone.</param>
    /// <param name="closed">Instead of the way back to the last primary menu.</param>
    public void setCoins(string place, int numCoins, Action? takeCoins, Action? closed)
    {
        (fromPlace, coinAmount, takeCoinsAction, closeAction) = (place, numCoins, takeCoins, closed);
        setText("num_coins", $"{numCoins} x");
        find("coins_holder").setActive(true);
        find("coins_granted_text").setActive(false);
        displayVideoButton(adManager.isVideoAvailable());
    }

    public override void localize()
    {
        setText("title", Loc.t("reward_menu.congradulations"));
        setText("claim_button", Loc.t("common.claim"));
        setText("done_button", Loc.t("common.done"));
        setText("video_button", Loc.t("common.video"));
    }

    private void displayVideoButton(bool display)
    {
        find("video").setActive(display);
        find("claim").setActive(!display);
        setText("explanation", Loc.t(display ? "reward_menu.video.explanation" : "reward_menu.got_reward"));
    }

    private void claim()
    {
        // hidden at once, so that nobody claims twice
        find("coins_holder").setActive(false);
        find("coins_granted_text").setActive(true);
        setText("coins_granted_text", Loc.t("message.coins_granted", coinAmount));
        coinsAnimation.scheduleAnimation(find("coins_granted_text"), coinAmount);
        analytics.logCoinsEarned(fromPlace, coinAmount, activeGame.clientModel);
        takeCoinsAction?.Invoke();
    }

    private void close()
    {
        if (closeAction != null)
        {
            closeAction();
        }
        else
        {
            inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu());
        }
    }
}
