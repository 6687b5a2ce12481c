using core;

namespace client;

/// <summary>A game against computer players.</summary>
/// <param name="name">Key of the text that names it.</param>
/// <param name="additionalInfo">Its variant, in games that have some; each has a table of its own.</param>
public record QuickGame(CardModelConfig type, string name, bool isForTeams = false, string additionalInfo = "")
{
    public string gameType => type.gameType();

    /// <summary>How many can play; the first is the usual number.</summary>
    public int[] numPlayers { get; } = type.seatChoices();

    /// <summary>What was chosen last, if that can be played.</summary>
    public int numPlayersFor(int chosen) => numPlayers.Contains(chosen) ? chosen : numPlayers[0];

    public string tableText(int players) => isForTeams ? Loc.t($"game_menu.{players / 2}vs{players / 2}") : players.ToString();

    /// <summary>Of the player's own table of this game.</summary>
    public string tableName => (additionalInfo.Length > 0 ? $"{gameType}_{additionalInfo}" : gameType).ToUpperInvariant();
}
