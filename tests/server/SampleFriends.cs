using core;

namespace tests;

/// <summary>Friends in a room, in a tournament and away, and some who would like to be friends.</summary>
public class SampleFriends(SamplePeer peer)
{
    private readonly List<ClientUser> asking = [.. SamplePeople.ALL[2..4]];
    private readonly List<ClientUser> accepted = [];

    public void addTo(Dictionary<int, Action<Message, int>> requests)
    {
        requests[MyFriendsStatusMsg.TYPE] = list;
        requests[FriendRequestMsg.TYPE] = answer;
    }

    private void list(Message request, int commId)
    {
        var status = (MyFriendsStatusMsg)request;
        lock (asking)
        {
            status.requests.requests = [.. asking];
            status.friends.friends =
            [
                new FriendOnlineStatus { user = SamplePeople.ALL[0], isOnline = true, section = "multi", gameId = peer.room },
                new FriendOnlineStatus
                {
                    user = SamplePeople.ALL[1], isOnline = true, section = "tour", gameId = peer.room, tournamentId = 1, tournamentDurationType = 1,
                },
                new FriendOnlineStatus { user = SamplePeople.ALL[4], isOnline = true },
                .. SamplePeople.ALL[5..].Concat(accepted).Select(user => new FriendOnlineStatus { user = user }),
            ];
        }
        peer.send(status, commId);
    }

    /// <summary>Everybody who is asked says yes.</summary>
    private void answer(Message request, int commId)
    {
        var wish = (FriendRequestMsg)request;
        lock (asking)
        {
            accepted.AddRange(asking.Where(user => user.uuid == wish.clientId1));
            asking.RemoveAll(user => user.uuid == wish.clientId1);
        }
        peer.send(new FriendRequestMsg { clientId1 = wish.clientId1, clientId2 = wish.clientId2, action = "acc", result = "info" }, commId);
    }
}
