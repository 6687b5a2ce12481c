/*
 * Puts together the rows of the settings menu, giving each the functions with which it reads and
 * writes its value. The rows thus hold no settings of their own: they go through the managers,
 * services and storages passed in here. Games add their rows in two places, looks before the
 * computer skill and rules after it. Rows that open another menu do so by a message in inQueue.
 */
namespace client;

/// <summary>All rows from top to bottom: what can be set whatever is played, and between it what the game adds.</summary>
public class CoreSettingsItems(
    InQueue inQueue, AudioManager audioManager, CoreSettingsStorage coreSettings, UserInfoStorage userInfoStorage,
    UserInfoService userInfoService, BackgroundManager backgroundManager, OrientationManager orientationManager, UiMessages uiMessages,
    BuildSettings settings, Tutorial tutorial, OnlineConnectionManager onlineConnectionManager, FacebookService facebookService,
    AppleService appleService, IEnumerable<GameSettingsItems> games, PlayableGame mainGame)
{
    /// <summary>In the order of their stored numbers.</summary>
    private static readonly string[] ORIENTATIONS = ["auto", "portrait", "landscape"];

    /// <summary>
    /// Each read builds new row objects and checks the conditions again, so a caller that wants to
    /// keep using the same rows must hold on to them. A condition that fails adds an empty array
    /// and leaves no gap. The orientation is stored as an index into ORIENTATIONS: "portrait" is
    /// saved as 1, and a stored 2 is shown as "landscape". Reordering that array would change the
    /// meaning of stored values.
    /// </summary>
    public IEnumerable<SettingsMenuItem> items =>
    [
        new ToggleItem("sound", "settings.sound", () => audioManager.sound, audioManager.setSound),
        new ToggleItem("music", "settings.music", () => audioManager.music, audioManager.setMusic),
        new SliderItem("volume", "settings.volume", () => audioManager.volume, audioManager.setVolume),
        new ButtonItem("language", "settings.language", open("change_language")) { value = Loc.currentLanguage },
        new ProfileSettingsMenuItem(userInfoService, userInfoStorage, open("profile")),
        new SignOutItem("facebook", () => facebookService.isLoggedIn, () => facebookService.username, facebookService.logout),
        new SignOutItem("apple", () => appleService.isLoggedIn, () => appleService.appleUsername, appleService.logout),
        new ButtonItem("background", "settings.background", open("change_background")) { picture = () => backgroundManager.room.icon },
        .. games.SelectMany(game => game.looks),
        .. mainGame.hasOpponents ? [new ComputerSkillSettingsMenuItem(userInfoStorage, inQueue)] : Array.Empty<SettingsMenuItem>(),
        .. games.SelectMany(game => game.rules),
        .. mainGame.hasOpponents ? [new AnimalsSettingsMenuItem(coreSettings, inQueue)] : Array.Empty<SettingsMenuItem>(),
        new ChoiceItem("orientation", "settings.orientation", ORIENTATIONS,
            () => ORIENTATIONS[orientationManager.getRequestedOrientation()],
            value => orientationManager.saveRequestedOrientation(Array.IndexOf(ORIENTATIONS, value))) { textKeys = "common." },
        .. tutorial.available() ? [new ButtonItem("tutorial", "tutorial.title", restartTutorial) { buttonKey = "common.start" }] : Array.Empty<SettingsMenuItem>(),
        .. onlineConnectionManager.isConfigured
            ? [new ButtonItem("delete_account", "delete_account_menu.title", open("delete_account")) { buttonKey = "common.delete" }]
            : Array.Empty<SettingsMenuItem>(),
        new FeedbackSettingsMenuItem(userInfoStorage, settings, uiMessages),
    ];

    private void restartTutorial()
    {
        // The reset comes before the message that opens the tutorial, so it is done by the time
        // that message is handled.
        tutorial.reset();
        open("tutorial")();
    }

    /// <summary>
    /// Only makes the action and posts nothing yet. Rows keep it for a later press, while
    /// restartTutorial calls it on the spot with the second pair of brackets.
    /// </summary>
    private Action open(string menu) => () => inQueue.post(GameMovesProcedureMessage.openMenu(menu));
}
