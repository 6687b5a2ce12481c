using System.Diagnostics;
using Raylib_cs;
using SkiaSharp;

namespace engine;

/// <summary>A picture by name. Its pixels may still be on their way; until then nothing is shown in its place.</summary>
public sealed class Texture(string name)
{
    private const int LARGE_PIXELS = 1 << 20;

    private static readonly TimeSpan LONGEST_UPLOAD = TimeSpan.FromMilliseconds(4);

    private static readonly Queue<Texture> AHEAD = [];
    private static readonly Task<TextureUpload?> NOTHING = Task.FromResult<TextureUpload?>(null);

    private readonly Func<SKBitmap>? ownPaint;
    private Task<TextureUpload?>? painting;
    private uint painted;
    private float paintedScale;
    private DrawnPicture? drawn;

    /// <summary>A picture that is no resource.</summary>
    internal Texture(string name, Func<SKBitmap> paint) : this(name) => ownPaint = paint;

    /// <summary>The resource path it came from, or the name its maker gave it.</summary>
    public string name { get; } = name;

    public int width { get; internal set; }
    public int height { get; internal set; }

    /// <summary>The greatest height in canvas units at which it is seen: in a small window it takes less memory, too.</summary>
    public float shownUnits { get; set; } = float.PositiveInfinity;

    /// <summary>The graphics card's number of a picture that a camera drew, upper row first; 0 for all others.</summary>
    internal uint cameraPicture => drawn?.color ?? 0;

    /// <summary>The graphics card's number of this picture, 0 until it is painted. Asking for it starts the painting.</summary>
    internal uint picture
    {
        get
        {
            if (cameraPicture != 0)
            {
                return cameraPicture;
            }
            if (painted == 0 || painting != NOTHING)
            {
                painting ??= startPainting();
                if (waiting is { } ready)
                {
                    uint before = painted;
                    (width, height) = (ready.width, ready.height);
                    painted = ready.upload();
                    painting = NOTHING;
                    Rlgl.UnloadTexture(before);
                }
            }
            else if (shownUnits < float.PositiveInfinity && Canvas.pixelsPerUnit > paintedScale && height < shownUnits * Canvas.pixelsPerUnit)
            {
                // the window has grown; until it is painted anew, it is shown as it was
                painting = startPainting();
            }
            return painted;
        }
    }

    /// <summary>Has it painted, so that it is there when it is first seen. Main thread.</summary>
    public void prepare()
    {
        if (GameWindow.isOpen && cameraPicture == 0 && painted == 0 && painting == null)
        {
            painting = startPainting();
            AHEAD.Enqueue(this);
        }
    }

    /// <summary>
    /// Once a frame: hands over some of what was painted ahead. The cards of a table, all at once, would stop the window for
    /// half a second where there is no graphics card.
    /// </summary>
    internal static void uploadAhead()
    {
        long start = Stopwatch.GetTimestamp();
        for (int left = AHEAD.Count; left > 0 && Stopwatch.GetElapsedTime(start) < LONGEST_UPLOAD; left--)
        {
            Texture next = AHEAD.Dequeue();
            if (next.isBeingPainted)
            {
                AHEAD.Enqueue(next);
            }
            else if (next.waiting != null)
            {
                _ = next.picture;
            }
        }
    }

    private Task<TextureUpload?> startPainting()
    {
        paintedScale = Canvas.pixelsPerUnit;
        float shownHeight = shownUnits * paintedScale;
        return (ownPaint ?? Resources.picture(name)) is { } paint ? Workshop.make(name, () => new TextureUpload(paint(), shownHeight)) : NOTHING;
    }

    /// <summary>Shows what a camera drew from now on.</summary>
    internal void showDrawn(DrawnPicture picture)
    {
        drawn?.release();
        drawn = picture;
        (width, height) = (picture.width, picture.height);
    }

    internal bool isBeingPainted => painting is { IsCompleted: false };
    internal bool isLarge => (waiting?.width ?? width) * (waiting?.height ?? height) >= LARGE_PIXELS;

    /// <summary>Painted, but never asked for since: the player looked elsewhere.</summary>
    private TextureUpload? waiting => painting is { IsCompletedSuccessfully: true, Result: { } ready } ? ready : null;

    /// <summary>For a picture that nobody shows; whoever asks for it again has it painted again.</summary>
    public void giveBack()
    {
        // one that is still being painted is dropped when it is ready
        painting?.ContinueWith(late => late.Result?.drop());
        release();
        painting = null;
    }

    /// <summary>For pictures that nobody else shows.</summary>
    internal void release()
    {
        if (painted != 0 && GameWindow.isOpen)
        {
            Rlgl.UnloadTexture(painted);
        }
        (painted, painting) = (0, NOTHING);
    }
}
