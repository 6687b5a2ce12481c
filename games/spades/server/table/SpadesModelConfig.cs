/*
 * Fixes the table at four seats with thirteen cards each, 52 in all, and plays in teams unless the
 * additional info is exactly "solo".
 */
using core;

namespace spades;

public class SpadesModelConfig() : CardModelConfig(SEATS, SEATS, CARDS_PER_SEAT)
{
    public const string TYPE = "spades";
    public const int SEATS = 4;
    public const int CARDS_PER_SEAT = 13;

    /// <summary>The variant in which every seat plays alone.</summary>
    public const string SOLO = "solo";

    public override bool isForTeams(string additionalInfo) => additionalInfo != SOLO;
    public override string gameName() => "Spades";
    public override string gameType() => TYPE;
}
