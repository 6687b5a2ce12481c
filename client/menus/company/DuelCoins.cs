using core;
using engine;

namespace client;

/// <summary>What a duel costs and brings.</summary>
public class DuelCoins(InQueue inQueue, CoinManager coinManager, CoinsAnimation coinsAnimation, ExtraPresentBox presentBox, Analytics analytics)
{
    private const float REWARD_SECONDS = 1;

    /// <param name="dearestEntry">Of the clubs that the player may enter.</param>
    public void initialize(SceneObject menu, Func<int> dearestEntry) => presentBox.initialize(menu, "duel", dearestEntry);

    public void update() => presentBox.update();

    /// <summary>A player with too few coins is told so.</summary>
    public bool canEnter(DuelClub club)
    {
        if (coinManager.numCoins() >= club.entryFee)
        {
            return true;
        }
        inQueue.post(new UiMessage(Loc.t("reward_menu.not_enough_coins")));
        return false;
    }

    public void payEntry(DuelClub club, ClientModel table)
    {
        coinManager.use(club.entryFee);
        presentBox.coinsSpent(club.entryFee);
        analytics.logCoinsSpent("enter_duel", club.entryFee, null);
        analytics.logDuelStart($"duel_{club.id}", club.entryFee, table);
    }

    /// <param name="from">From there the coins fly.</param>
    public void payReward(int reward, DuelClub club, ClientModel table, SceneObject from)
    {
        coinsAnimation.scheduleAnimation(from, reward, REWARD_SECONDS);
        analytics.logCoinsEarned("duel_win", reward, table);
        analytics.logDuelWin($"duel_{club.id}", reward, table);
    }
}
