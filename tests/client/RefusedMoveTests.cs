using client;
using core;
using crazyeights;
using Xunit;

namespace tests;

[Collection("scene")]
public class RefusedMoveTests
{
    [Fact]
    public void aCardThatIsRefusedGoesBackAndThePlayerMayGoOn()
    {
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2);
        player.waitFor(() => player.playable.Count > 0);
        ClientModel table = player.table!;
        string[] hand = [.. table.playerCards(table.ownSeatOnPlace()).cards];
        string wrong = hand.First(card => !player.playable.Exists(other => other.hash == card));

        player.post(GameMovesProcedureMessage.crazyEightsDropCard(wrong, wrong[1..2]));
        player.waitFor(() => table.speculatedMoves.hasMove());
        player.waitFor(() => !table.speculatedMoves.hasMove() && player.playable.Count > 0);

        Assert.Equal(hand, table.playerCards(table.ownSeatOnPlace()).cards);
        Assert.Equal(hand, player.get<ActiveGame>().guiModel!.playerCards(table.ownSeatOnPlace()).cards.Select(card => card.hash));
    }
}
