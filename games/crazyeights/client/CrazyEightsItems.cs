/*
 * Defines the three boosters of this game and gives TimedItems a typed lookup for each. Definition
 * and lookup share the same private name constants, so a booster is found under the name it was
 * defined with.
 */
namespace client;

/// <summary>The stock of the boosters that are played instead of a card.</summary>
public static class CrazyEightsItems
{
    /// <summary>
    /// Both the definition in ALL and itemByName use this name, so change it only here.
    /// </summary>
    private const string SUPER_WILD_TWO = "crazy_eights_super_wild_two";
    private const string SUPER_WILD_COLOR = "crazy_eights_super_wild_color";
    private const string DRAW_5 = "crazy_eights_draw_5";
    private const string PICTURES = "game_specific/crazy_eights/items/";

    public static readonly Booster[] ALL =
    [
        new(SUPER_WILD_TWO, PICTURES + "super_card_draw_two", "SuperWild Draw Two Card", "store.super_two", coins: 15, cap: 1, minutes: 120),
        new(SUPER_WILD_COLOR, PICTURES + "super_card_change_color", "SuperWild Change Color Card", "store.super_color", coins: 15, cap: 1, minutes: 120),
        new(DRAW_5, PICTURES + "draw5", "Draw 5 Cards", "store.draw_five", coins: 15, cap: 1, minutes: 120),
    ];

    /// <summary>
    /// Extension methods let callers ask for a booster without knowing its name.
    /// </summary>
    public static TimedItem crazyEightsSuperWildTwo(this TimedItems items) => items.itemByName(SUPER_WILD_TWO);
    public static TimedItem crazyEightsSuperWildColor(this TimedItems items) => items.itemByName(SUPER_WILD_COLOR);
    public static TimedItem crazyEightsDraw5(this TimedItems items) => items.itemByName(DRAW_5);
}
