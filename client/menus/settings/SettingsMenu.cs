/*
 * Runs the settings dialog by passing each step on to its rows, which are created once in the
 * order they are supplied and then localized, refreshed and closed together.
 */
using engine;

namespace client;

public class SettingsMenu(InQueue inQueue, CoreSettingsItems rows) : Menu("settings", "settings_menu")
{
    private readonly List<SettingsMenuItem> items = [.. rows.items];

    public override void initialize()
    {
        base.initialize();
        onClick("button_back", close);
        SceneObject list = find("settings_list");
        items.ForEach(item => item.initialize(list));
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        find("settings_list_view").get<ScrollView>()!.verticalPosition = 1;
        update();
    }

    public override void localize()
    {
        setText("title", Loc.t("settings.title"));
        items.ForEach(item => item.localize());
    }

    public override void update()
    {
        items.ForEach(item => item.update());
        // Comes after the rows are refreshed, because a row can hide itself, as SignOutItem does
        // without an account.
        fitDialog("settings_list", mostUpright: 1560, mostLying: 940);
    }

    private void close()
    {
        items.ForEach(item => item.onCloseMenu());
        inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu());
    }
}
