/*
 * Presses the buttons of the real menus in an offline game for two and checks what services,
 * stored settings and scene make of it. Each test has its own player, since xUnit builds the class
 * anew for every test, and begins once the first game can be played. Input goes in through press,
 * open or a posted message; effects that need frames to pass are awaited with waitFor.
 */
using client;
using crazyeights;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>All menus as the program itself builds and connects them.</summary>
[Collection("client")]
public sealed class MenusTests : IDisposable
{
    private readonly OfflinePlayer player = new(CrazyEightsModelConfig.TYPE, 2);

    /// <summary>The first game has begun: at that moment it comes before whatever the player has opened.</summary>
    public MenusTests() => player.waitForPlayable();

    public void Dispose() => player.Dispose();

    [Fact]
    public void anotherNumberOfPlayersStartsAnotherGame()
    {
        player.post(new SinglePlayerConnectProcedureMessage(CrazyEightsModelConfig.TYPE, CrazyEightsModelConfig.TYPE, 5));

        // The status can be null while the tables change; the pattern then fails and the wait goes
        // on.
        player.waitFor(() => player.table!.status is { numPlayers: 5 } status && status.isGameActiveAndPlaying());
        Assert.Equal(5, player.get<SettingsStorage>().numPlayers(CrazyEightsModelConfig.TYPE));
    }

    [Fact]
    public void theQuickGameOffersTheTableChosenLast()
    {
        player.get<SettingsStorage>().saveNumberOfPlayers(CrazyEightsModelConfig.TYPE, 5);
        press("intro", "quick_game_button");

        player.waitFor(() => menu("quick_game_select_menu").activeSelf);
        // The style "secondary" marks the choice, here the 5 players saved before.
        Assert.Equal("secondary", menu("quick_game_select_menu").find("players_5")!.get<Button>()!.style);
    }

    /// <summary>Some configurations know the quick game by another name.</summary>
    [Theory]
    [InlineData("p_crazy_eights")]
    [InlineData("q_crazy_eights")]
    public void theCardsOfTheStartScreenStandAsConfiguredAndGrowTowardsTheMiddle(string quickGame)
    {
        // The list holds an unknown card, a second "daily" and the quick game under either name.
        // Three cards must remain, the middle one scaled to 1.1 and called p_crazy_eights in both
        // cases.
        player.get<IntroCardsConfig>().updateConfig(new() { introConfig = new() { landscape = $"daily,nothing,{quickGame},quest,daily" } });
        player.goHome();

        IEnumerable<SceneObject> cards = menu("intro").find("landscape")!.find("container")!.children.Where(card => card.activeSelf);
        Assert.Equal([("daily", 1f), ("p_crazy_eights", 1.1f), ("quest", 1)], cards.Select(card => (card.name, MathF.Round(card.localScale.X, 2))));
        Assert.True(menu("intro").find("offline")!.find("p_crazy_eights")!.activeSelf);
    }

    [Fact]
    public void aLockedFrameIsPaidForOnceAndChosenUnlessTheCoinsAreTooFew()
    {
        var coins = player.get<CoinManager>();
        var frames = player.get<FrameService>();
        int price = frames.items.coinsRequired;
        player.open("change_frame");
        menu("change_frame_menu").find("frame_list")!.children[3].get<Button>()!.clicked.invoke();
        player.waitFor(() => menu("reward_menu").activeSelf);

        // Leaves the player one coin short, so the purchase must change neither coins nor frame.
        coins.use(coins.numCoins() - price + 1);
        press("reward_menu", "button_buy");
        Assert.Equal((price - 1, "1"), (coins.numCoins(), frames.currentFrame()));

        // Together with the price - 1 coins left, this makes 3 * price. The first press buys and
        // leaves 2 * price; the second must cost nothing, as the frame is already unlocked.
        coins.grant(1 + 2 * price);
        press("reward_menu", "button_buy");
        press("reward_menu", "button_buy");
        Assert.Equal((2 * price, "4"), (coins.numCoins(), frames.currentFrame()));
        player.waitFor(() => menu("profile_menu").activeSelf);
    }

    [Fact]
    public void aChosenRoomStandsRoundTheRunningTableAtOnce()
    {
        player.open("change_background");

        menu("change_background_menu").find("nature_list")!.children[1].get<Button>()!.clicked.invoke();

        // The room is looked for in the scene and not only in the settings, since it has to change
        // while the game runs.
        player.waitFor(() => Scene.roots.Any(root => root.find("poker_table") != null));
        Assert.Equal("poker_table", player.get<SettingsStorage>().background);
        player.waitFor(() => !menu("change_background_menu").activeSelf);
    }

    [Fact]
    public void newsFromTheTableLeaveTheNameThatIsBeingTyped()
    {
        player.open("profile");
        press("profile_menu", "username_button");
        menu("profile_menu").find("input")!.get<TextInput>()!.text = "Anna";
        // Called by hand while the name is typed but not saved: a refresh that wrote the stored
        // name into the field would make button_save keep the old one.
        player.get<MenuManager>().update();
        press("profile_menu", "button_save");

        Assert.Equal("Anna", player.get<UserInfoStorage>().userName);
        player.waitFor(() => menu("profile_menu").find("current_username")!.get<Label>()!.text == "Anna");
    }

    [Fact]
    public void aChosenLanguageReachesEveryMenu()
    {
        player.open("change_language");
        press("change_language_menu", "language_de");

        // The title is read in another menu than the one where the language was chosen.
        player.waitFor(() => menu("settings_menu").find("title")!.get<Label>()!.text == "Einstellungen");
    }

    /// <summary>
    /// The steps are uneven: day 7 gives 50 and day 8 gives 60, yet day 14 only 70.
    /// </summary>
    [Theory]
    [InlineData(1, 10)]
    [InlineData(7, 50)]
    [InlineData(8, 60)]
    [InlineData(14, 70)]
    [InlineData(100, 100)]
    public void theLongerTheRowOfDaysTheMoreCoins(int day, int coins) =>
        Assert.Equal(coins, player.get<DailyFreeCoinsChecker>().rewardByStrike(day));

    [Fact]
    public void dailyCoinsAreGivenOnce()
    {
        int before = player.get<CoinManager>().numCoins();
        player.open("daily_free_coins_menu");

        press("free_coins_menu", "button_claim");
        // Claimed a second time in a row; still only the 10 coins of a first day may arrive.
        press("free_coins_menu", "button_claim");
        player.waitFor(() => player.get<CoinManager>().numCoins() != before);
        Assert.Equal(before + 10, player.get<CoinManager>().numCoins());
    }
}
