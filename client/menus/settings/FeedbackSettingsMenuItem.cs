using engine;

namespace client;

/// <summary>A letter to the makers and a review in the store, as far as the build names addresses for them.</summary>
public class FeedbackSettingsMenuItem(UserInfoStorage userInfoStorage, BuildSettings settings, UiMessages uiMessages)
    : SettingsMenuItem("feedback", "settings.feedback", "feedback")
{
    private const string CONTACT = "button_contact";
    private const string RATE = "button_rate";

    public override void localize()
    {
        base.localize();
        setText(CONTACT, "common.contact");
        setText(RATE, "common.rate");
    }

    protected override void initializeOnce()
    {
        string? letter = userInfoStorage.mailToLinkWithMeta;
        find(CONTACT).setActive(letter != null);
        find(RATE).setActive(settings.marketUrl.Length > 0);
        root.setActive(letter != null || settings.marketUrl.Length > 0);
        onClick(RATE, () => Links.open(settings.marketUrl));
        onClick(CONTACT, () =>
        {
            if (!Links.open(letter!))
            {
                uiMessages.show(Loc.t("message.no_mail_program", settings.supportMail));
            }
        });
    }
}
