namespace client;

/// <summary>Who the player is to the others, and the way to the menu where he changes it.</summary>
public class ProfileSettingsMenuItem(UserInfoService userInfoService, UserInfoStorage userInfoStorage, Action press)
    : SettingsMenuItem("profile", "profile.title", "profile")
{
    public override void localize()
    {
        base.localize();
        setText("button", "common.change");
    }

    public override void update()
    {
        userInfoService.adjustOwnImage(find("current_profile_image"));
        root.setText("current_username", userInfoStorage.userName);
    }

    protected override void initializeOnce() => onClick("button", press);
}
