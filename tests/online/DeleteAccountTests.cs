/*
 * Presses the delete button with a willing server, a refusing one and none at all. Only a
 * confirmed deletion may replace the uuid, sign the player out and hide the button.
 */
using client;
using core;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

[Collection("online")]
public sealed class DeleteAccountTests() : OnlineTests(store: new MemoryStore { values = { ["apple_userid"] = "id-1" } })
{
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, false)]
    public void onlyWhatTheServerHasDoneIsToldAsDone(bool hasServer, bool isDeleted)
    {
        peer.answers[DeleteAccountMsg.TYPE] = request => new DeleteAccountMsg { uuid = request.uuid, deleteSuccess = isDeleted };
        // An empty configuration leaves no server to connect to, so the answer prepared above does
        // not come into play.
        if (!hasServer)
        {
            player.get<OnlineConnectionManager>().updateConfig(new ServerConnectionConfig());
        }
        string before = player.get<UserInfoStorage>().uuid;
        player.open("delete_account");
        press("delete_account_menu", "button_delete");
        // The outcome text appears in all three cases and so marks the moment when the result can
        // be checked.
        player.waitFor(() => menu("delete_account_menu").find("outcome_text")!.activeSelf);
        Assert.Equal(!isDeleted, menu("delete_account_menu").find("button_delete")!.activeSelf);
        Assert.Equal(isDeleted, player.get<UserInfoStorage>().uuid != before);
        Assert.Equal(!isDeleted, player.get<AppleService>().isLoggedIn);
    }
}
