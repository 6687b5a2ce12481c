/*
 * Exchanges profile, unlocked items and mission scores with the remote server. process moves the
 * work to the main thread: a local trigger sends ids and profile, while a server message goes to
 * take. The server may first request full lists, which take and missionsFound send; a message
 * without requests brings the updates to merge and the checksums to keep. What is sent to the
 * remote server from here passes through sendSyncToServer, which adds version and checksums.
 */
using core;

namespace client;

/// <summary>
/// Gives a player who has signed in the same profile, unlocked things and passed levels on all his machines, by way of the remote server.
/// </summary>
public class SyncMsgProcessor(
    OnlineConnectionManager onlineConnectionManager, ClientSender clientSender, MainThreadExecutor mainThreadExecutor, InQueue inQueue,
    FacebookService facebookService, AppleService appleService, UserInfoStorage userInfoStorage, PlayerProfile playerProfile,
    Unlocks unlocks, RaceManager raceManager, KeyValueStore store, GameConfig edition)
{
    private const int KEEP_CONNECTION_SECONDS = 15;

    /// <summary>
    /// Stays at -1 until take has stored a checksum from the server, and is sent like that.
    /// </summary>
    private readonly CachedStorageItem<long> itemsChecksum = new(store, "checksum_user_items", -1);
    private readonly CachedStorageItem<long> missionsChecksum = new(store, "checksum_missions", -1);

    /// <summary>A request of this program to begin, or what the server says. Any thread.</summary>
    public void process(SyncMsg msg) => mainThreadExecutor.executeFixedTick(msg.localTrigger ? sendProfile : () => take(msg));

    public void itemPurchased(string kind, string item) => sendSyncToServer(new SyncMsg
    {
        syncUserItemsMsg = { clientId = userInfoStorage.uuid, purchasedItem = unlocks.createItemMsg(kind, item) },
    });

    public void missionPassed(LocalMission mission, bool isSecondTry) => sendSyncToServer(new SyncMsg
    {
        syncMissionsMsg = { clientId = userInfoStorage.uuid, passedMission = mission.createMissionScoreMdg(isSecondTry) },
    });

    /// <summary>The server wants to know all that are passed.</summary>
    public void missionsFound(List<LocalMission> passed) => sendSyncToServer(new SyncMsg
    {
        syncMissionsMsg =
        {
            clientId = userInfoStorage.uuid, requestSync = true,
            clientMissions = [.. passed.Select(mission => mission.createMissionScoreMdg(isSecondTry: false))],
        },
    });

    private void sendProfile() => sendSyncToServer(new SyncMsg
    {
        syncIdsMsg =
        {
            clientId = userInfoStorage.uuid, facebookId = facebookService.facebookUserId, appleId = appleService.appleUserId,
            user = playerProfile.createClientUser(online: true),
        },
    });

    /// <summary>Without an account, or without a connection, there is nobody to tell.</summary>
    private void sendSyncToServer(SyncMsg msg)
    {
        // The message is dropped, not queued, when neither account is signed in.
        if (facebookService.isLoggedIn || appleService.isLoggedIn)
        {
            onlineConnectionManager.connect(silent: true, KEEP_CONNECTION_SECONDS, () =>
            {
                // Filled in once the connection stands, so the checksums are those stored at that
                // moment, not when the message was built.
                msg.version = edition.version();
                (msg.syncUserItemsMsg.checksum, msg.syncMissionsMsg.checksum) = (itemsChecksum.value, missionsChecksum.value);
                clientSender.sendMessage(msg, onlineConnectionManager.currentConnectedServerId);
            }, null);
        }
    }

    private void take(SyncMsg msg)
    {
        // A missing user, or one with an empty uuid, leaves the local profile alone.
        if (msg.syncIdsMsg.updatedUser is { uuid.Length: > 0 } user)
        {
            (userInfoStorage.avatar, userInfoStorage.frame, userInfoStorage.animal) = (user.imageId ?? "", user.frame ?? "", user.animal ?? "");
            // The userName setter ignores an empty text, so a missing name keeps the old one,
            // whereas a missing avatar, frame or animal is stored as empty.
            userInfoStorage.userName = user.name ?? "";
        }
        // the account may have better scores there
        raceManager.sendSync(silent: true);
        SyncUserItemsMsg items = msg.syncUserItemsMsg;
        SyncMissionsMsg missions = msg.syncMissionsMsg;
        if (items.requestSync)
        {
            sendSyncToServer(new SyncMsg { syncUserItemsMsg = { clientId = userInfoStorage.uuid, requestSync = true, clientItems = unlocks.findUnlockedItems() } });
        }
        if (missions.requestSync)
        {
            // Passed missions are asked of the local server; missionsFound sends such a list on to
            // the remote one.
            clientSender.sendMessage(new FindLocalMissionsMsg { requestMissionsForSync = true }, ClientSender.LOCAL_SERVER);
        }
        // While a full list is requested, updates and checksums in the same message are left out,
        // so the stored checksums don't change yet.
        if (items.requestSync || missions.requestSync)
        {
            return;
        }
        foreach (UserItemMsg item in items.itemsForUpdate)
        {
            // The time left is merged, not the date of unlocking, so the clocks of two machines
            // needn't agree. An item type without a lock is skipped.
            unlocks.lockOf(item.itemType, item.itemName)?.mergeItem(item.itemName, item.expiresIn);
        }
        foreach (MissionScoreMsg score in missions.missionsForUpdate)
        {
            clientSender.sendMessage(new MergeMissionScoreMsg { missionScore = score }, ClientSender.LOCAL_SERVER);
        }
        // An empty clientId means that this part of the message was not filled in; its checksum
        // must not replace the stored one. The missions below follow the same rule.
        if (items.clientId.Length > 0)
        {
            itemsChecksum.value = items.checksum;
        }
        if (missions.clientId.Length > 0)
        {
            missionsChecksum.value = missions.checksum;
        }
        inQueue.post(GameMovesProcedureMessage.updateUserInfo());
    }
}
