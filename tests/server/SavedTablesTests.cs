/*
 * Tests how tables survive a stop and restart of the server, and what happens when the stored text
 * is damaged. The tests of a class instance share one in-memory store: start runs a server on it
 * for a moment, and stopping that server writes its tables back. The saved property reads and
 * replaces the stored text directly, so a test can spoil it between two runs. spoil does this for
 * one table at a time and expects the others to come back.
 */
using System.Text.RegularExpressions;
using core;
using crazyeights;
using Xunit;

namespace tests;

public class SavedTablesTests
{
    // counted anew with the next move
    private static readonly Regex HAND_POINTS = new(@"\d+,\d+(?=]:29\[bottom_cards)");

    private readonly MemoryStore store = new();

    /// <summary>
    /// Goes past the servers straight to the store, so a value set here is what the next start
    /// loads.
    /// </summary>
    private string saved
    {
        get => store.getString(GamesPersister.STORAGE_KEY);
        set => store.setString(GamesPersister.STORAGE_KEY, value);
    }

    [Fact]
    public void aGameGoesOnAfterAStopAtAnyMoment()
    {
        start(addTables: ["CRAZY_EIGHTS"]);
        bool finished = false;
        // Each round takes up the game where the last one stopped it and plays until one message
        // more than before has come: one in the first round, two in the second. The stops thus
        // fall on different moments of a turn.
        for (int wantedNews = 1; !finished; wantedNews++)
        {
            using (var server = new QuickServer(store))
            {
                using var client = new WireClient(server.component);
                int table = Assert.Single(client.ask<FindGamesSrvMsg>(new FindGamesSrvMsg()).result).id;
                var player = new WirePlayer(client, table, 0);
                int news = 0;
                // The finish is tested first, so it ends the round whatever the count is, and with
                // it the outer loop.
                finished = player.playUntil<Message>(message => message is FinishGameMove || ++news == wantedNews) is FinishGameMove;
            }
            string before = HAND_POINTS.Replace(saved, "");
            // Only loads and stores again. Equal texts before and after show that nothing was lost
            // or changed on the way.
            start();
            Assert.Equal(before, HAND_POINTS.Replace(saved, ""));
        }
    }

    [Fact]
    public void aCrashCostsAMoveAtMost()
    {
        var component = new ServerComponent(TestTable.loadConfig(), store, Editions.CRAZY_EIGHTS.rules, new ManualTime());
        component.server().start();
        CardServerGame table = component.server().serverGames.createFixedGame("crazy_eights", "FIRST", 2, ServerGameLifecycleParams.LOCAL)!;
        // The server is not stopped before the looks at the store, so the text must have been
        // written while it ran. With 5 seats the boxes 0 to 4 must be there but not 5; with 3
        // seats, 2 but not 3.
        foreach (int seats in new[] { 5, 3 })
        {
            table.processMove(new ChangeNumPlayersMove(seats), CardServerGameModel.GAME_SENDER_ID);
            Wait.until(() => saved.Contains($"player_cards{seats - 1}:") && !saved.Contains($"player_cards{seats}:"));
        }
        // With the stored text gone, a stop that wrote without need would bring it back.
        store.deleteKey(GamesPersister.STORAGE_KEY);
        component.server().stop();
        // nothing has changed since
        Assert.Equal("", saved);
    }

    [Theory]
    [InlineData("1G7", "1G77")]
    [InlineData("1G7", "1G6")]
    [InlineData("crazy_eights", "chess")]
    [InlineData(":2:-1", ":2:7")]
    [InlineData(":-1:-1:0:1:", ":-1:-1:3:1:")]
    [InlineData(":-1:-1:0:1:", ":-1:-1:30:1:")]
    [InlineData(":-1:-1:0:1:", ":-1:-1:0:7:")]
    [InlineData("106[", "")]
    [InlineData("deal_cards:", "deal_cards")]
    [InlineData("]", "")]
    [InlineData(":", "")]
    [InlineData(":", "[")]
    [InlineData(",", ";")]
    public void aDamagedTableTakesNoOtherWithIt(string sound, string damaged) => spoil(cards: true, record =>
    {
        // Only the first match from index 3 on is replaced. Each sound text must occur there in
        // the record of each of the three tables, as a missing one gives -1 and the range throws.
        int spot = record.IndexOf(sound, 3, StringComparison.Ordinal);
        return record[..spot] + damaged + record[(spot + sound.Length)..];
    }, "FIRST", "SECOND", "THIRD");

    [Theory]
    [InlineData(":]", ":]]")]
    [InlineData(":]|", ":]x|")]
    [InlineData(":]", ":")]
    public void nobodyFindsATableThatHeCouldNotJoin(string sound, string damaged) =>
        spoil(cards: false, record => record.Replace(sound, damaged), "FIRST", "SECOND");

    [Theory]
    [InlineData("")]
    [InlineData("no table at all")]
    [InlineData("42[")]
    [InlineData("43[")]
    public void neitherDoesALostOne(string left)
    {
        // The lost record stands first, in the middle and last in turn, once between tables of its
        // own game and once between those of another.
        foreach (string[] tables in new string[][] { ["FIRST", "HIGH 2", "THIRD"], ["HIGH 1", "SECOND", "HIGH 3"] })
        {
            spoil(cards: true, _ => left, tables);
            spoil(cards: false, _ => left, tables);
        }
    }

    /// <summary>One table after the other, in either half of what is stored.</summary>
    private void spoil(bool cards, Func<string, string> damage, params string[] all)
    {
        // Without this, tables of an earlier call would be loaded too and the positions in all
        // would no longer fit the records.
        saved = "";
        start(addTables: all);
        // The text has the form of 40[ first half : second half ], with the records of each half
        // separated by semicolons. middle is the index of the colon between the halves; 3 skips
        // the opening 40[ and Length - 1 leaves out the closing bracket.
        int middle = saved.IndexOf("]]:", StringComparison.Ordinal) + 2;
        (int from, int to) = cards ? (middle + 1, saved.Length - 1) : (3, middle);
        (string before, string[] records, string after) = (saved[..from], saved[from..to].Split(';'), saved[to..]);
        for (int table = 0; table < all.Length; table++)
        {
            // A fresh copy for each round keeps the damage to one table. The whole text is put
            // together again as well, because the restart has stored its own version over it.
            string[] spoiled = [.. records];
            spoiled[table] = damage(records[table]);
            saved = before + string.Join(';', spoiled) + after;
            ServerComponent restarted = start();
            // The remaining tables must come back in their old order, and the lost one must leave
            // exactly one recorded exception.
            Assert.Equal(all.Where(name => name != all[table]), names(restarted));
            Assert.Single(restarted.serverNonFatalExceptions().fetchExceptions());
        }
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("40[:]", 0)]
    [InlineData("40[", 1)]
    [InlineData("tables", 1)]
    public void withoutReadableTablesTheServerStartsEmpty(string text, int failures)
    {
        saved = text;
        ServerComponent started = start();
        Assert.Empty(names(started));
        Assert.Equal(failures, started.serverNonFatalExceptions().fetchExceptions().Count);
    }

    [Fact]
    public void aPlayedBoosterIsNoDamage()
    {
        var server = new QuietServer(1);
        CardServerGame table = server.addTable(2);
        table.model.bottomCards().add(CrazyEightsCard.booster(CrazyEightsCard.SUPER_WILD_COLOR_NUMBER));
        // Writes into the same store that start reads from, so the table is built by one server
        // and loaded by another.
        new GamesPersister(server.pool, server.serializer, store, new NonFatalExceptionsRepo()).persist(true);
        Assert.Single(names(start()));
    }

    [Fact]
    public void savesOrdinaryTablesOnly()
    {
        // The three marked names must be left out of what is stored, also when the mark stands in
        // the middle of the name.
        start(addTables: ["ONE", "__mission__", "__race__", "a __intro__ table", "TWO"]);
        Assert.Equal(["ONE", "TWO"], names(start()));
    }

    /// <summary>
    /// Looks only at the ids 0 to 9, so a test with more tables than that would miss some. It also
    /// works on a server that has been stopped.
    /// </summary>
    private static IEnumerable<string> names(ServerComponent component) =>
        Enumerable.Range(0, 10).Select(component.server().serverGames.findGame).OfType<CardServerGame>().Select(game => game.model.name);

    /// <summary>Runs a server for a moment. A table with a HIGH name is one of another game.</summary>
    private ServerComponent start(params string[] addTables)
    {
        // Both kinds of rules are given on each start, so that stored tables of either game can be
        // loaded.
        var component = new ServerComponent(TestTable.loadConfig(), store, [.. Editions.CRAZY_EIGHTS.rules, new HighCardRules()]);
        component.server().start();
        foreach (string name in addTables)
        {
            component.server().serverGames.createFixedGame(
                name.StartsWith("HIGH") ? HighCardConfig.TYPE : "crazy_eights", name, 2, ServerGameLifecycleParams.LOCAL);
        }
        component.server().stop();
        return component;
    }
}
