/*
 * Receives the friends messages of the server and turns them into notices, saved friends and the
 * contents of the friends menu. process decides at once whether a message belongs here and leaves
 * the work to the main thread executor, where tell handles requests and take handles the list of
 * friends.
 */
using core;

namespace client;

/// <summary>Hears of friends from the remote server, and tells the player and his menu.</summary>
public class FriendsController(
    FriendsMenu friendsMenu, FriendsManager friendsManager, InQueue inQueue, MainThreadExecutor mainThreadExecutor,
    UserConversionEvents userConversionEvents, ActiveGame activeGame) : ClientMessageProcessor
{
    private const int MANY_FRIENDS = 6;

    private static readonly Logger logger = new("FriendsController");

    public bool process(Message message, int commId)
    {
        // A commId of 0 or less is declined as well, even for a friends message, and false is
        // returned for it.
        if (commId <= 0 || message is not FriendsMsg)
        {
            return false;
        }
        mainThreadExecutor.executeFixedTick(() =>
        {
            switch (message)
            {
                // Has to stand before the general case, which swallows the other results.
                case FriendRequestMsg { result: "info" } news:
                    tell(news);
                    break;
                case FriendRequestMsg:
                    // the answer to an own request
                    break;
                case MyFriendsStatusMsg status:
                    take(status);
                    break;
                default:
                    logger.w($"Unprocessed type {message.type}");
                    break;
            }
        });
        // Returned without waiting for the queued work, so true means that the message is taken,
        // not that it has been handled.
        return true;
    }

    private void tell(FriendRequestMsg news)
    {
        if (news.action == FriendRequestMsg.ACTION_REQUEST)
        {
            // people ask each other at a table; who has left it since is found in the menu
            string? name = activeGame.clientModel?.users.Values.FirstOrDefault(user => user.uuid == news.clientId1)?.shortName();
            // Without a table, or when the asker isn't at it, name is null and the text without a
            // name is used.
            inQueue.post(new UiMessage(string.IsNullOrEmpty(name) ? Loc.t("friends.new_friend_request") : Loc.t("friends.request_from", name)));
        }
        else if (news.action == FriendRequestMsg.ACTION_ACCEPT)
        {
            inQueue.post(new UiMessage(Loc.t("friends.friend_request_accepted")));
            // The first id is the one who asked, the second the one who accepted, as FriendsMenu
            // fills them in. Both are saved without a check which of them is the player's own.
            friendsManager.saveFriend(news.clientId1);
            friendsManager.saveFriend(news.clientId2);
        }
    }

    private void take(MyFriendsStatusMsg status)
    {
        friendsMenu.load(status);
        friendsManager.saveAll(status.friends.friends.Select(friend => friend.user.uuid));
        // Seven friends are the first number to trigger this, and each further status with that
        // many triggers it again.
        if (status.friends.friends.Count > MANY_FRIENDS)
        {
            userConversionEvents.triggerEvent("player_with_friends");
        }
    }
}
