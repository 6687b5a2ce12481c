/*
 * Plays the puzzle through a server: starting, playing, hints, undoing, refusals, storing, and
 * loading quests and records. Most tests set up a ZorvaneTestTable, send StartGameMove and call
 * pass(1), since the first card is only played when the table looks at the clock; after that they
 * send moves and check the first answer and the table's status. Person 0 has the seat and person 1
 * is only present, so a move sent by 1 tests what somebody without a seat may do.
 */
using core;
using zorvane;
using Xunit;

namespace tests;

public class ZorvaneTableTests
{
    private static readonly ZorvaneTableModel SMALL = ZorvaneTestTable.grid(2, "0R1 0R2 0B1 0B2");

    [Fact]
    public void aGridIsSolvedAndTheNextOneFollows()
    {
        var table = new ZorvaneTestTable(SMALL, ZorvaneTestTable.grid(1, "0R1"));
        table.ask(new StartGameMove());
        // One look at the clock takes the table from started to waiting, with the first card at
        // place 0 already played.
        table.pass(1);
        Assert.Equal((CardStatus.WAIT_FOR_MOVE, 0), (table.status.gameStatus, table.status.lastPlayedPlace));
        // The cards run R1, R2, B2, B1, so each shares a letter or a digit with the one before;
        // the server plays place 0 itself.
        foreach (int place in new[] { 1, 3, 2 })
        {
            Assert.Equal(place, Assert.IsType<ZorvanePlayCardMove>(table.ask(new ZorvanePlayCardMove { cardPlace = place })[0]).cardPlace);
        }
        Assert.Equal(CardStatus.WAIT_FOR_FINISH, table.status.gameStatus);
        // The finished grid needs a look of its own before the next one can be started.
        table.pass(1);
        table.ask(new StartGameMove());
        table.pass(1);
        // its only card is the first one
        Assert.Equal(CardStatus.WAIT_FOR_FINISH, table.status.gameStatus);
    }

    [Fact]
    public void aHintCountsTheStepsBack()
    {
        var table = new ZorvaneTestTable(ZorvaneTestTable.grid(3, "0R1 0R2 0R3 0G3 0G4 0R4"));
        table.ask(new StartGameMove());
        table.pass(1);
        table.ask(new ZorvanePlayCardMove { cardPlace = 1 });
        var hint = Assert.IsType<ZorvaneMagicMove>(table.ask(new ZorvaneMagicMove())[0]);
        Assert.Equal((0, 2), (hint.undos, hint.cardPlace));
        var undone = Assert.IsType<ZorvaneUndoMove>(table.ask(new ZorvaneUndoMove())[0]);
        // The undo takes back place 1 and not 2, which shows that the hint itself played nothing.
        Assert.Equal((1, 0, 0), (undone.undoCardPlace, undone.prevCardPlace, table.status.lastPlayedPlace));
    }

    /// <summary>Its grid belongs to a level, which begins anew.</summary>
    [Fact]
    public void aStoredTableComesBackWithAllItsCards()
    {
        var table = new ZorvaneTestTable(SMALL);
        table.ask(new StartGameMove());
        table.pass(1);
        QuietServer server = table.server;
        var tables = new GamesPersister(server.pool, server.serializer, server.store, server.failures);
        tables.persist(flushImmediately: true);
        // With the table gone from the pool, the one found after loading can only come from the
        // store.
        server.pool.remove(table.table);
        tables.loadGamesOnStartUp();
        CardServerGame back = Assert.Single(server.pool.allGames());
        Assert.Equal(back.model.game.model.cardSet().cards().Count(), back.model.dealCards().size());
        // Failures are collected rather than thrown, so they have to be asked for here.
        Assert.Empty(server.failures.fetchExceptions());
    }

    /// <summary>Somebody waits for a hint that takes for ever; at another table a move is answered, and what is due there happens.</summary>
    [Fact]
    public void aLongSearchHoldsUpItsOwnTableOnly()
    {
        var table = new ZorvaneTestTable(SMALL);
        int looks = 0;
        // The callback counts how often this table is looked at; as the count is above zero after
        // the first call, it returns false.
        CardServerGame other = table.server.addTable(2, () => ++looks < 0);
        using var searching = new ManualResetEventSlim();
        using var found = new ManualResetEventSlim();
        // This stands in for a slow search: it reports that it has begun, then blocks until the
        // test sets found.
        table.table.replaceProcessor(ZorvaneMagicMove.TYPE, new ZorvaneMoveProcessor<ZorvaneMagicMove>(table.table, (_, move) =>
        {
            searching.Set();
            found.Wait();
            return new ZorvaneResultMessage(ResultCode.ERROR, move.uuid);
        }));
        // processMove doesn't return while the processor blocks, so it needs a thread of its own.
        var hint = new Thread(() => table.table.processMove(new ZorvaneMagicMove { gameId = table.table.model.id }, 0));
        hint.Start();
        // Without this wait the checks below could run before the search has begun, and would
        // prove nothing.
        searching.Wait(TestContext.Current.CancellationToken);
        table.server.pool.checkGamesStatus();
        Assert.Equal(1, looks);
        Assert.NotEmpty(table.server.ask<JoinMove>(new JoinMove { gameId = other.model.id, settings = new CardSettings() }, 0));
        // The search is still running, so the look and the answer above came while its table was
        // busy.
        Assert.True(hint.IsAlive);
        found.Set();
        // The thread has to end before the two events are disposed on leaving the method.
        hint.Join();
    }

    /// <summary>
    /// Each row holds a move, its sender and the expected code. On the 2 by 2 grid place 3 exists,
    /// but B2 doesn't follow R1, which gives ILLEGAL_MOVE, as does an undo with only the first card
    /// played; places 4 and -1 lie outside the grid and give ERROR.
    /// </summary>
    public static TheoryData<ZorvaneMove, int, int> refused => new()
    {
        { new ZorvanePlayCardMove { cardPlace = 3 }, 0, ResultCode.ILLEGAL_MOVE },
        { new ZorvanePlayCardMove { cardPlace = 4 }, 0, ResultCode.ERROR },
        { new ZorvanePlayCardMove { cardPlace = -1 }, 0, ResultCode.ERROR },
        { new ZorvanePlayCardMove { cardPlace = 1 }, 1, ResultCode.ERROR },
        { new ZorvaneUndoMove(), 0, ResultCode.ILLEGAL_MOVE },
        { new ZorvaneUndoMove(), 1, ResultCode.ERROR },
        { new ZorvaneMagicMove(), 1, ResultCode.ERROR },
        { new ZorvaneTableCardsMove(), 0, ResultCode.ERROR },
        { new ZorvaneSetPlaySequenceMove(), 1, ResultCode.ERROR },
    };

    [Theory]
    [MemberData(nameof(refused))]
    public void whatTheRulesForbidIsAnsweredAndChangesNothing(ZorvaneMove move, int sender, int code)
    {
        var table = new ZorvaneTestTable(SMALL);
        table.ask(new StartGameMove());
        table.pass(1);
        Assert.Equal(code, Assert.IsAssignableFrom<ResultMessage>(table.ask(move, sender)[0]).code);
        Assert.Equal((CardStatus.WAIT_FOR_MOVE, 0), (table.status.gameStatus, table.status.lastPlayedPlace));
    }

    /// <summary>
    /// The second grid claims 3 by 2 places but has two cards, and the third begins at place 5 of
    /// two.
    /// </summary>
    [Theory]
    [InlineData("1408[-1:]")]
    [InlineData("1408[2147483647:1407[3:2:0:0R1,0R2]]")]
    [InlineData("1408[-7:1407[2:1:5:0R1,0R2]]")]
    public void gridsThatCantBePlayedLeaveTheTableIdle(string sequence)
    {
        var table = new ZorvaneTestTable();
        table.ask(new ZorvaneSetPlaySequenceMove { playSequence = table.server.serializer.serializersPool.deserializeObject<ZorvanePlaySequence>(sequence) });
        Assert.Equal(ResultCode.ERROR, Assert.IsAssignableFrom<ResultMessage>(table.ask(new StartGameMove())[0]).code);
        // Several looks make sure that a refused start doesn't get going later by itself.
        table.pass();
        Assert.Equal(CardStatus.NOT_STARTED, table.status.gameStatus);
        // The same table then takes a good grid and starts, so the refusal leaves nothing behind
        // that blocks it.
        table.ask(new ZorvaneSetPlaySequenceMove { playSequence = new ZorvanePlaySequence { tables = { SMALL } } });
        table.ask(new StartGameMove());
        table.pass(1);
        Assert.Equal(CardStatus.WAIT_FOR_MOVE, table.status.gameStatus);
    }

    /// <summary>No cards, one too few, cards that don't hang together, and no way to take them all.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("1407[2:2:0:0R1,0R2,0B1]")]
    [InlineData("1407[3:1:0:0R1,0e0,0R2]")]
    [InlineData("1407[3:1:0:0R1,0R2,0B3]")]
    [InlineData("1407[2:1:0:0R1,0R2]^1407[2:1:0:0R1,0B2]")]
    public void aQuestWithAGridThatNobodyCanSolveIsLeftOut(string grids)
    {
        var server = new QuietServer(rules: new ZorvaneRules());
        server.quests.initialize(ZorvaneModelConfig.TYPE);
        // The grids under test go into sky, while sea holds a grid that can be solved. Only sea
        // may remain, so a bad quest is dropped without taking its neighbour along. In the last
        // case one bad grid behind a good one is enough to drop sky.
        server.quests.newQuestConfigLoaded(
            $"828[1:sky,sea:827[sky:sky:1:{level("sky0", grids)}::0]~827[sea:sea:2:{level("sea0", "1407[2:1:0:0R1,0R2]")}::0]]", reload: true);
        Assert.Equal(["sea"], server.quests.questConfig!.order);

        static string level(string id, string grids) =>
            $"819[815[-1:{id}:0:0:0::0:20:0]:816[zorvane:1::1:]:818[0:0:0:0:0:0:0:120:0:0]:836[0[901:0:0:1]:1408[-1:{grids}]]:::]";
    }

    [Theory]
    [InlineData("1402[0[0[4711::3:0:0]]:12]")]
    [InlineData("1408[-1:1407[3:2:0:0R1,0R2,0e0,1G2,0Y2,1B7]]")]
    [InlineData("1408[-1:]")]
    [InlineData("836[0[901:0:0:2]:1408[-1:1407[1:1:0:0R1]^1407[1:1:0:0R2]]]")]
    public void recordsComeBackAsTheyWere(string text)
    {
        SerializersPool types = new ZorvaneTestTable().server.serializer.serializersPool;
        // Comparing text needs no equality on the records, and a field lost or changed on the way
        // in or out shows up as a difference.
        Assert.Equal(text, types.serializeObject(types.deserializeObject<Serializable>(text)!));
    }
}
