/*
 * Builds the review question under the root object "menu" and wires its two buttons; the answer
 * arrives later through the callbacks, after launch has returned.
 */
using engine;

namespace client;

/// <summary>Asks in the window and opens the program's store page in the browser.</summary>
public class RateMenu(BuildSettings settings, GameConfig edition) : ReviewFlow
{
    private const string NAME = "rate_menu";

    public void launch(Action rated, Action<string> failed)
    {
        SceneObject menu = Scene.findRoot("menu")!;
        // The open dialog is found by its name under the menu, so a second launch reports failure
        // instead of stacking another question on it.
        if (menu.find(NAME) != null)
        {
            failed("the question is still open");
            return;
        }
        SceneObject dialog = MenuMarkup.load(NAME, menu);
        dialog.setActive(true);
        dialog.setText("title", Loc.t("rate_menu.title"));
        dialog.setText("explanation", Loc.t("rate_menu.explanation", edition.name));
        dialog.setText("button_later", Loc.t("common.later"));
        dialog.setText("button_rate", Loc.t("common.rate"));
        EngineUtil.findObject(dialog, "button_later").onClick(dialog.destroy);
        EngineUtil.findObject(dialog, "button_rate").onClick(() =>
        {
            dialog.destroy();
            // Only a page that really opened counts as rated; otherwise the question is gone but
            // may be asked again.
            if (Links.open(settings.marketUrl))
            {
                rated();
            }
        });
    }
}
