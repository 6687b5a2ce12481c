/*
 * Extends a price with a build time and a maximum count, writing the price in a field of its own,
 * as in "1603[0[life:100:0]:60000:5]".
 */
namespace core;

/// <summary>Something that grows back with time.</summary>
public class TimedItemPricing : ItemPricing
{
    public const int TYPE = 1603;

    private const int MOST_ITEMS = 1000;
    private const int SHORTEST_MS = 1000;

    /// <summary>
    /// Runs after the base constructor and replaces its type id, by which the pool picks the
    /// serializer.
    /// </summary>
    public TimedItemPricing() => type = TYPE;

    /// <summary>Milliseconds until the next one is there.</summary>
    public long timeToBuild { get; set; }

    public int maxItems { get; set; }

    /// <summary>
    /// A new object fails until timeToBuild is set, since 0 is below 1000.
    /// </summary>
    public override bool isSound() =>
        base.isSound() && timeToBuild >= SHORTEST_MS && timeToBuild <= Timer.YEAR_MS && maxItems is >= 0 and <= MOST_ITEMS;
}

public class TimedItemPricingSerializer(SerializersPool pool)
    : RecordSerializer<TimedItemPricing>(TimedItemPricing.TYPE, pool, new Fields<TimedItemPricing>()
        .wrapped(ItemPricing.ITEM_PRICING_TYPE)
        .longNumber(m => m.timeToBuild, (m, v) => m.timeToBuild = v)
        .number(m => m.maxItems, (m, v) => m.maxItems = v));
