
namespace client;

/// <summary>By colour, then by number.</summary>
public class ZorvaneClientModelUtil : ClientModelUtil
{
    private const string COLORS = "RGBY";

    protected override (int, int) rank(string card) => (COLORS.IndexOf(card[1]), int.Parse(card[2..]));
}
