using core;

namespace client;

/// <summary>Whom the player has as friends, as far as the remote server has told. Main thread only.</summary>
public class FriendsManager
{
    private const char IDS = ',';

    private readonly CachedStorageItem<string> cachedFriends;
    private readonly HashSet<string> cachedFriendList;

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
}
