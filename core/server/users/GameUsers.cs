namespace core;

/// <summary>Who is at one table, in the order of joining, and who plays its free seats.</summary>
public class GameUsers(bool infinite, bool singlePlayer, Timer timer)
{
    private readonly List<GameUser> users = [];
    private GameUser? mOperator;

    /// <summary>Entry i plays seat i while no person sits there.</summary>
    public List<ComputerPlayer> computerPlayers { get; set; } = ComputerPlayer.generateComputerPlayers();

    public GameUser? findUser(int commId) => users.Find(user => user.id() == commId);
    public GameUser? findUserBySeatingPlace(int seatingPlace) => users.Find(user => user.seatOnPlace == seatingPlace);
    public int size() => users.Count;
    public List<int> findAllCommIds() => [.. users.Select(user => user.id())];

    /// <summary>A copy, safe to walk while users leave.</summary>
    public List<GameUser> findAllUsers() => [.. users];

    public void addUser(GameUser gameUser)
    {
        if (users.Count == 0 && !infinite)
        {
            mOperator = gameUser;
            gameUser.isOperator = true;
        }
        gameUser.joined = timer.millis();
        users.Add(gameUser);
    }

    public void removeUser(int commId)
    {
        if (findUser(commId) is not { } leaving)
        {
            return;
        }
        users.Remove(leaving);
        if (!infinite && mOperator == leaving)
        {
            mOperator = findOldest();
        }
    }

    /// <summary>Who has been here longest; at a table that is not infinite he becomes its operator.</summary>
    public GameUser? findOldest()
    {
        GameUser? oldest = users.MinBy(user => user.joined);
        if (oldest != null && !infinite)
        {
            oldest.isOperator = true;
        }
        return oldest;
    }

    public GameUser? findOperator() => mOperator ?? (singlePlayer ? findOldest() : null);

    public void clearBoostersUsedForComputerPlayers()
    {
        foreach (ComputerPlayer player in computerPlayers)
        {
            player.boostersUsed.Clear();
        }
    }
}
