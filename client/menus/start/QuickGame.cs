using crazy2vs2;
using crazyeights;

namespace client;

/// <summary>A game against computer players: how many can play, and the text that names it.</summary>
public record QuickGame(string gameType, string name, int usualPlayers, int[] numPlayers)
{
    public static readonly QuickGame[] ALL =
    [
        new(CrazyEightsModelConfig.TYPE, "common.solo", 2, [2, 3, 4, 5, 6, 7, 8]),
        new(Crazy2vs2ModelConfig.TYPE, "common.team", 4, [4, 6, 8]),
    ];

    public bool isForTeams => gameType == Crazy2vs2ModelConfig.TYPE;

    /// <summary>Of the player's own table of this game.</summary>
    public string tableName => gameType.ToUpperInvariant();
}
