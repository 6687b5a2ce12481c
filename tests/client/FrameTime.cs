using engine;

namespace tests;

/// <summary>Passes with the frames: on a slow machine, too, nothing that is shown for a while is gone before the test could see it.</summary>
public class FrameTime : core.Timer
{
    /// <summary>Of the day of <see cref="FastTime"/>: a test that began shortly before midnight would end on another one.</summary>
    private const long MORNING = 1_699_948_800_000;

    private readonly long start = MORNING - (long)(Application.seconds * 1000);

    public override long millis() => steadyMillis();
    public override long steadyMillis() => start + (long)(Application.seconds * 1000);
    public override long localMills() => millis();
}
