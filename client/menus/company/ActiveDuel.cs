using core;

namespace client;

/// <summary>The duel that the player has entered last.</summary>
public class ActiveDuel(KeyValueStore store, Serializer serializer)
{
    private readonly CachedStorageItem<string> stored = new(store, "duel_users", "");

    public DuelClub? club { get; set; }

    /// <summary>By their places in the duel, as far as they are found. A program that was killed finds their faces and names again.</summary>
    public IReadOnlyList<ClientUser> users
    {
        get => field ??= load();
        set
        {
            field = value;
            List<ClientUser> seen = [.. value.Select(user => new ClientUser { name = user.name, imageId = user.imageId, frame = user.frame })];
            stored.setWithoutHurry(serializer.encode(new MatchedUsersDuelMsg { users = seen }));
        }
    }

    private List<ClientUser> load()
    {
        try
        {
            return stored.value.Length > 0 ? serializer.decodeStored<MatchedUsersDuelMsg>(stored.value).users : [];
        }
        catch (FormatException)
        {
            // then the result has no names
            return [];
        }
    }
}
