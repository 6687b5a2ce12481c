/*
 * Measures GamePool.checkGamesStatus over 1,000 tables with a game under way. The setup creates
 * the tables and brings each one there by processing the same moves in the same order. The class
 * passes itself to the game creator as the message sender and drops what it is given, so sending
 * costs next to nothing.
 */
using BenchmarkDotNet.Attributes;
using core;
using crazyeights;

/// <summary>One look after 1,000 tables on which people think about their moves.</summary>
public class TableSweep : Reference, MessageSender
{
    private const int TABLES = 1000;
    private const int USER = 0;

    private GamePool pool = null!;

    [GlobalSetup]
    public void fill()
    {
        var timer = new core.Timer();
        var users = new GlobalUsers();
        users.addUser(USER);
        // One user sits at all the tables, so the limit of joined games must be at least TABLES.
        // The waiting times are the largest int, to keep them from running out during a run.
        var config = new Config
        {
            generalConfig = { maxUsersInGame = 1, maxJoinedGamesPerUser = TABLES },
            serverGameConfig = { waitForKick = int.MaxValue, waitForNotStartedGame = int.MaxValue, giftsFrequency = 0 },
        };
        var creator = new CrazyEightsServerGameCreator(new CrazyEightsModelConfig(), users, this, config, timer);
        pool = new GamePool(new Dictionary<string, ServerGameCreator> { [CrazyEightsModelConfig.TYPE] = creator }, TABLES);
        for (int i = 0; i < TABLES; i++)
        {
            CardServerGame table = pool.createGame(CrazyEightsModelConfig.TYPE, "", 4, ServerGameLifecycleParams.ON_REQUEST)!;
            // The order matters: the user joins, takes a seat and starts, and only then the game
            // itself deals and turns the first card.
            table.processMove(new JoinMove(), USER);
            table.processMove(new SeatOnPlaceMove(), USER);
            table.processMove(new StartGameMove(), USER);
            table.processMove(new DealCardsMove(), CardServerGameModel.GAME_SENDER_ID);
            table.processMove(new CrazyEightsFirstCardMove(), CardServerGameModel.GAME_SENDER_ID);
        }
    }

    [Benchmark]
    [Budget(milliseconds: 2)]
    public void sweep() => pool.checkGamesStatus();

    public void sendMessage(Message message, int commId) { }
    public void sendMessage(Message message, List<int> commIds) { }
}
