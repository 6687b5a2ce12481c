using engine;

namespace tests;

/// <summary>Passes so slowly with the frames that connections outlast the answers, even on a busy machine.</summary>
public class SlowTime : ManualTime
{
    private const int FRAME_MS = 2;

    public SlowTime() => Application.frame.add(() => now += FRAME_MS);
}
