using engine;

namespace client;

/// <summary>Photographs the podium, for the score menu and to be shared.</summary>
public class CameraSnapshotTaker(BackgroundThreadExecutor backgroundThreadExecutor) : LateFrameListener
{
    public const string FILE = "podium.png";
    private const int WIDTH = 800;
    private const int HEIGHT = 480;

    private Camera? wanted;

    public Texture? picture { get; private set; }

    public void activate(Camera camera) => wanted = camera;

    public void lateFrame()
    {
        Camera? camera = wanted;
        wanted = null;
        if (camera is not { owner.isDestroyed: false })
        {
            return;
        }
        Snapshot shot = Snapshot.take(camera, WIDTH, HEIGHT, picture);
        picture = shot.texture;
        backgroundThreadExecutor.execute(() => shot.save(TemporaryFiles.path(FILE)));
    }
}
