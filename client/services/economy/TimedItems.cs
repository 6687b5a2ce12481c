using core;

namespace client;

/// <summary>All boosters, presents and emojis.</summary>
public class TimedItems
{
    private const long HALF_HOUR_MS = 1800000;
    private const long TWO_HOURS_MS = 7200000;
    private const long THREE_DAYS_MS = 259200000;
    private const string EMOJI = "emoji";
    private const string GAME_ITEMS = "game_specific/crazy_eights/items/";

    private static readonly string[] emojis = ["Like", "Love", "HaHaHa", "Wow", "Sad", "Angry"];

    private readonly OrderedDictionary<string, TimedItem> items = [];

    public TimedItems(KeyValueStore store, Timer timer, GameConfig edition)
    {
        ItemsConfig caps = edition.itemsConfig;
        void add(string id, string image, string name, long buildMs, int coins, int cap) =>
            items[id] = new TimedItem(store, timer, id, image, name, buildMs, coins, cap);
        add("shield", "menu/items/shield", "Shield", HALF_HOUR_MS, 3, caps.maxNumShield);
        add("kick", "menu/items/kick", "Kick", HALF_HOUR_MS, 5, caps.maxNumKick);
        add("spy", "menu/items/spy", "Spy", TWO_HOURS_MS, 15, caps.maxNumSpy);
        for (int i = 0; i < 5; i++)
        {
            add($"cocktail_{i}", $"menu/elements/gifts/cocktail_{i}", "Gift", THREE_DAYS_MS, 7, 1);
        }
        for (int i = 0; i < emojis.Length; i++)
        {
            add($"emoji_{i}", $"menu/chat/emoji_{i}", $"{emojis[i]} Emoji", HALF_HOUR_MS, 3, caps.maxNumEmoji);
        }
        add("crazy_eights_super_wild_two", GAME_ITEMS + "super_card_draw_two", "SuperWild Draw Two Card", TWO_HOURS_MS, 15, caps.maxNumSuperWildDrawTwo);
        add("crazy_eights_super_wild_color", GAME_ITEMS + "super_card_change_color", "SuperWild Change Color Card", TWO_HOURS_MS, 15, caps.maxNumSuperWildColor);
        add("crazy_eights_draw_5", GAME_ITEMS + "draw5", "Draw 5 Cards", TWO_HOURS_MS, 15, caps.maxDraw5);
        // only to give away
        add("coins_10", "menu/items/coins_70", "10 Coins", 0, 10, 0);
        add("coins_50", "menu/items/coins_200", "50 Coins", 0, 50, 0);
    }

    public IEnumerable<TimedItem> all => items.Values;

    /// <summary>Null for what doesn't exist: ids also come from other players.</summary>
    public TimedItem? find(string? id) => id != null && items.TryGetValue(id, out TimedItem? item) ? item : null;

    /// <summary>In the order of the store.</summary>
    public IEnumerable<TimedItem> sold =>
        all.Where(item => !item.isCoins).OrderBy(item => item.id.StartsWith("crazy_eights") ? 0 : item.isShield ? 1 : 2);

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

    public TimedItem shield() => items["shield"];
    public TimedItem kick() => items["kick"];
    public TimedItem spy() => items["spy"];
    public TimedItem crazyEightsSuperWildTwo() => items["crazy_eights_super_wild_two"];
    public TimedItem crazyEightsSuperWildColor() => items["crazy_eights_super_wild_color"];
    public TimedItem crazyEightsDraw5() => items["crazy_eights_draw_5"];
}
