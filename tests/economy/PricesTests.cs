/*
 * Feeds price lists to PricingUpdater and checks what PricingManager, FrameService and TimedItems
 * then charge and allow. A test builds a ClientServices, calls updateWithLocal first and then may
 * pass a list to updateFromServer. Where storage matters, a MemoryStore is handed in, and its
 * "pricing_key" carries the list from one player to the next.
 */
using System.Text.Json;
using client;
using Xunit;

namespace tests;

public class PricesTests
{
    /// <summary>
    /// Version 7 with energy at 3 coins, emojis at 9 coins and at most 4 of them, and frames at 20
    /// coins for 86400000 ms, which is one day. check() repeats these numbers, so both must change
    /// together.
    /// </summary>
    private const string LIST = "1600[7:1601[energy:3];1603[0[emoji:9:0]:1000:4];1604[0[frame:20:0]:86400000]]";

    [Fact]
    public void aDownloadedListHoldsAtOnceAndAfterARestart()
    {
        var store = new MemoryStore();
        using (var player = new ClientServices(store))
        {
            player.get<PricingUpdater>().updateWithLocal();
            player.get<FrameService>().items.unlock("5");
            // Two days are longer than the one day LIST grants but within the built-in term, so
            // the same unlock expires as soon as the list arrives, without the clock moving again.
            player.time.now += 2 * 86400000L;
            Assert.True(player.get<FrameService>().isFrameUnlocked("5"));

            player.get<PricingUpdater>().updateFromServer(LIST);
            check(player);
            Assert.False(player.get<FrameService>().isFrameUnlocked("5"));
        }
        // The second player shares nothing but the store with the first, so the prices it finds
        // must have been written there.
        using var later = new ClientServices(store);
        later.get<PricingUpdater>().updateWithLocal();
        check(later);
    }

    [Theory]
    [InlineData("")]
    [InlineData("<html>")]
    [InlineData("1601[energy:3]")]
    [InlineData("1600[7:1601[energy:three]]")]
    public void aDamagedListChangesNothingWhetherItComesOrWasStored(string damaged)
    {
        var store = new MemoryStore();
        store.setString("pricing_key", damaged);
        using var player = new ClientServices(store);
        var prices = player.get<PricingManager>();
        player.get<PricingUpdater>().updateWithLocal();
        // The fallback passed in is 0, so the 10 must come from the built-in list, which counts as
        // version 1.
        Assert.Equal((10, false), (prices.coins("energy", 0), prices.needsUpdate("1")));

        // A good list goes first so that the damaged one has something to spoil: both the prices
        // in use and the stored text must survive it.
        player.get<PricingUpdater>().updateFromServer(LIST);
        player.get<PricingUpdater>().updateFromServer(damaged);
        check(player);
        Assert.Equal(LIST, store.getString("pricing_key"));
    }

    /// <summary>A fortune, a present for whoever buys, or something that is gone at once.</summary>
    [Theory]
    [InlineData("spy", "1603[0[spy:600000000:0]:7200000:1]")]
    [InlineData("spy", "1603[0[spy:-15:0]:7200000:1]")]
    [InlineData("spy", "1603[0[spy:15:0]:0:1]")]
    [InlineData("spy", "1603[0[spy:15:0]:7200000:-1]")]
    [InlineData("frame", "1604[0[frame:50:0]:604800]")]
    [InlineData("daily_mission_7", "1601[daily_mission_7:0:-20]")]
    public void anOddPriceLeavesTheBuiltInOne(string name, string odd)
    {
        using var player = new ClientServices();
        var prices = player.get<PricingManager>();
        player.get<PricingUpdater>().updateWithLocal();
        // The type argument object makes the serializer write the properties of the actual pricing
        // class, so two prices can be compared by value as text.
        string before = JsonSerializer.Serialize<object>(prices.find<core.ItemPricing>(name)!);

        // The sound entry beside the odd one must still count, 33 instead of 10, so refusing the
        // whole list would fail here too.
        player.get<PricingUpdater>().updateFromServer($"1600[7:1601[reset_score:33];{odd}]");

        Assert.Equal(before, JsonSerializer.Serialize<object>(prices.find<core.ItemPricing>(name)!));
        Assert.Equal(33, prices.coins("reset_score", 10));
    }

    [Fact]
    public void everythingOnSaleHasItsPriceInTheBuiltInList()
    {
        using var player = new ClientServices();
        player.get<PricingUpdater>().updateWithLocal();
        var prices = player.get<PricingManager>();
        // Items whose id begins with "emoji" share one price; others are looked up by their own
        // id. A missing price fails the pattern as well, and the id in the message tells which
        // item it was.
        Assert.All(player.get<TimedItems>().sold, item => Assert.True(
            prices.find<core.TimedItemPricing>(item.id.StartsWith("emoji") ? "emoji" : item.id) is { coins: > 0, timeToBuild: > 0, maxItems: > 0 }, item.id));
        Assert.All(new[] { "animal", "avatar", "super_avatar", "frame", "background" },
            kind => Assert.True(prices.find<core.UnlockItemPricing>(kind) is { coins: > 0, duration: > 0 }, kind));
    }

    private static void check(ClientServices player)
    {
        var prices = player.get<PricingManager>();
        Assert.Equal((3, 10, false, true),
            (prices.coins("energy", 10), prices.coins("reset_score", 10), prices.needsUpdate("7"), prices.needsUpdate(null)));
        Assert.Equal((20, 1), (player.get<FrameService>().items.coinsRequired, player.get<FrameService>().items.unlockDays));
        // The integer division lets 6 to 8 matching items pass.
        Assert.Equal(2, player.get<TimedItems>().all.Count(item => item is { coinsPerItem: 9, maxItems: 4 }) / 3);
    }
}
