/*
 * Plays Septica through the client's own models and menus against an opponent at an offline table.
 * Moves are posted as procedure messages or made by clicking buttons, and each is followed by a
 * wait until the client shows its effect. playUntil brings the game to the situation a test needs,
 * over several games if it must. Both tests end by demanding that no error was logged.
 */
using client;
using core;
using engine;
using septica;
using Xunit;

namespace tests;

/// <summary>The whole client at a table of Septica, with the server inside the program.</summary>
[Collection("scene")]
public sealed class SepticaTableTests : IDisposable
{
    /// <summary>
    /// Created before the player, so that it is already there when the client starts.
    /// </summary>
    private readonly LoggedErrors errors = new();
    private readonly OfflinePlayer player = new(SepticaModelConfig.TYPE, SepticaStatus.SEATS, games: app.Games.configs(SepticaModelConfig.TYPE));

    private ClientModel table => player.table!;
    private GuiModel shown => player.get<ActiveGame>().guiModel!;
    private List<GuiCard> hand => shown.playerCards(own).cards;
    private int own => table.ownSeatOnPlace();
    private static SceneObject stay => EngineUtil.findObject(OfflinePlayer.menu("in_game_menu"), "stay_button");

    /// <summary>His cards can be played, and the menu shows it.</summary>
    private bool isOnTurn => player.playable.Count > 0 && OfflinePlayer.menu("onturn").activeSelf;

    public void Dispose()
    {
        player.Dispose();
        errors.Dispose();
    }

    [Fact]
    public void aWholeGameIsPlayedInWhichATrickIsGivenAway()
    {
        playUntil(() => stay.activeInHierarchy);
        // Both counts are read before the click, because the click empties the middle onto the
        // other's pile.
        int taken = pile(1 - own);
        int lying = shown.bottomCards().cards.Count;
        stay.get<Button>()!.clicked.invoke();
        player.waitFor(() => pile(1 - own) == taken + lying && shown.bottomCards().cards.Count == 0);
        Assert.False(stay.activeInHierarchy);

        playUntil(() => table.status!.gameStatus == CardStatus.FINISHED && OfflinePlayer.menu("score_menu").activeSelf);
        // Four aces and four tens count one point each, however they are shared out.
        Assert.Equal(8, table.status!.result.lastGamePoints.Sum());
        Assert.Empty(errors.lines);
    }

    [Fact]
    public void aRefusedCardGoesBackAndAnotherCanBePlayed()
    {
        // A refusal needs a card that is held but not playable, so a turn on which everything may
        // be played is no use.
        playUntil(() => isOnTurn && player.playable.Count < hand.Count);
        string[] before = [.. hand.Select(card => card.hash)];
        player.post(GameMovesProcedureMessage.dropCard(before.First(card => !player.playable.Exists(other => other.hash == card))));
        // First the move must be seen as speculated, then as withdrawn. With the second wait
        // alone, the test could run on before the card had left the hand.
        player.waitFor(() => table.speculatedMoves.hasMove());
        player.waitFor(() => isOnTurn && !table.speculatedMoves.hasMove());
        Assert.Equal(before, hand.Select(card => card.hash));
        Assert.True(stay.activeInHierarchy);

        player.post(GameMovesProcedureMessage.dropCard(player.playable[0].hash));
        // The shorter hand alone could still be speculation; with no such move left, the table has
        // accepted the card.
        player.waitFor(() => hand.Count == before.Length - 1 && !table.speculatedMoves.hasMove());
        Assert.Empty(errors.lines);
    }

    private int pile(int seat) => shown.cardBox(CardBox.TAKEN_CARDS + seat)!.cards.Count;

    /// <summary>Plays what is allowed, one game after the other, until this holds before his move.</summary>
    private void playUntil(Func<bool> isReached)
    {
        SceneObject next = EngineUtil.findObject(OfflinePlayer.menu("score_menu"), "start_game_button");
        while (true)
        {
            player.waitFor(() => isOnTurn || isReached() || next.activeInHierarchy);
            // Asked before anything is played or clicked, so that the caller finds the situation
            // untouched, such as a finished game with its score still open.
            if (isReached())
            {
                return;
            }
            if (isOnTurn)
            {
                int left = hand.Count - 1;
                player.post(GameMovesProcedureMessage.dropCard(player.playable[0].hash));
                // With four cards held, left is 3, and this waits until the turn ends or the count
                // is no longer 4. Otherwise the loop could post a second card for the same turn.
                player.waitFor(() => !isOnTurn || hand.Count != left + 1);
            }
            else
            {
                next.get<Button>()!.clicked.invoke();
                player.waitFor(() => !next.activeInHierarchy);
            }
        }
    }
}
