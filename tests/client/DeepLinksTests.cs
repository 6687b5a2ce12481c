/*
 * Checks how DeepLinks turns the address the program was launched with, or one that arrives later,
 * into a request to open a menu. A launch link is held back until splashScreenDone, after which
 * the menu's name is posted once. Launch address and link signal are static, so the tests share
 * one collection, which keeps them from running side by side, and Dispose resets both.
 */
using client;
using core;
using engine;
using Xunit;

namespace tests;

[Collection("client")]
public sealed class DeepLinksTests : IDisposable
{
    private readonly ClientServices services = new();

    public void Dispose()
    {
        services.Dispose();
        Application.launchUrl = "";
        Application.linkOpened.removeAll();
    }

    [Theory]
    [InlineData("cards://open?openQuest", "quest_list")]
    [InlineData("cards://open?openQuest?and=more", "quest_list")]
    [InlineData("cards://open?openTournaments", null)]
    [InlineData("cards://open?openNothing", null)]
    [InlineData("cards://openQuest", null)]
    public void aLinkOpensItsMenuWhenTheSplashIsGone(string link, string? menu)
    {
        var links = services.get<DeepLinks>();
        Application.launchUrl = link;
        links.boot();
        Assert.False(links.checkPendingAction());

        links.splashScreenDone();
        Assert.Equal(menu != null, links.checkPendingAction());
        Assert.Equal(menu, requestedMenu());

        // once is enough, until somebody opens another link; this one needs a server
        services.get<OnlineConnectionManager>().updateConfig(new ServerConnectionConfig { address = "127.0.0.1" });
        Assert.False(links.checkPendingAction());
        Application.linkOpened.invoke("cards://open?openMultiplayer");
        Assert.Equal("multiplayer", requestedMenu());
    }

    /// <summary>
    /// SingleOrDefault throws on two requests at once, so this also proves that no link opens its
    /// menu twice.
    /// </summary>
    private string? requestedMenu() => services.posted().OfType<GameMovesProcedureMessage>().SingleOrDefault()?.menu;
}
