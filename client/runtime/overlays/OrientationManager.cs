using core;
using engine;

namespace client;

/// <summary>Watches the window's format and tells the tables about it; the player's choice gives the window its shape.</summary>
public class OrientationManager(InQueue inQueue, KeyValueStore store)
{
    public const int AUTOMATIC = 0;
    public const int PORTRAIT = 1;
    public const int LANDSCAPE = 2;
    private const string KEY = "orientation";

    private readonly CachedStorageItem<int> requestedItem = new(store, KEY, AUTOMATIC, value => value is >= AUTOMATIC and <= LANDSCAPE);
    private Orientation announced = new(false, 0);

    /// <summary>The window opens lying; the choice of last time turns it before the first frame.</summary>
    public static void restoreShape(KeyValueStore store) => giveShape(store.getInt(KEY, AUTOMATIC));

    public Orientation orientation() => announced;

    public int getRequestedOrientation() => requestedItem.value;

    public void saveRequestedOrientation(int value)
    {
        requestedItem.value = value;
        giveShape(value);
    }

    /// <summary>True when the format has changed.</summary>
    public bool checkOrientation()
    {
        var now = new Orientation(Canvas.isPortrait, (float)Screen.width / Screen.height);
        if (now == announced)
        {
            return false;
        }
        announced = now;
        inQueue.post(new OrientationChangeMessage { isPortrait = now.isPortrait, ratio = now.ratio });
        return true;
    }

    private static void giveShape(int value) => Screen.requestShape(value switch { PORTRAIT => true, LANDSCAPE => false, _ => null });
}
