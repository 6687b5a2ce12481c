/*
 * Feeds the client readable but senseless messages, and lists of 5000 entries, and checks that it
 * stays playable and shows a bounded number of objects. invent() picks a record type, has it
 * filled at random and sends it through the serializer; the result goes straight into the client's
 * InQueue, as if the connected server had said it. Exceptions written to the log are gathered in
 * failures, which the tests read after some frames have passed.
 */
using client;
using core;
using crazyeights;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>A server that says anything at any time, in records that can be read.</summary>
[Collection("online")]
public sealed class HostileServerTests : OnlineTests
{
    private const int ROUNDS = 4;
    /// <summary>
    /// Per round, so each section hears up to 240 of them.
    /// </summary>
    private const int MESSAGES = 60;
    private const int ENDLESS = 5000;

    /// <summary>Of the longest list with all its pictures and labels.</summary>
    private const int MOST_OBJECTS = 5000;

    /// <summary>
    /// Added in invent() to the registered record types, so that moves of the game itself are among
    /// the messages.
    /// </summary>
    private static readonly int[] GAME_MOVES =
        [CrazyEightsDropCardMove.TYPE, CrazyEightsDrawCardMove.TYPE, CrazyEightsPassMove.TYPE, CrazyEightsFirstCardMove.TYPE];

    /// <summary>
    /// Field initializers run before the base constructor, so this is the sink from before any
    /// setup of this test.
    /// </summary>
    private readonly Action<LogLevel, string> usualSink = Log.sink;
    private readonly LogSink? usualGameSink = Logger.sink;
    private readonly List<string> failures = [];

    public HostileServerTests()
    {
        Logger.sink = new app.EngineLog();
        // Only exceptions count, and those that mention core.Connection do not. An empty list adds
        // nothing.
        Log.sink = (level, line) => failures.AddRange(level == LogLevel.EXCEPTION && !line.Contains("core.Connection") ? [line] : []);
    }

    /// <summary>
    /// Without an active server the id becomes 1, so that a message still seems to come from a
    /// remote connection.
    /// </summary>
    private int server => Math.Max(1, player.get<ActiveGame>().activeServerId);

    public override void Dispose()
    {
        // The base class ends first, so what is logged meanwhile still goes to the sinks of this
        // test. They are static and would otherwise stay in place for other tests.
        base.Dispose();
        (Log.sink, Logger.sink) = (usualSink, usualGameSink);
    }

    /// <summary>
    /// Each row has its own fixed seed, so that a failure can be looked for again with the same
    /// random numbers.
    /// </summary>
    [Theory]
    [InlineData("quick_game", "in_game", 1)]
    [InlineData("multiplayer", "multiplayer", 2)]
    [InlineData("with_friends", "with_friends_menu", 3)]
    [InlineData("tournament", "tournaments", 4)]
    [InlineData("duel", "duel", 5)]
    [InlineData("race", "race_road", 6)]
    [InlineData("intro", "friends", 7)]
    public void whateverAServerSaysTheGameGoesOn(string section, string menuName, int seed)
    {
        if (section == "quick_game")
        {
            playAlone();
        }
        var random = new Random(seed);
        var filler = new WildFiller(random, player.get<UserInfoStorage>().uuid);
        for (int round = 0; round < ROUNDS; round++)
        {
            enter(section, menuName);
            // In rounds 1 and 3 the player asks for a seat, in rounds 0 and 2 he doesn't, so
            // messages meet him in both states.
            if (round % 2 == 1)
            {
                player.get<MultiplayerUtil>().seatOnPlace(0);
                pass(frames: 50);
            }
            for (int said = 0; said < MESSAGES; said++)
            {
                if (invent(random, filler) is { } message)
                {
                    player.get<InQueue>().processMessage(message, server);
                }
                pass(frames: 2);
            }
        }
        pass(frames: 100);
        // Only the local game must be untouched. In the other sections a message may rightly have
        // led the player elsewhere.
        Assert.True(section != "quick_game" || (player.table!.isOffline && menu("in_game_menu").activeSelf));

        // what can't be shown fails once, not in every frame
        failures.Clear();
        pass(frames: 100);
        // Something that fails in every frame would come to about 100 here.
        Assert.InRange(failures.Count, 0, 20);

        // The messages may have left the player at a table, which he has to leave before the start
        // screen can open.
        if (menu("in_game_menu").activeSelf)
        {
            player.post(GameMovesProcedureMessage.exitGame());
            player.waitFor(() => !menu("in_game_menu").activeSelf);
        }
        player.open("intro");
        // The real proof: after all that, a new local game starts and can be played.
        playAlone();
        player.waitForPlayable();
    }

    public static IEnumerable<TheoryDataRow<string, Message>> endlessLists()
    {
        // The sample people are repeated in turn until there are 5000, so the same user occurs
        // many times. Rooms, clubs and tournaments get their position as id and differ.
        ClientUser[] people = [.. Enumerable.Range(0, ENDLESS).Select(number => SamplePeople.ALL[number % SamplePeople.ALL.Length])];
        List<TournamentUserStatus> ranking = [.. people.Select(user => new TournamentUserStatus { user = user })];
        List<RaceUserRanking> places = [.. people.Select(user => new RaceUserRanking { user = user })];
        yield return new("multiplayer", new FindGamesSrvMsg { result = [.. people.Select((_, id) => new GameInfo(id, 0, "crazy_eights", "", 4, 0, false))] });
        yield return new("friends", new MyFriendsStatusMsg
        {
            requests = { requests = [.. people] }, friends = { friends = [.. people.Select(user => new FriendOnlineStatus { user = user })] },
        });
        yield return new("duel", new FindDuelClubsMsg { clubs = [.. people.Select((_, id) => new DuelClub { id = id, rewards = [30, 10] })] });
        yield return new("duel", new MatchedUsersDuelMsg { users = [.. people] });
        yield return new("tournaments", new FindTournamentsMsg
        {
            tournaments = [.. people.Select((_, id) => new TournamentState { tournamentId = id, tournamentType = 300, expiresIn = ENDLESS })],
        });
        yield return new("ranking_menu", new TournamentRankingMsg { ranking = ranking });
        // All lists of the race are equally long, so that the levels, scores and rewards fit
        // together by position.
        yield return new("race_road", new RaceSyncMsg
        {
            raceConfiguration = { id = "endless", endsIn = int.MaxValue, environment = "racing_city", levels = [.. people.Select(_ => new RaceLevelInitialState())] },
            currentScores = [.. people.Select(_ => 1)], raceScoresInfo = { leaders = places, myRankings = places },
            raceRewards =
            {
                leaders = places, rewards = [.. people.Select(_ => 5)],
                myRewards = [.. people.Select((_, number) => new RaceUserReward { raceId = $"{number}", coins = 1 })],
            },
        });
    }

    [Theory]
    [MemberData(nameof(endlessLists))]
    public void ofEndlessListsAsMuchIsShownAsSomebodyReads(string menuName, Message list)
    {
        enter("intro", menuName);
        player.get<InQueue>().processMessage(list, server);
        pass(frames: 100);
        Assert.Empty(failures);
        // One object for each entry would already be too many: 5000 rows and their holder make
        // 5001. The menu must therefore build only a part of the list.
        Assert.InRange(count(Scene.findRoot("menu")!.children.First(each => each.activeSelf && each.name != "global_spinner")), 1, MOST_OBJECTS);
    }

    /// <summary>
    /// Counts the holder and everything below it, hidden objects included: a holder with two
    /// childless children gives 3.
    /// </summary>
    private static int count(SceneObject holder) => 1 + holder.children.Sum(count);

    private void playAlone()
    {
        player.post(new SinglePlayerConnectProcedureMessage(CrazyEightsModelConfig.TYPE, CrazyEightsModelConfig.TYPE));
        player.waitFor(() => player.table is { isOffline: true } && menu("in_game_menu").activeSelf);
    }

    private void enter(string section, string menuName)
    {
        player.get<ActiveGame>().activeSection = section;
        player.open(menuName);
        // Asks for a connection by itself, since not every menu would, and for 1000 seconds, so
        // that it lasts through the rounds.
        player.get<OnlineConnectionManager>().connect(silent: true, 1000, null, null);
        player.waitFor(() => player.get<ActiveGame>().activeServerId > 0);
        pass(frames: 50);
    }

    /// <summary>
    /// The condition counts its own calls: with 2 it sees 2, 1 and 0 and ends at the third. The
    /// number must not be negative.
    /// </summary>
    private void pass(int frames) => player.waitFor(() => frames-- == 0);

    /// <summary>Null when it can't be read.</summary>
    private Message? invent(Random random, WildFiller filler)
    {
        SerializersPool pool = player.get<SerializersPool>();
        // Decided before the type is drawn, so that moves and other messages get equal shares
        // however many types each has.
        bool isMove = random.Next(2) == 0;
        // Whether a type is a message or a move shows only on an instance, so one of each type is
        // made and the unfit ones are dropped.
        Serializable[] kinds =
        [
            .. AllRecordsTests.registered.Select(row => row.Data.Item1).Concat(GAME_MOVES).Select(type => pool.findSerializer(type).newObj())
                .Where(record => record is Message && record is Move == isMove),
        ];
        Serializable record = filler.fill(kinds[random.Next(kinds.Length)]);
        // Three of four moves get the id of the online table, to reach its game; the rest keep the
        // id they were filled with. A local table's id is never given away.
        if (record is Move move && player.table is { isOffline: false } table && random.Next(4) > 0)
        {
            move.gameId = table.gameId;
        }
        // Through the serializer and back, so that the client meets only what could really arrive
        // as text. Any exception but a FormatException fails the test.
        try
        {
            return pool.deserializeObject<Message>(pool.serializeObject(record));
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
