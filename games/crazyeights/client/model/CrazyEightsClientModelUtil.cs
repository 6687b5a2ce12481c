using crazyeights;

namespace client;

/// <summary>A hand reads: hidden cards, red, blue, yellow, green by number, then the cards without a colour.</summary>
public class CrazyEightsClientModelUtil : ClientModelUtil
{
    private const string COLORS = "RBYG";

    public override bool isExtraCard(string card) => CrazyEightsCard.isCardSuperWild(card);

    protected override (int, int) rank(string card)
    {
        int number = CrazyEightsCard.numberOf(card);
        return (number >= CrazyEightsCard.WILD_FOUR_NUMBER ? COLORS.Length : COLORS.IndexOf(card[1]), number);
    }
}
