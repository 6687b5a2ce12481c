using core;

namespace client;

/// <summary>What the edition knows of tournaments. Those of another game it can't name, show or play.</summary>
public class TournamentCalculators(IEnumerable<TournamentCalculator> calculators)
{
    private static readonly Logger logger = new("TournamentCalculators");

    private readonly Dictionary<int, TournamentCalculator> calculators = calculators.ToDictionary(calculator => calculator.type);

    public TournamentCalculator of(TournamentState tournament) => calculators[tournament.tournamentType];

    public bool isKnown(TournamentState tournament)
    {
        bool isKnown = calculators.ContainsKey(tournament.tournamentType);
        if (!isKnown)
        {
            logger.w($"calculator for tournament {tournament.tournamentType} not found");
        }
        return isKnown;
    }
}
