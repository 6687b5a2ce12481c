namespace client;

/// <summary>The account with which the player has signed in, and the way out of it. Gone while there is none.</summary>
public class SignOutItem(string name, Func<bool> isLoggedIn, Func<string> username, Action logout) : SettingsMenuItem(name, "settings.facebook", "button")
{
    public override void localize()
    {
        base.localize();
        setText("button", "common.logout");
    }

    public override void update()
    {
        root.setActive(isLoggedIn());
        root.setText("value", username());
    }

    protected override void initializeOnce() => onClick("button", () =>
    {
        logout();
        update();
    });
}
