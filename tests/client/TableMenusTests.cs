using client;
using core;
using crazyeights;
using engine;
using Xunit;

namespace tests;

/// <summary>What lies above a running table.</summary>
[Collection("scene")]
public sealed class TableMenusTests : IDisposable
{
    private readonly OfflinePlayer player = new(CrazyEightsModelConfig.TYPE, 2);

    public void Dispose() => player.Dispose();

    [Fact]
    public void whoIsOnTurnCanDrawAndThenPass()
    {
        player.waitFor(() => isShown("draw_card_button"));
        Assert.False(isShown("pass_button"));
        Assert.False(isShown("select_color"));

        handler.showPassAfterCardIsDrawn();
        player.waitFor(() => isShown("pass_button"));
        Assert.False(isShown("draw_card_button"));
    }

    [Fact]
    public void theChoiceOfColourHidesTheOtherButtonsAndStaysUntilItIsMade()
    {
        player.waitFor(() => isShown("draw_card_button"));
        handler.showSelectColor();
        handler.hideButtons();
        player.waitFor(() => isShown("select_color"));
        Assert.False(isShown("draw_card_button"));
        Assert.False(isShown("super_wild_two_button"));

        // the next turn has begun before the table shows the end of the last
        player.get<InGameMenu>().changeOnTurn(true);
        handler.hideSelectColor();
        player.waitFor(() => isShown("draw_card_button"));
        Assert.False(isShown("select_color"));
    }

    [Fact]
    public void theScoreMenuPaysTheWinnerOfAMatchAndLeadsBackToTheTable()
    {
        player.waitFor(() => isShown("draw_card_button"));
        var coins = player.get<CoinManager>();
        int before = coins.numCoins();
        SceneObject menu = EngineUtil.findInMenu("score_menu");

        player.get<MenuManager>().activate("score_menu", 2);
        player.waitFor(() => menu.activeSelf);
        Assert.Equal(before, coins.numCoins());

        player.get<MenuManager>().activate("score_menu", 1);
        player.waitFor(() => coins.numCoins() > before);

        menu.find("resume_button")!.get<Button>()!.clicked.invoke();
        player.waitFor(() => !menu.activeSelf && isShown("draw_card_button"));
    }

    [Fact]
    public void whoRunsTheTableChangesThePointsToWin()
    {
        player.waitFor(() => isShown("draw_card_button"));
        player.get<MenuManager>().activate("score_menu");
        SceneObject menu = EngineUtil.findInMenu("score_menu");
        player.waitFor(() => menu.activeSelf);
        CardModelResult result() => player.table!.status!.result;
        int before = result().pointsToWin;

        menu.find("button_change")!.get<Button>()!.clicked.invoke();
        foreach (string wrong in new[] { "", "0", "99999999999" })
        {
            menu.find("input")!.get<TextInput>()!.text = wrong;
            menu.find("button_save")!.get<Button>()!.clicked.invoke();
            Assert.True(menu.find("input")!.activeSelf);
        }
        menu.find("input")!.get<TextInput>()!.text = $"{before + 50}";
        menu.find("button_save")!.get<Button>()!.clicked.invoke();
        player.waitFor(() => result().pointsToWin == before + 50);
    }

    [Fact]
    public void coinsOnTheirWayAreNotLostWhenTheProgramPauses()
    {
        var coins = player.get<CoinManager>();
        int before = coins.numCoins();
        player.waitFor(() => isShown("draw_card_button"));
        player.get<CoinsAnimation>().scheduleAnimation(EngineUtil.findInMenu("results_button"), 7);
        Assert.Equal(before, coins.numCoins());
        Application.paused.invoke(true);
        Assert.Equal(before + 7, coins.numCoins());
    }

    [Fact]
    public void whoIsSlowIsToldSo()
    {
        player.waitFor(() => isShown("draw_card_button"));
        SceneObject warning = EngineUtil.findInMenu("warning");
        int timeout = player.table!.moveTimeout();
        foreach ((int seat, int seconds, bool isWarned) in new[] { (0, 1, false), (1, timeout - 1, false), (0, timeout - 1, true) })
        {
            player.get<InGameMenu>().setTimerValue(player.table.gameId, seat, seconds);
            Assert.Equal(isWarned, warning.activeSelf);
        }
    }

    private CrazyEightsInGameHandler handler => (CrazyEightsInGameHandler)player.get<InGameMenu>().activePart!;

    private static bool isShown(string name)
    {
        SceneObject? shown = EngineUtil.findInMenu("crazy_eights_in_game").find(name);
        while (shown is { activeSelf: true })
        {
            shown = shown.parent;
        }
        return shown == null;
    }
}
