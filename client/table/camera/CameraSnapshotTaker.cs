using engine;

namespace client;

/// <summary>Photographs the podium, for the score menu and to be shared. Main thread.</summary>
public class CameraSnapshotTaker : LateFrameListener
{
    private const int WIDTH = 800;
    private const int HEIGHT = 480;

    private Camera? wanted;
    private Texture? picture;

    /// <summary>The last podium; null before the first, and while the next one is built.</summary>
    public Snapshot? snapshot { get; private set; }

    /// <summary>After every change.</summary>
    public Signal changed { get; } = new();

    public void activate(Camera camera) => wanted = camera;

    public void forget() => show(null);

    public void lateFrame()
    {
        // its pictures may still be on their way
        if (wanted == null || Workshop.isBusy)
        {
            return;
        }
        Camera? camera = wanted;
        // forgotten first: the player may have left the table, which must not be asked for again and again
        wanted = null;
        if (camera is { owner.activeInHierarchy: true } && GameWindow.isOpen)
        {
            if (Snapshot.take(camera, WIDTH, HEIGHT, picture) is not { } taken)
            {
                // what it shows was asked for only now
                wanted = camera;
                return;
            }
            picture = taken.texture;
            show(taken);
        }
    }

    private void show(Snapshot? taken)
    {
        snapshot = taken;
        changed.invoke();
    }
}
