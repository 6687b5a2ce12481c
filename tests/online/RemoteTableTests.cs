/*
 * Tests a table on a server from both sides: the player acts through his program's messages and
 * menus, while a second person speaks to the same peer directly over the wire. connect must come
 * first, as it yields the server id that openTable needs to create a table and take seat 0. The
 * tests then compare the player's picture with the server's model, and check that nothing of the
 * table remains after leaving or losing the connection.
 */
using client;
using core;
using crazyeights;
using engine;
using Xunit;

namespace tests;

/// <summary>The player opens a table on a remote server, and another person comes to it.</summary>
[Collection("online")]
public sealed class RemoteTableTests : IDisposable
{
    private const int FRAME_MS = 20;
    private const int SEATS = 2;
    private const int MOVES = 3;

    private readonly FullPeer peer;
    private readonly OfflinePlayer player;

    public RemoteTableTests()
    {
        var time = new ManualTime();
        // Each frame moves the clock shared by player and peer by 20 ms, so timeouts depend on the
        // frames passed and not on the speed of the machine.
        Application.frame.add(() => time.now += FRAME_MS);
        player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, SEATS, timer: time);
        // they would lie over the start screen
        player.get<DailyFreeCoinsChecker>().rewardClaimed();
        peer = new FullPeer(time);
        player.useServer(peer.port);
    }

    /// <summary>
    /// The peer may have been disposed of already by the test of the lost server, so its Dispose
    /// has to bear a second call.
    /// </summary>
    public void Dispose()
    {
        player.Dispose();
        peer.Dispose();
    }

    [Fact]
    public void twoPeoplePlayAndSeeWhatTheServerKnows()
    {
        int server = connect();
        ClientGameId room = openTable(server);
        using var friend = new WireClient(peer);
        friend.ask<ReconnectTokenServerMsg>(new ReconnectTokenServerMsg());
        friend.ask<ResultMessage>(new UserInfoServerMsg { user = { name = "Bob" } });
        // The friend must see the player's table in the server's list before he can come to it.
        Assert.Contains(friend.ask<FindGamesSrvMsg>(new FindGamesSrvMsg()).result, game => game.id == room.gameId);
        var bob = new WirePlayer(friend, room.gameId, seat: 1);
        player.post(GameMovesProcedureMessage.startGame());
        player.waitFor(() => player.table!.status!.waitingForMove());

        int seen = 0;
        // Bob plays on another thread while the waits below keep the player's frames going. He
        // stops when he has seen the third move from seat 0.
        Task<CrazyEightsMove> played = Task.Run(() => bob.playUntil<CrazyEightsMove>(move => move.place == 0 && ++seen == MOVES));
        player.waitFor(() =>
        {
            player.play();
            // Exactly the timer of the seat on turn may run; the list of both is compared, so two
            // running timers fail as well as none.
            return played.IsCompleted && timers().SequenceEqual([player.table!.status!.playerOnTurn == 0, player.table.status.playerOnTurn == 1]);
        });
        // Both hands are sorted by hash, because only the cards must agree, not their order on the
        // screen.
        List<string> hand = [.. peer.games.findGame(room.gameId)!.model.playerCards(0).cards().Select(card => card.hash).Order()];
        player.waitFor(() => !player.table!.speculatedMoves.hasMove()
            && hand.SequenceEqual(player.get<ActiveGame>().guiModel!.playerCards(0).cards.Select(card => card.hash).Order()));

        // with a card that nobody has confirmed
        player.showOnly(hand[0]);
        player.post(GameMovesProcedureMessage.exitGame());
        // The friend learns from the server that user 0, the player, has left.
        Assert.Equal(0, friend.next<LeaveMove>().userId);
        player.waitFor(() => player.table == null && player.get<ClientGames>().clientModelById(room) == null);
        Assert.Equal(0, OfflinePlayer.handsBeforeCamera);
    }

    /// <summary>
    /// The table must vanish in the same way whether the server is lost or the player disconnects;
    /// only the loss is reported to him.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void aTableEndsWithItsServer(bool isLost)
    {
        ClientGameId room = openTable(connect());
        player.post(GameMovesProcedureMessage.startGame());
        player.waitFor(() => player.get<ActiveGame>().guiModel!.playerCards(0).cards.Count > 0);
        Assert.Equal(1, OfflinePlayer.handsBeforeCamera);
        var manager = player.get<OnlineConnectionManager>();
        if (isLost)
        {
            peer.Dispose();
            // The loss is reported by hand, so the test need not wait until the program notices
            // the silence.
            manager.connectionLost(manager.currentConnectedServerId);
        }
        else
        {
            manager.disconnect(backToIntro: true);
        }
        // while the cards are still being dealt
        player.waitFor(() => OfflinePlayer.menu("intro").activeSelf);
        Assert.Equal(0, OfflinePlayer.handsBeforeCamera);
        bool isTold = false;
        player.waitFor(() =>
        {
            // Once seen, the message stays noted, since it may be gone again before the table has
            // been put away.
            isTold |= EngineUtil.findInMenu("ui_messages").children.Any(
                message => message.activeSelf && message.getBelow<Label>()!.text == Loc.t("message.unable_to_connect"));
            return isTold == isLost && player.table == null && player.get<ClientGames>().clientModelById(room) == null;
        });
        Assert.Equal(-1, player.get<ActiveGame>().activeServerId);
    }

    /// <summary>
    /// Connects in the section for friends and returns the server's id, which is read only after
    /// the callback has confirmed the connection.
    /// </summary>
    private int connect()
    {
        var manager = player.get<OnlineConnectionManager>();
        player.get<ActiveGame>().activeSection = "with_friends";
        bool connected = false;
        manager.connect(silent: false, -1, () => connected = true, null);
        player.waitFor(() => connected);
        return manager.currentConnectedServerId;
    }

    /// <summary>
    /// Creates a table and sits down at it. The seat can be asked for only when the table has
    /// arrived, because the request carries its game id.
    /// </summary>
    private ClientGameId openTable(int server)
    {
        player.get<ClientSender>().sendMessage(new CreateGameSrvMsg { gameType = CrazyEightsModelConfig.TYPE, numPlayers = SEATS }, server);
        player.waitFor(() => player.table?.serverId == server);
        player.get<ClientSender>().sendMessage(new SeatOnPlaceMove { gameId = player.table!.gameId }, server);
        player.waitFor(() => player.table.ownSeatOnPlace() == 0);
        return new(server, player.table.gameId);
    }

    /// <summary>
    /// Tells for each of the two seats whether its timer is shown, in the order of the seats.
    /// </summary>
    private List<bool> timers() => [.. player.get<ActiveGame>().guiModel!.playerInfos.Take(SEATS)
        .Select(plate => EngineUtil.findObject(plate.root, "timer").activeSelf)];
}
