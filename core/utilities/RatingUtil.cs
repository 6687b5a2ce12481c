namespace core;

/// <summary>New ratings of two sides after a game, by the Elo formula.</summary>
public class RatingUtil
{
    private const double MAX_CHANGE = 120;
    private const double SCALE = 400;

    /// <summary>A positive result means the first side won, a negative one the second, 0 a draw.</summary>
    public Pair<double, double> eloRating(Pair<int, int> numPlayers, Pair<double, double> ratings, int result)
    {
        double first = expected(ratings.first, ratings.second);
        double second = expected(ratings.second, ratings.first);
        double won = result switch
        {
            > 0 => MAX_CHANGE - first,
            < 0 => second - MAX_CHANGE,
            // in a draw the stronger side loses what was expected of it
            _ => second - first,
        };
        return new Pair<double, double>(ratings.first + won / numPlayers.first, ratings.second - won / numPlayers.second);
    }

    private static double expected(double own, double other) =>
        Math.Round(MAX_CHANGE / (Math.Pow(10, (other - own) / SCALE) + 1), MidpointRounding.ToEven);
}
