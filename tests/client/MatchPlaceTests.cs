/*
 * Sets the total points of a running game for four and opens the score menu with a place, then
 * waits for the place that its text names.
 */
using client;
using crazyeights;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>What the score says about the own place when a match is over.</summary>
[Collection("client")]
public sealed class MatchPlaceTests
{
    [Fact]
    public void equalPointsShareAPlaceButNotTheVictory()
    {
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 4);
        player.waitFor(() => menu("draw_card_button").activeInHierarchy);
        // The own points come first. With 0, 408, 0, 0 one player has more, so place 4 is shown as
        // 2; with 408 twice on top, place 2 stays 2, as only one can win.
        foreach ((int[] points, int place, int shown) in new[]
        {
            (new[] { 0, 408, 0, 0 }, 4, 2),
            ([0, 408, 0, 332], 4, 3),
            ([10, 408, 20, 332], 4, 4),
            ([408, 408, 0, 0], 2, 2),
        })
        {
            player.table!.status!.result.totalPoints = points;
            player.get<MenuManager>().activate(GameMovesProcedureMessage.openMenu("score_menu", intParam1: place));
            string text = Loc.t("game_menu.game_over", shown);
            player.waitFor(() => EngineUtil.findObject(menu("score_menu"), "game_over_text").getBelow<Label>()!.text == text);
        }
    }
}
