namespace core;

/// <summary>New ratings of two sides after a game, by the Elo formula.</summary>
public static class RatingUtil
{
    private const double MAX_CHANGE = 120;
    private const double SCALE = 400;

    /// <summary>Each side shares among its players what it wins or loses. A result above 0 means that the first side won, 0 a draw.</summary>
    public static (double first, double second) eloRating(
        (int first, int second) numPlayers, (double first, double second) ratings, int result)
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
        return (ratings.first + won / numPlayers.first, ratings.second - won / numPlayers.second);
    }

    private static double expected(double own, double other) =>
        Math.Round(MAX_CHANGE / (Math.Pow(10, (other - own) / SCALE) + 1), MidpointRounding.ToEven);
}
