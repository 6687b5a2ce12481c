/*
 * Hands the seat limits and cards per seat to the base configuration; CardHelp finds its
 * difficulty settings by TYPE.
 */
using core;

namespace crazyeights;

public class CrazyEightsModelConfig() : CardModelConfig(MIN_NUM_PLAYERS, MAX_NUM_PLAYERS, CARDS_PER_SEAT)
{
    public const string TYPE = "crazy_eights";
    public const int MIN_NUM_PLAYERS = 2;
    public const int MAX_NUM_PLAYERS = 8;
    public const int CARDS_PER_SEAT = 7;

    public override string gameName() => "Crazy Eights";
    public override string gameType() => TYPE;
}
