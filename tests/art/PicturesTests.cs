using art;
using SkiaSharp;
using Xunit;

namespace tests;

public class PicturesTests
{
    private const int SMALLEST = 48;
    private const int LARGEST = 2048;

    private static readonly Art ART = app.Games.artOf(app.Games.names.First());

    public static TheoryData<string> editions => new(app.Games.names);

    /// <summary>What the other editions and the start show of a game; a missing picture would only leave a gap there.</summary>
    [Theory]
    [MemberData(nameof(editions))]
    public void aGameHasItsTitleSplashAndSticker(string game)
    {
        Art art = app.Games.artOf(game);
        Assert.All(["title", "splash_screen_landscape", "sticker", "mascot"], name => Assert.NotNull(art.picture("edition/" + name)));
        Assert.NotNull(art.picture($"game_specific/{game}/sticker"));
    }

    /// <summary>A line round a view that reaches beyond its corners is seen as a grey rim there.</summary>
    [Theory]
    [InlineData("menu/quest/pirate")]
    [InlineData("menu/quest/racing_city")]
    public void roundCornersAreClear(string path)
    {
        using SKBitmap view = ART.picture(path)!();

        Assert.Equal(0, view.GetPixel(view.Height / 28, view.Height / 28).Alpha);
        Assert.Equal(255, view.GetPixel(view.Height / 20, view.Height / 20).Alpha);
    }

    [Fact]
    public void everyPictureShowsSomethingOfASensibleSize() => Parallel.ForEach(ART.pictures, path =>
    {
        using SKBitmap picture = ART.picture(path)!();

        Assert.True(picture.Width is >= SMALLEST and <= LARGEST && picture.Height is >= SMALLEST and <= LARGEST, $"{path}: {picture.Info.Size}");
        Assert.True(picture.Bytes.AsSpan().ContainsAnyExcept((byte)0), path + " is empty");
    });
}
