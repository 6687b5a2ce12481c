using client;
using core;
using crazy2vs2;
using crazyeights;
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
        int lastCard = 0;
        player.waitFor(() =>
        {
            play(player, ref lastCard);
            return !player.table!.status!.isGameActiveAndPlaying();
        });
        Assert.True(player.table!.status!.result.findLastGameTeamWinner() >= 0);
    }

    /// <summary>The first card that may be played; nobody picks up two cards in one moment.</summary>
    private static void play(OfflinePlayer player, ref int lastFrame)
    {
        if (++lastFrame % 10 != 0 || player.table!.status!.playerOnTurn != player.table.ownSeatOnPlace() || !player.table.status.waitingForMove())
        {
            return;
        }
        if (player.playable.FirstOrDefault() is { } card)
        {
            player.post(GameMovesProcedureMessage.crazyEightsDropCard(card.hash, card.hash[1..2]));
            if (CrazyEightsCard.changesColor(card.hash))
            {
                player.post(GameMovesProcedureMessage.crazyEightsColor("R"));
            }
        }
        else if (!player.table.speculatedMoves.hasMove())
        {
            player.post(player.table.status.gameStatus == CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW
                ? GameMovesProcedureMessage.crazyEightsPass()
                : GameMovesProcedureMessage.crazyEightsDrawCard());
        }
    }
}
