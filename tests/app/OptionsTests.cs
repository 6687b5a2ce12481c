/*
 * Checks how Options.parse turns command line arguments into settings, and that it answers what it
 * can't use with a FormatException. One test reads a full line, one goes through refused ones, and
 * one looks at the text of the answer.
 */
using app;
using Xunit;

namespace tests;

public class OptionsTests
{
    [Fact]
    public void readsEverySwitch()
    {
        // The link has no switch before it and is recognised by itself.
        Options options = Options.parse(
            ["--show", "settings_menu", "--size", "1080x1920", "--speed", "2.5", "--headless", "--autoplay", "cards://join/7"]);
        Assert.Equal(("settings_menu", (1080, 1920), 2.5), (options.show, options.size, options.speed));
        Assert.Equal((true, true, "cards://join/7"), (options.headless, options.autoplay, options.link));
    }

    /// <summary>
    /// The first value is only the reason shown when a case fails. A parse that succeeds fails the
    /// test too, as null is no FormatException. NaN needs its own case, because it is neither above
    /// 0 nor at most 0.
    /// </summary>
    [Theory]
    [InlineData("--speed is no switch", "--sped", "2")]
    [InlineData("a value is missing", "--size")]
    [InlineData("no size", "--size", "0x100")]
    [InlineData("no size", "--size", "large")]
    [InlineData("no speed", "--speed", "0")]
    [InlineData("no speed", "--speed", "NaN")]
    [InlineData("no window to draw", "--headless", "--picture", "out.png")]
    [InlineData("no folder for all pictures", "--show", "all")]
    [InlineData("neither a switch nor a link", "settings_menu")]
    public void refusesWhatItDoesNotUnderstand(string why, params string[] arguments) =>
        Assert.False(Record.Exception(() => Options.parse(arguments)) is not FormatException, why);

    [Fact]
    public void anUnknownSwitchIsAnsweredWithTheList()
    {
        string answer = Assert.Throws<FormatException>(() => Options.parse(["--hel"])).Message;
        Assert.Contains("--autoplay", answer);
        Assert.Contains("--picture FILE", answer);
    }
}
