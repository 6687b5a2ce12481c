using core;

namespace client;

/// <summary>By colour, then by number.</summary>
public class ZorvaneClientModelUtil : ClientModelUtil
{
    private const string COLORS = "RGBY";

    protected override bool isBigger(string c1, string c2) => c1 != Card.BLANK && (c2 == Card.BLANK || rank(c1).CompareTo(rank(c2)) > 0);

    private static (int color, int number) rank(string card) => (COLORS.IndexOf(card[1]), int.Parse(card[2..]));
}
