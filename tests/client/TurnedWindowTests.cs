/*
 * Opens a menu in a wide window, turns the window upright and back, and compares the sizes of the
 * visible parts before and after. The turn method resizes, lets frames pass until the layout has
 * settled, and returns the sizes as text, one entry per object.
 */
using System.Numerics;
using client;
using crazyeights;
using engine;
using Xunit;

namespace tests;

[Collection("client")]
public sealed class TurnedWindowTests : IDisposable
{
    private const int SETTLED_FRAMES = 100;

    private readonly OfflinePlayer player = new(CrazyEightsModelConfig.TYPE, 2);

    /// <summary>
    /// Takes the last active menu that has a "menu_content" child; OfType drops the nulls of those
    /// without one. It is null while no such menu is shown, which the test uses to wait for the
    /// dialog.
    /// </summary>
    private static SceneObject? shownDialog => Scene.findRoot("menu")!.children
        .Where(menu => menu.activeSelf).Select(menu => menu.find("menu_content")).OfType<SceneObject>().LastOrDefault();

    public void Dispose()
    {
        // The window size is static state and would otherwise carry over into the next test.
        Screen.resize(1920, 1080);
        player.Dispose();
    }

    [Theory]
    [InlineData("game_menu")]
    [InlineData("score_menu")]
    [InlineData("store_menu")]
    [InlineData("profile")]
    [InlineData("more_games_menu")]
    [InlineData("quest_list")]
    public void aMenuFitsTheUprightWindowAndIsAsBeforeWhenItLiesAgain(string menu)
    {
        player.waitForPlayable();
        // the score as it is after a match, with all it can show
        player.get<MenuManager>().activate(GameMovesProcedureMessage.openMenu(menu, intParam1: menu == "score_menu" ? 2 : -1));
        player.waitFor(() => shownDialog != null);
        SceneObject dialog = shownDialog!;
        List<string> before = turn(dialog, 1920, 1080);

        turn(dialog, 1080, 1920);
        // Canvas.size is read after the turn, so the dialog is measured against the upright
        // canvas.
        Assert.InRange(dialog.area!.width, 1, Canvas.size.X);
        Assert.Equal(before, turn(dialog, 1920, 1080));
    }

    private List<string> turn(SceneObject dialog, int width, int height)
    {
        Screen.resize(width, height);
        int frames = 0;
        player.waitFor(() => ++frames > SETTLED_FRAMES);
        Canvas.refreshLayout();
        return [.. sizes(dialog)];
    }

    /// <summary>
    /// An inactive object, or one without an area, ends the walk together with all below it.
    /// Rounding keeps tiny float differences from counting as a change.
    /// </summary>
    private static IEnumerable<string> sizes(SceneObject top) => !top.activeSelf || top.area == null
        ? []
        : top.children.SelectMany(sizes).Prepend($"{top.name} {Vector2.Round(top.area.size)}");
}
