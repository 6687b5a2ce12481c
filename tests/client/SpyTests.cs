/*
 * Checks spying from both sides: the player's own spy, whose view of a hand must end with the next
 * move, and an opponent's spy, which the player's shield stops. The first test sends its move to
 * the server, the second hands one to the client as if it had come from there.
 */
using client;
using core;
using crazyeights;
using Xunit;

namespace tests;

[Collection("client")]
public class SpyTests
{
    /// <summary>
    /// Slept at each check of the condition, which leaves fewer than seven checks a second.
    /// </summary>
    private const int SLOW_FRAME_MS = 150;

    /// <summary>Everybody draws two, so that each hand is brought into the order of the model's.</summary>
    [Fact]
    public void theMoveAfterASpyFindsTheHandsHiddenAgain()
    {
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 4);
        player.waitForPlayable();
        ClientModel table = player.table!;
        GuiModel shown = player.get<ActiveGame>().guiModel!;
        player.get<ClientSender>().sendMessage(new SpyMove { gameId = table.gameId, place = table.ownSeatOnPlace() }, table.serverId);
        // Hidden cards carry Card.BLANK as their hash, so the first other hash shows that the spy
        // sees the hand of place 1.
        player.waitFor(() => shown.playerCards(1).cards.Any(card => card.hash != Card.BLANK));

        int before = table.playerCards(1).size();
        string booster = $"1S{CrazyEightsCard.SUPER_WILD_DRAW_TWO_NUMBER}";
        player.post(GameMovesProcedureMessage.crazyEightsDropCard(booster, "R"));
        // Waits until the model's hand has grown and the picture has as many cards; before that,
        // the check below could look at a hand still on the move.
        player.waitFor(() =>
        {
            // so few frames a second that the tweens fall behind the clock
            Thread.Sleep(SLOW_FRAME_MS);
            return table.playerCards(1).size() > before && shown.playerCards(1).cards.Count == table.playerCards(1).size();
        });
        Assert.All(shown.playerCards(1).cards, card => Assert.Equal(Card.BLANK, card.hash));
        Assert.True(shown.playerCards(table.ownSeatOnPlace()).root.activeSelf);
    }

    [Fact]
    public void theOwnShieldIsSeenWhenItStopsASpy()
    {
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2);
        player.waitForPlayable();
        ClientModel table = player.table!;
        // With two seats, 1 minus the own seat is the opponent's, so here it is he who spies.
        player.get<ClientGames>().process(new SpyMove { gameId = table.gameId, place = 1 - table.ownSeatOnPlace() }, table.serverId);
        // The shield has to appear and then go away by itself; the second wait alone would already
        // pass before it was ever shown.
        player.waitFor(() => OfflinePlayer.menu("shield").activeSelf);
        player.waitFor(() => !OfflinePlayer.menu("shield").activeSelf);
    }
}
