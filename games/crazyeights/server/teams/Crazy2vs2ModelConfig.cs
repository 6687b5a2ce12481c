/*
 * Describes the team variant to the shared table code, with the seat limit and hand size of the
 * plain game.
 */
using core;
using crazyeights;

namespace crazy2vs2;

/// <summary>The same game in two teams: even against odd seats.</summary>
public class Crazy2vs2ModelConfig()
    : CardModelConfig(MIN_NUM_PLAYERS, CrazyEightsModelConfig.MAX_NUM_PLAYERS, CrazyEightsModelConfig.CARDS_PER_SEAT)
{
    public const string TYPE = "crazy_2vs2";
    public const int MIN_NUM_PLAYERS = 4;

    /// <summary>
    /// Both teams must be equally large, so 5 players are refused even where the range would allow
    /// them.
    /// </summary>
    public override bool isNumberOfPlayersValid(int numPlayers) =>
        base.isNumberOfPlayersValid(numPlayers) && numPlayers % 2 == 0;

    public override bool isForTeams() => true;
    public override string gameName() => "Crazy 2vs2";
    public override string gameType() => TYPE;
}
