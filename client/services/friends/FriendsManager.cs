using core;

namespace client;

/// <summary>Whom the player has as friends, as far as the remote server has told. Main thread only.</summary>
public class FriendsManager
{
    private const char IDS = ',';

    private readonly CachedStorageItem<string> cachedFriends;
    private HashSet<string> cachedFriendList;

    public FriendsManager(KeyValueStore store)
    {
        cachedFriends = new(store, "friends_list", "");
        cachedFriendList = [.. cachedFriends.value.Split(IDS, StringSplitOptions.RemoveEmptyEntries)];
    }

    public bool isFriend(string clientId) => cachedFriendList.Contains(clientId);

    public void saveFriend(string clientId)
    {
        if (clientId.Length > 0 && !clientId.Contains(IDS) && cachedFriendList.Add(clientId))
        {
            cachedFriends.value = string.Join(IDS, cachedFriendList);
        }
    }

    /// <summary>The server's list is whole: whoever is missing there is a friend no more, and may be asked again.</summary>
    public void saveAll(IEnumerable<string> clientIds)
    {
        HashSet<string> friends = [.. clientIds.Where(id => id.Length > 0 && !id.Contains(IDS))];
        if (!friends.SetEquals(cachedFriendList))
        {
            cachedFriendList = friends;
            cachedFriends.value = string.Join(IDS, friends);
        }
    }
}
