/*
 * Puts the review question on the menu, naming the program by the application's product name, and
 * returns at once; the buttons' handlers finish the job.
 */
using engine;

namespace client;

/// <summary>Asks in the window and opens the program's store page in the browser.</summary>
public class ReviewDialog(BuildSettings settings) : ReviewFlow
{
    private const string NAME = "review_dialog";

    public void launch(Action rated, Action<string> failed)
    {
        SceneObject menu = Scene.findRoot("menu")!;
        // One question at a time: destroying the dialog, as both buttons do, is what lets a later
        // launch through.
        if (menu.find(NAME) != null)
        {
            failed("the question is still open");
            return;
        }
        SceneObject dialog = MenuMarkup.load(NAME, menu);
        dialog.setActive(true);
        EngineUtil.findObject(dialog, "title").get<Label>()!.text = Loc.t("common.rate");
        EngineUtil.findObject(dialog, "question").get<Label>()!.text = Loc.t("rate_menu.explanation", Application.productName);
        EngineUtil.findObject(dialog, "button_rate").getBelow<Label>()!.text = Loc.t("common.rate");
        EngineUtil.onClick(EngineUtil.findObject(dialog, "button_later"), dialog.destroy);
        EngineUtil.onClick(EngineUtil.findObject(dialog, "button_rate"), () =>
        {
            dialog.destroy();
            // "Later" calls neither callback, and neither does a store page that fails to open, so
            // the caller hears of a rating only when the browser took the link.
            if (Links.open(settings.marketUrl))
            {
                rated();
            }
        });
    }
}
