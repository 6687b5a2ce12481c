/*
 * Follows a signed-in player through a synchronisation with a server played by the test. answer
 * records each SyncMsg and replies by its number in the sequence, so the test can check both what
 * was sent and what the client made of the replies. Time moves only with the frames, 20 ms each,
 * and waitFor runs until a condition holds. The shared collection keeps these tests from running
 * in parallel with others that use the static Application.
 */
using client;
using core;
using crazyeights;
using engine;
using Xunit;

namespace tests;

/// <summary>A player who has signed in and plays on two machines.</summary>
[Collection("online")]
public sealed class AccountSyncTests : IDisposable
{
    private const int FRAME_MS = 20;
    private const int DAY_MS = 86400000;

    private readonly List<SyncMsg> received = [];
    private readonly MemoryStore store = new();
    private readonly FullPeer peer;
    private readonly OfflinePlayer player;

    public AccountSyncTests()
    {
        // The id has to be in the store before the player is created on it, since the first
        // message is expected to carry it.
        store.setString("apple_userid", "id-1");
        var time = new ManualTime();
        Application.frame.add(() => time.now += FRAME_MS);
        player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2, store, timer: time);
        var race = new RaceConfiguration { id = "spring", levels = [new RaceLevelInitialState()] };
        peer = new FullPeer(time)
        {
            answers = { [SyncMsg.TYPE] = answer, [RaceSyncMsg.TYPE] = _ => new RaceSyncMsg { raceConfiguration = race, currentScores = [40] } },
        };
        player.useServer(peer.port);
    }

    public void Dispose()
    {
        player.Dispose();
        peer.Dispose();
    }

    [Fact]
    public void whatWasUnlockedOnOneMachineIsUnlockedOnTheOther()
    {
        // Unlocked before the first message, so that the second one, sent when the server asks for
        // everything, has this item to report.
        player.get<FrameService>().items.unlock("5");
        player.post(new SyncMsg { localTrigger = true });
        // Frame 9 comes only with the second reply, so after this wait both received[0] and
        // received[1] exist.
        player.waitFor(() => player.get<FrameService>().isFrameUnlocked("9"));

        Assert.Equal("id-1", received[0].syncIdsMsg.appleId);
        UserItemMsg sent = Assert.Single(received[1].syncUserItemsMsg.clientItems);
        Assert.Equal(("frame", "5", true), (sent.itemType, sent.itemName, sent.expiresIn > 6L * DAY_MS));
        Assert.Equal(("Mia", "77"), (player.get<UserInfoStorage>().userName, store.getString("checksum_user_items")));

        // Race scores travel in a RaceSyncMsg of their own and may arrive later, hence a separate
        // wait.
        player.waitFor(() => player.get<RaceManager>().raceScores().scores is [{ score: 40 }, ..]);

        player.get<SyncMsgProcessor>().itemPurchased("frame", "9");
        player.waitFor(() => received.Count == 3);
        // The 77 was given out in the second reply; the client must have kept it and send it along
        // with the purchase.
        Assert.Equal(("9", 77), (received[2].syncUserItemsMsg.purchasedItem.itemName, received[2].syncUserItemsMsg.checksum));
    }

    /// <summary>The server first wants to know everything, and then tells what it knows.</summary>
    private SyncMsg? answer(Message message)
    {
        // Added before counting, so the first message is number 1. From the third on the reply is
        // null.
        received.Add((SyncMsg)message);
        return received.Count switch
        {
            1 => new SyncMsg { syncUserItemsMsg = { requestSync = true } },
            2 => new SyncMsg
            {
                syncIdsMsg = { updatedUser = { uuid = "x", name = "Mia", imageId = "avatar_2", frame = "2" } },
                syncUserItemsMsg = { clientId = "x", checksum = 77, itemsForUpdate = [new() { itemType = "frame", itemName = "9", expiresIn = DAY_MS }] },
            },
            _ => null,
        };
    }
}
