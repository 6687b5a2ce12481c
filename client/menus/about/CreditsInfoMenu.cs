/*
 * Fills the info dialog with rules, feedback buttons, version, player id and credits. initialize
 * must run first, because it loads the rules of the main game and creates the feedback buttons
 * that localize then labels. The language decides which credits are loaded, so they are set in
 * localize along with the other texts.
 */
using core;
using engine;

namespace client;

/// <summary>How the game is played, which program this is, who the player is for its makers, and what it is made of.</summary>
public class CreditsInfoMenu(
    InQueue inQueue, UserInfoStorage userInfoStorage, BuildSettings settings, GameConfig edition, TextResources texts,
    LanguageKeeper languageKeeper, CoinStatus coinStatus, UiMessages uiMessages) : Menu("credits_info", "credits_info_menu")
{
    private FeedbackButtons feedbackButtons = null!;
    private SceneObject rules = null!;

    public override void initialize()
    {
        base.initialize();
        onClick("button_close", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
        rules = MenuMarkup.load("menu/rules/" + edition.mainGame, find("rules"));
        feedbackButtons = new FeedbackButtons(find("buttons"), userInfoStorage, settings, uiMessages);
        coinStatus.initialize(root);
    }

    public override void localize()
    {
        setText("title", Loc.t("common.info"));
        feedbackButtons.localize();
        setText("rules_title", Loc.t("tutorial.title"));
        // The markup decides which rules there are: each child's name is the end of its text key,
        // so a new rule needs a text under "rules." and that name.
        foreach (SceneObject rule in rules.children)
        {
            rule.setText("text", Loc.t($"rules.{rule.name}"));
        }
        setText("main_text", $"{Loc.t("intro.copyright", edition.copyrightYear)}\n\n{Loc.labelled("common.version", edition.version())}\n"
            + Loc.labelled("common.player_id", userInfoStorage.publicUUID));
        // A language without a credits text gets an empty label.
        find("credits_text").get<RichLabel>()!.text = texts.load("languages/credits/" + languageKeeper.langStr()) ?? "";
    }

    /// <summary>
    /// Position 1 is the top, so each update scrolls back to the beginning.
    /// </summary>
    public override void update() => find("content_info").get<ScrollView>()!.verticalPosition = 1;
}
