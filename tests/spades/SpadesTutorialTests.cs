/*
 * Checks the Spades tutorial by showing its pages directly and letting their animations run in
 * simulated time. The constructor builds a player and localizes the tutorial before a test shows a
 * page, and Dispose releases both the player and the error log after it. Time moves only through
 * pass and the player's own waiting, so a text read after pass(3.5f) belongs to a known moment of
 * the scene.
 */
using client;
using engine;
using spades;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>The pages that explain Spades.</summary>
[Collection("scene")]
public sealed class SpadesTutorialTests : IDisposable
{
    private const int PAGES = 8;

    private readonly LoggedErrors errors = new();
    private readonly OfflinePlayer player = new(SpadesModelConfig.TYPE, SpadesModelConfig.SEATS, games: app.Games.configs("spades"));
    private readonly GuiTutorial tutorial;

    public SpadesTutorialTests()
    {
        tutorial = player.get<GuiTutorial>();
        tutorial.localize();
    }

    public void Dispose()
    {
        player.Dispose();
        errors.Dispose();
    }

    private static string numbers => EngineUtil.findObject(menu("objective_step"), "numbers").get<Label>()!.text;

    /// <summary>In steps that no scene of a page is shorter than.</summary>
    private static void pass(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += 0.1f)
        {
            Tweens.advance(0.1f);
        }
    }

    [Fact]
    public void everyPagePlaysItsSceneAndTheLastOneLeadsToTheQuests()
    {
        for (int page = 0; page < PAGES; page++)
        {
            tutorial.displayStep(page);
            // With PAGES at 8 the pages run from 0 to 7, and only page 7 may call itself the last.
            Assert.Equal(page == PAGES - 1, tutorial.isLastStep());
            pass(16);
        }
        press("done_step", "adventures");
        player.waitFor(() => menu("quest_list_menu").activeSelf);
        Assert.True(player.get<ActiveGame>().activeQuest);
        Assert.Empty(errors.lines);
    }

    [Fact]
    public void aPageThatIsShownAgainFirstEndsItsScene()
    {
        tutorial.displayStep(0);
        pass(3.5f);
        Assert.Equal("3 / 3", numbers);
        tutorial.hide();
        tutorial.displayStep(0);
        pass(1);
        // The count of the earlier showing still stands one second after the return; by three
        // seconds the scene must have reset it to zero.
        Assert.Equal("3 / 3", numbers);
        pass(2);
        Assert.Equal("0 / 3", numbers);
        Assert.False(menu("checkmark").activeSelf);
    }
}
