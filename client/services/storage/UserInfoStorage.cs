/*
 * Keeps the player's identity, looks and the computer players' skill, each value in its own
 * CachedStorageItem. The constructor loads them and makes a uuid if the store has none. The
 * setters for avatar, frame and animal don't check whether the thing is unlocked; AvatarService,
 * FrameService and AnimalsService do that when asked for the current one.
 */
using core;

namespace client;

/// <summary>Who the player is.</summary>
public class UserInfoStorage
{
    private readonly CachedStorageItem<string> uuidItem;
    private readonly CachedStorageItem<string> avatarItem;
    private readonly CachedStorageItem<string> frameItem;
    private readonly CachedStorageItem<string> animalItem;
    private readonly CachedStorageItem<string> usernameItem;
    private readonly CachedStorageItem<bool> computerSkillAutoItem;
    private readonly CachedStorageItem<float> computerSkillItem;

    public UserInfoStorage(KeyValueStore store)
    {
        uuidItem = new(store, "user_uuid", "");
        // This default and the ones for frame and animal match the fallbacks in the unlock
        // services, so a new player starts with things that need no unlocking.
        avatarItem = new(store, "avatar", "default");
        frameItem = new(store, "frame", "1");
        animalItem = new(store, "animal", "");
        usernameItem = new(store, "user_name", "Player");
        computerSkillAutoItem = new(store, "computer_skill_auto", true);
        computerSkillItem = new(store, "computer_skill", 0.4f);
        if (uuidItem.value.Length == 0)
        {
            // Written through at once, so later starts find the same id. Its text form has
            // hyphens, on which publicUuid relies to cut off the first eight digits.
            uuidItem.value = Guid.NewGuid().ToString();
        }
    }

    public string uuid => uuidItem.value;

    /// <summary>For letters and counts; only game servers get the whole one.</summary>
    public string publicUuid => uuid.Split('-')[0];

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

    /// <summary>Without what would break a record that carries it.</summary>
    public string userName
    {
        get => usernameItem.value;
        set
        {
            // Trimming comes last, so a name made of nothing but removed characters and spaces
            // ends up empty and the old name stays.
            string clean = Escaping.removeNewLines(Escaping.withoutDelimiters(value)).Trim();
            usernameItem.value = clean.Length > 0 ? clean : usernameItem.value;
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
}
