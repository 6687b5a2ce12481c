namespace core;

/// <summary>The server's record of a connected client.</summary>
public class User(int id)
{
    private readonly HashSet<int> joined = [];

    /// <summary>The connection id, also the user's id at every table.</summary>
    public int id { get; } = id;

    public string uuid { get; set; } = "";
    public string? name { get; set; }
    public string imageId { get; set; } = "";
    public string frame { get; set; } = "1";
    public string animal { get; set; } = "";
    public int rating { get; set; }
    public float requestedComputerSkill { get; set; } = -1;
    public List<StatisticsWins> gamesWon { get; set; } = [];
    public List<StatisticsWins> missionsPassed { get; set; } = [];
    public int numCreatedGames { get; private set; }

    public int numJoinedGames => joinedGames().Count;

    public void joinedGame(int gameId)
    {
        lock (joined)
        {
            joined.Add(gameId);
        }
    }

    public void leftGame(int gameId)
    {
        lock (joined)
        {
            joined.Remove(gameId);
        }
    }

    public bool isInGame(int gameId) => joinedGames().Contains(gameId);

    /// <summary>A copy, safe to walk while the user leaves.</summary>
    public List<int> joinedGames()
    {
        lock (joined)
        {
            return [.. joined];
        }
    }

    public void userCreatedGame() => numCreatedGames++;
    public int wins(string gameType) => count(gamesWon, gameType) ?? 0;
    public int passedMissions(string gameType) => count(missionsPassed, gameType) ?? 0;

    /// <summary>How well computers play against this user at a table of his own: as he asked, else slowly better with his wins.</summary>
    public float computerSkill(string gameType)
    {
        if (requestedComputerSkill > 0)
        {
            return requestedComputerSkill;
        }
        return count(gamesWon, gameType) is { } wins ? Math.Min(wins, 100) * 0.5f / 500 + 0.35f : 0.5f;
    }

    private static int? count(List<StatisticsWins> statistics, string gameType) =>
        statistics.Find(entry => entry.gameType == gameType)?.wins;
}
