/*
 * Lists the supported languages as buttons and marks the one in use. initialize and localize walk
 * the same LANGUAGES, so the scene needs a button "language_" plus the code for each. A press
 * posts two messages and changes nothing by itself.
 */
using engine;

namespace client;

public class ChangeLanguageMenu(InQueue inQueue, LanguageKeeper languageKeeper) : Menu("change_language", "change_language_menu")
{
    private const string CHOSEN = "green";
    private const string OTHER = "secondary";

    private static readonly string[] LANGUAGES = [.. LanguageKeeper.SUPPORTED_LANGUAGES.Select(language => language.code).Order()];

    public override void initialize()
    {
        base.initialize();
        onClick("button_back", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
        foreach (string language in LANGUAGES)
        {
            onClick("language_" + language, () =>
            {
                // The change is queued ahead of the way back, so that it comes first in the queue.
                inQueue.post(GameMovesProcedureMessage.changeLanguage(language));
                inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu());
            });
        }
    }

    public override void localize()
    {
        setText("title", Loc.t("settings.change_language"));
        foreach (string language in LANGUAGES)
        {
            setText("language_" + language, Loc.t("common." + language));
            // The mark is set along with the texts, so it moves to another language only when
            // localize runs again.
            find("language_" + language).get<Button>()!.style = language == languageKeeper.langStr() ? CHOSEN : OTHER;
        }
    }
}
