/*
 * Works the buttons and menus above a running table for two: drawing, passing and choosing a
 * colour, the score, the game menu, the coins and the warning. Each test has a new store and
 * player, and those that need the game under way first wait for the draw button. What must outlast
 * the program is read with a second CoinManager or SettingsStorage on the same store, because the
 * running ones could know it without having saved it.
 */
using client;
using core;
using crazyeights;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>What lies above a running table.</summary>
[Collection("client")]
public sealed class TableMenusTests : IDisposable
{
    private readonly MemoryStore store = new();
    private readonly OfflinePlayer player;

    public TableMenusTests() => player = new(CrazyEightsModelConfig.TYPE, 2, store);

    public void Dispose() => player.Dispose();

    [Fact]
    public void whoIsOnTurnCanDrawAndThenPass()
    {
        player.waitFor(() => isShown("draw_card_button"));
        Assert.False(isShown("pass_button"));
        Assert.False(isShown("select_color"));

        // Called directly, so that the change of buttons is tested without depending on which card
        // a draw would bring.
        handler.showPassAfterCardIsDrawn();
        player.waitFor(() => isShown("pass_button"));
        Assert.False(isShown("draw_card_button"));
    }

    [Fact]
    public void theChoiceOfColourHidesTheOtherButtonsAndStaysUntilItIsMade()
    {
        player.waitFor(() => isShown("draw_card_button"));
        handler.showSelectColor();
        // Asked to hide the buttons while a colour is being chosen, the handler must leave the
        // choice itself standing.
        handler.hideButtons();
        player.waitFor(() => isShown("select_color"));
        Assert.False(isShown("draw_card_button"));
        Assert.False(isShown("super_wild_two_button"));

        // A new turn ends the choice and brings the draw button back.
        player.get<InGameMenu>().changeOnTurn(true);
        player.waitFor(() => isShown("draw_card_button"));
        Assert.False(isShown("select_color"));
    }

    [Fact]
    public void theWinnersCoinsAreHisBeforeTheScoreShowsThemAndComeOnce()
    {
        player.waitFor(() => isShown("draw_card_button"));
        var coins = player.get<CoinManager>();
        int before = coins.numCoins();
        SceneObject score = menu("score_menu");
        player.get<MenuManager>().activate(GameMovesProcedureMessage.openMenu("score_menu", intParam1: 2));
        player.waitFor(() => score.activeSelf);
        // Nothing has been won yet, so there is nothing to claim.
        Assert.False(EngineUtil.findObject(score, "claim_button").activeInHierarchy);

        var end = new FinishedGame(player.table!, isWatched: true, isWon: true, place: 1);
        player.get<MatchReward>().finished(end);
        int reward = player.get<MatchReward>().coins(player.table!);
        // The store already has the reward although nobody has pressed the claim button, so
        // leaving now would not cost the winner his coins.
        Assert.Equal(before + reward, new CoinManager(store).numCoins());

        player.get<MenuManager>().activate(GameMovesProcedureMessage.openMenu("score_menu", intParam1: 1));
        player.waitFor(() => EngineUtil.findObject(score, "claim_button").activeInHierarchy);
        press(score, "claim_button");
        // The manager in use catches up after the claim. The sum is then exactly one reward above
        // the start: claiming shows the coins and does not pay them a second time.
        player.waitFor(() => coins.numCoins() > before);
        Assert.Equal(before + reward, coins.numCoins());

        press(score, "resume_button");
        player.waitFor(() => !score.activeSelf && isShown("draw_card_button"));
    }

    [Fact]
    public void anEqualGameIsCalledADraw()
    {
        player.waitFor(() => isShown("draw_card_button"));
        // Equal points for all make the draw, shown as "4 : 4" in the winners' box, without laurel
        // and with the losers' box hidden.
        Array.Fill(player.table!.status!.result.lastGamePoints, 4);
        player.open("score_menu");
        SceneObject lastGame = EngineUtil.findObject(menu("score_menu"), "last_game");
        SceneObject both = EngineUtil.findObject(lastGame, "winners");
        Assert.Equal((Loc.t("score.draw"), "4 : 4"), (text("title"), text("points")));
        Assert.False(EngineUtil.findObject(both, "laurel").activeSelf);
        Assert.False(EngineUtil.findObject(lastGame, "losers").activeSelf);

        string text(string label) => EngineUtil.findObject(both, label).getBelow<Label>()!.text;
    }

    [Fact]
    public void whoRunsTheTableChangesThePointsToWin()
    {
        player.waitFor(() => isShown("draw_card_button"));
        player.open("score_menu");
        SceneObject score = menu("score_menu");
        // A function and not a variable, so that each use reads the result the table has at that
        // moment.
        CardModelResult result() => player.table!.status!.result;
        int before = result().pointsToWin;

        press(score, "button_change");
        // with as many as somebody has the match would be over
        result().totalPoints[1] = 20;
        // Nothing, zero, a number too large for an int (its limit is 2147483647), and the 20
        // points that seat 1 already has: each must be refused, which shows in the input staying
        // open.
        foreach (string wrong in new[] { "", "0", "99999999999", "20" })
        {
            score.find("input")!.get<TextInput>()!.text = wrong;
            press(score, "button_save");
            Assert.True(score.find("input")!.activeSelf);
        }
        score.find("input")!.get<TextInput>()!.text = $"{before + 50}";
        press(score, "button_save");
        // Waited for, because the new number reaches the table's result only some time after the
        // button.
        player.waitFor(() => result().pointsToWin == before + 50);
    }

    [Fact]
    public void theNumberOfPlayersIsChangedAndKeptForTheNextGame()
    {
        player.waitFor(() => isShown("draw_card_button"));
        player.open("game_menu");
        press("game_menu", "num_players");
        press(EngineUtil.findObject(menu("game_menu"), CrazyEightsModelConfig.TYPE), "players_3");
        // Three seats alone are not enough; the game must also be running again with them.
        player.waitFor(() => player.table!.status!.numPlayers == 3 && player.table.status.isGameActiveAndPlaying());
        // Read back by new storage on the same store, as the next start of the program would do.
        Assert.Equal(3, new SettingsStorage(store, Editions.CRAZY_EIGHTS.mainGameConfig).numPlayers(CrazyEightsModelConfig.TYPE));
    }

    [Fact]
    public void coinsOnTheirWayAreNotLostWhenTheProgramPauses()
    {
        var coins = player.get<CoinManager>();
        int before = coins.numCoins();
        player.waitFor(() => isShown("draw_card_button"));
        player.get<CoinsAnimation>().scheduleAnimation(menu("results_button"), 7);
        // Coins that are still flying do not count yet.
        Assert.Equal(before, coins.numCoins());
        // No frame passes between scheduling and pausing, so it is the pause that books the 7
        // coins and not the end of the animation.
        Application.paused.invoke(true);
        Assert.Equal(before + 7, coins.numCoins());
    }

    [Fact]
    public void whoIsSlowIsToldSo()
    {
        player.waitFor(() => isShown("draw_card_button"));
        SceneObject warning = menu("warning");
        int timeout = player.table!.moveTimeout();
        // Both seat and time count: seat 0 after one second and seat 1 just before the timeout
        // give no warning, seat 0 just before the timeout does.
        foreach ((int seat, int seconds, bool isWarned) in new[] { (0, 1, false), (1, timeout - 1, false), (0, timeout - 1, true) })
        {
            player.get<InGameMenu>().setTimerValue(player.table.gameId, seat, seconds);
            Assert.Equal(isWarned, warning.activeSelf);
        }
    }

    [Fact]
    public void afterThePodiumOnlyTheHandsInPlayCanBeTouched()
    {
        GuiModel table = player.get<ActiveGame>().guiModel!;
        // Shown and taken away again, the podium must not leave hands active for seats that nobody
        // has at a table for two.
        table.displayPodium(true);
        table.displayPodium(false);
        Assert.Equal(["player_cards0", "player_cards1"], table.hands.Where(hand => hand.root.activeInHierarchy).Select(hand => hand.name));
    }

    /// <summary>
    /// The cast holds because the tables here are all of crazy eights; the handler exists only
    /// while its game's part of the menu is active.
    /// </summary>
    private CrazyEightsInGameHandler handler => (CrazyEightsInGameHandler)player.get<InGameMenu>().activePart!;

    private static bool isShown(string name)
    {
        SceneObject? shown = menu("crazy_eights_in_game").find(name);
        // Climbs from the object through its parents and stops at the first inactive one, which
        // means hidden. Past the root nothing is left, and the object counts as shown. A button
        // that is active inside a hidden menu is thus not taken for visible.
        while (shown is { activeSelf: true })
        {
            shown = shown.parent;
        }
        return shown == null;
    }
}
