using engine;

namespace client;

/// <summary>Every frame around the player's own picture.</summary>
public class ChangeFrameMenu(InQueue inQueue, FrameService frameService, AvatarService avatarService)
    : PickerMenu("change_frame", "change_frame_menu", "settings.change_frame", inQueue)
{
    private readonly InQueue inQueue = inQueue;

    protected override IEnumerable<(string, string[])> lists => [("frame_list", FrameService.ALL)];
    protected override string blueprint => "menu/items/frame_item";
    protected override string picture(string item) => "frames/" + item;
    protected override string current() => frameService.currentFrame();
    protected override LockedItemsService? lockOf(string item) => frameService.isFrameUnlocked(item) ? null : frameService.items;

    protected override void refresh(SceneObject button) =>
        EngineUtil.findObject(button, "avatar").get<Image>()!.sprite = Resources.texture("avatars/" + avatarService.currentAvatar());

    protected override void select(string item)
    {
        frameService.selectFrame(item);
        inQueue.post(GameMovesProcedureMessage.updateUserInfo());
    }

    protected override GameMovesProcedureMessage back() => GameMovesProcedureMessage.openMenu("profile");
}
