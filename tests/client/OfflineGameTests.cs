using client;
using core;
using crazy2vs2;
using crazyeights;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public class OfflineGameTests
{
    [Theory]
    [InlineData(CrazyEightsModelConfig.TYPE, 2)]
    [InlineData(Crazy2vs2ModelConfig.TYPE, 4)]
    public void aWholeGameIsPlayedAndShownAsItIs(string gameType, int numPlayers)
    {
        using var player = new OfflinePlayer(gameType, numPlayers);
        player.waitFor(() => player.table!.status!.isGameActiveAndPlaying());
        player.waitFor(() =>
        {
            player.play();
            return !player.table!.status!.isGameActiveAndPlaying();
        });
        Assert.True(player.table!.status!.result.findLastGameTeamWinner() >= 0);

        SceneObject next = EngineUtil.findObject(EngineUtil.findInMenu("score_menu"), "start_game_button");
        player.waitFor(() => EngineUtil.findInMenu("score_menu").activeSelf && next.activeSelf);
        next.get<Button>()!.clicked.invoke();
        player.waitFor(() => player.table.status.isGameActiveAndPlaying() && EngineUtil.findInMenu("in_game_menu").activeSelf);
    }
}
