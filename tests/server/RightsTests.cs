/*
 * Checks, against a server in the same process, that moves are refused, corrected or ignored
 * according to who sends them. xUnit builds the class anew for every test case, so the constructor
 * gives each its own server, clients and table: the creator sits at place 0, the opponent at 1,
 * the watcher has joined without a seat and the stranger has only connected. The tests compare the
 * code of an answer, or the news another client hears, with what is expected. look() and
 * description() see the table through the stranger, who joins and leaves again for it, so he must
 * not be at the table when they are called.
 */
using core;
using crazyeights;
using Xunit;

namespace tests;

/// <summary>Four people around a running game of two: who sits where decides what he may do.</summary>
public sealed class RightsTests : IDisposable
{
    private const int NO_SEAT = -1;
    /// <summary>
    /// Refused even when the sender names his own seat, as the opponent's row with from: 1 shows.
    /// </summary>
    private const int NO_ACTION = 1;

    // the users' ids, in the order of their coming
    private const int CREATOR = 0;
    /// <summary>
    /// These numbers depend on the order of the connect() calls in the constructor; the opponent
    /// comes second and so has 1.
    /// </summary>
    private const int WATCHER = 2;
    private const int STRANGER = 3;

    private readonly QuickServer server = new(new MemoryStore());
    private readonly WireClient creator;
    private readonly WireClient opponent;
    private readonly WireClient watcher;
    private readonly WireClient stranger;
    private readonly int table;

    public RightsTests()
    {
        (creator, opponent, watcher, stranger) = (connect(), connect(), connect(), connect());
        // Two seats, 0 and 1, so place 2 among the refusals is one that the table doesn't have.
        table = creator.ask<CreateGameSrvMsg>(new CreateGameSrvMsg { gameType = "crazy_eights", numPlayers = 2 }).gameId;
        // The stranger is left out, so that what he sends comes from outside the table.
        foreach (WireClient client in new[] { creator, opponent, watcher })
        {
            client.ask<JoinMove>(new JoinMove { gameId = table });
        }
        // With spying off, the player on turn gets SPYING_DISABLED for his own seat, while the
        // others get a plain ERROR.
        creator.ask<SeatOnPlaceMove>(new SeatOnPlaceMove { gameId = table, place = 0, settings = { spyingEnabled = false } });
        // he hears of the other seat first; its news must not pass for the answer to his own request
        opponent.next<SeatOnPlaceMove>();
        opponent.ask<SeatOnPlaceMove>(new SeatOnPlaceMove { gameId = table, place = 1 });
        creator.ask<StartGameMove>(new StartGameMove(table));
        // Waits for the first card, so that no test describes the table while the game is still
        // being started.
        creator.next<CrazyEightsFirstCardMove>();
    }

    public void Dispose()
    {
        // The clients go first, while the server they are connected to still exists.
        Array.ForEach([creator, opponent, watcher, stranger], client => client.Dispose());
        server.Dispose();
    }

    [Fact]
    public void everyRefusalHasItsCodeAndChangesNothing()
    {
        // Either player may begin, so the rows about turns use mover and waiter. If onTurn is 1,
        // the opponent is the mover, and 1 - onTurn gives 0, the seat of the waiting creator.
        int onTurn = look().status!.playerOnTurn;
        (WireClient mover, WireClient waiter) = onTurn == 0 ? (creator, opponent) : (opponent, creator);
        (WireClient, int, Move)[] refused =
        [
            (creator, ResultCode.ERROR, new JoinMove()),
            (creator, ResultCode.GAME_ALREADY_STARTED, new StartGameMove()),
            (creator, ResultCode.USER_NOT_FOUND, new KickUserMove(77)),
            (creator, ResultCode.ALREADY_HAS_NUM_PLAYERS, new ChangeNumPlayersMove(2)),
            (creator, ResultCode.ERROR, new ChangeNumPlayersMove(9)),
            (creator, ResultCode.ERROR, new ChangeComputerPlayerMove { position = 1, requestedAvatar = "avatar_0" }),
            (opponent, ResultCode.NOT_OPERATOR, new StartGameMove()),
            (opponent, ResultCode.NOT_OPERATOR, new StopGameMove()),
            (opponent, ResultCode.NOT_OPERATOR, new ResetScoreMove()),
            (opponent, ResultCode.NOT_OPERATOR, new ModifyGameMove(5)),
            (opponent, ResultCode.NOT_OPERATOR, new KickUserMove(0)),
            (opponent, ResultCode.NOT_OPERATOR, new ChangeNumPlayersMove(4)),
            (opponent, ResultCode.NOT_OPERATOR, new ChangeComputerPlayerMove { position = 1, requestedAvatar = "avatar_1" }),
            (opponent, ResultCode.ERROR, new SeatOnPlaceMove { place = 1 }),
            (opponent, ResultCode.ERROR, new StandUpMove(0)),
            (opponent, ResultCode.ERROR, gesture(PlayerToPlayerMove.KICK_ACTION, from: 0)),
            (opponent, ResultCode.ERROR, gesture(PlayerToPlayerMove.GIFT_ACTION, from: 0)),
            (opponent, ResultCode.ERROR, gesture(NO_ACTION, from: 1)),
            (waiter, ResultCode.ERROR, new SpyMove { place = onTurn }),
            (waiter, ResultCode.ERROR, new SpyMove { place = 1 - onTurn }),
            (waiter, ResultCode.ERROR, new CrazyEightsDrawCardMove { place = onTurn }),
            (mover, ResultCode.SPYING_DISABLED, new SpyMove { place = onTurn }),
            (watcher, ResultCode.PLACE_ALREADY_TAKEN, new SeatOnPlaceMove { place = 0 }),
            (watcher, ResultCode.ERROR_FRAUD, new SeatOnPlaceMove { place = 2 }),
            (watcher, ResultCode.ERROR_FRAUD, new SeatOnPlaceMove { place = NO_SEAT }),
            (watcher, ResultCode.ERROR, new StandUpMove(NO_SEAT)),
            (watcher, ResultCode.ERROR, new SpyMove { place = NO_SEAT }),
            (watcher, ResultCode.ERROR, new ShieldMove { shield = { count = 9 } }),
            (watcher, ResultCode.ERROR, gesture(PlayerToPlayerMove.KICK_ACTION, from: NO_SEAT)),
            (watcher, ResultCode.ERROR, new CrazyEightsDrawCardMove { place = NO_SEAT }),
            (stranger, ResultCode.ERROR, new SeatOnPlaceMove { place = 0 }),
            (stranger, ResultCode.ERROR, new StandUpMove(0)),
            (stranger, ResultCode.ERROR, new ShieldMove()),
            (stranger, ResultCode.ERROR, new LeaveMove()),
        ];
        string before = description();
        foreach ((WireClient sender, int code, Move move) in refused)
        {
            // Set here for all rows, which therefore name only what matters for their refusal.
            move.gameId = table;
            ResultMessage answer = sender.ask<ResultMessage>(move);
            // The type of the move stands on both sides and can't differ; it is there so that a
            // failure tells which row it was.
            Assert.Equal((move.GetType(), code, move.uuid), (move.GetType(), answer.code, answer.forMessage));
            // Compared after each move and not once at the end, so that a change is blamed on the
            // move that made it.
            Assert.Equal(before, description());
        }
    }

    [Fact]
    public void nobodyRulesATableAtWhichHeIsNot()
    {
        // Made by the server itself and not by a client's request. The stranger never joins it, so
        // NOT_OPERATOR shows that a table without people gives no rights to whoever comes by.
        int local = server.games.createFixedGame("crazy_eights", "LOCAL", 2, ServerGameLifecycleParams.LOCAL)!.model.id;
        foreach (Move move in new Move[] { new StartGameMove(), new ChangeNumPlayersMove(4), new ModifyGameMove(5), new KickUserMove(CREATOR) })
        {
            move.gameId = local;
            Assert.Equal(ResultCode.NOT_OPERATOR, stranger.ask<ResultMessage>(move).code);
        }
    }

    [Fact]
    public void aStoppedGameCanNotBeStoppedAgain()
    {
        // The first stop is answered by the move itself, the second by a ResultMessage, whose
        // forMessage must be the uuid of the second.
        creator.ask<StopGameMove>(new StopGameMove { gameId = table });
        var again = new StopGameMove { gameId = table };
        ResultMessage refused = creator.ask<ResultMessage>(again);
        Assert.Equal((ResultCode.GAME_NOT_STARTED, again.uuid), (refused.code, refused.forMessage));
    }

    [Theory]
    [InlineData(77)]
    [InlineData(-1)]
    public void aMoveForNoTableIsRefused(int gameId) =>
        Assert.Equal(ResultCode.GAME_DOES_NOT_EXIST, stranger.ask<ResultMessage>(new JoinMove { gameId = gameId }).code);

    [Fact]
    public void onlyTheTableItselfDealsAndFinishes()
    {
        string before = description();
        // Sent by the creator, who may start and stop the game: even his rights don't reach to
        // these two moves. The JoinMove after them is refused because he is already at the table,
        // and that refusal marks the point up to which the server has read.
        creator.send(new DealCardsMove { gameId = table });
        creator.send(new FinishGameMove { gameId = table });
        // answered when both have been read
        creator.ask<ResultMessage>(new JoinMove { gameId = table });
        Assert.Equal(before, description());
    }

    /// <summary>
    /// Each sender claims to be somebody else or adds what only the server may tell, and the
    /// creator's client shows what was passed on. The steps build on each other: the opponent must
    /// leave seat 1 before the stranger can take it.
    /// </summary>
    [Fact]
    public void nobodySpeaksForAnother()
    {
        var forged = new CrazyEightsStatus(new CrazyEightsModelResult());
        watcher.send(new ChatMove { gameId = table, userId = CREATOR, place = 0, asResponse = true, status = forged });
        ChatMove heard = creator.next<ChatMove>();
        Assert.Equal((WATCHER, NO_SEAT, false, null), (heard.userId, heard.place, heard.asResponse, heard.status));
        // The watcher names himself the new operator; the news must still name the creator.
        watcher.send(new LeaveMove(table) { userId = CREATOR, newOperatorId = WATCHER });
        LeaveMove left = creator.next<LeaveMove>();
        Assert.Equal((WATCHER, CREATOR), (left.userId, left.newOperatorId));
        opponent.send(new StandUpMove(1) { gameId = table, asResponse = true });
        Assert.False(creator.next<StandUpMove>().asResponse);
        // Without joining first he would be refused the seat, as the rows of the stranger above
        // show.
        stranger.ask<JoinMove>(new JoinMove { gameId = table });
        stranger.send(new SeatOnPlaceMove { gameId = table, place = 1, userId = CREATOR, cards = ["0R1"], shield = { count = 5 } });
        SeatOnPlaceMove seated = creator.next<SeatOnPlaceMove>();
        Assert.Equal((STRANGER, 0, 0), (seated.userId, seated.cards.Count, seated.shield.count));
    }

    /// <summary>
    /// Signs such as ; [ ] | are dropped from a name. A name in double underscores, or none at all,
    /// is replaced by a numbered one: the table of the constructor is "Game 0", so the next is
    /// "Game 1".
    /// </summary>
    [Theory]
    [InlineData("Friends", "Friends")]
    [InlineData("Ann;[Bo]|", "AnnBo")]
    [InlineData("__intro__", "Game 1")]
    [InlineData("", "Game 1")]
    public void aNameOfATableHidesNothing(string wanted, string given)
    {
        var request = new CreateGameSrvMsg { gameType = "crazy_eights", gameName = wanted, numPlayers = 3 };
        Assert.Equal(given, stranger.ask<CreateGameSrvMsg>(request).gameName);
        Assert.Equal(["Game 0", given], watcher.ask<FindGamesSrvMsg>(new FindGamesSrvMsg()).result.Select(game => game.name));
    }

    /// <summary>
    /// Too many seats, the two ends of int, an odd number for teams and an unknown game all get the
    /// same code.
    /// </summary>
    [Theory]
    [InlineData("crazy_eights", 9)]
    [InlineData("crazy_eights", int.MaxValue)]
    [InlineData("crazy_eights", int.MinValue)]
    [InlineData("crazy_2vs2", 5)]
    [InlineData("bridge", 4)]
    public void aTableThatNobodyCouldPlayIsRefused(string game, int seats)
    {
        var request = new CreateGameSrvMsg { gameType = game, numPlayers = seats };
        Assert.Equal(ResultCode.SERVER_FULL, stranger.ask<ResultMessage>(request).code);
        // The single table left on the list is the constructor's, so a refused request leaves none
        // behind.
        Assert.Single(watcher.ask<FindGamesSrvMsg>(new FindGamesSrvMsg()).result);
    }

    /// <summary>
    /// The gesture goes to seat 0, the creator's; from is the seat the sender claims, whether it is
    /// his or not.
    /// </summary>
    private static PlayerToPlayerMove gesture(int action, int from) => new() { action = action, player1 = from, player2 = 0, present = "cocktail_1" };

    private WireClient connect() => new(server.component);

    /// <summary>The table as a newcomer is told it.</summary>
    private JoinMove look()
    {
        // The uuid is fixed because it comes back in the answer: a new one each time would make
        // two descriptions of an unchanged table differ.
        JoinMove seen = stranger.ask<JoinMove>(new JoinMove { gameId = table, uuid = 1 });
        stranger.ask<LeaveMove>(new LeaveMove(table));
        return seen;
    }

    /// <summary>
    /// Encoded as text, so that one comparison covers everything a newcomer is told.
    /// </summary>
    private string description() => stranger.serializer.encode(look());
}
