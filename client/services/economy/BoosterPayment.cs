/*
 * Takes a used item from its stock or, when that fails, charges coins and reports the spending,
 * then reports the use; callers ask canUse first, since useTimedItem doesn't check the balance.
 */
namespace client;

/// <summary>Spends a booster, gift or emoji: from the stock, else for coins.</summary>
public class BoosterPayment(CoinManager coinManager, Analytics analytics, ActiveGame activeGame)
{
    private const string EMOJI = "emoji_";

    public bool canUse(TimedItem item) => item.available() > 0 || coinManager.numCoins() >= item.coinsPerItem;

    public void useTimedItem(TimedItem item)
    {
        if (!item.use())
        {
            coinManager.use(item.coinsPerItem);
            analytics.logCoinsSpent(item.id, item.coinsPerItem, activeGame.clientModel);
        }
        // "emoji_3" is reported as code 3; int.Parse throws unless a number follows the prefix.
        if (item.id.StartsWith(EMOJI))
        {
            analytics.logEmoji(int.Parse(item.id[EMOJI.Length..]), activeGame.clientModel);
        }
        else
        {
            analytics.logExtraItem(item.id, activeGame.clientModel);
        }
    }
}
