using BenchmarkDotNet.Attributes;
using engine;

/// <summary>Needs a screen: only what has reached the graphics card counts as there.</summary>
public class SceneBenchmark : Reference
{
    private readonly SceneContent content = new();

    [GlobalSetup(Target = nameof(prepareFrame))]
    public void open()
    {
        TableFrames.open();
        TableFrames.moveCards();
    }

    /// <summary>
    /// All that a frame of a full table asks of the main thread before it draws the first thing: cards that fly, and the
    /// menus above them.
    /// </summary>
    [Benchmark]
    [Budget(milliseconds: 4, bytes: 1000)]
    public int prepareFrame()
    {
        Application.advance(TableFrames.FRAME_SECONDS);
        content.collect(Camera.main!, Screen.width, Screen.height);
        return content.moving.solid.Count + MenuView.prepare().count;
    }
}
