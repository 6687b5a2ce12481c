using core;

namespace client;

/// <summary>Who the player is.</summary>
public class UserInfoStorage
{
    public const string FIRST_NAME = "Player";

    private readonly string supportMail;
    private readonly GameConfig edition;
    private readonly CachedStorageItem<string> uuidItem;
    private readonly CachedStorageItem<string> avatarItem;
    private readonly CachedStorageItem<string> frameItem;
    private readonly CachedStorageItem<string> animalItem;
    private readonly CachedStorageItem<string> usernameItem;
    private readonly CachedStorageItem<bool> computerSkillAutoItem;
    private readonly CachedStorageItem<float> computerSkillItem;

    public UserInfoStorage(KeyValueStore store, BuildSettings settings, GameConfig edition)
    {
        this.edition = edition;
        supportMail = settings.supportMail;
        uuidItem = new(store, "user_uuid", "", uuid => Guid.TryParseExact(uuid, "D", out _));
        avatarItem = new(store, "avatar", "default", isPlain);
        frameItem = new(store, "frame", "1", isPlain);
        animalItem = new(store, "animal", "", isPlain);
        usernameItem = new(store, "user_name", FIRST_NAME, name => name.Length > 0 && isPlain(name));
        computerSkillAutoItem = new(store, "computer_skill_auto", true);
        computerSkillItem = new(store, "computer_skill", 0.4f, skill => skill is >= 0 and <= 1);
        if (uuidItem.value.Length == 0)
        {
            uuidItem.value = Guid.NewGuid().ToString();
        }
    }

    /// <summary>Known to servers and to the players at the same table; events and mails carry the public one.</summary>
    public string uuid => uuidItem.value;

    /// <summary>From now on he is somebody else to all servers.</summary>
    public void renewUuid() => uuidItem.value = Guid.NewGuid().ToString();

    /// <summary>The first group of the private one.</summary>
    public string publicUUID => uuid[..uuid.IndexOf('-')];

    /// <summary>A mail to the makers that says which program wrote it. Null when the build names no address.</summary>
    public string? mailToLinkWithMeta => supportMail.Length == 0
        ? null
        : ($"mailto:{supportMail}?subject={edition.name}&body=%0D%0A %0D%0A"
            + $"version: {edition.version()}%0D%0Auser id: {publicUUID}").Replace(" ", "%20");

    public string avatar
    {
        get => avatarItem.value;
        set => avatarItem.value = value;
    }

    public string frame
    {
        get => frameItem.value;
        set => frameItem.value = value;
    }

    /// <summary>Empty for no pet.</summary>
    public string animal
    {
        get => animalItem.value;
        set => animalItem.value = value;
    }

    /// <summary>An empty one changes nothing.</summary>
    public string userName
    {
        get => usernameItem.value;
        set
        {
            string name = plain(value).Trim();
            usernameItem.value = name.Length > 0 ? name : usernameItem.value;
        }
    }

    /// <summary>Takes the name of an outside account, unless the player has chosen one here.</summary>
    public void adoptName(string name)
    {
        if (userName.Equals(FIRST_NAME, StringComparison.OrdinalIgnoreCase))
        {
            userName = name;
        }
    }

    public bool computerSkillAuto
    {
        get => computerSkillAutoItem.value;
        set => computerSkillAutoItem.value = value;
    }

    public float computerSkill
    {
        get => computerSkillItem.value;
        set => computerSkillItem.value = value;
    }

    private static bool isPlain(string text) => plain(text) == text;

    /// <summary>Without what would break a record that carries it.</summary>
    private static string plain(string text) => Escaping.withoutDelimiters(text);
}
