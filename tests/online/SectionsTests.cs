/*
 * Opens each entry of Section.ALL from inside an offline game and checks that its menu stays open,
 * that no hand is drawn before the camera and that the old seat is given up. A case sits the
 * player down, then goes by deep link or, where the section has none, sets the active section and
 * posts the menu message. At the end it disconnects, waits for the intro and sits down again.
 */
using client;
using crazyeights;
using engine;
using Xunit;

namespace tests;

/// <summary>From a game inside the program to every part of the start screen, by a link where there is one.</summary>
[Collection("online")]
public sealed class SectionsTests : OnlineTests
{
    private const int A_WHILE = 500;

    public static IEnumerable<TheoryDataRow<string>> sections => Section.ALL.Select(section => new TheoryDataRow<string>(section.name));

    [Theory]
    [MemberData(nameof(sections))]
    public void itOpensAndStaysAndTheSeatIsFree(string name)
    {
        Section section = Section.ALL.Single(each => each.name == name);
        player.get<DeepLinks>().splashScreenDone();
        ClientModel left = sitDown();

        if (section.link != null)
        {
            Application.linkOpened.invoke("cards://open?" + section.link);
        }
        else
        {
            player.get<ActiveGame>().activeSection = section.name;
            player.post(GameMovesProcedureMessage.openMenu(section.menu));
        }
        Menu menu = player.get<IEnumerable<Menu>>().Single(each => each.name == section.menu);
        player.waitFor(() => menu.isOpen);
        int frames = 0;
        // The condition counts its own polls, so it holds on the 501st at the earliest; a menu
        // that opens and soon closes again is thus caught by the assertion that follows.
        player.waitFor(() => ++frames > A_WHILE && (!section.isPlayedThere || player.get<ActiveGame>().activeServerId > 0));

        Assert.True(menu.isOpen, player.get<MenuManager>().activeMenu);
        Assert.Equal((section.name, -1), (player.get<ActiveGame>().activeSection, left.ownSeatOnPlace()));
        Assert.Equal(0, OfflinePlayer.handsBeforeCamera);

        player.get<MultiplayerUtil>().disconnect();
        player.waitFor(() => OfflinePlayer.menu("intro").activeSelf);
        // Sitting down anew must lead back to the very same table object, not to an equal one.
        Assert.Same(left, sitDown());
    }

    private ClientModel sitDown()
    {
        player.post(new SinglePlayerConnectProcedureMessage(CrazyEightsModelConfig.TYPE, CrazyEightsModelConfig.TYPE));
        player.waitFor(() => player.table is { isOffline: true } table && table.ownSeatOnPlace() >= 0 && player.get<InGameMenu>().isOpen);
        return player.table!;
    }
}
