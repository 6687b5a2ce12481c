/*
 * Runs the app twice over one store to check that a hand once looked at still rules out a blind
 * bid after a restart. The first app is disposed before the second opens, so only the store links
 * them.
 */
using client;
using spades;
using Xunit;

namespace tests;

[Collection("client")]
public class SeenHandsTests
{
    [Fact]
    public void whoHasSeenHisCardsCannotBidBlindAfterARestart()
    {
        var store = new MemoryStore();
        string hand;
        using (var first = new RunningApp(store, mainGame: "spades"))
        {
            sitDown(first);
            Assert.True(isBlindOffered());
            OfflinePlayer.press("spades_bid", "see_cards_button");
            hand = handIn(first);
        }
        using var next = new RunningApp(store, mainGame: "spades");
        sitDown(next);
        // An equal hand shows that the old deal was resumed; after a new deal the missing offer
        // would prove nothing about the restart.
        Assert.Equal(hand, handIn(next));
        Assert.False(isBlindOffered());
    }

    /// <summary>Until he is asked for his bid.</summary>
    private static void sitDown(RunningApp app)
    {
        app.waitFor(() => app.isOpen);
        app.get<InQueue>()!.post(new SinglePlayerConnectProcedureMessage(SpadesModelConfig.TYPE, "SPADES"));
        app.waitFor(() => app.get<InGameMenu>()!.isOpen && EngineUtil.findInMenu("spades_bid").activeSelf);
    }

    private static bool isBlindOffered() => EngineUtil.findObject(EngineUtil.findInMenu("spades_bid"), "blind_nil").activeSelf;

    private static string handIn(RunningApp app)
    {
        ClientModel table = app.get<ActiveGame>()!.clientModel!;
        return string.Join(' ', table.playerCards(table.ownSeatOnPlace()).cards);
    }
}
