using core;

namespace client;

/// <summary>A game against computer players.</summary>
/// <param name="name">Key of the text that names it.</param>
public record QuickGame(CardModelConfig type, string name, bool isForTeams = false)
{
    public string gameType => type.gameType();

    /// <summary>How many can play; the first is the usual number.</summary>
    public int[] numPlayers { get; } = type.seatChoices();

    public int usualPlayers => numPlayers[0];

    /// <summary>Of the player's own table of this game.</summary>
    public string tableName => gameType.ToUpperInvariant();
}
