using System.Globalization;
using System.Numerics;

namespace core;

/// <summary>When the clients have shown the last move, and who made the moves of which seat (for the ratings).</summary>
public class MovesPlayedInGame
{
    /// <summary>The share of a seat's moves that one user must have made to be rated for it.</summary>
    private const float PERCENTAGE_FOR_RATE = 0.9f;
    private const int START_PAUSE_MS = 1000;

    /// <summary>No move takes longer to show. Whoever has to wait longer has a clock that was set back.</summary>
    private const int LONGEST_SHOW_MS = 15000;
    private const double LOWEST_RATING = 300;
    private const int NOBODY = -1;

    private readonly Timer timer;
    private readonly Dictionary<int, List<double>> movesOnPlace = [];

    // in the order of the users' first moves
    private readonly OrderedDictionary<int, List<int>> playerMoves = [];
    private long prevMovesExpiration;

    public MovesPlayedInGame(Timer timer)
    {
        this.timer = timer;
        newGameStarted();
    }

    public void newGameStarted()
    {
        movesOnPlace.Clear();
        playerMoves.Clear();
        movePlayed(START_PAUSE_MS);
    }

    public void movePlayed(long clientDuration) => prevMovesExpiration = timer.millis() + clientDuration;

    public long prevMoveExpiredAt() =>
        prevMovesExpiration = Math.Min(prevMovesExpiration, timer.millis() + LONGEST_SHOW_MS);

    public void userPlayedMove(int commId, int place, double rating)
    {
        if (!movesOnPlace.TryGetValue(place, out List<double>? ratings))
        {
            movesOnPlace[place] = ratings = [];
        }
        ratings.Add(rating);
        if (!playerMoves.TryGetValue(commId, out List<int>? places))
        {
            playerMoves[commId] = places = [];
        }
        places.Add(place);
    }

    public double findRatingByPlace(int place) =>
        movesOnPlace.TryGetValue(place, out List<double>? ratings) ? ratings.Average() : 0;

    /// <summary>The user who made nearly all moves of the seat, or -1.</summary>
    public int findUserByPlace(int place)
    {
        if (!movesOnPlace.TryGetValue(place, out List<double>? ratings))
        {
            return NOBODY;
        }
        int enough = Math.Max(1, (int)(PERCENTAGE_FOR_RATE * ratings.Count));
        foreach ((int user, List<int> places) in playerMoves)
        {
            if (places.Count(at => at == place) >= enough)
            {
                return user;
            }
        }
        return NOBODY;
    }

    public List<int> findRatedUsers(int numPlayers) =>
        [.. Enumerable.Range(0, numPlayers).Select(findUserByPlace).Where(user => user != NOBODY)];

    /// <summary>New ratings by connection id, of those who played a seat of their own; none after a draw.</summary>
    public Dictionary<int, double> recalculateRatings(int numPlayers, ISet<int> winnerPlaces)
    {
        var winners = new Dictionary<int, double>();
        var losers = new Dictionary<int, double>();
        for (int place = 0; place < numPlayers; place++)
        {
            double rating = findRatingByPlace(place);
            int user = findUserByPlace(place);
            if (rating > 0)
            {
                // all seats of the computer count as one
                (winnerPlaces.Contains(place) ? winners : losers)[user == NOBODY ? -numPlayers : user] = rating;
            }
        }
        if (winners.Count == 0 || losers.Count == 0)
        {
            return [];
        }
        (int, int) counts = (winners.Count, losers.Count);
        double winnersAverage = winners.Values.Average();
        double losersAverage = losers.Values.Average();
        var ratings = new Dictionary<int, double>();
        foreach ((int user, double rating) in winners.Where(entry => entry.Key >= 0))
        {
            ratings[user] = Math.Max(LOWEST_RATING, RatingUtil.eloRating(counts, (rating, losersAverage), 1).first);
        }
        foreach ((int user, double rating) in losers.Where(entry => entry.Key >= 0))
        {
            ratings[user] = Math.Max(LOWEST_RATING, RatingUtil.eloRating(counts, (winnersAverage, rating), 1).second);
        }
        return ratings;
    }

    public void export(ServerModelState state)
    {
        foreach ((int place, List<double> ratings) in movesOnPlace)
        {
            state.movesOnPlace[place] = joined(ratings);
        }
        foreach ((int user, List<int> places) in playerMoves)
        {
            state.playerMoves[user] = joined(places);
        }
        state.prevMovesExpiration = prevMovesExpiration;
    }

    public void import(ServerModelState state)
    {
        foreach ((int place, string ratings) in state.movesOnPlace)
        {
            movesOnPlace[place] = split<double>(ratings);
        }
        foreach ((int user, string places) in state.playerMoves)
        {
            playerMoves[user] = split<int>(places);
        }
        prevMovesExpiration = state.prevMovesExpiration;
    }

    private static string joined<T>(List<T> numbers) where T : IFormattable =>
        string.Join(',', numbers.Select(number => number.ToString(null, CultureInfo.InvariantCulture)));

    private static List<T> split<T>(string text) where T : INumberBase<T> =>
        new Slice(text, 0, text.Length).split(',', piece => piece.number<T>());
}
