namespace client;

/// <summary>Something that is used up and grows back, also while the program is closed. It can be bought and given away.</summary>
/// <param name="name">In English; messages name it so.</param>
/// <param name="text">Key of what the store says about it.</param>
/// <param name="coins">Price of one.</param>
/// <param name="cap">How many grow back.</param>
/// <param name="minutes">Until one more has grown back.</param>
public record Booster(string id, string picture, string name, string text, int coins, int cap, int minutes)
{
    private static readonly string[] EMOJIS = ["Like", "Love", "HaHaHa", "Wow", "Sad", "Angry"];

    public static readonly Booster[] DRINKS =
    [
        .. Enumerable.Range(0, 5).Select(number =>
            new Booster($"cocktail_{number}", $"menu/elements/gifts/cocktail_{number}", "Gift", $"store.cocktail_{number}", coins: 7, cap: 1, minutes: 4320)),
    ];

    /// <summary>Only to give away; who gets them has the coins at once.</summary>
    public static readonly Booster[] COINS =
    [
        new("coins_10", "menu/items/coins_70", "10 Coins", "", coins: 10, cap: 0, minutes: 0),
        new("coins_50", "menu/items/coins_200", "50 Coins", "", coins: 50, cap: 0, minutes: 0),
    ];

    public static Booster spy(int cap) => new("spy", "menu/items/spy", "Spy", "store.spy", coins: 15, cap, minutes: 120);
    public static Booster shield(int cap) => new("shield", "menu/items/shield", "Shield", "settings.shield", coins: 3, cap, minutes: 30);
    public static Booster kick(int cap) => new("kick", "menu/items/kick", "Kick", "store.kick", coins: 5, cap, minutes: 30);

    public static IEnumerable<Booster> emojis(int cap) => EMOJIS.Select((name, code) =>
        new Booster($"emoji_{code}", $"menu/chat/emoji_{code}", $"{name} Emoji", $"store.emoji_{code}", coins: 3, cap, minutes: 30));
}
