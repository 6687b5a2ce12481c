using engine;

namespace tests;

/// <summary>Passes with the frames: on a slow machine, too, nothing that is shown for a while is gone before the test could see it.</summary>
public class FrameTime : core.Timer
{
    private readonly long start = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds() - (long)(Application.seconds * 1000);

    public override long millis() => steadyMillis();
    public override long steadyMillis() => start + (long)(Application.seconds * 1000);
    public override long localMills() => millis();
}
