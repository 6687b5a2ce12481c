namespace core;

/// <summary>Something that is unlocked for a while.</summary>
public class UnlockItemPricing : ItemPricing
{
    public const int TYPE = 1604;

    private const int MOST_YEARS = 100;

    public UnlockItemPricing() => type = TYPE;

    /// <summary>Milliseconds.</summary>
    public long duration { get; set; }

    /// <summary>Nobody pays for something that is locked again at once.</summary>
    public override bool isSound() => base.isSound() && duration >= Timer.DAY_MS && duration <= MOST_YEARS * Timer.YEAR_MS;
}

public class UnlockItemPricingSerializer(SerializersPool pool)
    : RecordSerializer<UnlockItemPricing>(UnlockItemPricing.TYPE, pool, new Fields<UnlockItemPricing>()
        .wrapped(ItemPricing.ITEM_PRICING_TYPE)
        .longNumber(m => m.duration, (m, v) => m.duration = v));
