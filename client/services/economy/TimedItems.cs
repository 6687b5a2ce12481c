using core;

namespace client;

/// <summary>The stock of all boosters, presents and emojis.</summary>
public class TimedItems
{
    private const string EMOJI = "emoji";

    /// <summary>Every table knows these, if only to receive them. What an edition lists itself, it also sells and lets grow back.</summary>
    private static readonly Booster[] COMMON =
        [Booster.spy(cap: 0), Booster.shield(cap: 0), Booster.kick(cap: 0), .. Booster.DRINKS, .. Booster.emojis(cap: 0), .. Booster.COINS];

    private readonly OrderedDictionary<string, TimedItem> items;
    private readonly Booster[] boosters;

    public TimedItems(KeyValueStore store, Timer timer, GameConfig edition)
    {
        boosters = edition.itemsConfig;
        items = new(boosters.Concat(COMMON).DistinctBy(booster => booster.id)
            .Select(booster => KeyValuePair.Create(booster.id, new TimedItem(store, timer, booster))));
    }

    public IEnumerable<TimedItem> all => items.Values;

    /// <summary>In the order of the store: first what only this edition has.</summary>
    public IEnumerable<TimedItem> sold => listed.OrderBy(item => !item.isShield && COMMON.Any(common => common.id == item.id));

    /// <summary>In the order in which they are offered, drinks apart.</summary>
    public IEnumerable<TimedItem> presents =>
        listed.Except(drinks).Concat(Booster.COINS.Select(coins => itemByName(coins.id)));

    public IEnumerable<TimedItem> drinks => Booster.DRINKS.Select(drink => itemByName(drink.id));

    private IEnumerable<TimedItem> listed => boosters.Select(booster => itemByName(booster.id));

    /// <summary>Null for what doesn't exist: ids also come from other players.</summary>
    public TimedItem? find(string? id) => id != null && items.TryGetValue(id, out TimedItem? item) ? item : null;

    public TimedItem itemByName(string id) => items[id];

    public void updatePricing(PricingManager pricing)
    {
        foreach (TimedItem item in all)
        {
            if (pricing.find<TimedItemPricing>(item.id.StartsWith(EMOJI) ? EMOJI : item.id) is { } entry)
            {
                item.updatePricing(entry);
            }
        }
    }

    public TimedItem shield() => itemByName("shield");
    public TimedItem kick() => itemByName("kick");
    public TimedItem spy() => itemByName("spy");
}
