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
    /// <summary>Long enough for the table to have shown what may be played.</summary>
    private const int LOOKING_FRAMES = 60;

    [Theory]
    [InlineData(CrazyEightsModelConfig.TYPE, 2)]
    [InlineData(Crazy2vs2ModelConfig.TYPE, 4)]
    public void aWholeGameIsPlayedAndShownAsItIs(string gameType, int numPlayers)
    {
        using var player = new OfflinePlayer(gameType, numPlayers);
        player.waitFor(() => player.table!.status!.isGameActiveAndPlaying());
        int waited = 0;
        player.waitFor(() =>
        {
            bool onTurn = player.table!.status!.playerOnTurn == player.table.ownSeatOnPlace() && player.table.status.waitingForMove();
            waited = onTurn && !player.table.speculatedMoves.hasMove() ? waited + 1 : 0;
            if (waited > LOOKING_FRAMES)
            {
                waited = 0;
                play(player);
            }
            return !player.table.status.isGameActiveAndPlaying();
        });
        Assert.True(player.table!.status!.result.findLastGameTeamWinner() >= 0);

        SceneObject next = EngineUtil.findObject(EngineUtil.findInMenu("score_menu"), "start_game_button");
        player.waitFor(() => EngineUtil.findInMenu("score_menu").activeSelf && next.activeSelf);
        next.get<Button>()!.clicked.invoke();
        player.waitFor(() => player.table.status.isGameActiveAndPlaying() && EngineUtil.findInMenu("in_game_menu").activeSelf);
    }

    private static void play(OfflinePlayer player)
    {
        if (player.playable.FirstOrDefault() is { } card)
        {
            player.post(GameMovesProcedureMessage.crazyEightsDropCard(card.hash, card.hash[1..2]));
            if (CrazyEightsCard.changesColor(card.hash))
            {
                player.post(GameMovesProcedureMessage.crazyEightsColor("R"));
            }
        }
        else
        {
            player.post(player.table!.status!.gameStatus == CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW
                ? GameMovesProcedureMessage.crazyEightsPass()
                : GameMovesProcedureMessage.crazyEightsDrawCard());
        }
    }
}
