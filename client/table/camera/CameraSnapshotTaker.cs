using engine;

namespace client;

/// <summary>Photographs the podium, for the score menu and to be shared. Main thread.</summary>
public class CameraSnapshotTaker : LateFrameListener
{
    private const int WIDTH = 800;
    private const int HEIGHT = 480;

    private Camera? wanted;

    /// <summary>The last podium; null before the first.</summary>
    public Snapshot? snapshot { get; private set; }

    public void activate(Camera camera) => wanted = camera;

    public void lateFrame()
    {
        // its pictures may still be on their way
        if (wanted == null || Workshop.isBusy)
        {
            return;
        }
        Camera? camera = wanted;
        // forgotten first: the table may be gone, and must not be asked for again and again
        wanted = null;
        if (camera is { owner.isDestroyed: false } && GameWindow.isOpen)
        {
            snapshot = Snapshot.take(camera, WIDTH, HEIGHT, snapshot?.texture);
        }
    }
}
