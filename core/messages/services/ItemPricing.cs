/*
 * Describes a price and the range check that the timed and unlockable prices extend with their own
 * limits.
 */
namespace core;

/// <summary>What something costs or brings.</summary>
public class ItemPricing : Serializable
{
    public const int ITEM_PRICING_TYPE = 1601;

    /// <summary>More is a slip of whoever wrote the list.</summary>
    private const int MOST_COINS = 100_000;

    public ItemPricing() => type = ITEM_PRICING_TYPE;

    public string name { get; set; } = "";
    public int coins { get; set; } = 100;
    public int rewardValue { get; set; }

    public virtual bool isSound() => isSound(coins) && isSound(rewardValue);

    /// <summary>
    /// Both ends count: 0 and 100000 pass, -1 and 100001 do not.
    /// </summary>
    public static bool isSound(int coins) => coins is >= 0 and <= MOST_COINS;
}

/// <summary>
/// The reward is optional on reading: "1601[hint:50]" leaves it at 0.
/// </summary>
public class ItemPricingSerializer(SerializersPool pool)
    : RecordSerializer<ItemPricing>(ItemPricing.ITEM_PRICING_TYPE, pool, new Fields<ItemPricing>()
        .text(i => i.name, (i, v) => i.name = v)
        .number(i => i.coins, (i, v) => i.coins = v)
        .number(i => i.rewardValue, (i, v) => i.rewardValue = v, optional: true));
