using engine;

namespace tests;

/// <summary>Passes so slowly with the frames that connections outlast the answers, even on a busy machine.</summary>
public class SlowTime : ManualTime
{
    private const int FRAME_MS = 2;
    private const int PLAYING_FRAME_MS = 20;

    public SlowTime() => start();

    /// <summary>Needed again after a program has ended, which stops all that goes by its frames.</summary>
    public void start() => Application.frame.add(() => now += isPlaying ? PLAYING_FRAME_MS : FRAME_MS);

    /// <summary>Whole games would take too long; nothing but them is on its way meanwhile.</summary>
    public bool isPlaying { get; set; }
}
