using client;
using core;
using crazyeights;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

[Collection("scene")]
public sealed class DuelsTests : IDisposable
{
    private const int FIRST_USER = 0;

    private readonly SamplePeer peer = new(hasGuests: false);
    private readonly OfflinePlayer player = new(CrazyEightsModelConfig.TYPE, 2, timer: new SlowTime());

    public DuelsTests()
    {
        player.useServer(peer.port);
        player.get<ActiveGame>().activeDuel = true;
        player.open("duel");
        player.waitFor(() => menu("duel_menu").find("duel_section_0")!.find("list")!.children.Count > 0);
    }

    public void Dispose()
    {
        player.Dispose();
        peer.Dispose();
    }

    [Fact]
    public void entryAndPrizeArePaidOnce()
    {
        int coins = player.get<CoinManager>().numCoins();
        press("duel_menu", "button_play");
        player.waitFor(() => player.table is { duelId: >= 0 } table && table.ownSeatOnPlace() == 0 && menu("in_game_menu").activeSelf);
        Assert.Equal(coins - 10, player.get<CoinManager>().numCoins());

        DuelWinner own = new() { userUUID = player.get<UserInfoStorage>().uuid, reward = 30, newRating = 1234 };
        int duel = player.table!.duelId;
        foreach (int named in new[] { duel + 1, duel, duel })
        {
            peer.send(new DuelWinnerMsg { duelId = named, winners = [own] }, FIRST_USER);
        }
        player.waitFor(() => menu("duel_menu").find("winners")!.activeInHierarchy && player.get<RatingStorage>().onlineRating == 1234);
        player.waitFor(() => player.table == null);
        player.get<CoinManager>().settle();
        Assert.Equal(coins + 20, player.get<CoinManager>().numCoins());
    }

    [Fact]
    public void whoHasLostHisSeatLooksOnFromACirclingCamera()
    {
        press("duel_menu", "button_play");
        player.waitFor(() => player.table is { duelId: >= 0 } table && table.ownSeatOnPlace() == 0 && menu("in_game_menu").activeSelf);
        player.get<ClientSender>().sendMessage(new StandUpMove(0) { gameId = player.table!.gameId }, player.table.serverId);
        player.waitFor(() => player.table.ownSeatOnPlace() < 0);

        MainCamera camera = player.get<MainCamera>();
        player.waitFor(() => camera.distance == (Canvas.isPortrait ? 125 : 75));
        float before = camera.playerAngle;
        player.waitFor(() => camera.playerAngle != before);
        Assert.True(menu("in_game_menu").activeSelf);
    }

    [Fact]
    public void whoHasTooFewCoinsKeepsThem()
    {
        player.get<CoinManager>().use(player.get<CoinManager>().numCoins() - 9);
        press("duel_menu", "button_play");
        Assert.True(menu("duel_menu").find("duel_list")!.activeSelf);
        Assert.Equal(9, player.get<CoinManager>().numCoins());
    }
}
