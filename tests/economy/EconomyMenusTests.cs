/*
 * Runs the real scenes with an offline player, presses their buttons and compares balances, labels
 * and open menus. The clock moves with the frames, so waiting for a condition also lets game time
 * pass, unless a test stops it and moves it by hand. Many buttons are pressed twice in a row,
 * because a payment or a reward must count once however fast the player taps.
 */
using client;
using core;
using crazyeights;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>What the menus offer to a player who lacks something, on the real scenes.</summary>
[Collection("scene")]
public sealed class EconomyMenusTests : IDisposable
{
    private const long DAY_MS = 86400000;
    private const int FRAME_MS = 20;

    private readonly MemoryStore store = new();
    private readonly ManualTime time = new();
    private readonly OfflinePlayer player;
    private bool clockStands;

    public EconomyMenusTests()
    {
        // Each frame adds 20 ms to the game's clock. While clockStands is set it adds nothing, and
        // only a test's own steps move time.
        Application.frame.add(() => time.now += clockStands ? 0 : FRAME_MS);
        // a room that was unlocked for a week, eight days ago
        store.setString("background", "lava");
        store.setString("background_unlocked_lava", $"{time.now - 8 * DAY_MS}");
        // The store has to be filled before this line, because the room is checked when the player
        // starts.
        player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2, store, timer: time);
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void aRoomWhoseTimeIsOverGivesWayAtTheStart() => Assert.Equal("tropical", player.get<BackgroundManager>().room.name);

    [Fact]
    public void aDoublePressPaysOnce()
    {
        var payment = player.get<CoinPayment>();
        int coins = player.get<CoinManager>().numCoins();
        // The elements are evaluated in order at the same moment, so the second call is the
        // repeated press and is refused.
        Assert.Equal([true, false], new[] { payment.pay("shield", 10), payment.pay("shield", 10) });
        // The condition itself pays: it is tried until one payment is accepted. A refused try must
        // cost nothing, or the balance would fall by more than 20.
        player.waitFor(() => payment.pay("shield", 10));
        Assert.Equal(coins - 20, player.get<CoinManager>().numCoins());
    }

    [Fact]
    public void theDailyCoinsLieUnderTheDayOfTheGamesClock()
    {
        player.open("daily_free_coins_menu");
        Assert.Equal("Tue", menu("free_coins_menu").find("day0")!.find("text")!.get<Label>()!.text);
        time.now += DAY_MS;
        // Opening another menu in between makes the next open() a fresh one, which has to read the
        // new day from the clock.
        player.open("settings");
        player.open("daily_free_coins_menu");
        Assert.Equal("Wed", menu("free_coins_menu").find("day0")!.find("text")!.get<Label>()!.text);
    }

    [Fact]
    public void theDailyCoinsComeAtMidnightToWhoeverLooksAtTheStartScreen()
    {
        player.goHome();
        time.now += DAY_MS;
        // No menu is opened here: it has to come by itself while the start screen is showing.
        player.waitFor(() => menu("free_coins_menu").activeSelf);
    }

    [Fact]
    public void theBoxOnTheStartScreenGivesItsCoinsEachTimeItIsFull()
    {
        var coins = player.get<CoinManager>();
        var box = player.get<PresentBoxCoinsChecker>();
        player.goHome();
        int before = coins.numCoins();
        for (int given = 0; given < 3; given++)
        {
            press("intro", "present_box");
            press("intro", "present_box");
            coins.settle();
            // In the first round given is 0: a new player's box isn't full yet and the presses
            // bring nothing. Later rounds add one filling each, though the box is pressed twice.
            Assert.Equal(before + given * box.coinsAmount, coins.numCoins());
            // Read after the claim, so the clock jumps to the moment when the box is full again.
            time.now += box.waitingTime();
        }
    }

    [Fact]
    public void theCounterEndsAtTheBalanceThatIsBackBeforeItHasMoved()
    {
        player.goHome();
        var coins = player.get<CoinManager>();
        coins.grant(10);
        // The balance is back where it was before the counter has drawn a step. A counter that ran
        // to the first target would stay 10 too high.
        coins.use(10);
        bool hasCounted = false;
        Tweens.delayedCall(1, () => hasCounted = true);
        player.waitFor(() => hasCounted);
        Assert.Equal($"{coins.numCoins()}", menu("intro").find("coin_status")!.find("text")!.get<Label>()!.text);
    }

    [Fact]
    public void newCardsAndAnEmptyScoreArePaidOnceAndCome()
    {
        player.waitForPlayable();
        var coins = player.get<CoinManager>();
        int before = coins.numCoins();
        ClientModel table = player.table!;
        // A copy, since the new cards are compared with the old ones after the table has changed.
        string[] hand = [.. table.playerCards(0).cards];
        // Gives the score something to lose; with zero already there the first condition would
        // hold before the press.
        table.status!.result.totalPoints[1] = 40;
        foreach ((string menuName, string button, Func<bool> hasCome) in new (string, string, Func<bool>)[]
        {
            ("score_menu", "reset_score_button", () => table.status.result.totalPoints[1] == 0),
            ("game_menu", "restart_quick_game", () => table.playerCards(0).cards.Except([Card.BLANK, .. hand]).Any()),
        })
        {
            player.open(menuName);
            press(menuName, button);
            press(menuName, button);
            double pressed = Application.seconds;
            // The extra second gives a wrongly accepted second press time to take its coins before
            // the balance is checked.
            player.waitFor(() => hasCome() && Application.seconds > pressed + 1);
            before -= 10;
            Assert.Equal(before, coins.numCoins());
        }
    }

    [Fact]
    public void withoutCoinsAndEnergyAnAdvertisementLeadsBackIntoTheGame()
    {
        player.waitFor(() => menu("in_game_menu").activeSelf && player.table!.status!.isGameActiveAndPlaying());
        var coins = player.get<CoinManager>();
        var energy = player.get<EnergyManager>();
        coins.use(coins.numCoins());
        // time gives energy back, too: none passes but one second without any
        clockStands = true;
        // This tick settles the time that ran before the clock stopped. The energy is then
        // emptied, and the next tick finds none and brings the menu.
        passSecond();
        energy.grant(-EnergyManager.FULL);
        passSecond();
        player.waitFor(() => menu("reward_menu").activeSelf);
        // With no coins the purchase must change nothing: neither balance may move.
        press("reward_menu", "button_buy");
        Assert.Equal((0, 0), (coins.numCoins(), energy.energy()));

        player.waitFor(() => menu("reward_menu").find("button_watch")!.get<Button>()!.interactable);
        press("reward_menu", "button_watch");
        press("reward_menu", "button_watch");
        player.waitFor(() => menu("advertisement").find("button_done")!.activeSelf && energy.energy() > 0);
        press("advertisement", "button_done");
        // Ten and not twenty: two presses on the watch button lead to one reward.
        Assert.Equal(10, energy.energy());

        press("reward_menu", "button_back");
        player.waitFor(() => menu("in_game_menu").activeSelf);

        void passSecond()
        {
            time.now += 1000;
            energy.fixedTick();
        }
    }

    [Fact]
    public void aBoosterThatCantBePaidLeadsToTheStoreWhereMoreAreSold()
    {
        player.waitFor(() => menu("in_game_menu").activeSelf);
        TimedItem item = player.get<TimedItems>().crazyEightsSuperWildTwo();
        // Asks for far more than the player owns. The balance ends at zero and not below it, so
        // the 60 coins granted later pay for the pack exactly.
        player.get<CoinManager>().use(1000);
        // The stock has to be gone, or the button would use a booster instead of leading to the
        // store.
        item.use();
        press("crazy_eights_in_game", "super_wild_two_button");
        player.waitFor(() => menu("store_menu").activeSelf);

        player.get<CoinManager>().grant(60);
        press(menu("store_menu").find("items")!.children[0].find("option_discount")!, "button_buy");
        Assert.Equal((0, 5), (player.get<CoinManager>().numCoins(), item.available()));
    }

    [Fact]
    public void aBoosterIsExplainedFirstAndADoublePressUsesOne()
    {
        TimedItem spy = player.get<TimedItems>().spy();
        int coins = player.get<CoinManager>().numCoins();
        player.waitForPlayable();
        pressTwice();
        wait(1);
        // The first two presses only bring up the explanation, so the single spy is still there.
        Assert.Equal(1, spy.available());
        // it doesn't go by itself
        player.get<UiMessages>().show(question()!, int.MaxValue);
        pressTwice();
        player.waitFor(() => spy.available() == 0 && question() == null);

        wait(5);
        // The stock is empty after one use, so another accepted press would have cost coins. An
        // unchanged balance proves that only one counted.
        Assert.Equal(coins, player.get<CoinManager>().numCoins());

        void pressTwice()
        {
            press("crazy_eights_in_game", "spy_button");
            press("crazy_eights_in_game", "spy_button");
        }

        // Looks through the visible messages only and gives null when none asks for a second
        // press.
        static string? question() => menu("ui_messages").children.Where(each => each.activeSelf)
            .Select(each => each.find("text")!.get<Label>()!.text)
            .FirstOrDefault(text => text.Contains("Press again", StringComparison.Ordinal));

        void wait(double seconds)
        {
            double now = Application.seconds;
            player.waitFor(() => Application.seconds > now + seconds);
        }
    }
}
