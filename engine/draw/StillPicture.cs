namespace engine;

/// <summary>
/// Room and table as one picture while the camera rests. It is drawn at double size, which smooths its edges, and then only
/// copied in every frame; without a graphics card that is many times faster than drawing it.
/// </summary>
internal sealed class StillPicture(SceneDrawer drawer)
{
    /// <summary>It isn't worth a picture before everything stood still for so many frames.</summary>
    private const int QUIET_FRAMES = 8;

    /// <summary>More take too long without a graphics card.</summary>
    private const int MOST_FINE_PIXELS = 1920 * 1080;

    /// <summary>Some graphics cards have no larger pictures than twice this.</summary>
    private const int WIDEST_FINE = 4096;

    private DrawnPicture? picture;
    private int shownState;
    private int lastState;
    private int quietFrames;

    /// <summary>The picture shows what was last asked for.</summary>
    public bool isCurrent => picture != null && shownState == lastState;

    public void draw(SceneContent content)
    {
        if (content.still.isEmpty)
        {
            if (!content.isWhole && picture != null)
            {
                // where the player comes from stays until there is something of the place to which he goes
                drawer.copy(picture);
            }
            return;
        }
        if (isCurrent)
        {
            drawer.copy(picture!);
            return;
        }
        drawer.draw(content, content.still);
    }

    /// <summary>Once a frame: makes the picture as soon as everything rests.</summary>
    public void prepare(SceneContent content)
    {
        int state = content.state;
        bool wasQuiet = quietFrames > 0;
        quietFrames = state == lastState ? quietFrames + 1 : 0;
        lastState = state;
        // a blurred view is only seen sharp while it moves, not when it has just come
        bool isQuiet = content.blur > 0 ? wasQuiet || quietFrames > 0 : quietFrames >= QUIET_FRAMES;
        if (isQuiet && !isCurrent)
        {
            shownState = state;
            picture?.release();
            // what is blurred has no edges to smooth
            bool isQuick = Screen.width * Screen.height <= MOST_FINE_PIXELS || !GameWindow.keepsPicture;
            int finer = content.blur == 0 && isQuick && Screen.width <= WIDEST_FINE ? 2 : 1;
            picture = drawer.photograph(content, [content.still], Screen.width, Screen.height, finer, upsideDown: false);
            if (content.blur > 0)
            {
                drawer.blur(picture, content.blur * Screen.height);
            }
        }
    }
}
