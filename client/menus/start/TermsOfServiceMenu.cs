/*
 * Shows the terms in the current language and holds the startup flow until the player agrees. The
 * agree button records the acceptance and then lets the flow proceed.
 */
using core;
using engine;

namespace client;

/// <summary>Before the first game the player reads the terms and agrees to them.</summary>
public class TermsOfServiceMenu(
    TermsOfServiceManager termsOfServiceManager, StartupFlow startupFlow, AudioManager audioManager, TextResources texts,
    LanguageKeeper languageKeeper)
    : Menu("terms_of_service", "terms_of_service_menu")
{
    private SoundButton soundButton = null!;

    public override bool? menuMusic => true;

    public override void initialize()
    {
        base.initialize();
        soundButton = new SoundButton(find("sound_button"), audioManager);
        onClick("button_agree", () =>
        {
            termsOfServiceManager.accept();
            startupFlow.proceed();
        });
    }

    /// <summary>
    /// Sound may have been switched elsewhere since the icon was last set, and the button does not
    /// listen for changes.
    /// </summary>
    protected override void opened(GameMovesProcedureMessage request) => soundButton.refresh();

    public override void localize()
    {
        setText("title", Loc.t("terms_of_service_menu.title"));
        setText("button_agree", Loc.t("common.agree"));
        // When no text is loaded the label is emptied, so that the terms of a former language
        // don't stay.
        find("privacy_policy_text").get<RichLabel>()!.text = texts.load("languages/terms/" + languageKeeper.langStr()) ?? "";
    }
}
