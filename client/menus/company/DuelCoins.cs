using core;
using engine;

namespace client;

/// <summary>
/// What a duel costs and brings. One that breaks off costs nothing, even if the program is killed in the middle of it; who gives
/// it up has paid.
/// </summary>
public class DuelCoins(
    KeyValueStore store, Serializer serializer, InQueue inQueue, CoinManager coinManager, CoinsAnimation coinsAnimation,
    ExtraPresentBox presentBox, Analytics analytics)
{
    /// <summary>Key of the club whose duel the player has paid for, until there is a result.</summary>
    private const string RUNNING = "running_duel";

    /// <summary>Key of the same club once the player has closed the program while the others play on.</summary>
    private const string CLOSED = "closed_duel";

    private const float REWARD_SECONDS = 1;

    private static readonly Logger logger = new("DuelCoins");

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
        // saved together with the coins, as always when it changes
        store.setString(RUNNING, serializer.encode(club));
        coinManager.use(club.entryFee);
        presentBox.coinsSpent(club.entryFee);
        analytics.logCoinsSpent("enter_duel", club.entryFee, null);
        analytics.logDuelStart($"duel_{club.id}", club.entryFee, table);
    }

    /// <summary>The duel has a result, and its prize is the player's; or he has given it up.</summary>
    public void entryIsSpent()
    {
        store.setString(RUNNING, "");
        store.flush();
    }

    /// <summary>The player closes the program, but the duel goes on: he gives it up, unless he is back in time.</summary>
    public void programCloses()
    {
        store.setString(CLOSED, new CachedStorageItem<string>(store, RUNNING, "").value);
        entryIsSpent();
    }

    /// <summary>The club of the duel that the last run has left like that; null when there was none.</summary>
    public DuelClub? closedDuel() => take(CLOSED);

    /// <summary>Gives the entry of a duel back that broke off.</summary>
    /// <returns>The club of that duel; null when there was none.</returns>
    public DuelClub? refund()
    {
        DuelClub? club = take(RUNNING);
        if (club != null)
        {
            giveBack(club);
        }
        return club;
    }

    public void giveBack(DuelClub club)
    {
        coinManager.grant(club.entryFee);
        analytics.logCoinsEarned("refund", club.entryFee, null);
    }

    public void tellRefund(DuelClub club) => inQueue.post(new UiMessage(Loc.t("message.duel_broke_off", club.entryFee)));

    /// <param name="from">From there the coins fly.</param>
    public void payReward(int reward, DuelClub club, ClientModel table, SceneObject from)
    {
        coinsAnimation.scheduleAnimation(from, reward, REWARD_SECONDS);
        analytics.logCoinsEarned("duel_win", reward, table);
        analytics.logDuelWin($"duel_{club.id}", reward, table);
    }

    private DuelClub? take(string key)
    {
        if (new CachedStorageItem<string>(store, key, "").value is not { Length: > 0 } paid)
        {
            return null;
        }
        store.setString(key, "");
        try
        {
            return serializer.decodeStored<DuelClub>(paid);
        }
        catch (FormatException exception)
        {
            logger.w($"Nobody knows what the duel has cost: {exception.Message}");
            return null;
        }
    }
}
