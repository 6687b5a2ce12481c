/*
 * Spoils one request per menu step, so that it is never answered, answered late, refused, frozen
 * or cut off, and then checks that a local game started afterwards runs undisturbed. The peer asks
 * the hook peer.fault about incoming messages; answer() does the damage there and counts the
 * requests, and the test waits for that count. Client and peer share a manual clock that moves by
 * frameMs in each frame. The test keeps it slow until the request has arrived, then fast until the
 * client gives up, and slow again before the next step.
 */
using System.Collections.Concurrent;
using client;
using core;
using crazyeights;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>
/// Something goes wrong at every step of the menus that need a server. The player loses patience and plays against the computer:
/// nothing may disturb him there.
/// </summary>
[Collection("online")]
public sealed class FaultyNetworkTests : IDisposable
{
    /// <summary>
    /// The most that a duel step may take from the player, see the coin check at the end of each
    /// step.
    /// </summary>
    private const int ENTRY_COINS = 10;
    /// <summary>
    /// Slow enough that no patience runs out before the request has reached the peer.
    /// </summary>
    private const int ANSWERING_FRAME_MS = 2;

    /// <summary>All patience ends within a few hundred frames.</summary>
    private const int WAITING_FRAME_MS = 50;

    /// <summary>What is asked in which menu, and the button that asks for it.</summary>
    private static readonly (string section, string menu, string holder, int request, string button)[] STEPS =
    [
        ("multiplayer", "multiplayer", "multiplayer_menu", UserInfoServerMsg.TYPE, ""),
        ("multiplayer", "multiplayer", "multiplayer_menu", FindGamesSrvMsg.TYPE, ""),
        ("multiplayer", "multiplayer", "multiplayer_menu", JoinMove.TYPE, ""),
        ("multiplayer", "multiplayer", "multiplayer_menu", SeatOnPlaceMove.TYPE, "seat_button"),
        ("with_friends", "with_friends_menu", "with_friends_menu", CreateGameSrvMsg.TYPE, "button_create_crazy_eights"),
        ("with_friends", "with_friends_menu", "with_friends_menu", JoinMove.TYPE, "button_create_crazy_eights"),
        ("tournament", "tournaments", "tournaments_menu", FindTournamentsMsg.TYPE, ""),
        ("tournament", "tournaments", "tournaments_menu", JoinGameForMissionMsg.TYPE, "button_play"),
        ("duel", "duel", "duel_menu", FindDuelClubsMsg.TYPE, ""),
        ("duel", "duel", "duel_menu", JoinClubDuelMsg.TYPE, "button_play"),
        ("intro", "friends", "friends_menu", MyFriendsStatusMsg.TYPE, ""),
        ("intro", "friends", "friends_menu", FriendRequestMsg.TYPE, "button_accept"),
        ("race", "race_road", "race_road_menu", RaceSyncMsg.TYPE, "refresh_button"),
    ];

    private readonly SamplePeer peer;
    private readonly OfflinePlayer player;
    /// <summary>
    /// Requests held back under LATE, until the local game runs. The hook may be called on another
    /// thread than the test, hence the concurrent queue.
    /// </summary>
    private readonly ConcurrentQueue<(Message request, int user)> late = [];
    private int frameMs = ANSWERING_FRAME_MS;

    public FaultyNetworkTests()
    {
        var time = new ManualTime();
        // Reads the field in every frame, so a new frameMs counts from the next frame on.
        Application.frame.add(() => time.now += frameMs);
        player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2, timer: time);
        // after the player, whose speed is its own from the start
        peer = new SamplePeer(hasGuests: false, clock: time);
        // Otherwise the daily coins would lie over the start screen.
        player.get<DailyFreeCoinsChecker>().rewardClaimed();
        player.useServer(peer.port);
    }

    public void Dispose()
    {
        player.Dispose();
        peer.Dispose();
    }

    /// <summary>
    /// NEVER swallows the request in question, and FROZEN swallows everything that comes after it
    /// as well. BROKEN cuts the connection at the first request but still lets the peer handle it.
    /// </summary>
    public enum Fault { NEVER, LATE, REFUSED, FROZEN, BROKEN }

    /// <summary>
    /// One player and one peer go through all steps in a row, so whatever a step changes must be
    /// put back before the next one begins.
    /// </summary>
    [Theory]
    [InlineData(Fault.NEVER)]
    [InlineData(Fault.LATE)]
    [InlineData(Fault.REFUSED)]
    [InlineData(Fault.FROZEN)]
    [InlineData(Fault.BROKEN)]
    public void whoGoesOnToAnotherGameIsLeftInPeace(Fault fault)
    {
        foreach ((string section, string menuName, string holder, int request, string button) in STEPS)
        {
            string step = $"{menuName} {request}";
            // From the second step on, the local game of the step before is still running and has
            // to end first.
            player.post(GameMovesProcedureMessage.exitGame());
            player.waitFor(() => menu("intro").activeSelf);
            int coins = player.get<CoinManager>().numCoins();
            int asked = 0;
            // Until the request arrives the other messages pass, or the client would not even get
            // as far as asking. Under FROZEN the request raises asked to 1, and from then on every
            // type is swallowed.
            peer.fault = (message, user) => (message.type == request || (fault == Fault.FROZEN && asked > 0)) && answer(fault, message, user, ref asked);

            player.get<ActiveGame>().activeSection = section;
            player.open(menuName);
            // Where no button is named, opening the menu is enough to ask.
            bool isPressed = button.Length == 0;
            player.waitFor(() =>
            {
                // before, the sign of the connection covers the menu; a race is asked for over a connection of its own
                bool isReady = player.get<ActiveGame>().activeServerId > 0 || section == "race";
                // Tried again in each frame until the button can be pressed, and never after that,
                // so it is clicked once.
                isPressed = isPressed || (isReady && tryPress(menu(holder), button));
                return Volatile.Read(ref asked) > 0;
            });
            // Now 200 frames are 10 seconds instead of 0.4.
            frameMs = WAITING_FRAME_MS;
            // The client has to give up or recover by itself, as the fault is still in place.
            player.waitFor(() => !menu("global_spinner").activeSelf);

            player.get<MultiplayerUtil>().disconnect();
            player.open("intro");
            player.post(new SinglePlayerConnectProcedureMessage(CrazyEightsModelConfig.TYPE, CrazyEightsModelConfig.TYPE));
            player.waitFor(() => player.table is { isOffline: true } table && table.ownSeatOnPlace() >= 0 && menu("in_game_menu").activeSelf);
            // Taken away before the held requests are replayed, so that the hook can't put them
            // back into the queue.
            peer.fault = null;
            while (late.TryDequeue(out (Message request, int user) held))
            {
                peer.processMessage(held.request, held.user);
            }
            int frames = 0;
            // Some five seconds on the clock, in which a late answer or a timer could still do
            // harm.
            player.waitFor(() => ++frames > 100);
            Assert.True(menu("in_game_menu").activeSelf && player.table!.isOffline, step);
            Assert.False(menu("global_spinner").activeSelf, step);
            // With 500 coins before, a duel joined under BROKEN may leave 490 to 500, because the
            // peer still handles the join after the cut. In all other cases exactly 500 must be
            // left.
            Assert.InRange(player.get<CoinManager>().numCoins(), coins - (request == JoinClubDuelMsg.TYPE && fault == Fault.BROKEN ? ENTRY_COINS : 0), coins);
            frameMs = ANSWERING_FRAME_MS;
        }
    }

    /// <summary>
    /// The clock stays slow here, so the sign vanishes because the player leaves and not because
    /// the patience ends.
    /// </summary>
    [Theory]
    [InlineData("multiplayer", "multiplayer", FindGamesSrvMsg.TYPE, "spinner.loading_rooms")]
    [InlineData("duel", "duel", FindDuelClubsMsg.TYPE, "spinner.loading_clubs")]
    [InlineData("intro", "friends", MyFriendsStatusMsg.TYPE, "spinner.loading_friends")]
    public void whoGoesHomeWaitsNoMore(string section, string menuName, int request, string sign)
    {
        player.post(GameMovesProcedureMessage.exitGame());
        player.waitFor(() => menu("intro").activeSelf);
        peer.fault = (message, _) => message.type == request;
        player.get<ActiveGame>().activeSection = section;
        player.open(menuName);
        SceneObject spinner = menu("global_spinner");
        // Makes sure that the sign was really there with the right text, or the last check would
        // prove nothing.
        player.waitFor(() => spinner.activeSelf && spinner.getBelow<Label>()!.text == Loc.t(sign));
        player.open("intro");
        int frames = 0;
        player.waitFor(() => ++frames > 5);
        Assert.False(spinner.activeSelf);
    }

    /// <summary>True when the peer shall not answer itself.</summary>
    private bool answer(Fault fault, Message message, int user, ref int asked)
    {
        // The increment returns the new count, so just one caller gets 1 even when requests arrive
        // at the same time.
        bool isFirst = Interlocked.Increment(ref asked) == 1;
        switch (fault)
        {
            case Fault.LATE:
                late.Enqueue((message, user));
                return true;
            case Fault.REFUSED:
                peer.send(new ResultMessage(ResultCode.ACCESS_DENIED, message.uuid), user);
                return true;
            case Fault.BROKEN:
                // A request repeated over the next connection is answered as usual.
                if (isFirst)
                {
                    peer.cut();
                }
                return false;
            default:
                return true;
        }
    }

    /// <summary>
    /// False for a button that is missing, hidden or disabled, so that the caller can try again in
    /// the next frame.
    /// </summary>
    private static bool tryPress(SceneObject holder, string name)
    {
        if (holder.find(name) is not { activeInHierarchy: true } button || !button.get<Button>()!.interactable)
        {
            return false;
        }
        button.get<Button>()!.clicked.invoke();
        return true;
    }
}
