/*
 * Supplies PickerMenu with the avatars, their pictures and locks, and passes an unlocked choice on
 * to avatarService.
 */
namespace client;

public class ChangeAvatarMenu(InQueue inQueue, AvatarService avatarService)
    : PickerMenu("change_avatar", "settings.change_avatar", inQueue, isOfProfile: true)
{
    protected override IEnumerable<(string, string[])> lists => [("avatar_list", AvatarService.ALL)];

    protected override string picture(string item) => "avatars/" + item;
    protected override string current() => avatarService.currentAvatar();
    /// <summary>
    /// Unlike pets or frames, the lock is looked up for the single avatar, so prices may differ
    /// within the list.
    /// </summary>
    protected override LockedItemsService? lockOf(string item) =>
        avatarService.isAvatarUnlocked(item) ? null : avatarService.itemsOf(item);

    protected override void select(string item) => avatarService.selectAvatar(item);
}
