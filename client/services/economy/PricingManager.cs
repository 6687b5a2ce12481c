/*
 * Keeps one price list in memory and answers lookups by name from it. Texts from the store or from
 * updateWithValue go through take, which puts them in place only when they can be decoded; the
 * built-in resource is the fallback of loadLocal. Before loadLocal or a successful
 * updateWithValue, lookups meet a freshly constructed GamePricing, so one of them has to come
 * first.
 */
using core;

namespace client;

/// <summary>What everything costs: by the list downloaded last, else by the one that comes with the program.</summary>
public class PricingManager(KeyValueStore store, TextResources texts, Serializer serializer, GameConfig edition)
{
    private readonly string resource = "configs/" + edition.mainGame + "-pricing";

    private static readonly Logger logger = new("PricingManager");

    private readonly CachedStorageItem<string> savedPricingItem = new(store, "pricing_key", "");
    private GamePricing pricing = new();

    public void loadLocal()
    {
        if (savedPricingItem.value.Length == 0 || !take(savedPricingItem.value))
        {
            pricing = builtIn();
        }
    }

    /// <summary>A text that is no price list changes nothing.</summary>
    public void updateWithValue(string value)
    {
        if (take(value))
        {
            // Written only after take has accepted the text, so an unreadable one can't displace
            // the last good one. The text is kept as received, which means unsound entries are
            // replaced anew at each loading.
            savedPricingItem.value = value;
        }
    }

    public bool needsUpdate(string? version) => version != pricing.version;

    /// <summary>The first entry of that name and kind.</summary>
    public T? find<T>(string name) where T : ItemPricing => pricing.find(name) as T;

    /// <summary>
    /// The usual price stands in only for a missing entry; an entry that costs 0 gives 0.
    /// </summary>
    public int coins(string name, int usual) => pricing.find(name)?.coins ?? usual;

    private GamePricing builtIn() =>
        read(texts.load(resource) ?? throw new FileNotFoundException($"the resource '{resource}' is missing"));

    private bool take(string text)
    {
        try
        {
            GamePricing news = read(text);
            if (news.itemsPricing.FindAll(item => !item.isSound()) is { Count: > 0 } odd)
            {
                logger.w($"a price list makes no sense for these, so they stay as they were made: {string.Join(", ", odd.Select(item => item.name))}");
                GamePricing own = builtIn();
                // A name that the built-in list lacks too gives null here, and OfType drops that
                // entry.
                news.itemsPricing = [.. news.itemsPricing.Select(item => odd.Contains(item) ? own.find(item.name) : item).OfType<ItemPricing>()];
            }
            pricing = news;
            return true;
        }
        catch (FormatException problem)
        {
            logger.w($"a price list can't be read: {problem.Message}");
            return false;
        }
    }

    /// <summary>Line ends are only there for people.</summary>
    private GamePricing read(string text) =>
        serializer.decode<GamePricing>(text.ReplaceLineEndings("")) ?? throw new FormatException("it is no price list");
}
