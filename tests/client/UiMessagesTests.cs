/*
 * Shows two messages over several menus and window shapes and checks that they cover nothing the
 * player can press. The test does not look at positions: it samples points of each message and
 * asks the hit test what a press there would reach. The window size is shared static state, which
 * Dispose puts back.
 */
using System.Numerics;
using client;
using crazyeights;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>Short messages over a table and its menus.</summary>
[Collection("client")]
public sealed class UiMessagesTests : IDisposable
{
    private readonly OfflinePlayer player = new(CrazyEightsModelConfig.TYPE, 4);

    public void Dispose()
    {
        Screen.resize(1920, 1080);
        player.Dispose();
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1080, 1920)]
    [InlineData(1000, 950)]
    public void theyGiveWayToWhateverCanBePressed(int width, int height)
    {
        Screen.resize(width, height);
        player.waitForPlayable();
        // The longest possible duration keeps both messages up while the menus change below them.
        player.get<UiMessages>().show("Hello", int.MaxValue);
        player.get<UiMessages>().show("This text is as long as the longest that the program has to tell its player", int.MaxValue);

        foreach (string menuName in new[] { "in_game", "settings", "profile", "store_menu", "game_menu" })
        {
            player.open(menuName);
            // The messages get frames to move aside after a menu has opened; both must still be
            // there, so hiding one is no way out.
            player.waitFor(() => messages.Length == 2 && !messages.Any(hidesSomething));
        }

        // Turns the window while the messages are up, so they must find a new place: 1000 by 950
        // becomes 950 by 1000.
        Screen.resize(height, width);
        player.open("in_game");
        player.waitFor(() => !messages.Any(hidesSomething));
        Assert.All(messages, message => Assert.False(Input.meetsMenu(message.toScreen(message.size / 2)), "a press is meant for what lies below"));
    }

    [Fact]
    public void twoLongOnesLeaveTheStartScreenFree()
    {
        Screen.resize(1280, 720);
        player.get<DailyFreeCoinsChecker>().rewardClaimed();
        player.open("intro");
        player.get<UiMessages>().show(Loc.t("message.game_rescued", 214, 1480), int.MaxValue);
        player.get<UiMessages>().show($"{Loc.t("message.nothing_saved")} {Loc.t("message.not_saved.no_access", "/home/robin/.local/share/crazy-eights")}", int.MaxValue);

        // No frames are awaited after the second message, so both must already have a free place
        // here.
        Assert.Equal(2, messages.Length);
        Assert.All(messages, message => Assert.False(hidesSomething(message)));
    }

    private static Area[] messages => [.. menu("ui_messages").children.Where(each => each.activeSelf).Select(each => each.area!)];

    private static bool hidesSomething(Area message)
    {
        const int steps = 20;
        // Walks a grid of 21 by 21 points, edges included. For i = 45 the column is 3 and the row
        // 2, which is 3/20 of the width and 2/20 of the height.
        return Enumerable.Range(0, (steps + 1) * (steps + 1)).Any(i =>
        {
            SceneObject? pressed = HitTest.find(message.toScreen(message.size * new Vector2(i % (steps + 1), i / (steps + 1)) / steps));
            // A button that is not interactable may be covered; toggles and text inputs count in
            // whatever state they are.
            return pressed?.get<Button>() is { interactable: true } || pressed?.get<Toggle>() != null || pressed?.get<TextInput>() != null;
        });
    }
}
