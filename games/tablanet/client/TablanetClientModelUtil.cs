using System.Globalization;

namespace client;

/// <summary>A hand reads: hidden cards, two to ten, ace, jack, queen, king.</summary>
public class TablanetClientModelUtil : ClientModelUtil
{
    private const string SUITS = "DCHS";
    private const int ACE = 1;
    private const int ACE_AFTER_TEN = 11;

    protected override (int, int) rank(string card)
    {
        int number = int.Parse(card.AsSpan(1), CultureInfo.InvariantCulture);
        return (number == ACE ? ACE_AFTER_TEN : number, SUITS.IndexOf(card[0]));
    }
}
