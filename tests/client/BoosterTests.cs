/*
 * Plays an offline game of two and presses a booster button twice, as the first press only
 * explains it. The numbers of cards and the stock are taken before the presses, and the test then
 * waits until the table and the stock show the expected change; a change that does not come makes
 * the wait fail.
 */
using client;
using crazyeights;
using engine;
using Xunit;

namespace tests;

[Collection("client")]
public class BoosterTests
{
    [Theory]
    [InlineData("draw_5_button", 5, 0)]
    [InlineData("super_wild_two_button", 0, 2)]
    [InlineData("super_wild_color_button", 0, 0)]
    public void aBoosterBesideTheHandDoesWhatItSaysAndIsUsedUp(string button, int ownCards, int cardsOfNext)
    {
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2);
        player.waitForPlayable();
        TimedItems items = player.get<TimedItems>();
        TimedItem item = button switch
        {
            "draw_5_button" => items.crazyEightsDraw5(),
            "super_wild_two_button" => items.crazyEightsSuperWildTwo(),
            _ => items.crazyEightsSuperWildColor(),
        };
        int own = player.table!.ownSeatOnPlace();
        (int mine, int others, int stock) = (cards(own), cards(1 - own), item.available());
        // Has to differ from the current colour, or the wait for the new one would be over before
        // anything happened.
        string color = ((CrazyEightsStatus)player.table.status!).currentColor == "B" ? "R" : "B";

        // the first press only tells what it does
        OfflinePlayer.press("crazy_eights_in_game", button);
        double asked = Application.seconds;
        player.waitFor(() => Application.seconds > asked + 1);
        OfflinePlayer.press("crazy_eights_in_game", button);
        if (button == "super_wild_color_button")
        {
            // The colour is only posted once the choice is on the screen, that is, after the
            // booster has taken effect.
            player.waitFor(() => EngineUtil.findObject(OfflinePlayer.menu("crazy_eights_in_game"), "select_color").activeInHierarchy);
            player.post(GameMovesProcedureMessage.crazyEightsColor(color));
            player.waitFor(() => ((CrazyEightsStatus)player.table.status!).currentColor == color);
        }
        // For draw_5_button the own hand grows by 5 and the other stays; for super_wild_two_button
        // it is the other that grows by 2.
        player.waitFor(() => (cards(own), cards(1 - own)) == (mine + ownCards, others + cardsOfNext));
        player.waitFor(() => item.available() == stock - 1);

        int cards(int seat) => player.table.playerCards(seat).size();
    }
}
