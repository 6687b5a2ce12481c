/*
 * Answers the requests about friends for a SamplePeer. take records who asked whom and who
 * accepted, and tells the people concerned; list turns these records into open requests and
 * friends, and adds the made-up ones. Both call meet first, under the lock on wishes, so that
 * everybody connected is in known before a uuid is looked up there.
 */
using core;

namespace tests;

/// <summary>
/// Friends in a room, in a tournament and away, and some who would like to be friends: everybody has these. Those who are
/// connected become friends of each other as they ask and accept.
/// </summary>
public class SampleFriends(SamplePeer peer)
{
    /// <summary>
    /// Leaves out ALL[2] and ALL[3], who appear as asking in meet. The objects are shared by all
    /// answers, and list sets their gameId anew each time.
    /// </summary>
    private static readonly FriendOnlineStatus[] MADE_UP =
    [
        new() { user = SamplePeople.ALL[0], isOnline = true, section = "multi" },
        new() { user = SamplePeople.ALL[1], isOnline = true, section = "tour", tournamentId = 1, tournamentDurationType = 1 },
        new() { user = SamplePeople.ALL[4], isOnline = true },
        .. SamplePeople.ALL[5..].Select(user => new FriendOnlineStatus { user = user }),
    ];

    /// <summary>Who asked whom, and whether he has accepted. A lock guards both.</summary>
    private readonly Dictionary<(string asking, string asked), bool> wishes = [];

    /// <summary>
    /// By uuid. Nobody is removed, so a friend who has disconnected can still be shown as away.
    /// </summary>
    private readonly Dictionary<string, ClientUser> known = [];

    public void addTo(Dictionary<int, Action<Message, int>> requests)
    {
        requests[MyFriendsStatusMsg.TYPE] = list;
        requests[FriendRequestMsg.TYPE] = take;
    }

    private void list(Message request, int commId)
    {
        var status = (MyFriendsStatusMsg)request;
        string own = status.clientId;
        lock (wishes)
        {
            meet(own);
            status.requests.requests = [.. wishes.Where(wish => !wish.Value && wish.Key.asked == own).Select(wish => known[wish.Key.asking])];
            // A wish counts for both sides once accepted, so the friend is whichever of the two
            // isn't the one who asks for the list.
            status.friends.friends =
            [
                .. wishes.Where(wish => wish.Value && (wish.Key.asking == own || wish.Key.asked == own))
                    .Select(wish => whereIs(known[wish.Key.asking == own ? wish.Key.asked : wish.Key.asking])),
                .. MADE_UP.Select(friend =>
                {
                    // Those with a section are shown in the peer's first room, the rest in none.
                    friend.gameId = friend.section.Length > 0 ? peer.room : -1;
                    return friend;
                }),
            ];
        }
        peer.send(status, commId);
    }

    /// <summary>Two of the made-up people have asked everybody who comes.</summary>
    private void meet(string uuid)
    {
        foreach (ClientUser user in SamplePeople.ALL[2..4])
        {
            known[user.uuid] = user;
            // TryAdd leaves a wish that has been accepted as it is; setting it would undo the
            // friendship with the next request.
            wishes.TryAdd((user.uuid, uuid), false);
        }
        foreach (ClientUser user in peer.people.Values)
        {
            known[user.uuid] = user;
        }
    }

    private FriendOnlineStatus whereIs(ClientUser user)
    {
        // One person may have several connections, or none when he is away.
        int[] connections = [.. peer.people.Where(person => person.Value.uuid == user.uuid).Select(person => person.Key)];
        // The -1 keeps Max from failing on an empty list and loses to any room: -1 and 3 give 3.
        int room = connections.Select(peer.roomOf).Append(-1).Max();
        return new FriendOnlineStatus { user = user, isOnline = connections.Length > 0, section = room >= 0 ? "multi" : "", gameId = room };
    }

    private void take(Message request, int commId)
    {
        var wish = (FriendRequestMsg)request;
        (string asking, string asked) pair = (wish.clientId1, wish.clientId2);
        lock (wishes)
        {
            meet(peer.user(commId).uuid);
            // Keeps every uuid in wishes findable in known, on which list relies.
            if (!known.ContainsKey(pair.asking) || !known.ContainsKey(pair.asked))
            {
                return;
            }
            switch (wish.action)
            {
                case FriendRequestMsg.ACTION_REQUEST:
                    // Asking again changes nothing, even after the answer was yes.
                    wishes.TryAdd(pair, false);
                    break;
                // Only the pair in the order in which it was asked can be accepted; any other case
                // ends without news to anybody.
                case FriendRequestMsg.ACTION_ACCEPT when wishes.ContainsKey(pair):
                    wishes[pair] = true;
                    break;
                default:
                    return;
            }
        }
        foreach ((int other, ClientUser user) in peer.people)
        {
            // A request is told to the one asked, an acceptance to both, on each of their
            // connections.
            if (user.uuid == pair.asked || (user.uuid == pair.asking && wish.action == FriendRequestMsg.ACTION_ACCEPT))
            {
                peer.send(new FriendRequestMsg { clientId1 = pair.asking, clientId2 = pair.asked, action = wish.action, result = "info" }, other);
            }
        }
    }
}
