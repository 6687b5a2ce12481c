/*
 * Runs offline games through the whole client and checks that the shown table agrees with the
 * game's model. One test plays a full game for two or four seats and starts the next from the
 * score menu. The others wait until a card is playable and then step in directly, with a draw
 * message, a second animation or a changed hand, to reach states that ordinary play seldom gives.
 */
using System.Numerics;
using client;
using crazy2vs2;
using crazyeights;
using engine;
using Xunit;

namespace tests;

[Collection("client")]
public class OfflineGameTests
{
    [Theory]
    [InlineData(CrazyEightsModelConfig.TYPE, 2)]
    [InlineData(Crazy2vs2ModelConfig.TYPE, 4)]
    public void aWholeGameIsPlayedAndShownAsItIs(string gameType, int numPlayers)
    {
        using var player = new OfflinePlayer(gameType, numPlayers);
        player.waitFor(() => player.table!.status!.isGameActiveAndPlaying());
        // Each pass may make a move for the player; the wait ends when the game is no longer
        // active, whoever won.
        player.waitFor(() =>
        {
            player.play();
            return !player.table!.status!.isGameActiveAndPlaying();
        });
        Assert.True(player.table!.status!.result.findLastGameTeamWinner() >= 0);

        SceneObject next = EngineUtil.findObject(EngineUtil.findInMenu("score_menu"), "start_game_button");
        // The button is waited for separately, as an active menu does not prove that its button is
        // active too.
        player.waitFor(() => EngineUtil.findInMenu("score_menu").activeSelf && next.activeSelf);
        next.get<Button>()!.clicked.invoke();
        player.waitFor(() => player.table.status.isGameActiveAndPlaying() && EngineUtil.findInMenu("in_game_menu").activeSelf);
    }

    [Fact]
    public void ofManyDrawnCardsEachThatFitsCanBePlayed()
    {
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2);
        player.waitForPlayable();
        ClientModel table = player.table!;
        var status = (CrazyEightsStatus)table.status!;
        int own = table.ownSeatOnPlace();
        // Cards 1 to 12 in the current colour, so that each one fits; with colour R these are 1R1
        // to 1R12. Those already in the hand or on the pile are left out, so that no hash appears
        // twice there.
        string[] drawn = [.. Enumerable.Range(1, 12).Select(number => $"1{status.currentColor}{number}")
            .Except(table.playerCards(own).cards).Except(table.bottomCards().cards)];

        var move = new CrazyEightsDrawCardMove { gameId = table.gameId, place = own, status = status };
        var draw = new CrazyEightsDraw { drawer = own };
        draw.cards.AddRange(drawn);
        move.draws.Add(draw);
        // Goes straight to the client's games instead of being posted as a player's wish, so the
        // test decides which cards are drawn.
        player.get<ClientGames>().process(move, table.serverId);

        // The last card being in the model is not enough: the client must also have caught up
        // before the shown cards can be compared.
        player.waitFor(() => table.playerCards(own).cards.Contains(drawn[^1]) && !player.get<ClientGames>().isBehind);
        Assert.Empty(drawn.Except(player.playable.Select(card => card.hash)));
    }

    [Fact]
    public void theMarkerOfTheTurnArrivesThoughItIsSentTwice()
    {
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2);
        player.waitForPlayable();
        GuiModel table = player.get<ActiveGame>().guiModel!;
        // With two seats, numbered 0 and 1, the other one is 1 minus the own.
        int other = 1 - player.table!.ownSeatOnPlace();
        var seats = new SeatAnimations(table, new AnimationScheduler(new core.Timer()));
        seats.movePlayerOnTurnIndicator(other, 1);
        // Waits only until the marker has left the own seat, so the second call below can meet it
        // on its way.
        player.waitFor(() => !isThere(1 - other));
        seats.movePlayerOnTurnIndicator(other, 1);
        player.waitFor(() => isThere(other));

        bool isThere(int seat) => Vector3.Distance(table.playerOnTurnIndicator.position, table.playerInfos[seat].root.position) < 5;
    }

    [Fact]
    public void aHandThatShowsOtherCardsIsReported()
    {
        using var errors = new LoggedErrors();
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2);
        player.waitForPlayable();
        GuiModel shown = player.get<ActiveGame>().guiModel!;
        Assert.True(shown.checkIntegrity());
        List<GuiCard> hand = shown.playerCards(player.table!.ownSeatOnPlace()).cards;
        GuiCard last = hand[^1];
        hand.Remove(last);
        Assert.False(shown.checkIntegrity());
        // The number of cards is right again, but one is foreign; the check therefore gets past
        // the size and reports the missing card instead.
        hand.Add(shown.dealCards().cards[0]);
        Assert.False(shown.checkIntegrity());
        string box = $"0:{player.table.gameId} player_cards{player.table.ownSeatOnPlace()}";
        Assert.Equal([$"Integrity failed wrong size of cards {box}", $"Integrity failed card not in guiBox {box} {last}"], errors.lines);
    }
}
