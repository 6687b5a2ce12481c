/*
 * Decides which avatars the player may use and keeps the chosen one in UserInfoStorage. Ordinary
 * and super avatars have separate LockedItemsService instances, with their own periods and prices
 * but the same key prefix.
 */
using core;

namespace client;

public class AvatarService(Timer timer, KeyValueStore store, UserInfoStorage userInfoStorage)
{
    private const string DEFAULT = "default";
    /// <summary>
    /// Ten days, against five for super avatars, until updatePricing brings other durations.
    /// </summary>
    private const long PERIOD_MS = 864000000;
    private const long SUPER_PERIOD_MS = 432000000;
    private const string KEY = "avatar_unlocked_";

    /// <summary>In the order in which they are offered: the strongest ones last.</summary>
    public static readonly string[] ALL =
        [.. numbered("avatar_", 1, 25), .. numbered("character_", 1, 9), .. numbered("character_", 13, 21), .. numbered("character_", 10, 12)];

    private readonly LockedItemsService normal = new(timer, store, PERIOD_MS, KEY);
    private readonly LockedItemsService super = new(timer, store, SUPER_PERIOD_MS, KEY);

    /// <summary>
    /// Ask through here, as both instances read the same stored moment but judge it differently:
    /// unlocked six days ago, an avatar has four days left in normal and has expired in super.
    /// </summary>
    public LockedItemsService itemsOf(string avatar) => ComputerPlayer.isSuperAvatar(avatar) ? super : normal;

    public bool isAvatarUnlocked(string avatar) =>
        avatar == DEFAULT || avatar.StartsWith("avatar") || avatar.StartsWith(FacebookService.PICTURE) || itemsOf(avatar).isUnlocked(avatar);

    /// <summary>One that has expired gives way to the default.</summary>
    public string currentAvatar()
    {
        if (!isAvatarUnlocked(userInfoStorage.avatar))
        {
            userInfoStorage.avatar = DEFAULT;
        }
        return userInfoStorage.avatar;
    }

    public void updatePricing(PricingManager pricing)
    {
        normal.updatePricing(pricing.find<UnlockItemPricing>("avatar"));
        super.updatePricing(pricing.find<UnlockItemPricing>("super_avatar"));
    }

    public void selectAvatar(string avatar) => userInfoStorage.avatar = avatar;

    /// <summary>
    /// Both ends are included: 10 and 12 give a range of three numbers, 10, 11 and 12.
    /// </summary>
    private static IEnumerable<string> numbered(string name, int first, int last) =>
        Enumerable.Range(first, last - first + 1).Select(number => name + number);
}
