/*
 * Fills the client with made-up rooms, friends, clubs and duels, so that menus which depend on a
 * server can be shown without a real one. The data goes straight into the client's menus and
 * models; connect merely gives the client a local port to reach. States with a table of their own
 * go through enter, which connects and puts a new table in focus, while others change the table
 * that is already there. At the end, leave drops table and connection and waits until the
 * connection's thread has caught up.
 */
using System.Net;
using System.Net.Sockets;
using client;
using core;

namespace app;

/// <summary>What a remote server would have told of rooms and people.</summary>
public static class CompanySamples
{
    private const int SERVER = 1;
    private const int ROOM = 17;
    private const int CODE = 48132;
    private const double STEP_SECONDS = 0.1;

    private class ResultOfPairs : CardModelResult
    {
        public override int teamSize() => 2;
    }

    /// <summary>
    /// The order counts: the first has the player's own id in enter and wins the duel, the second
    /// runs the table in visitFriend, and the third asks to become a friend.
    /// </summary>
    public static readonly ClientUser[] PEOPLE =
    [
        person("Amara", "avatar_5", 1430), person("Theo", "avatar_2", 1180), person("Wolfgang Amadeus von und zu Hohenstein", "character_3", 990),
        person("مريم", "avatar_9", 1510),
    ];

    /// <summary>Takes every connection and never says a word; <see cref="ShownClient"/> doesn't mind.</summary>
    private static readonly TcpListener server = new(IPAddress.Loopback, 0);

    public static bool hasTeams => quickGames.Any(game => game.isForTeams);

    /// <summary>
    /// Asked for on each read and not kept. seatsFor takes the first entry, so the list must not be
    /// empty.
    /// </summary>
    private static QuickGame[] quickGames => ShownTable.gamesOf(ShownClient.get<PlayableGame>());

    /// <summary>Those who meet in a duel; in a puzzle each has a table of his own.</summary>
    private static ClientUser[] duelists => PEOPLE[..Math.Max(2, seatsFor(PEOPLE.Length))];

    /// <summary>So many, if the edition has such a table.</summary>
    public static int seatsFor(int people) => quickGames[0].numPlayersFor(people);

    /// <summary>Menus that need a server stay open.</summary>
    public static void connect()
    {
        // Port 0 lets the system choose a free one, so the real number can be read only after
        // Start. Starting a listener that already runs does nothing, which lets connect be called
        // again for each menu.
        server.Start();
        ShownClient.get<OnlineConnectionManager>().updateConfig(
            new ServerConnectionConfig { address = IPAddress.Loopback.ToString(), port = ((IPEndPoint)server.LocalEndpoint).Port });
    }

    /// <summary>The rooms, and the one in which the player looks for a seat.</summary>
    public static void enterRoom(int seats)
    {
        ShownClient.goHome();
        ShownClient.get<ActiveGame>().activeMultiplayer = true;
        enter(seats, code: -1);
        // Comes after enter, which sets the activeServerId that is passed along with the rooms.
        tellRooms();
    }

    public static void tellRooms() => ShownClient.get<ServerGameInfos>().processFindGames(
        new FindGamesSrvMsg { result = [.. Enumerable.Range(0, 7).Select(listed)] }, ShownClient.get<ActiveGame>().activeServerId);

    public static void enterTableOfFriends()
    {
        ShownClient.goHome();
        ShownClient.get<ActiveGame>().activeWithFriends = true;
        enter(seats: 4, CODE);
    }

    /// <summary>The table in focus becomes one that somebody else has set for his friends, between two games.</summary>
    public static void visitFriend()
    {
        // Must come before the table is read, or the changes below would go to the table that was
        // in focus before.
        TournamentSamples.replaceTable();
        ClientModel table = ShownClient.get<ActiveGame>().clientModel!;
        (table.code, table.purpose, table.missionId, table.ownUserId) = (CODE, Purpose.WITH_FRIENDS, -1, 0);
        table.status!.gameStatus = CardStatus.FINISHED;
        // The player is user 0 and the operator user 1, which makes the player a guest.
        table.addUser(new() { id = 1, name = PEOPLE[1].name, imageId = PEOPLE[1].imageId, seatOnPlace = 1, isOperator = true });
    }

    public static void tellFriends() => ShownClient.get<FriendsMenu>().load(new MyFriendsStatusMsg
    {
        requests = { requests = [PEOPLE[2]] },
        friends =
        {
            friends =
            [
                new FriendOnlineStatus { user = PEOPLE[0], isOnline = true, section = "multi", gameId = ROOM },
                new FriendOnlineStatus { user = PEOPLE[1], isOnline = true }, new FriendOnlineStatus { user = PEOPLE[3] },
            ],
        },
    });

    /// <summary>
    /// The two clubs from 0 to 1400 differ in that the second is for pairs, if the edition has
    /// teams. The third, with i = 2, runs from 900 to 2300, costs 30 and pays 90 and 30.
    /// </summary>
    public static void tellClubs() => ShownClient.get<DuelMenu>().loadItems([.. new[] { 0, 0, 900, 1100, 1500, 1900 }.Select((rating, i) =>
        new DuelClub { id = i, ratingFrom = rating, ratingTo = rating + 1400, numUsers = duelists.Length, entryFee = 10 * (i + 1), rewards = [30 * (i + 1), 10 * (i + 1)], teamMode = hasTeams && i == 1 ? "2vs2" : "solo" })]);

    /// <summary>The table in focus becomes one of a duel.</summary>
    public static void playDuel()
    {
        TournamentSamples.replaceTable();
        ShownClient.get<ActiveDuel>().club = new DuelClub { rewards = [30, 10], teamMode = "solo" };
        ClientModel table = ShownClient.get<ActiveGame>().clientModel!;
        (table.name, table.missionId, table.duelId, table.purpose) = ("", -1, 1, Purpose.DUEL);
        ShownClient.get<ActiveDuel>().users = duelists;
        // Without a sample duel there is no news, and the table keeps just the values set above.
        if (ShownClient.get<PlayableGame>().sampleDuel(table.duelId) is { } news)
        {
            ShownClient.get<ClientDuels>().process(news, SERVER);
        }
    }

    /// <summary>All but the last one are there.</summary>
    public static void findOpponents() => find(duelists.Length - 1);

    /// <summary>
    /// Needs the duel menu open, with clubs loaded before the button is pressed. With four
    /// duelists, findOpponents passes 3 and winDuel 4.
    /// </summary>
    private static void find(int opponents)
    {
        tellClubs();
        EngineUtil.findObject(EngineUtil.findInMenu("duel_menu"), "button_play").get<engine.Button>()!.clicked.invoke();
        ShownClient.get<DuelMenu>().matchedUsers([.. PEOPLE.Take(opponents)]);
    }

    /// <summary>
    /// Purpose, duel and result are set after enter, which makes a new table. Four duelists get 80,
    /// 60, 40 and 20 points; in teams their positions are 0, 1, 0, 1, so the first and third share
    /// a place. The first alone bears the player's uuid and gets the reward.
    /// </summary>
    public static void winDuel(bool isForTeams)
    {
        find(duelists.Length);
        enter(seats: 4, code: -1);
        ClientModel table = ShownClient.get<ActiveGame>().clientModel!;
        (table.purpose, table.duelId, table.status) = (Purpose.DUEL, 1, new CardStatus(isForTeams ? new ResultOfPairs() : new CardModelResult()));
        string own = ShownClient.get<UserInfoStorage>().uuid;
        ShownClient.get<DuelMenu>().displayWinners(new DuelWinnerMsg
        {
            duelId = 1,
            winners = [.. duelists.Select((_, i) => new DuelWinner { index = i, position = isForTeams ? i % 2 : i, points = 80 - 20 * i, reward = i == 0 ? 30 : 0, newRating = 1200, userUUID = i == 0 ? own : "" })],
        });
    }

    public static void leave()
    {
        var activeGame = ShownClient.get<ActiveGame>();
        (activeGame.clientModel, activeGame.activeIntro) = (null, true);
        ShownClient.get<OnlineConnectionManager>().updateConfig(new ServerConnectionConfig());
        ShownClient.get<OnlineConnectionManager>().disconnect(backToIntro: false);
        // the next menu has a connection of its own
        awaitConnection();
    }

    /// <summary>Until all that was asked of the connection is done. Time passes meanwhile: it may wait for some to be over.</summary>
    public static void awaitConnection()
    {
        bool isDone = false;
        // This waits its turn on the connection's thread, hence the volatile access to the flag.
        // The loop has no time limit and ends only when the action has run.
        ShownClient.get<OnlineConnectionThread>().execute(() => Volatile.Write(ref isDone, true));
        while (!Volatile.Read(ref isDone))
        {
            ShownClient.settle(longest: STEP_SECONDS);
        }
    }

    private static void enter(int seats, int code)
    {
        connect();
        // The edition may not have the wished number, so the computer players and seats below go
        // by the one it gives.
        seats = seatsFor(seats);
        var table = new ClientModel(SERVER, ROOM, ShownClient.get<GameConfigs>().mainGame)
        {
            code = code, ownUserId = 0, status = new CardStatus(new CardModelResult()) { numPlayers = seats },
            computerPlayers = [.. Enumerable.Range(0, seats).Select(_ => new ComputerPlayer { name = "Vik", imageId = "character_2" })],
        };
        for (int i = 0; i < PEOPLE.Length; i++)
        {
            // Only users 1 and 2 may sit, and only if the table has their seat: with two seats,
            // user 1 takes seat 1 and user 2 stands with -1. User 0, the player, has no seat yet.
            table.addUser(new() { id = i, name = PEOPLE[i].name, imageId = PEOPLE[i].imageId, seatOnPlace = i is 1 or 2 && i < seats ? i : -1 });
        }
        (ShownClient.get<ActiveGame>().clientModel, ShownClient.get<ActiveGame>().activeServerId) = (table, SERVER);
    }

    /// <summary>
    /// Room 0 has the same id as the table made by enter. Room 5 asks for 4 + 2 = 6 seats; if the
    /// game gives 4, the next number is 5 % 4 = 1, which always stays below the seats.
    /// </summary>
    private static GameInfo listed(int number)
    {
        QuickGame game = quickGames[number % quickGames.Length];
        int seats = game.numPlayersFor(4 + number % 3);
        return new GameInfo(ROOM + number, 0, game.gameType, "", seats, number % seats, false);
    }

    /// <summary>
    /// The picture serves as uuid too, so no two people may share one.
    /// </summary>
    private static ClientUser person(string name, string picture, int rating) =>
        new() { name = name, imageId = picture, rating = rating, uuid = picture };
}
