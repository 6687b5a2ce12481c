namespace core;

/// <summary>Something that is unlocked for a while.</summary>
public class UnlockItemPricing : ItemPricing
{
    public const int TYPE = 1604;

    public UnlockItemPricing() => type = TYPE;

    /// <summary>Milliseconds.</summary>
    public long duration { get; set; }
}

public class UnlockItemPricingSerializer(SerializersPool pool)
    : RecordSerializer<UnlockItemPricing>(UnlockItemPricing.TYPE, pool, new Fields<UnlockItemPricing>()
        .wrapped(ItemPricing.ITEM_PRICING_TYPE)
        .longNumber(m => m.duration, (m, v) => m.duration = v));
