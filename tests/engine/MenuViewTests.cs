/*
 * Checks what MenuView puts into its draw list and how it copes with pictures that come late, fail
 * or don't exist. The class is its own ResourceSource and gathers log lines instead of printing
 * them; both are static hooks that Dispose puts back. A test parses a menu, calls
 * MenuView.prepare() and inspects the result.
 */
using engine;
using SkiaSharp;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class MenuViewTests : IDisposable, ResourceSource
{
    private readonly Action<LogLevel, string> usualSink = Log.sink;
    private readonly List<string> logged = [];
    /// <summary>
    /// Holds back the painting of test/good, so that a test can look at the menu while the picture
    /// is surely unfinished.
    /// </summary>
    private readonly ManualResetEventSlim mayPaint = new();

    public MenuViewTests()
    {
        Screen.resize(1920, 1080);
        Resources.source = this;
        Log.sink = (_, line) => logged.Add(line);
    }

    public void Dispose()
    {
        Scene.clear();
        Resources.source = null;
        Log.sink = usualSink;
        mayPaint.Dispose();
    }

    [Fact]
    public void aPictureAppearsWhenItIsPaintedAndABrokenOneOnlyLeavesAMessage()
    {
        MenuMarkup.parse("<menu hidden='false'><image picture='test/good' size='50x50'/><image picture='test/broken' size='50x50'/></menu>");

        // Neither picture is drawn yet, and preparing doesn't wait for them.
        Assert.Equal(0, MenuView.prepare().count);
        mayPaint.Set();
        Wait.until(() => MenuView.isComplete);

        Assert.Equal(1, MenuView.prepare().count);
        // The broken picture counts as complete too, or the wait above would never end; its path
        // and the message of the exception are logged.
        Assert.Contains(logged, line => line.Contains("test/broken") && line.Contains("out of paint"));
    }

    [Fact]
    public async Task aSlowPictureMayWaitForTheRoadThatItShows()
    {
        Resources.paintAhead(["test/road"]);

        // The maker of test/road blocks until another job has had its turn in the Workshop. If its
        // own painting held that turn, neither could end; the time limit makes a failure of such a
        // deadlock.
        Assert.NotNull(await PictureSheet.prepare("test/road").making.WaitAsync(Wait.LONGEST, TestContext.Current.CancellationToken));
    }

    [Fact]
    public void aMissingPictureIsSaidWithItsLine()
    {
        MenuMarkup.parse("<menu>\n<image picture='test/none'/>\n</menu>");

        Assert.Contains(logged, line => line.Contains("line 2") && line.Contains("test/none"));
    }

    [Fact]
    public void onlyWhatCanBeSeenIsDrawn()
    {
        SceneObject menu = MenuMarkup.parse(
            "<menu hidden='false'><scroll size='200x100'><column height='fit'><image repeat='1..50' frame='badge' size='50x50'/></column></scroll></menu>");
        int shown = MenuView.prepare().count;

        // Two rows of 50 fill the view of 100, while all fifty images would need at least 50
        // entries.
        Assert.InRange(shown, 1, 12);
        menu.setActive(false);
        Assert.Equal(0, MenuView.prepare().count);
    }

    [Fact]
    public void aBarThatHasHardlyBegunIsCutFromItsRoundEnd()
    {
        MenuMarkup.parse("<menu hidden='false'><image frame='bar_fill_blue' fill='horizontal' amount='0.05' size='200x40'/></menu>");

        DrawList list = MenuView.prepare();

        DrawCall call = list.drawCalls[^1];
        float[] edges = [.. list.quadsOf(call).ToArray().SelectMany(quad => new[] { quad.topLeft.X, quad.topRight.X })];
        // The filled part is 200 * 0.05 = 10 units wide, but the bar is drawn at least as wide as
        // it is high, 40, so that its round end keeps its shape.
        Assert.True(edges.Max() - edges.Min() >= 40 * Canvas.pixelsPerUnit);
        // The clip does the cutting, to 10 units with up to two pixels to spare.
        Assert.InRange(call.clip.right - call.clip.left, 10 * Canvas.pixelsPerUnit, 10 * Canvas.pixelsPerUnit + 2);
    }

    /// <summary>
    /// The dark colour comes from lying over the panel, as a sibling or as its child; with the
    /// panel moved away the same label is white.
    /// </summary>
    [Theory]
    [InlineData("<image frame='panel' size='300x100'/><label text='I' size='200x50'/>", "#3A2348")]
    [InlineData("<image frame='panel' size='300x100'><label text='I'/></image>", "#3A2348")]
    [InlineData("<image frame='panel' size='300x100' at='0,300'/><label text='I' size='200x50'/>", "#FFFFFF")]
    public void textsTakeTheColourOfWhatLiesBelowThem(string children, string color)
    {
        MenuMarkup.parse($"<menu hidden='false'>{children}</menu>");

        DrawList list = MenuView.prepare();

        // The label comes last in the markup, so the last quad of the last call belongs to its
        // letter.
        Assert.Equal(Color.parse(color), list.quadsOf(list.drawCalls[^1])[^1].color);
    }

    [Fact]
    public void aChangedWindowPaintsEverythingAnewInItsSize()
    {
        MenuMarkup.parse("<menu hidden='false'><button text='Play'/></menu>");
        float small() => MenuView.prepare().drawCalls.Sum(call => call.count);
        float before = small();
        int generation = Sheet.generation;

        Screen.resize(960, 540);

        // Half the size in both directions keeps the layout, so the number of quads stays while
        // the sheets are made anew.
        Assert.Equal(before, small());
        Assert.NotEqual(generation, Sheet.generation);
    }

    /// <summary>
    /// Null says that there is no such picture, which is noticed while the menu is parsed. A
    /// returned maker runs later, so its exception comes up during painting.
    /// </summary>
    Func<SKBitmap>? ResourceSource.picture(string path) => path switch
    {
        "test/good" => () =>
        {
            mayPaint.Wait();
            return new SKBitmap(10, 10);
        },
        "test/road" => () => Workshop.inTurn(() => new SKBitmap(10, 10)).Result,
        "test/broken" => () => throw new InvalidOperationException("out of paint"),
        _ => null,
    };

    Func<float[]>? ResourceSource.sound(string path) => null;
    Func<SceneObject>? ResourceSource.blueprint(string path) => null;
    Material? ResourceSource.material(string path) => null;
}
