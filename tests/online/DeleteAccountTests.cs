using client;
using core;
using crazyeights;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

[Collection("online")]
public sealed class DeleteAccountTests : IDisposable
{
    private readonly FullPeer peer = new();
    private readonly MemoryStore store = new();
    private readonly OfflinePlayer player;

    public DeleteAccountTests()
    {
        store.setString("apple_userid", "id-1");
        player = new(CrazyEightsModelConfig.TYPE, 2, store, timer: new SlowTime());
    }

    public void Dispose()
    {
        player.Dispose();
        peer.Dispose();
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, false)]
    public void onlyWhatTheServerHasDoneIsToldAsDone(bool hasServer, bool isDeleted)
    {
        peer.answers[DeleteAccountMsg.TYPE] = request => new DeleteAccountMsg { uuid = request.uuid, deleteSuccess = isDeleted };
        if (hasServer)
        {
            player.useServer(peer.port);
        }
        string before = player.get<UserInfoStorage>().uuid;
        player.open("delete_account");
        press("delete_account_menu", "button_delete");
        player.waitFor(() => menu("delete_account_menu").find("outcome_text")!.activeSelf);
        Assert.Equal(!isDeleted, menu("delete_account_menu").find("button_delete")!.activeSelf);
        Assert.Equal(isDeleted, player.get<UserInfoStorage>().uuid != before);
        Assert.Equal(!isDeleted, player.get<AppleService>().isLoggedIn);
    }
}
