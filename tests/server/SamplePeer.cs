using System.Collections.Concurrent;
using System.Globalization;
using core;
using Xunit;

namespace tests;

/// <summary>
/// A server to play on while menus are made: rooms with people in them, tables by code, friends, duels, tournaments and a
/// race, all made up. "tests -explicit only -class tests.SamplePeerStart" runs it, at another port if PEER_PORT names one;
/// a program whose configs/client.json names the address 127.0.0.1 and the port finds it there.
/// </summary>
public sealed class SamplePeer : FullPeer
{
    private const int FIRST_CODE = 48132;
    private static readonly (string type, int seats, int guests)[] ROOMS =
        [("crazy_eights", 4, 2), ("crazy_eights", 3, 1), ("crazy_2vs2", 4, 1), ("crazy_eights", 6, 0), ("crazy_2vs2", 6, 0),
            ("spades", 4, 0), ("septica", 2, 0)];

    private readonly List<CardServerGame> rooms = [];
    private readonly Dictionary<int, int> tablesByCode = [];
    private readonly List<SampleGuest> guests = [];
    private readonly Dictionary<int, Action<Message, int>> requests;

    /// <param name="hasGuests">Made-up people sit and play in the rooms.</param>
    /// <param name="clock">In place of the machine's.</param>
    public SamplePeer(int port = 0, bool hasGuests = true, core.Timer? clock = null) : base(clock, port)
    {
        matchingMillis = hasGuests ? 1500 : 0;
        requests = new()
        {
            [UserInfoServerMsg.TYPE] = (request, user) =>
            {
                people[user] = ((UserInfoServerMsg)request).user;
                base.processMessage(request, user);
            },
            [FindGamesSrvMsg.TYPE] = listRooms,
            [CreateGameSrvMsg.TYPE] = createTable,
            [JoinMove.TYPE] = join,
        };
        new SampleFriends(this).addTo(requests);
        new SampleDuels(this).addTo(requests);
        new SampleTournaments(this).addTo(requests);
        new SampleCompetition(this).addTo(requests);
        foreach ((string type, int seats, int people) in ROOMS)
        {
            rooms.Add(games.createFixedGame(type, "", seats, ServerGameLifecycleParams.LOBBY)!);
            for (int seat = 0; hasGuests && seat < people; seat++)
            {
                guests.Add(new SampleGuest(this, rooms[^1].model.id, seat, SamplePeople.ALL[guests.Count]));
            }
        }
    }

    /// <summary>The first of them has free seats.</summary>
    public int room => rooms[0].model.id;

    /// <summary>It stands on the list, but is gone.</summary>
    public int goneRoom { get; set; } = -1;

    /// <summary>Sees every request first; what it takes is not answered.</summary>
    public Func<Message, int, bool>? fault { get; set; }

    /// <summary>Until one more opponent is found.</summary>
    public int matchingMillis { get; }

    /// <summary>Who is connected, as they call themselves, by their connections.</summary>
    public ConcurrentDictionary<int, ClientUser> people { get; } = [];

    public ClientUser user(int commId) => people.GetValueOrDefault(commId) ?? new ClientUser();

    /// <summary>It is another one after his program was killed and started again. -1 while he is away.</summary>
    public int connectionOf(ClientUser user) => people.Where(person => person.Value.uuid == user.uuid).Select(person => person.Key).Append(-1).Max();

    /// <summary>The public room where he is; -1 for none.</summary>
    public int roomOf(int commId) => rooms.Find(table => table.model.users.findAllCommIds().Contains(commId))?.model.id ?? -1;

    /// <summary>Does what somebody asks of the games, as if he had said it.</summary>
    public void play(Message request, int commId) => base.processMessage(request, commId);

    public override void processMessage(Message? msg, int commId)
    {
        if (msg != null && fault?.Invoke(msg, commId) == true)
        {
            return;
        }
        if (msg != null && requests.TryGetValue(msg.type, out Action<Message, int>? answer))
        {
            answer(msg, commId);
        }
        else
        {
            base.processMessage(msg, commId);
        }
    }

    public override void commDisconnected(int commId)
    {
        people.TryRemove(commId, out _);
        base.commDisconnected(commId);
    }

    public override void Dispose()
    {
        guests.ForEach(guest => guest.Dispose());
        base.Dispose();
    }

    /// <summary>Tables by code are for those who know it.</summary>
    private void listRooms(Message request, int commId)
    {
        var list = (FindGamesSrvMsg)request;
        list.result = [.. rooms.Select(table => table.model.genGameInfo()).Where(game => list.filter.Count == 0 || list.filter.Contains(game.gameType))];
        send(list, commId);
    }

    private void createTable(Message request, int commId)
    {
        var wanted = (CreateGameSrvMsg)request;
        if (games.createFixedGame(wanted.gameType!, "", wanted.numPlayers, ServerGameLifecycleParams.ON_REQUEST, wanted.additionalInfo) is not { } table)
        {
            send(new ResultMessage(ResultCode.SERVER_FULL, wanted.uuid), commId);
            return;
        }
        table.model.isAmongFriends = true;
        lock (tablesByCode)
        {
            wanted.code = FIRST_CODE + tablesByCode.Count;
            tablesByCode[wanted.code] = wanted.gameId = table.model.id;
        }
        send(wanted, commId);
    }

    private void join(Message request, int commId)
    {
        var move = (JoinMove)request;
        lock (tablesByCode)
        {
            move.gameId = move.code < 0 ? move.gameId == goneRoom ? -1 : move.gameId : tablesByCode.GetValueOrDefault(move.code, -1);
        }
        play(move, commId);
    }
}

public class SamplePeerStart
{
    private const string PORT = "8899";

    /// <summary>Runs until somebody ends it.</summary>
    [Fact(Explicit = true)]
    public void serve()
    {
        using var peer = new SamplePeer(int.Parse(Environment.GetEnvironmentVariable("PEER_PORT") ?? PORT, CultureInfo.InvariantCulture));
        Thread.Sleep(Timeout.Infinite);
    }
}
