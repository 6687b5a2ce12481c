using engine;

namespace client;

/// <summary>A letter to the makers and a review in the store, as far as the build names addresses for them.</summary>
public class FeedbackButtons
{
    private const string CONTACT = "button_contact";
    private const string RATE = "button_rate";

    private readonly SceneObject holder;

    /// <param name="holder">Gone when there is neither.</param>
    public FeedbackButtons(SceneObject holder, UserInfoStorage userInfoStorage, BuildSettings settings, UiMessages uiMessages)
    {
        this.holder = holder;
        SceneObject contact = EngineUtil.findObject(holder, CONTACT);
        SceneObject rate = EngineUtil.findObject(holder, RATE);
        contact.setActive(userInfoStorage.mailToLinkWithMeta != null);
        rate.setActive(settings.marketUrl.Length > 0);
        holder.setActive(contact.activeSelf || rate.activeSelf);
        rate.onClick(() => Links.open(settings.marketUrl));
        contact.onClick(() =>
        {
            if (!Links.open(userInfoStorage.mailToLinkWithMeta!))
            {
                uiMessages.show(Loc.t("message.no_mail_program", settings.supportMail));
            }
        });
    }

    public void localize()
    {
        holder.setText(CONTACT, Loc.t("common.contact"));
        holder.setText(RATE, Loc.t("common.rate"));
    }
}
