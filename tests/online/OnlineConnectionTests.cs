/*
 * Drives the client's remote connection through breaks, silence, refusals and nonsense from a
 * scripted peer, and checks that it resumes, starts anew or gives up as it should, while a local
 * game goes on. The tests switch the peer's flags, move the manual clock by hand, and then wait
 * frame by frame for a status, a toast or a text the peer has received. open() sets up a
 * connection, ask() and answered() prove that it works in both directions, and localGameGoesOn()
 * plays a real move. An unchanged server id means that the old connection was resumed.
 */
using System.Net;
using System.Net.Sockets;
using client;
using core;
using crazyeights;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>
/// A remote server that behaves, or does not, while the player is in the middle of a local game. The client's clock creeps
/// unless a test lets time pass or the local game needs it.
/// </summary>
[Collection("online")]
public sealed class OnlineConnectionTests : IDisposable
{
    private const int FRAME_MS = 20;
    /// <summary>
    /// Ten times slower than a usual frame, so that timeouts run out only where a test wants them
    /// to.
    /// </summary>
    private const int CREEPING_FRAME_MS = 2;
    private const int KEEP_SECONDS = 15;
    /// <summary>
    /// The client has no such table, so it can only answer a move for it with a result, which is
    /// what ask() relies on.
    /// </summary>
    private const int UNKNOWN_TABLE = 77;
    private const string ONLINE = "multiplayer";

    private readonly ScriptedPeer peer = new();
    private readonly LogLines log = new();
    private readonly ManualTime time;
    private readonly OfflinePlayer player;
    private readonly OnlineConnectionManager manager;
    /// <summary>
    /// Fast while the player is set up, then switched off at the end of the constructor. Who
    /// switches it on must switch it off again.
    /// </summary>
    private bool clockRuns = true;
    /// <summary>
    /// Counted by the callbacks given in connect(), over the whole test, so the one from open() is
    /// included.
    /// </summary>
    private int successes;
    private int failures;

    public OnlineConnectionTests()
    {
        Logger.sink = log;
        time = new ManualTime();
        Application.frame.add(() => time.now += clockRuns ? FRAME_MS : CREEPING_FRAME_MS);
        player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2, timer: time);
        player.useServer(peer.port);
        manager = player.get<OnlineConnectionManager>();
        // they would lie over the start screen
        player.get<DailyFreeCoinsChecker>().rewardClaimed();
        clockRuns = false;
    }

    public void Dispose()
    {
        Logger.sink = null;
        player.Dispose();
        peer.Dispose();
    }

    /// <summary>
    /// Tests keep this before a break and compare it afterwards: the same id was resumed, another
    /// one is a new connection.
    /// </summary>
    private int server => manager.currentConnectedServerId;

    /// <summary>
    /// Id 0 is left out. With a pool size of 3, the ids 1 and 2 are looked at and empty places are
    /// skipped.
    /// </summary>
    private List<int> remoteConnections => [.. Enumerable.Range(1, player.get<ConnectionPool>().size - 1)
        .Where(id => player.get<ConnectionPool>().connection(id) != null)];

    /// <summary>
    /// The second request comes before any frame has passed, so the first is still under way. Both
    /// must be told of the success.
    /// </summary>
    [Fact]
    public void twoRequestsAtOnceShareOneConnection()
    {
        connect();
        connect();
        player.waitFor(() => successes == 2);
        localGameGoesOn();
        Assert.Equal((1, 0), (peer.connections, failures));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void whoRefusesIsReportedUnlessItWasAskedForQuietly(bool silent)
    {
        peer.goAway();
        connect(silent);
        player.waitFor(() => failures == 1);
        // A marker: once this toast is there, the one about the failed connection would have been
        // seen too, so its absence means something.
        player.post(new UiMessage("later"));
        player.waitFor(() => toasts().Contains("later"));
        Assert.Equal(silent, !toasts().Contains(Loc.t("message.unable_to_connect")));
        player.waitFor(() => manager.status == OnlineConnectionStatus.DISCONNECTED);
        Assert.Equal(0, successes);
        localGameGoesOn();
    }

    /// <summary>
    /// The connection itself counts as a success although the peer is silent. Only the silence that
    /// follows leads to a second attempt and then to giving up.
    /// </summary>
    [Fact]
    public void whoNeverSaysAWordIsGivenUp()
    {
        peer.speaks = false;
        connect();
        player.waitFor(() => successes == 1);
        time.now += 10001;
        player.waitFor(() => peer.connections == 2);
        passUntil(() => manager.status == OnlineConnectionStatus.DISCONNECTED);
        player.waitFor(() => peer.openConnections == 0);
        Assert.Empty(remoteConnections);
        localGameGoesOn();
    }

    [Fact]
    public void aConversationOutlivesAResetInTheMiddleOfAMessage()
    {
        // Keeps messages on the way in both directions when the break comes.
        peer.latencyMs = 60;
        open();
        int before = server;
        for (int i = 0; i < 40; i++)
        {
            player.get<ClientSender>().sendMessage(new Message { uuid = i }, server);
            if (i == 20)
            {
                // From message 20 to 30 the peer is away, and what is said meanwhile has to wait
                // for the new connection.
                peer.goAway();
                peer.breakWithin("|0|1[0]");
                player.waitFor(() => manager.status == OnlineConnectionStatus.CONNECTING);
                time.now += 5000;
            }
            if (i == 30)
            {
                peer.comeBack();
            }
            ask(i);
        }
        // At least 40, not exactly, so that a doubled message doesn't stop the test here but shows
        // in the comparison below, like a lost or misplaced one.
        player.waitFor(() => said("1[").Count >= 40 && answered().Count >= 40);
        Assert.Equal(Enumerable.Range(0, 40).Select(i => $"1[{i}]"), said("1["));
        Assert.Equal(Enumerable.Range(0, 40), answered());
        player.waitFor(() => remoteConnections.Count == 1 && peer.openConnections == 1);
        Assert.Equal((before, before, OnlineConnectionStatus.CONNECTED), (server, remoteConnections[0], manager.status));
        // The token must not get into the log, whatever the client writes about the reconnect.
        string token = player.get<ConnectionPool>().connection(server)!.reconnectToken;
        Assert.DoesNotContain(log.lines, line => line.Contains(token));
        localGameGoesOn();
    }

    [Fact]
    public void theLastWordBeforeABreakIsNotLost()
    {
        open();
        // The peer stops reading before the message is sent. It leaves the client but is not taken
        // in before the break, so the client has to send it once more.
        peer.reads = false;
        player.get<ClientSender>().sendMessage(new Message { uuid = 5 }, server);
        // Without this wait the break could come before the message was written, which would be an
        // easier case.
        player.waitFor(() => log.lines.Any(line => line.Contains($"|1[' to '{server}'")));
        peer.breakWithin("1[0]");
        peer.reads = true;
        player.waitFor(() => said("1[").Count == 1);
    }

    /// <summary>
    /// The peer no longer knows the token, so the old connection can't be resumed. In the online
    /// section the player is sent to the start screen, told why and connected anew; during a local
    /// game the connection just ends.
    /// </summary>
    [Theory]
    [InlineData(ONLINE, "message.server_restarted")]
    [InlineData(ONLINE, "message.connection_interrupted")]
    [InlineData("quick_game", "")]
    public void whoRefusesToGoOnIsLeftAtOnce(string section, string reason)
    {
        open();
        int before = server;
        player.get<ActiveGame>().activeSection = section;
        peer.knowsTokens = false;
        if (reason == "message.connection_interrupted")
        {
            // After a silence the peer has to hear again, or it could not refuse. The 15 seconds
            // end the attempt that was still waiting.
            fallSilent();
            peer.reads = peer.speaks = true;
            time.now += 15000;
        }
        else
        {
            peer.breakWithin("1[0]");
        }
        if (section == ONLINE)
        {
            player.waitFor(() => menu("intro").activeSelf && toasts().Contains(Loc.t(reason)));
            player.waitFor(() => manager.status == OnlineConnectionStatus.CONNECTED && server != before && said("21[").Count >= 2);
        }
        else
        {
            player.waitFor(() => manager.status == OnlineConnectionStatus.DISCONNECTED);
            open();
            localGameGoesOn();
        }
        player.waitFor(() => remoteConnections.Count == 1 && peer.openConnections == 1);
    }

    /// <summary>Longer than either side keeps a silent connection, and so long that only the server has given it up.</summary>
    [Theory]
    [InlineData(60000)]
    [InlineData(40000)]
    public void whoHasSleptCanJoinAgainAtOnce(int millis)
    {
        open();
        int before = server;
        player.get<ActiveGame>().activeSection = ONLINE;
        peer.knowsTokens = false;
        // First the time passes, then the connection breaks, as for a client that wakes up and
        // only then finds it dead.
        time.now += millis;
        peer.breakWithin("1[0]");
        player.waitFor(() => menu("intro").activeSelf && toasts().Contains(Loc.t("message.connection_interrupted")));
        Assert.DoesNotContain(Loc.t("message.unable_to_connect"), toasts());
        player.waitFor(() => manager.status == OnlineConnectionStatus.CONNECTED && server != before && said("21[").Count >= 2);
        player.waitFor(() => remoteConnections.Count == 1 && peer.openConnections == 1);
    }

    /// <summary>
    /// The time asleep and the time without a network add up to 48 and 60 seconds. The reason shown
    /// must be the interruption, although the server doesn't know the token.
    /// </summary>
    [Theory]
    [InlineData(32000, 16000)]
    [InlineData(40000, 20000)]
    public void whoseNetworkWakesLaterThanHeIsNotToldOfARestart(int asleepMillis, int cutMillis)
    {
        open();
        player.get<ActiveGame>().activeSection = ONLINE;
        peer.knowsTokens = false;
        peer.goAway();
        time.now += asleepMillis;
        peer.breakWithin("1[0]");
        player.waitFor(() => manager.status == OnlineConnectionStatus.CONNECTING);
        time.now += cutMillis;
        peer.comeBack();
        player.waitFor(() => toasts().Contains(Loc.t("message.connection_interrupted")));
    }

    /// <summary>So long that neither side has kept the connection.</summary>
    [Fact]
    public void whoHasSleptLongCanJoinAgainWhenHisNetworkWakes()
    {
        open();
        player.get<ActiveGame>().activeSection = ONLINE;
        peer.goAway();
        peer.knowsTokens = false;
        time.now += 60000;
        // Reported directly to the manager, with the peer already away, so that each attempt fails
        // until comeBack().
        manager.connectionLost(server);
        player.waitFor(() => menu("intro").activeSelf);
        time.now += 5000;
        pass(frames: 50);
        // Already on the start screen, but nothing is said before the server can be reached again.
        Assert.Empty(toasts());
        peer.comeBack();
        player.waitFor(() => toasts().Contains(Loc.t("message.connection_interrupted")));
        Assert.Equal(OnlineConnectionStatus.CONNECTED, manager.status);
    }

    /// <summary>Some computers end all connections before they sleep.</summary>
    [Fact]
    public void whoseConnectionBreaksBeforeHeSleepsCanJoinAgainAsWell()
    {
        open();
        player.get<ActiveGame>().activeSection = ONLINE;
        peer.goAway();
        peer.knowsTokens = false;
        peer.breakWithin("1[0]");
        // At least one attempt has to fail before the clock jumps, since this case is about a
        // break that comes before the sleep.
        player.waitFor(() => log.lines.Any(line => line.Contains("Reconnect attempt failed")));
        time.now += 60000;
        player.waitFor(() => menu("intro").activeSelf);
        peer.comeBack();
        player.waitFor(() => toasts().Count > 0);
        // Compares the whole list, so a second toast, such as one about a failed connection, would
        // show.
        Assert.Equal([Loc.t("message.connection_interrupted")], toasts());
        Assert.Equal(OnlineConnectionStatus.CONNECTED, manager.status);
    }

    [Fact]
    public void whoFallsSilentAgainAndAgainIsWaitedForInSight()
    {
        open();
        int before = server;
        player.get<ActiveGame>().activeSection = ONLINE;
        peer.answersLate = true;
        // The second round shows that the first left nothing behind that hinders another resume.
        // The answers add up, hence one after the first round and two after the second.
        for (int silence = 1; silence <= 2; silence++)
        {
            fallSilent();
            player.waitFor(() => menu("global_spinner") is { activeSelf: true } sign && sign.getBelow<Label>()!.text == Loc.t("spinner.reconnecting"));
            // the attempt that nobody has answered ends, and the next one is heard
            peer.reads = peer.speaks = true;
            time.now += 15000;
            player.waitFor(() => manager.status != OnlineConnectionStatus.CONNECTING && !menu("global_spinner").activeSelf);
            ask(silence);
            player.waitFor(() => answered().Count == silence);
            Assert.Equal(before, server);
        }
    }

    [Fact]
    public void whoGoesOnFromABrokenConnectionSeesNoMoreOfIt()
    {
        // Takes connections but never answers, so the client's check for a network hangs until the
        // listener is stopped.
        using var slowNetwork = new TcpListener(IPAddress.Loopback, 0);
        slowNetwork.Start();
        open();
        player.get<ActiveGame>().activeSection = ONLINE;
        peer.goAway();
        peer.breakWithin("1[0]");
        SceneObject sign = menu("global_spinner");
        player.waitFor(() => sign.activeSelf && sign.getBelow<Label>()!.text == Loc.t("spinner.reconnecting"));
        player.get<Config>().clientConfig.connectivityConfig = new() { enabled = true, url = $"http://{slowNetwork.LocalEndpoint}/" };
        // The player leaves while the client is still reconnecting, and asks for a new connection
        // in the same frame.
        manager.disconnect(backToIntro: true);
        connect(silent: false);
        // all of that within a frame
        Wait.until(slowNetwork.Pending);
        pass(frames: 10);
        // Ends the hanging check, so that the new request fails. Neither that nor the abandoned
        // reconnect may bring the sign back.
        slowNetwork.Stop();
        player.waitFor(() => failures == 1);
        pass(frames: 10);
        Assert.False(sign.activeSelf);
    }

    [Fact]
    public void whoWaitsInNoMenuAnyMoreHearsNothingOfIt()
    {
        SceneObject sign = menu("global_spinner");
        breakUnseen();
        // Twice, since leaving the menu must not keep the sign from showing at the next visit.
        for (int visit = 0; visit < 2; visit++)
        {
            player.open("friends");
            player.waitFor(() => sign.activeSelf);
            player.open("intro");
            pass(frames: 10);
            Assert.False(sign.activeSelf);
        }
        // A silent request, so even the final failure must not show a toast.
        connect();
        passUntil(() => failures == 1);
        pass(frames: 10);
        Assert.Empty(toasts());
    }

    [Fact]
    public void whoThinksBetterOfItWhileHeWaitsKeepsHisAccount()
    {
        breakUnseen();
        player.open("delete_account");
        press("delete_account_menu", "button_delete");
        player.open("intro");
        peer.comeBack();
        connect();
        // One success from open() and one from the request after the peer came back.
        player.waitFor(() => successes == 2);
        // The answered question shows that the connection works again, so a deletion still waiting
        // would have had its chance to be sent.
        ask(1);
        player.waitFor(() => answered().Count == 1);
        Assert.Empty(said($"{DeleteAccountMsg.TYPE}["));
    }

    [Theory]
    [InlineData(ONLINE)]
    [InlineData("quick_game")]
    public void whoStaysAwayIsGivenUp(string section)
    {
        open();
        player.get<ActiveGame>().activeSection = section;
        peer.goAway();
        peer.breakWithin("1[0]");
        player.waitFor(() => manager.status == OnlineConnectionStatus.CONNECTING);
        // Asked aloud while the client is reconnecting, so the sign appears and this request
        // shares the fate of the reconnect.
        connect(silent: false);
        player.waitFor(() => menu("global_spinner").activeSelf);
        passUntil(() => failures == 1);
        // The one success is that of open(); the later request must not be reported as both.
        Assert.Equal((1, OnlineConnectionStatus.DISCONNECTED), (successes, manager.status));
        Assert.Empty(remoteConnections);
        if (section == ONLINE)
        {
            player.waitFor(() => player.table == null);
        }
        else
        {
            localGameGoesOn();
        }
    }

    /// <summary>
    /// What can't be understood ends the connection, and a new one can be opened at once. Odd
    /// control texts are borne, and the id stays the same.
    /// </summary>
    [Fact]
    public void nonsenseHarmsThatConnectionAtMost()
    {
        open();
        foreach ((string text, Action<string> send, bool endsIt) in new (string, Action<string>, bool)[]
        {
            ("garbage", peer.send, true),
            ("99999[]", peer.send, true),
            (string.Concat(Enumerable.Repeat("25[1:", 5000)), peer.send, true),
            ("34[secret", peer.sendUnnumbered, true),
            ("disconnect", peer.sendUnnumbered, true),
            ("rcv|2147483647", peer.sendUnnumbered, false),
            ("gap|-1", peer.sendUnnumbered, false),
            ("gap|x", peer.sendUnnumbered, false),
        })
        {
            int before = server;
            send(text);
            if (endsIt)
            {
                player.waitFor(() => manager.status == OnlineConnectionStatus.DISCONNECTED && peer.openConnections == 0);
                open();
            }
            int asked = answered().Count;
            // The count so far serves as the next number; one more answer shows that the
            // connection still works after the nonsense.
            ask(asked);
            player.waitFor(() => answered().Count > asked);
            // The id must change exactly when the text ends the connection. The message shows the
            // first five characters, so no text may be shorter; "gap|x" has just five.
            Assert.True(endsIt == (before != server), text[..5]);
        }
        Assert.DoesNotContain(log.lines, line => line.Contains("secret"));
        localGameGoesOn();
    }

    [Fact]
    public void whoReadsSlowlyNeverGetsAMixedText()
    {
        open();
        peer.reads = false;
        // About 240,000 characters in all, meant to be more than can be written while nobody
        // reads. The number at the end tells the texts apart.
        var texts = Enumerable.Range(0, 20).Select(i => $"1[{new string('7', 12000)}{i}]").ToList();
        texts.ForEach(text => player.get<ConnectionWriters>().sendMessage(text, server));
        // Set back to this in each frame, so that the peer's silence doesn't end the connection
        // first.
        long now = time.now;
        player.waitFor(() =>
        {
            // slow is not silent
            time.now = now;
            return log.lines.Any(line => line.Contains("reads too slowly"));
        });
        peer.reads = true;
        player.waitFor(() => said("1[").Count >= texts.Count);
        localGameGoesOn();
        // Whole, in order and none twice, although the writing got stuck on the way.
        Assert.Equal(texts, said("1["));
    }

    [Fact]
    public void nobodyNeedsAConnectionForever()
    {
        open();
        player.get<ActiveGame>().activeSection = ONLINE;
        // One millisecond more than the time asked for in connect(). The online section alone
        // keeps the connection now, and leaving it brings the goodbye.
        time.now += KEEP_SECONDS * 1000 + 1;
        localGameGoesOn();
        Assert.Equal((0, OnlineConnectionStatus.CONNECTED), (peer.goodbyes, manager.status));
        player.get<ActiveGame>().activeSection = "quick_game";
        player.waitFor(() => peer.goodbyes == 1 && peer.openConnections == 0);
        Assert.Equal(OnlineConnectionStatus.DISCONNECTED, manager.status);
    }

    /// <summary>The connection, where the player needs none.</summary>
    private void breakUnseen()
    {
        // The section is left as it is, so the break happens while no online menu is waiting for
        // the connection.
        open();
        peer.goAway();
        peer.breakWithin("1[0]");
        player.waitFor(() => manager.status == OnlineConnectionStatus.CONNECTING);
    }

    /// <summary>The peer, after it was asked whether it is there, and until the client has noticed.</summary>
    private void fallSilent()
    {
        // The peer falls silent only after a new question, so that this one stays unanswered. The
        // clock runs fast, as the client asks only after some time and also needs time to notice.
        int questions = peer.questions;
        clockRuns = true;
        player.waitFor(() => peer.questions > questions);
        peer.reads = peer.speaks = false;
        player.waitFor(() => manager.status == OnlineConnectionStatus.CONNECTING);
        clockRuns = false;
    }

    private void connect(bool silent = true) => manager.connect(silent, KEEP_SECONDS, () => successes++, () => failures++);

    private void pass(int frames) => player.waitFor(() => frames-- == 0);

    /// <summary>
    /// Adds 100 ms at each check on top of the usual frame, so 10 seconds take about 100 frames.
    /// For limits that are spread over several attempts, where a single jump would not do.
    /// </summary>
    private void passUntil(Func<bool> reached) => player.waitFor(() =>
    {
        time.now += 100;
        return reached();
    });

    /// <summary>Until the server knows the player and was asked for its tables.</summary>
    private void open()
    {
        // Counted before connecting, because the peer keeps the texts of earlier connections too.
        int asked = said("19[").Count;
        connect();
        player.waitFor(() => said("19[").Count > asked);
    }

    /// <summary>A message that the client answers, with its number.</summary>
    private void ask(int number) =>
        peer.send(player.get<Serializer>().encode(new StopGameMove { uuid = number, gameId = UNKNOWN_TABLE }));

    /// <summary>
    /// The numbers given to ask(), in the order in which the results came back.
    /// </summary>
    private List<int> answered() => [.. said("2[").Select(text => player.get<Serializer>().decode<ResultMessage>(text)!.forMessage)];

    /// <summary>
    /// The bracket belongs to the start: "1[" finds neither "19[" nor "21[".
    /// </summary>
    private List<string> said(string start) => [.. peer.received.Where(text => text.StartsWith(start))];

    /// <summary>The player makes a move and the table takes it.</summary>
    private void localGameGoesOn()
    {
        // The other player's moves and the table need time, so the clock runs fast for as long as
        // this takes.
        clockRuns = true;
        player.waitFor(player.play);
        CardStatus before = player.table!.status!;
        // A new status alone could be the client's own guess. Only when no speculated move is left
        // has the table taken it.
        player.waitFor(() => player.table.status != before && !player.table.speculatedMoves.hasMove());
        clockRuns = false;
        // Nothing that happened to the connection may have led the player away from his game.
        Assert.Equal("in_game", player.get<MenuManager>().activeMenu);
    }

    /// <summary>
    /// Texts of the toasts now in sight; inactive ones are passed over.
    /// </summary>
    private static List<string> toasts() => [.. EngineUtil.findInMenu("ui_messages").children.Where(toast => toast.activeSelf)
        .Select(toast => EngineUtil.findObject(toast, "text").get<Label>()!.text)];
}
