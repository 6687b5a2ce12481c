/*
 * Replaces the static Links.opener with one that notes addresses, so that nothing is really
 * opened, and checks which links Links.open passes on. The real opener is saved before the
 * constructor swaps it and put back in Dispose.
 */
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class LinksTests : IDisposable
{
    private readonly Action<Uri> realOpener = Links.opener;
    private readonly List<string> opened = [];

    public LinksTests() => Links.opener = uri => opened.Add(uri.AbsoluteUri);

    public void Dispose() => Links.opener = realOpener;

    [Theory]
    [InlineData("https://example.org/a?b=c&d=e", true)]
    [InlineData("HTTP://example.org", true)]
    [InlineData("mailto:us@example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("--help", false)]
    [InlineData("/usr/bin/true", false)]
    [InlineData("", false)]
    public void onlyWebAndMailLinksLeaveTheProgram(string link, bool isOpened)
    {
        Assert.Equal(isOpened, Links.open(link));
        Assert.Equal(isOpened ? 1 : 0, opened.Count);
    }
}
