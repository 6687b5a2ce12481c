/*
 * Checks when the player is asked for a rating and what the buttons of the question do. Time comes
 * from the static Application: pass() moves it, and play() moves it and then lets RateManager
 * check once, so one call of play() leads to one question at most. ForcedReview counts the
 * questions and keeps the callback, while one test goes through the real window.
 */
using client;
using core;
using crazyeights;
using engine;
using Microsoft.Extensions.DependencyInjection;
using Xunit;

namespace tests;

/// <summary>Counts on the program's own seconds, so it runs alone.</summary>
[Collection("scene")]
public class RateManagerTests
{
    private readonly MemoryStore store = new();
    private readonly ForcedReview review = new();

    /// <summary>
    /// The first question comes between 899 and 902 seconds of play. The second is still missing
    /// 2650 seconds later and there after 2710. The 1000 seconds without focus fall in between; if
    /// they counted, 2600 and 1000 would already be enough. Once rated() has been called, even
    /// 30,000 seconds bring no further question.
    /// </summary>
    [Fact]
    public void thePlayerIsAskedAfterEnoughPlayAndLaterEachTime()
    {
        RateManager rating = create("https://store.example");
        rating.applicationFocusChange(true);
        play(rating, seconds: 899);
        Assert.Equal(0, review.asked);
        play(rating, seconds: 3);
        Assert.Equal(1, review.asked);
        // The default of -1 tells a stored 0 from a missing key.
        Assert.Equal((1, 0), (store.getInt("rate_counter"), store.getInt("rate_later_clicks", -1)));
        play(rating, seconds: 2600);
        Assert.Equal(1, review.asked);

        // what passes outside of the window is no play
        rating.applicationFocusChange(false);
        pass(1000);
        rating.applicationFocusChange(true);
        play(rating, seconds: 50);
        Assert.Equal(1, review.asked);
        play(rating, seconds: 60);
        Assert.Equal(2, review.asked);

        review.rated!();
        play(rating, seconds: 30_000);
        Assert.Equal(2, review.asked);
    }

    [Fact]
    public void theQuestionInTheWindowLeadsToTheStorePage()
    {
        Uri? opened = null;
        // The opener is static, so a recording one is set for the test and replaced by one that
        // does nothing at the end; no browser opens.
        Links.opener = link => opened = link;
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2,
            replace: services => services.AddSingleton(new BuildSettings { marketUrl = "https://store.example/cards" }));
        int rated = 0;
        // Both buttons have to close the window, but only button_rate may call back and open the
        // page, hence the 1 in the final check.
        foreach (string button in new[] { "button_later", "button_rate" })
        {
            player.get<ReviewFlow>().launch(() => rated++, Assert.Fail);
            EngineUtil.findInMenu("rate_menu").find(button)!.get<Button>()!.clicked.invoke();
            Assert.Null(Scene.findRoot("menu")!.find("rate_menu"));
        }
        Links.opener = _ => { };
        Assert.Equal((1, "https://store.example/cards"), (rated, opened!.AbsoluteUri));
    }

    /// <summary>
    /// Each row takes away one condition and keeps the other, and 5000 seconds are far more than
    /// the first question needs.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("https://store.example", false)]
    public void nobodyIsAskedWithoutAStorePageOrWhenItIsOff(string marketUrl, bool enabled)
    {
        RateManager rating = create(marketUrl);
        rating.requestReviewEnabled = enabled;
        rating.applicationFocusChange(true);
        play(rating, seconds: 5000);
        Assert.Equal(0, review.asked);
    }

    private RateManager create(string marketUrl) =>
        new(store, new Config(), new BuildSettings { marketUrl = marketUrl }, review) { requestReviewEnabled = true };

    private static void play(RateManager rating, int seconds)
    {
        pass(seconds);
        rating.checkToDisplay();
    }

    private static void pass(int seconds)
    {
        double speed = Application.speed;
        // One step of 0.1 at ten times the wanted seconds passes exactly that time: 899 gives a
        // speed of 8990, and 8990 times 0.1 is 899. The old speed is put back because other tests
        // share it.
        Application.speed = seconds * 10;
        Application.advance(0.1);
        Application.speed = speed;
    }

    private sealed class ForcedReview : ReviewFlow
    {
        public int asked { get; private set; }
        public Action? rated { get; private set; }

        /// <summary>
        /// Neither callback is called here, so the question stays unanswered until the test calls
        /// rated itself.
        /// </summary>
        public void launch(Action rated, Action<string> failed) => (asked, this.rated) = (asked + 1, rated);
    }
}
