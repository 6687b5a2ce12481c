/*
 * Feeds a running offline game with a throwing listener, messages for unknown tables and a card
 * without a name, then proves that a normal move still goes through. Both log sinks are replaced,
 * so that what is logged at level EXCEPTION ends up in failures, where the test waits for it. The
 * sinks are static and are put back in Dispose.
 */
using client;
using core;
using crazyeights;
using engine;
using Xunit;

namespace tests;

[Collection("client")]
public sealed class FailingPartsTests : IDisposable
{
    private const int NOWHERE = 99;

    /// <summary>
    /// Created before the sinks below are read, since fields are initialised in the order they are
    /// written; Dispose thus puts back what was set once the player existed.
    /// </summary>
    private readonly OfflinePlayer player = new(CrazyEightsModelConfig.TYPE, 2);
    private readonly Action<LogLevel, string> usualSink = Log.sink;
    private readonly LogSink? usualGameSink = Logger.sink;
    private readonly List<string> failures = [];

    public FailingPartsTests()
    {
        Logger.sink = new app.EngineLog();
        Log.sink = (level, line) => failures.AddRange(level == LogLevel.EXCEPTION ? [line] : []);
    }

    public void Dispose()
    {
        player.Dispose();
        (Log.sink, Logger.sink) = (usualSink, usualGameSink);
    }

    [Fact]
    public void theGameGoesOnWhenAListenerAMessageAndATableFail()
    {
        player.get<UpdateScript>().registerUpdateListener("main_camera", new FailingListener());
        // a table of a game that nobody knows, and one that has nothing to show
        player.get<InQueue>().processMessage(new CreateGameSrvMsg { gameType = "nothing" }, NOWHERE);
        player.get<InQueue>().processMessage(
            new JoinMove { asResponse = true, gameId = NOWHERE, gameType = CrazyEightsModelConfig.TYPE }, 0);

        player.waitFor(() => failures.Any(line => line.Contains("NullReferenceException"))
            && failures.Any(line => line.Contains("broken")));
        player.waitForPlayable();
        // a card without a name
        player.post(GameMovesProcedureMessage.dropCard(""));
        player.waitFor(() => failures.Any(line => line.Contains("ArgumentOutOfRangeException")));
        GuiCard card = player.playable[0];
        int before = player.table!.playerCards(0).size();
        // The range [1..2] takes one character of the hash, the one at index 1.
        player.post(GameMovesProcedureMessage.crazyEightsDropCard(card.hash, card.hash[1..2]));
        player.post(GameMovesProcedureMessage.crazyEightsColor("R"));
        // A speculated move may already have shortened the hand, so the wait ends only when none
        // is left.
        player.waitFor(() => player.table!.playerCards(0).size() < before && !player.table.speculatedMoves.hasMove());
    }

    private class FailingListener : UpdateListener
    {
        public void update() => throw new InvalidOperationException("broken");
    }
}
