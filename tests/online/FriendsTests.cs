/*
 * Runs the friends menu against the sample peer: accepting a request, joining a friend's room, and
 * showing a notice when there is no server or no answer. Each test opens the menu and waits frame
 * by frame until the lists, read through rows(), have the expected length.
 */
using client;
using core;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

[Collection("online")]
public sealed class FriendsTests : OnlineTests
{
    [Fact]
    public void aRequestIsAcceptedAndAFriendIsMetInHisRoom()
    {
        // Known only on this device. The list from the server replaces it, so this friend is gone
        // once the rows are there.
        player.get<FriendsManager>().saveFriend("a friend of old");
        player.open("friends");
        player.waitFor(() => rows("requests_list").Count == 2 && rows("online_friends_list").Count == 3);
        Assert.True(player.get<FriendsManager>().isFriend(SamplePeople.ALL[0].uuid));
        Assert.False(player.get<FriendsManager>().isFriend("a friend of old"));

        press(rows("requests_list")[0], "button_accept");
        player.waitFor(() => player.get<FriendsManager>().isFriend(SamplePeople.ALL[2].uuid));
        press("friends_menu", "refresh_button");
        player.waitFor(() => rows("requests_list").Count == 1);

        press(rows("online_friends_list")[0], "join_button");
        player.waitFor(() => menu("multiplayer_menu").activeSelf && player.table is { isOffline: false } table && table.gameId == peer.room);
    }

    [Fact]
    public void withoutAServerTheMenuSaysSo()
    {
        // Must come before the menu opens, so that it finds no server to ask.
        player.get<OnlineConnectionManager>().updateConfig(new ServerConnectionConfig());
        player.open("friends");
        player.waitFor(() => menu("friends_menu").find("no_connection_text")!.activeSelf);
        Assert.False(menu("friends_menu").find("friends_list")!.activeSelf);
    }

    [Fact]
    public void aServerThatDoesNotAnswerIsNoEmptyMenu()
    {
        // Swallows just this request; the connection itself works.
        peer.fault = (request, _) => request is MyFriendsStatusMsg;
        player.open("friends");
        player.waitFor(() => menu("friends_menu").find("no_connection_text")!.activeSelf);

        // The same menu has to recover by a refresh, without being opened again.
        peer.fault = null;
        press("friends_menu", "refresh_button");
        player.waitFor(() => menu("friends_menu").find("friends_list")!.activeSelf && rows("requests_list").Count == 2);
        Assert.False(menu("friends_menu").find("no_connection_text")!.activeSelf);
    }

    private static IReadOnlyList<SceneObject> rows(string list) => menu("friends_menu").find(list)!.children;
}
