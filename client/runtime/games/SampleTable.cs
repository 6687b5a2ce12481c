using core;

namespace client;

/// <summary>
/// A table in the middle of a game as a server would tell of it, for people who draw tables and measure them. The own
/// player has the first seat.
/// </summary>
/// <param name="hands">Of every seat.</param>
/// <param name="boxes">What else lies on the table, as everybody sees it.</param>
public record SampleTable(CardStatus status, CardSettings settings, List<string>[] hands, ClientCardBox[] boxes)
{
    /// <summary>By name, what brings the table into states that only this game has.</summary>
    public OrderedDictionary<string, Action<IServiceProvider>> moments { get; init; } = [];

    /// <summary>After so many seconds one of them is held, because it would pass.</summary>
    public Dictionary<string, double> heldAfter { get; init; } = [];

    /// <summary>The player sees what his partner holds.</summary>
    public bool arePartnersOpen { get; init; } = true;

    /// <summary>The same order every time.</summary>
    public static Stack<string> shuffle(IEnumerable<string> deck)
    {
        string[] cards = [.. deck];
        new Random(8).Shuffle(cards);
        return new(cards);
    }

    /// <summary>The one of <see cref="moments"/> that lies behind the menus; empty for the table as it is.</summary>
    public string usual { get; init; } = "";
}
