/*
 * Offers the frames through PickerMenu, each button showing the player's current avatar inside its
 * frame. The base class handles locks and presses; frameService keeps the choice.
 */
using engine;

namespace client;

/// <summary>Every frame around the player's own picture.</summary>
public class ChangeFrameMenu(InQueue inQueue, FrameService frameService, AvatarService avatarService, UserInfoService userInfoService)
    : PickerMenu("change_frame", "settings.change_frame", inQueue, isOfProfile: true)
{
    protected override IEnumerable<(string, string[])> lists => [("frame_list", FrameService.ALL)];
    protected override string blueprint => "menu/items/frame_item";
    protected override string picture(string item) => "frames/" + item;
    protected override string current() => frameService.currentFrame();
    protected override LockedItemsService? lockOf(string item) => frameService.isFrameUnlocked(item) ? null : frameService.items;

    /// <summary>
    /// Runs for each button at every update. The buttons are built only once, so an avatar changed
    /// since then would otherwise still show the old picture.
    /// </summary>
    protected override void refresh(SceneObject button) =>
        EngineUtil.findObject(button, "avatar").get<Image>()!.sprite = userInfoService.findUserImageTexture(avatarService.currentAvatar());

    protected override void select(string item) => frameService.selectFrame(item);
}
