/*
 * Defines the undo and hint boosters in one array for the game's configuration, and finds a
 * player's supply of each by the same names.
 */
namespace client;

/// <summary>The help that is used up and grows back.</summary>
public static class ZorvaneItems
{
    /// <summary>
    /// Links the entry in ALL with the lookup in zorvaneUndo(), so both must use it.
    /// </summary>
    private const string UNDO = "zorvane_undo";
    private const string MAGIC_MOVE = "zorvane_magic_move";
    private const string PICTURES = "game_specific/zorvane/items/";

    public static readonly Booster[] ALL =
    [
        new(UNDO, PICTURES + "undo", "Undo", "store.zorvane.undo", coins: 2, cap: 3, minutes: 30),
        new(MAGIC_MOVE, PICTURES + "magic_move", "Hint", "store.zorvane.magic_move", coins: 4, cap: 2, minutes: 45),
    ];

    public static TimedItem zorvaneUndo(this TimedItems items) => items.itemByName(UNDO);
    public static TimedItem zorvaneMagicMove(this TimedItems items) => items.itemByName(MAGIC_MOVE);
}
