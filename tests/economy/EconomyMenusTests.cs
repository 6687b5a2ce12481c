using client;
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

    private readonly MemoryStore store = new();
    private readonly OfflinePlayer player;

    public EconomyMenusTests()
    {
        // a room that was unlocked for a week, eight days ago
        store.setString("background", "lava");
        store.setString("background_unlocked_lava", $"{new core.Timer().millis() - 8 * DAY_MS}");
        player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2, store);
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void aRoomWhoseTimeIsOverGivesWayAtTheStart() => Assert.Equal("tropical", player.get<BackgroundManager>().room.name);

    [Fact]
    public void withoutCoinsAndEnergyAnAdvertisementLeadsBackIntoTheGame()
    {
        player.waitFor(() => menu("in_game_menu").activeSelf);
        var coins = player.get<CoinManager>();
        var energy = player.get<EnergyManager>();
        coins.use(coins.numCoins());
        energy.grant(-EnergyManager.FULL);
        player.waitFor(() => menu("reward_menu").activeSelf);
        press("reward_menu", "button_buy");
        Assert.Equal((0, true), (coins.numCoins(), energy.energy() < 1));

        player.waitFor(() => menu("reward_menu").find("button_watch")!.get<Button>()!.interactable);
        press("reward_menu", "button_watch");
        press("reward_menu", "button_watch");
        player.waitFor(() => menu("advertisement").find("button_done")!.activeSelf && energy.energy() > 1);
        press("advertisement", "button_done");
        Assert.InRange(energy.energy(), 8, 12);

        press("reward_menu", "button_back");
        player.waitFor(() => menu("in_game_menu").activeSelf);
    }

    [Fact]
    public void aBoosterThatCantBePaidLeadsToTheStoreWhereMoreAreSold()
    {
        player.waitFor(() => menu("in_game_menu").activeSelf);
        TimedItem item = player.get<TimedItems>().crazyEightsSuperWildTwo();
        player.get<CoinManager>().use(1000);
        item.use();
        press("crazy_eights_in_game", "super_wild_two_button");
        player.waitFor(() => menu("store_menu").activeSelf);

        player.get<CoinManager>().grant(60);
        press(menu("store_menu").find("items")!.children[0].find("option_discount")!, "button_buy");
        Assert.Equal((0, 5), (player.get<CoinManager>().numCoins(), item.available()));
    }

    [Fact]
    public void aDoublePressUsesOneBooster()
    {
        TimedItem spy = player.get<TimedItems>().spy();
        int coins = player.get<CoinManager>().numCoins();
        player.waitFor(() => player.playable.Count > 0);
        press("crazy_eights_in_game", "spy_button");
        press("crazy_eights_in_game", "spy_button");
        player.waitFor(() => spy.available() == 0);

        double now = Application.seconds;
        player.waitFor(() => Application.seconds > now + 5);
        Assert.Equal(coins, player.get<CoinManager>().numCoins());
    }
}
