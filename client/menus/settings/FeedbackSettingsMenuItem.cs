/*
 * Gives the feedback buttons a row in the settings; they are made in initializeOnce, which
 * therefore has to run before localize.
 */
namespace client;

public class FeedbackSettingsMenuItem(UserInfoStorage userInfoStorage, BuildSettings settings, UiMessages uiMessages)
    : SettingsMenuItem("feedback", "settings.feedback", "feedback")
{
    private FeedbackButtons buttons = null!;

    public override void localize()
    {
        base.localize();
        buttons.localize();
    }

    protected override void initializeOnce() => buttons = new FeedbackButtons(root, userInfoStorage, settings, uiMessages);
}
