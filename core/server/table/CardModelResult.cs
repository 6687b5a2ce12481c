namespace core;

/// <summary>The score: points per team since the last reset and in the last game, and what is needed to win.</summary>
public class CardModelResult : Serializable
{
    public const int CARD_RESULT_TYPE = 22;

    private static readonly Logger logger = new("CardModelResult");

    public CardModelResult() => type = CARD_RESULT_TYPE;

    /// <summary>One entry a seat; a game with teams uses them as it likes.</summary>
    public int[] totalPoints { get; set; } = [];

    public int[] lastGamePoints { get; set; } = [];
    public int numPlayers { get; private set; }
    public int pointsToWin { get; set; }

    /// <summary>The fewest points with which a match is won; <see cref="pointsToWin"/> is what is stored and sent.</summary>
    public virtual int winningPoints => pointsToWin;

    public virtual int defaultPointsToWin() => 100;

    public void initialize(int numPlayers) => changeNumPlayers(numPlayers);

    public virtual void changeNumPlayers(int numPlayers)
    {
        this.numPlayers = numPlayers;
        totalPoints = new int[numPlayers];
        lastGamePoints = new int[numPlayers];
        pointsToWin = defaultPointsToWin();
    }

    public void addTotalPoints(int pos, int points)
    {
        if (checkBounds(pos))
        {
            totalPoints[pos] += points;
        }
    }

    public void addLastGamePoints(int pos, int points)
    {
        if (checkBounds(pos))
        {
            lastGamePoints[pos] += points;
        }
    }

    public bool checkBounds(int pos)
    {
        if (pos >= 0 && pos < numPlayers)
        {
            return true;
        }
        logger.e($"OutOfBounds position: '{pos}' numPlayers: '{numPlayers}'");
        return false;
    }

    public void clearTotalPoints() => Array.Clear(totalPoints);
    public void clearLastGamePoints() => Array.Clear(lastGamePoints);

    public virtual void resetPoints()
    {
        clearLastGamePoints();
        clearTotalPoints();
    }

    public virtual bool hasTotalWinner() => teams().Any(team => teamTotalPoints(team) >= pointsToWin);

    /// <summary>Whether a running match would be over with this <see cref="pointsToWin"/>, before anybody has seen its winner.</summary>
    public bool isEndedBy(int points) =>
        !hasTotalWinner() && points < pointsToWin && teams().Max(teamTotalPoints) >= points + winningPoints - pointsToWin;

    public virtual int findTeam(int player) => player;
    public virtual int teamTotalPoints(int team) => totalPoints[team];
    public virtual int teamLastGamePoints(int team) => lastGamePoints[team];
    public virtual int teamSize() => 1;
    public virtual int numTeams() => numPlayers;

    /// <summary>The team at this place of the ranking, 0 for the leader, or -1. Of equal teams the higher number leads.</summary>
    public int teamOnPosition(int position)
    {
        foreach (int team in teams())
        {
            int points = teamTotalPoints(team);
            int ahead = teams().Count(other =>
                teamTotalPoints(other) > points || (teamTotalPoints(other) == points && other > team));
            if (ahead == position)
            {
                return team;
            }
        }
        return -1;
    }

    public bool isPlayerLeadingSignificantly(int place, int difference)
    {
        int team = findTeam(place);
        return teamOnPosition(0) == team
            && teamTotalPoints(team) - teamTotalPoints(teamOnPosition(numTeams() - 1)) > difference;
    }

    public bool isPlayerLosingSignificantly(int place, int difference) =>
        teamTotalPoints(teamOnPosition(0)) - teamTotalPoints(findTeam(place)) > difference;

    /// <summary>The lowest of the teams with most points in the last game; -1 when all have less than 0.</summary>
    public virtual int findLastGameTeamWinner()
    {
        (int best, int winner) = (-1, -1);
        foreach (int team in teams())
        {
            if (teamLastGamePoints(team) > best)
            {
                (best, winner) = (teamLastGamePoints(team), team);
            }
        }
        return winner;
    }

    /// <summary>Several teams share the most points: nobody has won.</summary>
    public bool isLastGameDrawn() =>
        teams().Select(teamLastGamePoints).OrderDescending().Take(2).ToArray() is [var best and >= 0, var next] && next == best;

    public bool hasWonLastGame(int player) => findTeam(player) == findLastGameTeamWinner() && !isLastGameDrawn();

    private IEnumerable<int> teams() => Enumerable.Range(0, numTeams());
}

public class CardModelResultSerializer(SerializersPool pool)
    : RecordSerializer<CardModelResult>(CardModelResult.CARD_RESULT_TYPE, pool, new Fields<CardModelResult>()
        .seats(r => r.numPlayers, (r, v) => r.initialize(v))
        .numberArray(r => r.totalPoints, (r, v) => r.totalPoints = forAllSeats(r, v))
        .numberArray(r => r.lastGamePoints, (r, v) => r.lastGamePoints = forAllSeats(r, v))
        .number(r => r.pointsToWin, (r, v) => r.pointsToWin = v, optional: true))
{
    private static int[] forAllSeats(CardModelResult result, int[] points) => points.Length >= result.numPlayers
        ? points
        : throw new FormatException($"points of {points.Length} seats for {result.numPlayers}");
}
