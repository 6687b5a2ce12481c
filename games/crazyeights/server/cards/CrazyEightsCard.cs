using System.Globalization;
using core;

namespace crazyeights;

/// <summary>A card in one of four colours; its text is the deck digit, the colour letter and the number, such as 0R7.</summary>
public class CrazyEightsCard : Card
{
    public const int REVERSE_NUMBER = 10;
    public const int DRAW_TWO_NUMBER = 11;
    public const int SKIP_NUMBER = 12;
    public const int WILD_FOUR_NUMBER = 13;
    public const int WILD_COLOR_NUMBER = 14;
    public const int SUPER_WILD_COLOR_NUMBER = 15;
    public const int SUPER_WILD_DRAW_TWO_NUMBER = 16;

    /// <summary>The two booster cards carry this instead of a colour; they are not part of the deck.</summary>
    public const string BOOSTER_SUIT = "S";

    public static readonly string[] STRING_COLORS = ["Y", "R", "G", "B"];

    public CrazyEightsCard(int deck, int number, string suit) : base(deck, number, suit) { }

    public bool isWild => number is WILD_FOUR_NUMBER or WILD_COLOR_NUMBER;
    public bool isSuperWild => number is SUPER_WILD_COLOR_NUMBER or SUPER_WILD_DRAW_TWO_NUMBER;

    public override string serialize() => FormattableString.Invariant($"{deck}{suit}{number}");

    public static CrazyEightsCard booster(int number) => new(1, number, BOOSTER_SUIT);

    /// <summary>A new card from its text, or null when the text is none.</summary>
    public static CrazyEightsCard? parse(string card) =>
        card.Length >= 3 && card[0] is '0' or '1' && numberOf(card) is > 0 and <= SUPER_WILD_DRAW_TWO_NUMBER and var number
            ? new CrazyEightsCard(card[0] - '0', number, card[1].ToString())
            : null;

    // ---- questions to a card's text ----

    public static bool isCardSuperWild(string card) => card.Length >= 2 && card[1] == 'S';
    public static bool isWildCard(string card) => numberOf(card) is WILD_FOUR_NUMBER or WILD_COLOR_NUMBER;
    public static bool isStackingCard(string card) => numberOf(card) is DRAW_TWO_NUMBER or WILD_FOUR_NUMBER;
    public static bool changesColor(string card) => numberOf(card) is >= WILD_FOUR_NUMBER and <= SUPER_WILD_COLOR_NUMBER;
    public static bool isReverse(string card) => numberOf(card) == REVERSE_NUMBER;
    public static bool isSkip(string card) => numberOf(card) == SKIP_NUMBER;
    public static bool isSuperWildDrawTwo(string card) => numberOf(card) == SUPER_WILD_DRAW_TWO_NUMBER;
    public static bool hasColor(string card, string color) => numberOf(card) is > 0 and <= SKIP_NUMBER && card[1..2] == color;

    /// <summary>0 for a hidden card and for a text that is no card.</summary>
    public static int numberOf(string card) =>
        card.Length >= 3 && int.TryParse(card.AsSpan(2), NumberStyles.None, CultureInfo.InvariantCulture, out int number)
            ? number
            : 0;
}
