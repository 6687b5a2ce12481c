/*
 * Carries out server messages by their type and reports with true that a message was taken, with
 * false that it is still open. Most are passed straight to the object in charge, while a newly
 * created table is answered at once with a move to join it, on the connection it came from. Gifts
 * from an admin and answers about deleting the account are handed to the main thread executor
 * instead of being done in the call.
 */
using core;

namespace client;

/// <summary>Does what servers ask for or answer outside of any table.</summary>
public class ServerMsgController(
    ServerGameInfos serverGameInfos, ReconnectTokenServerMsgProcessor reconnectTokens, ClientSender sender,
    CardSettingsStorage cardSettingsStorage, InQueue inQueue, TimedItems timedItems, CoinManager coinManager,
    ShieldService shieldService, MainThreadExecutor mainThreadExecutor, SyncMsgProcessor accountSync, DeleteAccountMenu deleteAccountMenu,
    KeptSeat keptSeat, Analytics analytics)
{
    private const string COIN = "coin";

    public bool process(ServerMsg msg, int commId)
    {
        switch (msg)
        {
            case CreateGameSrvMsg created:
                join(created, commId);
                return true;
            case FindGamesSrvMsg list:
                serverGameInfos.processFindGames(list, commId);
                return true;
            // The guard itself does the asking: a token that keptSeat reports as answered ends
            // here, and only the others go on to reconnectTokens.
            case ReconnectTokenServerMsg token when keptSeat.isAnswered(token, commId):
                return true;
            case ReconnectTokenServerMsg token:
                reconnectTokens.process(token, commId);
                return true;
            case AdminNotificationSrvMsg notice:
                inQueue.post(new UiMessage(notice.message));
                return true;
            case AdminGrantItemsSrvMsg present:
                // True is returned for the message, whatever the grant comes to later; an unknown
                // item name isn't reported back.
                mainThreadExecutor.executeFixedTick(() => grant(present.item, present.count));
                return true;
            case SyncMsg sync:
                accountSync.process(sync);
                return true;
            case DeleteAccountMsg answer:
                mainThreadExecutor.executeFixedTick(() => deleteAccountMenu.answered(answer));
                return true;
            default:
                return false;
        }
    }

    /// <summary>Who asked for a table wants to be at it.</summary>
    private void join(CreateGameSrvMsg created, int commId) => sender.sendMessage(new JoinMove
    {
        gameId = created.gameId, gameName = created.gameName, gameType = created.gameType, code = created.code,
        settings = cardSettingsStorage.storedCardSettings(created.gameType ?? ""),
    }, commId);

    /// <summary>
    /// Coins are told apart by name, anything else is looked up among the timed items by id. With
    /// "coin" and 50, the balance is granted 50, analytics logs 50 and the player reads a text with
    /// 50. A name that fits neither changes nothing and shows nothing.
    /// </summary>
    private void grant(string name, int count)
    {
        string text;
        if (name == COIN)
        {
            coinManager.grant(count);
            analytics.logCoinsEarned("admin_grant", count, null);
            text = Loc.t("message.coins_granted", count);
        }
        else if (timedItems.all.FirstOrDefault(item => item.id == name) is { } item)
        {
            item.grant(count);
            // Comes after the grant, so that the check already sees the item's new state.
            shieldService.check();
            text = Loc.t("message.items_granted", count, item.descriptiveName);
        }
        else
        {
            return;
        }
        // A count of zero or less is still passed to the grant above; only the message to the
        // player is left out.
        if (count > 0)
        {
            inQueue.post(new UiMessage(text));
        }
    }
}
