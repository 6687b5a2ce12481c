/*
 * Creates tables for server code that asks a ServerGameCreator, with the status check swapped for
 * a delegate. The real creator builds a full game, of which just the model is kept and wrapped in
 * a Table. The object is its tables' message sender too, and drops what they send.
 */
using core;
using crazyeights;

namespace tests;

/// <summary>Makes tables that do what a test says when they are looked after.</summary>
public class StubTables : ServerGameCreator, MessageSender
{
    private readonly CrazyEightsServerGameCreator creator;

    public StubTables() => creator = new CrazyEightsServerGameCreator(
        new CrazyEightsModelConfig(), users, this, config, new RatingUtil(), new core.Timer());

    public Config config { get; } = QuickServer.loadConfig();
    public GlobalUsers users { get; } = new(new core.Timer());

    /// <summary>What the next tables do.</summary>
    public Func<bool> checkForStatus { get; set; } = () => false;

    /// <summary>
    /// The delegate is handed over here, so setting checkForStatus later changes new tables and
    /// leaves existing ones as they are.
    /// </summary>
    public CardServerGame createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers, string additionalInfo) =>
        new Table(creator.createServerGame(lifecycleParams, numPlayers, additionalInfo).model, this, checkForStatus);

    public void sendMessage(Message message, int commId) { }
    public void sendMessage(Message message, List<int> commIds) { }

    private class Table(CardServerGameModel model, StubTables maker, Func<bool> check)
        : CardServerGame(model, maker.config, maker, new CrazyEightsModelUtil(), new core.Timer())
    {
        public override bool checkForStatus() => check();
        public override void playComputerMove(int place, float skill, int senderId) { }
    }
}
