/*
 * Defines the two Spades boosters that can be stocked and finds their timed items by the same
 * names.
 */
namespace client;

/// <summary>The stock of the boosters that change how a card is played.</summary>
public static class SpadesItems
{
    /// <summary>
    /// Serves as item name and as picture file name, so a change here needs the picture renamed in
    /// SpadesArt too.
    /// </summary>
    private const string SUPER_ACE = "spades_super_ace";
    private const string SUPER_TWO = "spades_super_two";
    private const string PICTURES = "game_specific/spades/items/";

    public static readonly Booster[] ALL =
    [
        new(SUPER_ACE, PICTURES + SUPER_ACE, "Super Ace Card", "store.spades.super_ace", coins: 25, cap: 1, minutes: 120),
        new(SUPER_TWO, PICTURES + SUPER_TWO, "Super Two Card", "store.spades.super_two", coins: 25, cap: 1, minutes: 120),
    ];

    public static TimedItem spadesSuperAce(this TimedItems items) => items.itemByName(SUPER_ACE);
    public static TimedItem spadesSuperTwo(this TimedItems items) => items.itemByName(SUPER_TWO);
}
