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

    private class ResultOfPairs : CardModelResult
    {
        public override int teamSize() => 2;
    }

    public static readonly ClientUser[] PEOPLE =
    [
        person("Amara", "avatar_5", 1430), person("Theo", "avatar_2", 1180), person("Wolfgang Amadeus von und zu Hohenstein", "character_3", 990),
        person("مريم", "avatar_9", 1510),
    ];

    /// <summary>Takes every connection and never says a word.</summary>
    private static readonly TcpListener server = new(IPAddress.Loopback, 0);

    /// <summary>Menus that need a server stay open.</summary>
    public static void connect()
    {
        server.Start();
        ShownClient.get<OnlineConnectionManager>().updateConfig(
            new ServerConnectionConfig { address = IPAddress.Loopback.ToString(), port = ((IPEndPoint)server.LocalEndpoint).Port });
    }

    /// <summary>The rooms, and the one in which the player looks for a seat.</summary>
    public static void enterRoom(int seats)
    {
        ShownClient.get<ActiveGame>().activeMultiplayer = true;
        enter(seats, code: -1);
        ShownClient.get<ServerGameInfos>().processFindGames(new FindGamesSrvMsg { result = [.. Enumerable.Range(0, 7).Select(listed)] }, SERVER);
    }

    public static void enterTableOfFriends()
    {
        ShownClient.get<ActiveGame>().activeWithFriends = true;
        enter(seats: 4, CODE);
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

    public static void tellClubs() => ShownClient.get<DuelMenu>().loadItems([.. new[] { 0, 0, 900, 1100, 1500, 1900 }.Select((rating, i) =>
        new DuelClub { id = i, ratingFrom = rating, ratingTo = rating + 1400, numUsers = 4, entryFee = 10 * (i + 1), rewards = [30 * (i + 1), 10 * (i + 1)], teamMode = i == 1 ? "2vs2" : "solo" })]);

    /// <summary>The table in focus becomes one of a duel.</summary>
    public static void playDuel()
    {
        TournamentSamples.play();
        ShownClient.get<ActiveDuel>().club = new DuelClub { rewards = [30, 10], teamMode = "solo" };
        ClientModel table = ShownClient.get<ActiveGame>().clientModel!;
        (table.name, table.missionId, table.duelId, table.purpose) = ("", -1, 1, Purpose.DUEL);
        ShownClient.get<ActiveDuel>().users = PEOPLE;
        if (ShownClient.get<PlayableGame>().sampleDuel(table.duelId) is { } news)
        {
            ShownClient.get<ClientDuels>().process(news, SERVER);
        }
    }

    public static void findOpponents(int found)
    {
        tellClubs();
        EngineUtil.findObject(EngineUtil.findInMenu("duel_menu"), "button_play").get<engine.Button>()!.clicked.invoke();
        ShownClient.get<DuelMenu>().matchedUsers([.. PEOPLE.Take(found)]);
    }

    public static void winDuel(bool isForTeams)
    {
        findOpponents(PEOPLE.Length);
        enter(seats: 4, code: -1);
        ClientModel table = ShownClient.get<ActiveGame>().clientModel!;
        (table.purpose, table.duelId, table.status) = (Purpose.DUEL, 1, new CardStatus(isForTeams ? new ResultOfPairs() : new CardModelResult()));
        string own = ShownClient.get<UserInfoStorage>().uuid;
        ShownClient.get<DuelMenu>().displayWinners(new DuelWinnerMsg
        {
            duelId = 1,
            winners = [.. PEOPLE.Select((_, i) => new DuelWinner { index = i, position = isForTeams ? i % 2 : i, points = 80 - 20 * i, reward = i == 0 ? 30 : 0, newRating = 1200, userUUID = i == 0 ? own : "" })],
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

    /// <summary>Until all that was asked of the connection is done.</summary>
    public static void awaitConnection()
    {
        using var done = new ManualResetEventSlim();
        ShownClient.get<OnlineConnectionThread>().execute(done.Set);
        done.Wait();
    }

    private static void enter(int seats, int code)
    {
        connect();
        GameConfigs games = ShownClient.get<GameConfigs>();
        var table = new ClientModel(SERVER, ROOM, games.mainGame)
        {
            code = code, ownUserId = 0, status = new CardStatus(new CardModelResult()) { numPlayers = seats },
            computerPlayers = [.. Enumerable.Range(0, seats).Select(_ => new ComputerPlayer { name = "Vik", imageId = "character_2" })],
        };
        for (int i = 0; i < PEOPLE.Length; i++)
        {
            table.addUser(new() { id = i, name = PEOPLE[i].name, imageId = PEOPLE[i].imageId, seatOnPlace = i is 1 or 2 ? i : -1 });
        }
        (ShownClient.get<ActiveGame>().clientModel, ShownClient.get<ActiveGame>().activeServerId) = (table, SERVER);
    }

    private static GameInfo listed(int number)
    {
        string[] types = ShownClient.get<GameConfig>().supportedGameTypes;
        return new GameInfo(ROOM + number, 0, types[number % types.Length], "", 4 + number % 3, number % 4, false);
    }

    private static ClientUser person(string name, string picture, int rating) =>
        new() { name = name, imageId = picture, rating = rating, uuid = picture };
}
