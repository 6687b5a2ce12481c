using engine;

namespace client;

/// <summary>What can be set whatever is played.</summary>
public class CoreSettingsItems(
    InQueue inQueue, AudioManager audioManager, CoreSettingsStorage coreSettings, UserInfoStorage userInfoStorage,
    BackgroundManager backgroundManager, OrientationManager orientationManager, UiMessages uiMessages,
    BuildSettings settings) : SettingsItems
{
    /// <summary>In the order of their stored numbers.</summary>
    private static readonly string[] ORIENTATIONS = ["auto", "portrait", "landscape"];

    public IEnumerable<SettingsItem> items =>
    [
        new ToggleItem("sound", "settings.sound", () => audioManager.sound, audioManager.setSound),
        new ToggleItem("music", "settings.music", () => audioManager.music, audioManager.setMusic),
        new SliderItem("volume", "settings.volume", () => audioManager.volume, audioManager.setVolume),
        new ButtonItem("language", "settings.language", "common.change", open("change_language"))
        {
            show = row => row.setText("current_language", Loc.currentLanguage()),
        },
        new ButtonItem("background", "settings.background", "common.change", open("change_background"))
        {
            show = row => EngineUtil.findObject(row, "current_background").get<Image>()!.sprite = Resources.texture(backgroundManager.room.icon),
        },
        new ComputerSkillItem(userInfoStorage, inQueue),
        new AnimalsItem(coreSettings, inQueue),
        new ChoiceItem("orientation", "settings.orientation", ORIENTATIONS,
            () => ORIENTATIONS[orientationManager.getRequestedOrientation()],
            value => orientationManager.saveRequestedOrientation(Array.IndexOf(ORIENTATIONS, value))) { textKeys = "common." },
        new FeedbackItem(userInfoStorage, settings, uiMessages),
    ];

    private Action open(string menu) => () => inQueue.post(GameMovesProcedureMessage.openMenu(menu));
}
