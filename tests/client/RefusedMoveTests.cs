/*
 * Checks what happens when a move is turned down: the card returns to the hand in model and
 * picture, the player reads a reason, and a greyed card lets no tap through to its neighbour. Each
 * test runs its own offline table for two. The tests follow a move through speculatedMoves, which
 * holds it from the moment it is made until the answer has come.
 */
using System.Numerics;
using client;
using core;
using crazyeights;
using engine;
using Xunit;

namespace tests;

[Collection("client")]
public class RefusedMoveTests
{
    [Fact]
    public void aCardThatIsRefusedGoesBackAndThePlayerMayGoOn()
    {
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2);
        player.waitForPlayable();
        ClientModel table = player.table!;
        GuiModel shown = player.get<ActiveGame>().guiModel!;
        List<GuiCard> cards = shown.playerCards(table.ownSeatOnPlace()).cards;
        // The test needs a card that does not fit. While the whole hand is playable it draws five
        // more, and waits until they are shown and the client has caught up before it counts
        // again.
        while (player.playable.Count == cards.Count)
        {
            // every card fits: of five more, hardly
            int before = cards.Count;
            player.post(GameMovesProcedureMessage.crazyEightsDraw5());
            player.waitFor(() => cards.Count > before && player.playable.Count > 0 && !player.get<ClientGames>().isBehind);
        }
        string[] hand = [.. table.playerCards(table.ownSeatOnPlace()).cards];
        string wrong = hand.First(card => !player.playable.Exists(other => other.hash == card));
        // as after a game in which the stock's last card was seen
        shown.dealCards().cards[^1].hash = wrong;

        player.post(GameMovesProcedureMessage.crazyEightsDropCard(wrong, wrong[1..2]));
        // Two waits, in this order: with the second alone the test could go on before the move was
        // even under way, and would compare a hand to which nothing had happened.
        player.waitFor(() => table.speculatedMoves.hasMove());
        player.waitFor(() => !table.speculatedMoves.hasMove() && player.playable.Count > 0);

        // The order counts too, so the card has to return to its old place in the model and,
        // below, in the picture.
        Assert.Equal(hand, table.playerCards(table.ownSeatOnPlace()).cards);
        Assert.Equal(hand, shown.playerCards(table.ownSeatOnPlace()).cards.Select(card => card.hash));
        // The changed hash on the pile must not leave a card too many or too few: both piles are
        // as large in the picture as in the model.
        Assert.Equal((table.dealCards().size(), table.bottomCards().size()), (shown.dealCards().cards.Count, shown.bottomCards().cards.Count));
    }

    [Fact]
    public void everyReasonIsTold()
    {
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2);
        foreach ((int code, string text) in new[]
        {
            (ResultCode.ILLEGAL_MOVE, "message.illegal_move"), (ResultCode.NOT_YOUR_TURN, "message.not_your_turn"),
            (ResultCode.ERROR, "common.not_available"), (ResultCode.ERROR_FRAUD, "common.not_available"),
        })
        {
            player.waitForPlayable();
            ClientModel table = player.table!;
            // The move is only shown, and its id goes into a result made by hand, so that each
            // code can be answered without bringing a server to send it.
            int moveId = player.showOnly(player.playable[0].hash).moveId;
            player.get<InQueue>().processMessage(
                new CrazyEightsResultMessage { code = code, forMessage = moveId, gameId = table.gameId }, table.serverId);
            player.waitFor(() => !table.speculatedMoves.hasMove() && isTold(Loc.t(text)));
        }
    }

    [Fact]
    public void whoPressesAGreyedCardDoesNotPlayTheOneBehindIt()
    {
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2);
        player.waitForPlayable();
        ClientModel table = player.table!;
        // Whatever was dealt, the last card is now greyed and the one before it may be played, so
        // a tap that went through would make a move.
        List<GuiCard> hand = player.get<ActiveGame>().guiModel!.playerCards(table.ownSeatOnPlace()).cards;
        (hand[^2].droppable, hand[^1].droppable, hand[^1].disabled) = (true, false, true);
        Vector3 seen = Camera.main!.worldToScreen(hand[^1].root.position);
        var place = new Vector2(seen.X, seen.Y);
        // Until something can be picked at this point, the taps would hit nothing and prove
        // nothing.
        player.waitFor(() => Picking.pick(Camera.main, place) != null);

        Input.tap(place);
        Input.tap(place);
        player.waitFor(() => !Input.isPlaying && isTold(Loc.t("message.illegal_move")));

        Assert.False(table.speculatedMoves.hasMove());
    }

    private static bool isTold(string text) =>
        EngineUtil.findInMenu("ui_messages").children.Any(slot => slot.activeSelf && slot.getBelow<Label>()!.text == text);
}
