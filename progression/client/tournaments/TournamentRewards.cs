/*
 * Keeps prizes in a dictionary that mirrors one stored text. The constructor reads the text, and
 * each new or claimed prize writes the whole of it again. A claimed prize stays as an entry, so
 * that newReward finds its id taken when the server repeats the message.
 */
using System.Globalization;
using core;

namespace client;

/// <summary>Coins won in finished tournaments, until the player takes them, and who has had them. Main thread only.</summary>
public class TournamentRewards
{
    /// <summary>
    /// Counted from created when the text is read; an older entry isn't loaded and so leaves the
    /// storage with the next save.
    /// </summary>
    private const long KEPT_MS = 15 * Timer.DAY_MS;
    private const string CLAIMED = "1";

    private static readonly Logger logger = new("TournamentRewards");

    private readonly Timer timer;
    private readonly CachedStorageItem<string> storage;
    private readonly Dictionary<int, TournamentReward> rewards = [];

    public TournamentRewards(Timer timer, KeyValueStore store)
    {
        (this.timer, storage) = (timer, new(store, "tour_rewards", ""));
        foreach (string text in storage.value.Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            if (read(text.Split(',')) is not { } reward)
            {
                logger.w($"the stored prize '{text}' is damaged and left out");
            }
            else if (timer.millis() < reward.created + KEPT_MS)
            {
                rewards[reward.tournamentId] = reward;
            }
        }
    }

    private record TournamentReward(int tournamentId, int coins, bool claimed, long created);

    /// <summary>However often the server tells of it, the first time counts.</summary>
    public void newReward(int tournamentId, int coins)
    {
        if (rewards.TryAdd(tournamentId, new TournamentReward(tournamentId, coins, false, timer.millis())))
        {
            save();
        }
    }

    /// <summary>
    /// Only marks the prize. Whoever needs the number of coins has to read available first, as it
    /// gives 0 from here on; an unknown id changes nothing.
    /// </summary>
    public void claimReward(int tournamentId)
    {
        if (rewards.TryGetValue(tournamentId, out TournamentReward? reward))
        {
            rewards[tournamentId] = reward with { claimed = true };
            save();
        }
    }

    /// <summary>Coins that wait for the player; 0 when there are none, or he has had them.</summary>
    public int available(int tournamentId) => rewards.GetValueOrDefault(tournamentId) is { claimed: false } reward ? reward.coins : 0;

    /// <summary>
    /// Two prizes look like 7,50,0,1000|8,20,1,2000. read relies on this order and on exactly four
    /// fields.
    /// </summary>
    private void save() => storage.value = string.Join('|', rewards.Values.Select(reward =>
        FormattableString.Invariant($"{reward.tournamentId},{reward.coins},{(reward.claimed ? 1 : 0)},{reward.created}")));

    /// <summary>
    /// A number that can't be parsed makes the whole entry null; a claimed field other than 1 just
    /// counts as not claimed.
    /// </summary>
    private static TournamentReward? read(string[] fields) =>
        fields is [var id, var coins, var claimed, var created]
        && int.TryParse(id, CultureInfo.InvariantCulture, out int tournamentId)
        && int.TryParse(coins, CultureInfo.InvariantCulture, out int numCoins)
        && long.TryParse(created, CultureInfo.InvariantCulture, out long time)
            ? new TournamentReward(tournamentId, numCoins, claimed == CLAIMED, time)
            : null;
}
