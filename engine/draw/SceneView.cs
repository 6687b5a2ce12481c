using Raylib_cs;

namespace engine;

/// <summary>Shows what the main camera sees, behind the menus. Needs an open window.</summary>
public static class SceneView
{
    private static readonly SceneContent CONTENT = new();
    private static readonly Queue<Action> LATER = [];

    // they load what they need on the graphics card, so they wait for the window
    private static readonly Lazy<SceneDrawer> DRAWER = new(() => new SceneDrawer());
    private static readonly Lazy<StillPicture> STILL = new(() => new StillPicture(DRAWER.Value));
    private static readonly Lazy<SoftShadows> SHADOWS = new(() => new SoftShadows());

    private static readonly ChangedArea SHOWN = new();
    private static readonly PixelBox[] CHANGED = new PixelBox[SoftShadows.FRAMES_BEHIND];

    private static Camera? seen;
    private static SceneLayer? shadows;
    private static int backgroundState;
    private static int frame;

    /// <summary>Something hides the whole view, so only what will be seen first is made ready.</summary>
    public static bool isCovered { get; set; }

    /// <summary>False while a part of what the camera sees is still being made.</summary>
    public static bool isWhole => !GameWindow.isOpen || (CONTENT.isWhole && (!isCovered || STILL.Value.isCurrent));

    /// <summary>For what nobody sees yet: begins when everything is there that the player looks at. Main thread.</summary>
    public static void whenWhole(Action work)
    {
        if (GameWindow.isOpen)
        {
            LATER.Enqueue(work);
        }
    }

    /// <summary>Once a frame, before the menus: looks what there is to see, and gives the part of the window in which that has changed.</summary>
    internal static PixelBox collect()
    {
        if (isWhole && LATER.TryDequeue(out Action? work))
        {
            work();
        }
        Resources.tidy();
        Texture.uploadAhead();
        seen = Camera.main is { isActive: true } camera ? camera : null;
        if (seen != null)
        {
            CONTENT.collect(seen, Screen.width, Screen.height);
            if (!CONTENT.still.isEmpty && (!isCovered || CONTENT.isWhole))
            {
                STILL.Value.prepare(CONTENT);
            }
        }
        PixelBox changed = changedPart();
        if (seen != null && !isCovered && !changed.isEmpty)
        {
            shadows = SHADOWS.Value.update(CONTENT);
        }
        return changed;
    }

    private static PixelBox changedPart()
    {
        int before = backgroundState;
        backgroundState = seen == null ? 0 : HashCode.Combine(isCovered, STILL.Value.isCurrent, CONTENT.state);
        if (seen != null && !isCovered)
        {
            CONTENT.report(SHOWN);
        }
        PixelBox moved = SHOWN.take();
        // a shadow comes some frames after its thing
        CHANGED[++frame % CHANGED.Length] = backgroundState == before ? moved : PixelBox.EVERYTHING;
        return CHANGED.Aggregate((all, one) => all.around(one));
    }

    /// <summary>What was collected, as far as it lies in this part of the window.</summary>
    internal static void draw(PixelBox part)
    {
        if (seen == null)
        {
            return;
        }
        Raylib.ClearBackground(SceneShader.bytes(CONTENT.light.haze));
        if (isCovered)
        {
            return;
        }
        STILL.Value.draw(CONTENT);
        if (shadows != null)
        {
            DRAWER.Value.draw(CONTENT, shadows);
        }
        DRAWER.Value.draw(CONTENT, CONTENT.moving, part);
    }

    /// <summary>
    /// Has everything made that a tree shows, hidden parts too, so that it is there when it is first seen. True when it is
    /// there already.
    /// </summary>
    public static bool prepare(SceneObject top)
    {
        if (!GameWindow.isOpen)
        {
            return true;
        }
        bool isReady = true;
        if (top.get<MeshRenderer>() is { } renderer)
        {
            bool isPainted = renderer.material.isPainted;
            // the coarser one first: it is sooner there, and shown until the other one is
            bool isCoarseBuilt = renderer.distant?.mesh.built != null;
            isReady = (renderer.mesh.built != null || isCoarseBuilt) && isPainted;
        }
        isReady &= top.get<SceneText>()?.prepare() != false;
        foreach (SceneObject child in top.childSpan)
        {
            isReady &= prepare(child);
        }
        return isReady;
    }

    /// <summary>What a camera sees, with its uppermost row first. Null while a part of that is still being made.</summary>
    internal static DrawnPicture? photograph(Camera camera, int width, int height, int finer)
    {
        CONTENT.collect(camera, width, height);
        return CONTENT.isWhole ? DRAWER.Value.photograph(CONTENT, [CONTENT.still, CONTENT.moving], width, height, finer, upsideDown: true) : null;
    }
}
