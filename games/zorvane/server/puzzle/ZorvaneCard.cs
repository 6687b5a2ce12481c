using core;

namespace zorvane;

/// <summary>A card of the puzzle: its deck, the letter of its colour and a number from 0 to 7.</summary>
public class ZorvaneCard(int deck, int number, string suit) : Card(deck, number, suit)
{
    public const int NUMBERS = 8;

    /// <summary>A place of a grid without a card.</summary>
    public const string EMPTY = "0e0";

    public static readonly string[] COLORS = ["Y", "R", "G", "B"];

    public bool isEmpty => suit == "e";

    /// <summary>The deck doesn't count.</summary>
    public bool matches(ZorvaneCard other) => suit == other.suit || number == other.number;

    public static ZorvaneCard emptyPlace() => new(0, 0, "e");

    public static void loadCards(CardSet cardSet)
    {
        foreach (int deck in new[] { 0, 1 })
        {
            foreach (string color in COLORS)
            {
                for (int number = 0; number < NUMBERS; number++)
                {
                    cardSet.addCard(new ZorvaneCard(deck, number, color));
                }
            }
        }
    }

    public override string serialize() => FormattableString.Invariant($"{deck}{suit}{number}");
}
