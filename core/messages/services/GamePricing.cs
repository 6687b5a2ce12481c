/*
 * Holds prices in one list that may mix subclasses, since each is written and read by its own type
 * id.
 */
namespace core;

/// <summary>The price list of a game.</summary>
public class GamePricing : Serializable
{
    public const int TYPE = 1600;

    public GamePricing() => type = TYPE;

    public string version { get; set; } = "0";
    public List<ItemPricing> itemsPricing { get; set; } = [];

    /// <summary>
    /// The first match wins, case counts, and an unknown name gives null.
    /// </summary>
    public ItemPricing? find(string name) => itemsPricing.Find(item => item.name == name);
}

public class GamePricingSerializer(SerializersPool pool)
    : RecordSerializer<GamePricing>(GamePricing.TYPE, pool, new Fields<GamePricing>()
        .text(g => g.version, (g, v) => g.version = v)
        .records(g => g.itemsPricing, ';'));
