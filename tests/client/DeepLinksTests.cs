using client;
using core;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class DeepLinksTests : IDisposable
{
    private readonly InQueue inQueue = new(
        new Config { clientConfig = new ClientConfig { inQueueMaxMessages = 10 } }, new ActiveServerConnections());

    public void Dispose()
    {
        Application.launchUrl = "";
        Application.linkOpened.removeAll();
    }

    [Theory]
    [InlineData("cards://open?openQuest", "quest_list")]
    [InlineData("cards://open?openQuest?and=more", "quest_list")]
    [InlineData("cards://open?openNothing", null)]
    [InlineData("cards://openQuest", null)]
    public void aLinkOpensItsMenuWhenTheSplashIsGone(string link, string? menu)
    {
        var links = new DeepLinks(inQueue, new ActiveGame(Editions.CRAZY_EIGHTS));
        Application.launchUrl = link;
        links.boot();
        Assert.False(links.checkPendingAction());

        links.splashScreenDone();
        Assert.Equal(menu != null, links.checkPendingAction());
        Assert.Equal(menu, requestedMenu());

        // once is enough, until somebody opens another link
        Assert.False(links.checkPendingAction());
        Application.linkOpened.invoke("cards://open?openMultiplayer");
        Assert.Equal("multiplayer", requestedMenu());
    }

    private string? requestedMenu() => (inQueue.take()?.msg as GameMovesProcedureMessage)?.menu;
}
