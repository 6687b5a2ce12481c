/*
 * Checks the countdown label and the remaining time text in two languages, from before a countdown
 * is set up until after it has ended.
 */
using client;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class CountdownTests : IDisposable
{
    private readonly ClientServices player = new();

    public CountdownTests() => Loc.initialize(player.get<GlobalLocalization>(), player.get<LanguageKeeper>());

    public void Dispose()
    {
        // The language lives in shared static state, so it goes back to English for the tests that
        // follow.
        player.get<LanguageKeeper>().setLanguage("en");
        player.Dispose();
    }

    /// <summary>
    /// 90,061,000 ms is 1 day, 1 hour, 1 minute and 1 second; with days shown, the seconds are
    /// dropped.
    /// </summary>
    [Theory]
    [InlineData("en", 90_061_000, "Ends in 1d 01h 01m")]
    [InlineData("en", 3_661_000, "Ends in 1h 01m")]
    [InlineData("en", 61_000, "Ends in 1m 01s")]
    [InlineData("en", 500, "Ends in 0m 00s")]
    [InlineData("ru", 3_661_000, "Ends in 1ч 01м")]
    public void aCountdownNamesTheTwoOrThreeLargestUnits(string language, long milliseconds, string text)
    {
        Loc.setLanguage(language);
        var label = new Label();
        var countdown = new CountdownMenuItem(player.get<core.Timer>(), label, "Ends in ");
        countdown.check();
        Assert.Equal("", label.text);

        countdown.setUp(milliseconds);
        countdown.check();
        Assert.Equal(text, label.text);
        Assert.False(countdown.isExpired());

        player.time.now += milliseconds + 5001;
        // The end is reported by one call only; the next answers false.
        Assert.Equal((true, false), (countdown.isExpired(), countdown.isExpired()));
    }

    /// <summary>
    /// 10675199 is the number of whole days a TimeSpan can hold. This many milliseconds would be
    /// about ten thousand times more, so the text must stop at that limit instead of overflowing.
    /// </summary>
    [Fact]
    public void whatHasNoEndIsFarFromIt() => Assert.StartsWith("10675199d", RemainingTime.text(long.MaxValue));
}
