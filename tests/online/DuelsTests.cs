/*
 * Takes a client through duels that cost an entry fee and checks that coins, seat and menus agree
 * however the duel ends. The constructor opens the duel menu and waits for the clubs, so each test
 * starts where one can be chosen. From there a test joins, then lets the duel finish, break off or
 * lose its player. Tests of a restart put the stored keys into a new MemoryStore, call kill and
 * start a second OfflinePlayer on the same peer and clock, which claims the kept seat.
 */
using client;
using core;
using crazyeights;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

[Collection("online")]
public sealed class DuelsTests : OnlineTests
{
    private const int FIRST_USER = 0;
    private const int SERVER = 1;

    /// <summary>Of the first club.</summary>
    private const int ENTRY = 10;

    public DuelsTests()
    {
        player.get<ActiveGame>().activeDuel = true;
        player.open("duel");
        // The tests press button_play straight away and rely on a club being in the list by then.
        player.waitFor(() => menu("duel_menu").find("duel_section_0")!.find("list")!.children.Count > 0);
    }

    [Fact]
    public void entryAndPrizeArePaidOnce()
    {
        int coins = player.get<CoinManager>().numCoins();
        press("duel_menu", "button_play");
        // The pattern is false while there is no table, so the wait can begin before the game is
        // joined.
        player.waitFor(() => player.table is { duelId: >= 0 } table && table.ownSeatOnPlace() == 0 && menu("in_game_menu").activeSelf);
        Assert.Equal(coins - 10, player.get<CoinManager>().numCoins());
        player.open("game_menu");
        Assert.False(menu("game_menu").find("restart_quick_game")!.activeSelf);

        DuelWinner own = new() { userUUID = player.get<UserInfoStorage>().uuid, reward = 30, newRating = 1234 };
        // Remembered now, because the table is gone once the result has been shown.
        int duel = player.table!.duelId;
        // The first message names another duel and must be ignored, the third repeats the second
        // and must not pay again. With 10 paid and 30 won once the balance is 20 up; a second
        // payment would make it 50.
        foreach (int named in new[] { duel + 1, duel, duel })
        {
            peer.send(new DuelWinnerMsg { duelId = named, winners = [own] }, FIRST_USER);
        }
        player.waitFor(() => menu("duel_menu").find("winners")!.activeInHierarchy && player.get<RatingStorage>().onlineRating == 1234);
        player.waitFor(() => player.table == null);
        player.get<CoinManager>().settle();
        Assert.Equal(coins + 20, player.get<CoinManager>().numCoins());
    }

    [Fact]
    public void theEntryComesBackWhenTheServerIsLost()
    {
        int coins = player.get<CoinManager>().numCoins();
        press("duel_menu", "button_play");
        player.waitFor(() => player.table is { duelId: >= 0 } && player.get<CoinManager>().numCoins() == coins - ENTRY);
        player.get<OnlineConnectionManager>().connectionLost(player.table!.serverId);
        player.waitFor(() => menu("intro").activeSelf && player.get<CoinManager>().numCoins() == coins);
        // Nothing is left to refund, so the entry cannot be paid back a second time.
        Assert.Null(player.get<DuelCoins>().refund());
    }

    /// <summary>
    /// A bare WireClient takes the seat, and the store is written by hand as a program that was
    /// killed would have left it: the entry is paid and the duel is noted as running. With the
    /// right token the seat is claimed again; with another one the player gets his entry and a
    /// message instead.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void whoseProgramWasKilledIsBackInTheDuelOrHasHisEntryBack(bool isKept)
    {
        using var killed = new WireClient(peer);
        string token = killed.ask<ReconnectTokenServerMsg>(new ReconnectTokenServerMsg()).token!;
        killed.ask<ResultMessage>(new UserInfoServerMsg { user = { name = "Ada" } });
        JoinMove duel = killed.ask<JoinMove>(new JoinClubDuelMsg { clubId = 1 });
        // Waits until the seat has really been taken, as the restarted program is to claim it.
        killed.next<SeatOnPlaceMove>();
        var store = new MemoryStore();
        store.setString("remote_seat", $"duel|{duel.gameId}|{duel.duelId}|0|{(isKept ? token : "another")}");
        store.setString("running_duel", player.get<Serializer>().encode(new DuelClub { id = 1, entryFee = ENTRY, numUsers = 4 }));
        // The balance after paying, 90 of 100. It stays 90 for a player who is back in the duel
        // and returns to 100 for one who is not.
        store.setInt("coins_count_key", 100 - ENTRY);
        // Setting the users writes them to this store; the restarted player is expected to read
        // them from there.
        new ActiveDuel(store, player.get<Serializer>()).users = SamplePeople.ALL[..4];
        kill();

        using var next = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2, store, timer: time);
        next.useServer(peer.port);
        next.goHome();
        next.get<ActiveGame>().activeIntro = true;
        next.get<KeptSeat>().claim();
        next.waitFor(() => isKept
            ? next.table is { isDuel: true } back && back.gameId == duel.gameId && back.ownSeatOnPlace() == 0
            : menu("ui_messages").children.Any(toast => toast.activeSelf && toast.getBelow<Label>()!.text == Loc.t("message.duel_broke_off", ENTRY)));
        Assert.Equal(isKept ? 100 - ENTRY : 100, next.get<CoinManager>().numCoins());
        Assert.Equal(SamplePeople.ALL[..4].Select(user => user.shortName()), next.get<ActiveDuel>().users.Select(user => user.shortName()));
    }

    /// <summary>
    /// Here the program is closed in the regular way, which leaves closed_duel behind. In the test
    /// above that key is missing and a lost seat brings the entry back; here the entry stays spent
    /// in both cases.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void whoClosesTheProgramHasPaidForTheDuelOnce(bool isBackInTime)
    {
        int coins = player.get<CoinManager>().numCoins();
        press("duel_menu", "button_play");
        player.waitFor(() => player.table is { duelId: >= 0 } table && table.ownSeatOnPlace() == 0 && menu("in_game_menu").activeSelf);
        Application.quitting.invoke();
        (KeyValueStore last, var store) = (player.get<KeyValueStore>(), new MemoryStore());
        store.setInt("coins_count_key", last.getInt("coins_count_key"));
        // Without remote_seat there is no seat to claim, which stands for a player who returns too
        // late. Keys not copied are missing from the new store.
        foreach (string key in isBackInTime ? new[] { "running_duel", "closed_duel", "remote_seat" } : ["running_duel", "closed_duel"])
        {
            store.setString(key, last.getString(key));
        }
        kill();

        using var next = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2, store, timer: time);
        next.useServer(peer.port);
        next.goHome();
        next.get<ActiveGame>().activeIntro = true;
        next.get<KeptSeat>().claim();
        // For the late player this holds at once, so the coins are checked without waiting for a
        // table.
        next.waitFor(() => !isBackInTime || (next.table is { isDuel: true } back && back.ownSeatOnPlace() == 0));
        Assert.Equal(coins - ENTRY, next.get<CoinManager>().numCoins());
        // from here on a duel without a result costs nothing again
        Assert.Equal(isBackInTime, next.get<DuelCoins>().refund() != null);
    }

    [Fact]
    public void whoseTurnPassesWhileHeIsCutOffSitsDownAgain()
    {
        press("duel_menu", "button_play");
        // Cut off only when it is his turn and the game waits for his move, as the case is about a
        // turn that passes meanwhile.
        player.waitFor(() => menu("in_game_menu").activeSelf && player.table?.status is { playerOnTurn: 0 } status && status.waitingForMove());
        OnlineConnectionManager connection = player.get<OnlineConnectionManager>();
        peer.cut();
        // Both conditions together mean that the connection was lost and is already back.
        player.waitFor(() => connection.wasJustCutOff && connection.status == OnlineConnectionStatus.CONNECTED);
        player.get<ClientSender>().sendMessage(new StandUpMove(0) { gameId = player.table!.gameId }, player.table.serverId);
        player.waitFor(() => player.table.ownSeatOnPlace() < 0);
        // No button is pressed: after a cut the client has to take the seat again by itself. In
        // the next test there was no cut, and the player keeps looking on until he presses
        // seat_button.
        player.waitFor(() => player.table.ownSeatOnPlace() == 0);
    }

    [Fact]
    public void whoHasLostHisSeatLooksOnFromACirclingCameraUntilHeSitsDownAgain()
    {
        press("duel_menu", "button_play");
        player.waitFor(() => player.table is { duelId: >= 0 } table && table.ownSeatOnPlace() == 0 && menu("in_game_menu").activeSelf);
        player.get<ClientSender>().sendMessage(new StandUpMove(0) { gameId = player.table!.gameId }, player.table.serverId);
        player.waitFor(() => player.table.ownSeatOnPlace() < 0);

        MainCamera camera = player.get<MainCamera>();
        player.waitFor(() => camera.distance == (Canvas.isPortrait ? 125 : 75));
        // Read only after the camera has reached its distance, so that a change of angle from here
        // on comes from the circling and not from the approach.
        float before = camera.playerAngle;
        player.waitFor(() => camera.playerAngle != before);
        Assert.True(menu("in_game_menu").activeSelf);

        press("in_game_menu", "seat_button");
        player.waitFor(() => player.table.ownSeatOnPlace() == 0 && !menu("in_game_menu").find("seat_button")!.activeSelf);
    }

    /// <summary>
    /// Starts with 29 coins. Two entries of 10 leave 9, too few for a third, and only then may the
    /// present box appear. It gives 10 once although pressed twice, so 19 remain and not 29.
    /// </summary>
    [Fact]
    public void whoHasSpentAllOnDuelsGetsTheNextEntryOnce()
    {
        var coins = player.get<CoinManager>();
        coins.use(coins.numCoins() - 29);
        for (int duel = 0; duel < 2; duel++)
        {
            Assert.False(menu("duel_menu").find("present_box")!.activeSelf);
            player.get<DuelMenu>().loadItems([new DuelClub { entryFee = 10, numUsers = 4 }]);
            press("duel_menu", "button_play");
            // Joins a model made by hand instead of waiting for the server. The duel id differs in
            // each round, so the two count as separate duels and both are charged.
            player.get<DuelMenu>().joinedGame(new ClientModel(SERVER, duel, CrazyEightsModelConfig.TYPE) { purpose = Purpose.DUEL, duelId = duel });
        }
        player.get<DuelMenu>().update();
        press("duel_menu", "present_box");
        press("duel_menu", "present_box");
        coins.settle();
        Assert.Equal((19, false), (coins.numCoins(), menu("duel_menu").find("present_box")!.activeSelf));
    }

    [Fact]
    public void partnersShareTheirPlace()
    {
        player.get<ActiveDuel>().users = SamplePeople.ALL[..4];
        player.get<ActiveDuel>().club = new DuelClub { rewards = [20] };
        // Seats 0 and 2 form team 0, seats 1 and 3 team 1. Position counts from 0: odd seats get
        // 0, shown as place 1, and even seats get 1, shown as place 2.
        player.get<DuelWinnerUsersSubMenu>().load([.. Enumerable.Range(0, 4).Select(seat => new DuelWinner { index = seat, position = 1 - seat % 2, points = seat % 2 })],
            reward: 0, hasTeams: true);
        SceneObject[] teams = [.. Enumerable.Range(0, 2).Select(team => menu("duel_menu").find("team_score_" + team)!)];
        Assert.Equal(["2", "1"], teams.Select(team => team.find("place")!.get<Label>()!.text));
        Assert.Equal([SamplePeople.ALL[1].shortName(), SamplePeople.ALL[3].shortName()],
            Enumerable.Range(0, 2).Select(member => teams[1].find("member_1_" + member)!.find("name")!.get<Label>()!.text));
        Assert.True(teams[1].find("pillar")!.area!.height > teams[0].find("pillar")!.area!.height);
    }

    [Fact]
    public void whoseTableIsClosedIsBackAtTheClubsWithHisEntry()
    {
        int coins = player.get<CoinManager>().numCoins();
        press("duel_menu", "button_play");
        player.waitFor(() => player.table is { duelId: >= 0 } table && table.ownSeatOnPlace() == 0 && menu("in_game_menu").activeSelf);
        Assert.Equal(coins - ENTRY, player.get<CoinManager>().numCoins());
        // Handed directly to the client as if the server had answered, so the table closes without
        // the player asking for it.
        player.get<ClientGames>().process(new LeaveMove(player.table!.gameId) { asResponse = true }, player.table.serverId);
        player.waitFor(() => menu("duel_menu").find("duel_list")!.activeInHierarchy);
        Assert.Equal(coins, player.get<CoinManager>().numCoins());
    }

    [Fact]
    public void whoIsRefusedCanChooseAnotherClub()
    {
        // The refusal carries the uuid of the request, which ties it to the join that is waiting.
        // Other requests return false here.
        peer.fault = (request, user) =>
        {
            if (request is JoinClubDuelMsg)
            {
                peer.send(new ResultMessage(ResultCode.ACCESS_DENIED, request.uuid), user);
            }
            return request is JoinClubDuelMsg;
        };
        press("duel_menu", "button_play");
        Assert.True(menu("duel_menu").find("matching")!.activeSelf);
        player.waitFor(() => menu("duel_menu").find("duel_list")!.activeSelf);
    }

    [Fact]
    public void whoHasTooFewCoinsKeepsThem()
    {
        // Leaves 9 coins, one short of the entry. The checks follow the press without a wait, so
        // the client has to refuse by itself, before anything is paid.
        player.get<CoinManager>().use(player.get<CoinManager>().numCoins() - 9);
        press("duel_menu", "button_play");
        Assert.True(menu("duel_menu").find("duel_list")!.activeSelf);
        Assert.Equal(9, player.get<CoinManager>().numCoins());
    }
}
