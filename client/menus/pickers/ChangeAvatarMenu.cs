namespace client;

public class ChangeAvatarMenu(InQueue inQueue, AvatarService avatarService)
    : PickerMenu("change_avatar", "change_avatar_menu", "settings.change_avatar", inQueue)
{
    private readonly InQueue inQueue = inQueue;

    protected override IEnumerable<(string, string[])> lists => [("avatar_list", Portraits.ALL)];

    protected override string picture(string item) => "avatars/" + item;
    protected override string current() => avatarService.currentAvatar();
    protected override LockedItemsService? lockOf(string item) =>
        avatarService.isAvatarUnlocked(item) ? null : avatarService.itemsOf(item);

    protected override void select(string item)
    {
        avatarService.selectAvatar(item);
        inQueue.post(GameMovesProcedureMessage.updateUserInfo());
    }

    protected override GameMovesProcedureMessage back() => GameMovesProcedureMessage.openMenu("profile");
}
