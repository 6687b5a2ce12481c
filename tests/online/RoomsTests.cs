/*
 * Leads a player through the lobby and the tables of friends: finding a room, sitting down,
 * standing up, being thrown out, cut off or killed, and coming home. The base class supplies the
 * player, the peer and their common clock, which runs on by itself only while time.isPlaying is
 * set. Most tests start with choose or comeTo, then press buttons or feed late messages into
 * ClientGames, and wait for menus and seats to follow. Other people are played by a WireClient
 * that talks to the same peer.
 */
using System.Numerics;
using client;
using core;
using crazyeights;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>From the start screen to tables with other people, and back.</summary>
[Collection("online")]
public sealed class RoomsTests : OnlineTests
{
    [Fact]
    public void thePlayerIsLedToARoomSitsDownPlaysAndFindsTheLobbyAgain()
    {
        choose("multi");
        player.waitFor(() => player.table is { isOffline: false });
        player.waitFor(() => menu("multiplayer_menu").find("seat_on_place")!.activeSelf);
        // The room he is already looking at can't be joined again from the list.
        Assert.False(join(player.table!.gameId).interactable);

        press(menu("multiplayer_menu").find("seat_item_1")!, "seat_button");
        player.waitFor(() => menu("in_game_menu").activeSelf && player.table.ownSeatOnPlace() == 1);
        // the room turns its open side to him
        GuiModel shown = player.get<ActiveGame>().guiModel!;
        Assert.Equal(shown.getPlayerAngle(1), shown.background.localEuler.Y, 0.1f);
        player.post(GameMovesProcedureMessage.exitGame());
        // After leaving his seat he is not without a table: a room on the server is shown again,
        // where he has no seat.
        player.waitFor(() => menu("multiplayer_menu").activeSelf && player.table is { userHasLeft: false, isOffline: false } room && room.ownSeatOnPlace() < 0);

        press("multiplayer_menu", "button_home");
        // A negative server id means that the way home has also ended the connection.
        player.waitFor(() => menu("intro").activeSelf && player.get<ActiveGame>().activeServerId < 0);
    }

    [Fact]
    public void whoThinksForTooLongIsToldWhyHeIsBackInTheLobby()
    {
        choose("multi");
        player.waitFor(() => menu("multiplayer_menu").find("seat_on_place")!.activeSelf);
        press(menu("multiplayer_menu").find("seat_item_1")!, "seat_button");
        player.waitFor(() => menu("in_game_menu").activeSelf);
        // From here the clock runs while he does nothing, until the server takes his turn away.
        time.isPlaying = true;
        player.waitFor(() => menu("multiplayer_menu").activeSelf);
        player.waitFor(() => isTold("message.time_is_up"));
    }

    [Fact]
    public void whoseTurnPassesWhileHeIsCutOffSitsDownAgainByHimself()
    {
        choose("multi");
        player.waitFor(() => menu("multiplayer_menu").find("seat_on_place")!.activeSelf);
        press(menu("multiplayer_menu").find("seat_item_1")!, "seat_button");
        player.waitFor(() => menu("in_game_menu").activeSelf && player.table!.ownSeatOnPlace() == 1);
        time.isPlaying = true;
        // The warning shows that his turn is nearly over. The clock is halted there, so that the
        // cut and the new connection fit into what is left of it.
        player.waitFor(() => menu("warning").activeSelf);
        time.isPlaying = false;
        OnlineConnectionManager connection = player.get<OnlineConnectionManager>();
        peer.cut();
        // Waits for the new connection before the clock goes on; his turn then runs out as that of
        // someone who was cut off.
        player.waitFor(() => connection.wasJustCutOff && connection.status == OnlineConnectionStatus.CONNECTED);
        time.isPlaying = true;
        player.waitFor(() => menu("multiplayer_menu").activeSelf);
        time.isPlaying = false;
        // No button is pressed here: the program itself must ask for seat 1 again.
        player.waitFor(() => menu("in_game_menu").activeSelf && player.table!.ownSeatOnPlace() == 1);
        Assert.False(isTold("message.time_is_up"));
    }

    [Fact]
    public void whenTheFirstRoomIsGoneThePlayerIsLedToTheNext()
    {
        // Set before the lobby is opened, so that the first room is already gone when the player
        // asks for it.
        peer.goneRoom = peer.room;
        choose("multi");
        player.waitFor(() => player.table is { isOffline: false } room && room.gameId != peer.room);
    }

    [Fact]
    public void roomsThatCantBeShownDontStandInTheWay()
    {
        choose("multi");
        player.waitFor(() => player.table is { isOffline: false });
        int shown = player.table!.gameId;
        using var errors = new LoggedErrors();
        // Four rooms with ids from 100 to 103 are forced on the client, the even ones with an
        // empty status and the odd ones with the status of another kind. The high ids tell them
        // from the peer's own rooms.
        for (int gone = 100; gone < 104; gone++)
        {
            player.get<ClientGames>().process(new JoinMove
            {
                asResponse = true, gameId = gone, gameType = CrazyEightsModelConfig.TYPE,
                // nothing to show, and that of another game
                status = gone % 2 == 0 ? new CrazyEightsStatus(new CrazyEightsModelResult()) : new CardStatus(new CardModelResult()),
            }, player.get<ActiveGame>().activeServerId);
        }
        // All four must be dropped again, with two errors logged in total; only then is it tried
        // whether a proper room can still be joined.
        player.waitFor(() => player.get<ClientGames>().allGameKeys().All(table => table.gameId < 100));
        Assert.Equal(2, errors.lines.Count);
        GameInfo other = player.get<ServerGameInfos>().gamesOnServer(player.get<ActiveGame>().activeServerId).First(room => room.id != shown);
        player.get<MultiplayerUtil>().join(other);
        player.waitFor(() => player.table is { isOffline: false } room && room.gameId == other.id);
    }

    [Fact]
    public void whoStandsUpStaysAndLooksOnAndTheWayHomeLeadsHome()
    {
        choose("multi");
        player.waitFor(() => menu("multiplayer_menu").find("seat_on_place")!.activeSelf);
        press(menu("multiplayer_menu").find("seat_item_1")!, "seat_button");
        player.waitFor(() => menu("in_game_menu").activeSelf && player.table!.ownSeatOnPlace() == 1);
        // Kept to show later that standing up leaves him at the very same table, not at one that
        // was joined anew.
        ClientModel table = player.table!;

        player.open("game_menu");
        press("game_menu", "stand_up");
        player.waitFor(() => menu("multiplayer_menu").activeSelf && table.ownSeatOnPlace() < 0);
        // the table is seen beside the list of rooms
        SceneObject view = menu("multiplayer_menu").find("view")!;
        // The camera needs some time to move, so the wait goes on until the middle of the table
        // lies within the free part of the menu.
        player.waitFor(() => PlayerInfoSubMenu.isIn(view, onScreen(player.get<ActiveGame>().guiModel!.table)));
        Assert.Same(table, player.table);
        Assert.False(isTold("message.time_is_up"));

        // From looking on he can take another seat at once, without joining again.
        press(menu("multiplayer_menu").find("seat_item_2")!, "seat_button");
        player.waitFor(() => menu("in_game_menu").activeSelf && table.ownSeatOnPlace() == 2);
        player.open("game_menu");
        press("game_menu", "back_home");
        player.waitFor(() => menu("intro").activeSelf && player.get<ActiveGame>().activeServerId < 0);
    }

    [Fact]
    public void aFriendComesByTheCodeOfTheTable()
    {
        choose("friend");
        // The buttons for friends need a server, so the test waits for a valid id before it
        // creates a table.
        player.waitFor(() => player.get<ActiveGame>().activeServerId > 0);
        press("with_friends_menu", "button_create_crazy_eights");
        player.waitFor(() => menu("game_menu").activeSelf && player.table is { isOffline: false } table && table.ownSeatOnPlace() == 0);

        press("game_menu", "share");
        // The shared text ends with the code, and the same code stands in the input field.
        Assert.EndsWith($" {player.table!.code}", Clipboard.text);
        Assert.Equal($"{player.table.code}", menu("with_friends_menu").find("code_input")!.get<TextInput>()!.text);

        using var friend = new WireClient(peer);
        friend.ask<ReconnectTokenServerMsg>(new ReconnectTokenServerMsg());
        friend.ask<ResultMessage>(new UserInfoServerMsg { user = { name = "Bob" } });
        // The friend knows the code alone; the id in the answer proves that it led him to the
        // player's table.
        Assert.Equal(player.table!.gameId, friend.ask<JoinMove>(new JoinMove { code = player.table.code }).gameId);
        player.waitFor(() => player.table.users.Count == 2);
    }

    /// <summary>
    /// The way to a free seat must be the same before the game has begun and in the middle of it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void thePlayerComesByTheCodeOfATableWhereSomebodySits(bool isPlaying)
    {
        using var friend = new WireClient(peer);
        comeTo(friend, isPlaying);
        press(menu("with_friends_menu").find("seat_item_1")!, "seat_button");
        player.waitFor(() => menu("in_game_menu").activeSelf && player.table is { isOffline: false } table && table.ownSeatOnPlace() == 1);
    }

    [Fact]
    public void whoseSeatIsTakenAwayTakesAnother()
    {
        using var friend = new WireClient(peer);
        comeTo(friend, isPlaying: false);
        press(menu("with_friends_menu").find("seat_item_3")!, "seat_button");
        player.waitFor(() => menu("in_game_menu").activeSelf && player.table!.ownSeatOnPlace() == 3);
        // With two players only the places 0 and 1 remain, so the player on place 3 loses his seat
        // while the friend on place 0 keeps his.
        friend.ask<ChangeNumPlayersMove>(new ChangeNumPlayersMove(2) { gameId = player.table!.gameId });
        player.waitFor(() => menu("with_friends_menu").activeSelf && isTold("message.seat_gone"));
        // The cards of the lost place must hang from the table, or they would stay with a player
        // who no longer sits there.
        Assert.Equal(player.get<ActiveGame>().guiModel!.table, player.get<ActiveGame>().guiModel!.playerCards(3).root.parent);
        press(menu("with_friends_menu").find("seat_item_1")!, "seat_button");
        player.waitFor(() => menu("in_game_menu").activeSelf && player.table.ownSeatOnPlace() == 1);
    }

    [Fact]
    public void whoComesBackBeforeTheTableIsPutAwayGetsItAgain()
    {
        using var friend = new WireClient(peer);
        comeTo(friend, isPlaying: false);
        ClientModel left = player.table!;
        // both answers are there before the next frame
        player.get<ClientGames>().process(new LeaveMove(left.gameId) { asResponse = true }, left.serverId);
        player.get<ClientGames>().process(new JoinMove
        {
            asResponse = true, gameId = left.gameId, gameType = left.gameType, status = left.status, userId = left.ownUserId, code = left.code,
            users = [.. left.users.Values], cardBoxes = [.. left.allBoxes()], computerPlayers = [.. left.computerPlayers], settings = left.settings,
        }, left.serverId);
        // The id is the same but the model must be a new one: going on with the one that was left
        // would show a dead table.
        player.waitFor(() => player.table is { isOffline: false } back && back != left && back.gameId == left.gameId);
        press(menu("with_friends_menu").find("seat_item_1")!, "seat_button");
        player.waitFor(() => menu("in_game_menu").activeSelf && player.table!.ownSeatOnPlace() == 1);
    }

    [Fact]
    public void whoIsLeftAtAFriendsTableSeesWhatChangesAndRunsItAfterHim()
    {
        using var friend = new WireClient(peer);
        comeTo(friend, isPlaying: false);
        press(menu("with_friends_menu").find("seat_item_1")!, "seat_button");
        player.waitFor(() => menu("in_game_menu").activeSelf && player.table!.ownSeatOnPlace() == 1);
        // Picture and plate are kept across the changes, so the test sees them updated in place
        // and not replaced.
        GuiModel shown = player.get<ActiveGame>().guiModel!;
        GuiPlayerInfo plate = shown.playerInfos[0];
        friend.ask<ResultMessage>(new UserInfoServerMsg { user = { name = "Bob", imageId = "avatar_7", animal = "Lion" } });
        player.waitFor(() => plate is { animal.name: "Lion", playerInfo.imageId: "avatar_7" });

        player.open("score_menu");
        Assert.Equal(Loc.t("assistant.wait_for_operator", "Bob"), menu("score_menu").find("host_text")!.get<Label>()!.text);
        player.open("game_menu");
        // While Bob sits at place 0 he runs the table, and the player has no button to start. It
        // appears when Bob has left.
        Assert.False(menu("game_menu").find("start_game")!.activeSelf);
        friend.ask<LeaveMove>(new LeaveMove(player.table!.gameId));
        player.waitFor(() => menu("game_menu").find("start_game")!.activeSelf);
        press("game_menu", "start_game");
        player.waitFor(() => shown.currentPlayerOnTurn == 1);
        // among friends no time runs
        Assert.False(shown.playerInfos[1].root.find("timer")!.activeSelf);
    }

    [Fact]
    public void whoAsksForTheRoomsInAHurryMustWait()
    {
        choose("multi");
        player.waitFor(() => player.table is { isOffline: false });
        int asked = 0;
        // The comparison with 0 is false for every count reached here, so this only counts the
        // requests and lets them through. The increment is atomic because the peer may call it
        // from another thread.
        peer.fault = (request, _) => request is FindGamesSrvMsg && Interlocked.Increment(ref asked) < 0;
        for (int times = 0; times < 4; times++)
        {
            press("multiplayer_menu", "refresh");
        }
        player.waitFor(() => isTold("message.too_many_refreshes"));
        // Of four quick presses three reach the server and the fourth is answered with the
        // message.
        player.waitFor(() => asked == 3);
        // After a little more than 5 s one more request is let through, which makes four.
        time.now += 5001;
        press("multiplayer_menu", "refresh");
        player.waitFor(() => asked == 4);
    }

    /// <summary>
    /// A blank between the digits and a number too large for an int are refused at once, while
    /// blanks around 17 do no harm.
    /// </summary>
    [Theory]
    [InlineData(" 48 132", false)]
    [InlineData("99999999999", false)]
    [InlineData(" 17 ", true)]
    public void onlyANumberIsSentAsACode(string text, bool isSent)
    {
        choose("friend");
        player.waitFor(() => player.get<ActiveGame>().activeServerId > 0);
        menu("with_friends_menu").find("code_input")!.get<TextInput>()!.text = text;
        press("with_friends_menu", "button_join");
        // While the server is asked, the button is locked; a code refused by the program itself
        // leaves it free.
        Assert.Equal(!isSent, menu("with_friends_menu").find("button_join")!.get<Button>()!.interactable);
        // refused, and free for another try
        player.waitFor(() => menu("with_friends_menu").find("button_join")!.get<Button>()!.interactable
            && isTold(isSent ? "message.unknown_code" : "message.invalid_code"));
    }

    /// <summary>
    /// Either the server names a game type that this program doesn't have, or its answer to the
    /// join holds nothing to show. Both must end as an unknown code.
    /// </summary>
    [Theory]
    [InlineData("spades", false)]
    [InlineData(CrazyEightsModelConfig.TYPE, true)]
    public void theCodeOfATableThatThisProgramCantShowIsRefused(string gameType, bool isEmpty)
    {
        choose("friend");
        player.waitFor(() => player.get<ActiveGame>().activeServerId > 0);
        using var friend = new WireClient(peer);
        friend.ask<ResultMessage>(new UserInfoServerMsg { user = { name = "Ada" } });
        int code = friend.ask<CreateGameSrvMsg>(new CreateGameSrvMsg { gameType = gameType, numPlayers = 4 }).code;
        // In the empty case the player's own request is sent back to him marked as an answer, with
        // nothing added to it.
        peer.fault = (request, commId) =>
        {
            if (isEmpty && request is JoinMove wish)
            {
                wish.asResponse = true;
                peer.send(wish, commId);
            }
            return isEmpty && request is JoinMove;
        };
        menu("with_friends_menu").find("code_input")!.get<TextInput>()!.text = $"{code}";
        press("with_friends_menu", "button_join");
        player.waitFor(() => menu("with_friends_menu").find("button_join")!.get<Button>()!.interactable && isTold("message.unknown_code"));
    }

    [Fact]
    public void whoHasGoneOnToAnotherGameIsNotCalledAway()
    {
        choose("multi");
        // before the server has answered
        player.open("intro");
        player.post(new SinglePlayerConnectProcedureMessage(CrazyEightsModelConfig.TYPE, CrazyEightsModelConfig.TYPE));
        player.waitFor(() => menu("in_game_menu").activeSelf && player.table is { isOffline: true } && player.get<ActiveGame>().activeServerId > 0);
        // The answer to the wish he has given up comes when he already plays offline, and then
        // even the connection ends with the order to go back to the start screen. Neither may take
        // him from his game.
        player.get<ClientGames>().process(new JoinMove { asResponse = true, gameId = peer.room, gameType = CrazyEightsModelConfig.TYPE }, player.get<ActiveGame>().activeServerId);
        player.get<OnlineConnectionManager>().disconnect(backToIntro: true);
        player.waitFor(() => player.get<ActiveGame>().activeServerId < 0);
        player.waitForPlayable();
        Assert.True(menu("in_game_menu").activeSelf && player.table!.isOffline);
    }

    [Fact]
    public void aSeatThatComesTooLateCallsNobodyBack()
    {
        choose("multi");
        player.waitFor(() => player.table is { isOffline: false });
        // Kept because player.table changes to the offline game, while the late seat belongs to
        // this room.
        ClientModel room = player.table!;
        player.open("intro");
        player.post(new SinglePlayerConnectProcedureMessage(CrazyEightsModelConfig.TYPE, CrazyEightsModelConfig.TYPE));
        player.waitFor(() => menu("in_game_menu").activeSelf && player.table is { isOffline: true });
        player.get<ClientGames>().process(new FocusGameLocalMessage { gameId = room.gameId, serverId = room.serverId }, room.serverId);
        player.get<ClientGames>().process(new SeatOnPlaceMove { asResponse = true, gameId = room.gameId, userId = room.ownUserId }, room.serverId);
        // The seat is entered in the room's model, which proves that the message was processed;
        // the offline game must stay in front nevertheless.
        player.waitFor(() => room.ownSeatOnPlace() == 0);
        player.waitForPlayable();
        Assert.True(menu("in_game_menu").activeSelf && player.table!.isOffline);
        Assert.False(player.get<ActiveGame>().guiModel!.startGameTimer.muted);
    }

    [Fact]
    public void withoutAnAnswerTheStartScreenComesBack()
    {
        // Points the player away from the peer to a port where the test expects no answer.
        player.get<OnlineConnectionManager>().updateConfig(new ServerConnectionConfig { address = "127.0.0.1", port = 1 });
        choose("multi");
        // The lobby opens before the connection stands; the second wait sees it give way to the
        // start screen, with the spinner gone.
        player.waitFor(() => menu("multiplayer_menu").activeSelf);
        player.waitFor(() => menu("intro").activeSelf && !menu("global_spinner").activeSelf);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void whoseProgramWasKilledIsBackAtHisSeat(bool hasCode)
    {
        using var killed = new WireClient(peer);
        // The token identifies the user to the server, and the next program needs it to be taken
        // for the same person.
        string token = killed.ask<ReconnectTokenServerMsg>(new ReconnectTokenServerMsg()).token!;
        killed.ask<ResultMessage>(new UserInfoServerMsg { user = { name = "Ada" } });
        int code = hasCode ? killed.ask<CreateGameSrvMsg>(new CreateGameSrvMsg { gameType = CrazyEightsModelConfig.TYPE, numPlayers = 4 }).code : -1;
        // The id is taken from the answer, because with a code the table is the one just created
        // and not peer.room.
        int table = killed.ask<JoinMove>(new JoinMove { gameId = peer.room, code = code }).gameId;
        killed.ask<SeatOnPlaceMove>(new SeatOnPlaceMove { gameId = table, place = 2 });
        kill();

        var store = new MemoryStore();
        // The record that a killed program leaves behind: section, table, code or -1, seat and
        // token, parted by bars.
        store.setString("remote_seat", $"{(hasCode ? "with_friends" : "multiplayer")}|{table}|{code}|2|{token}");
        using var next = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2, store, timer: time);
        next.useServer(peer.port);
        next.goHome();
        next.get<ActiveGame>().activeIntro = true;
        next.get<KeptSeat>().claim();
        // Waits for any seat and compares it afterwards, so a wrong seat is reported as such and
        // not as a wait that didn't end.
        next.waitFor(() => next.table is { isOffline: false } back && back.gameId == table && back.ownSeatOnPlace() >= 0);
        Assert.Equal(2, next.table!.ownSeatOnPlace());
    }

    [Fact]
    public void whoHasBegunAQuickGameIsNotCalledBackToHisOldSeat()
    {
        using var killed = new WireClient(peer);
        string token = killed.ask<ReconnectTokenServerMsg>(new ReconnectTokenServerMsg()).token!;
        killed.ask<ResultMessage>(new UserInfoServerMsg { user = { name = "Ada" } });
        int table = killed.ask<JoinMove>(new JoinMove { gameId = peer.room }).gameId;
        killed.ask<SeatOnPlaceMove>(new SeatOnPlaceMove { gameId = table, place = 2 });
        kill();

        var store = new MemoryStore();
        store.setString("remote_seat", $"multiplayer|{table}|-1|2|{token}");
        using var next = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2, store, timer: time);
        next.useServer(peer.port);
        next.goHome();
        next.post(new SinglePlayerConnectProcedureMessage(CrazyEightsModelConfig.TYPE, CrazyEightsModelConfig.TYPE));
        next.waitFor(() => menu("in_game_menu").activeSelf && next.table is { isOffline: true });
        // as if the server's answer had taken so long
        next.get<KeptSeat>().claim();
        // The claim must use up the record even though he isn't led back, or a later start would
        // call him again.
        next.waitFor(() => store.getString("remote_seat").Length == 0);
        int frames = 300;
        // Lets 300 checks pass, as the counter reaches 0 on the next one, so a late answer has
        // time to disturb the game before the menus are checked.
        next.waitFor(() => frames-- == 0);
        Assert.True(menu("in_game_menu").activeSelf && next.table is { isOffline: true });
    }

    /// <summary>By the code of the table at which he sits.</summary>
    private void comeTo(WireClient friend, bool isPlaying)
    {
        // Bob gets his token and his name, creates a table for four, joins it by its code and sits
        // down at place 0. This order matters, since each request builds on the answer to the one
        // before.
        friend.ask<ReconnectTokenServerMsg>(new ReconnectTokenServerMsg());
        friend.ask<ResultMessage>(new UserInfoServerMsg { user = { name = "Bob" } });
        CreateGameSrvMsg created = friend.ask<CreateGameSrvMsg>(new CreateGameSrvMsg { gameType = CrazyEightsModelConfig.TYPE, numPlayers = 4 });
        friend.ask<JoinMove>(new JoinMove { code = created.code });
        friend.ask<SeatOnPlaceMove>(new SeatOnPlaceMove { gameId = created.gameId, place = 0 });
        if (isPlaying)
        {
            friend.ask<StartGameMove>(new StartGameMove(created.gameId));
        }

        // Now the player enters the same code. He ends up looking on without a seat, which the
        // callers then choose.
        choose("friend");
        player.waitFor(() => player.get<ActiveGame>().activeServerId > 0);
        menu("with_friends_menu").find("code_input")!.get<TextInput>()!.text = $"{created.code}";
        press("with_friends_menu", "button_join");
        player.waitFor(() => menu("with_friends_menu").find("seat_on_place")!.activeSelf);
    }

    /// <summary>
    /// Presses a card of the start screen and waits until that screen is gone. The server may not
    /// have answered by then, so callers wait for the table or the connection themselves.
    /// </summary>
    private void choose(string card)
    {
        player.get<MenuManager>().update();
        press(menu("intro").find("landscape")!, card);
        player.waitFor(() => !menu("intro").activeSelf);
    }

    /// <summary>
    /// Looks for a message shown at this moment by its translated text. One that has faded no
    /// longer counts, so a message that is expected is asked for within a wait.
    /// </summary>
    private static bool isTold(string key) =>
        menu("ui_messages").children.Any(toast => toast.activeSelf && toast.getBelow<Label>()!.text == Loc.t(key));

    /// <summary>
    /// Projects the place of a thing through the main camera and drops the depth, as only the
    /// position on the screen is compared.
    /// </summary>
    private static Vector2 onScreen(SceneObject thing)
    {
        Vector3 seen = Camera.main!.worldToScreen(thing.position);
        return new Vector2(seen.X, seen.Y);
    }

    /// <summary>
    /// Finds the row by the room's number in its title; Single throws if the list holds no such row
    /// or more than one.
    /// </summary>
    private static Button join(int room) => menu("multiplayer_menu").find("list")!.children
        .Single(row => row.find("game_name")!.get<Label>()!.text == $"# {room}").find("join_button")!.get<Button>()!;
}
