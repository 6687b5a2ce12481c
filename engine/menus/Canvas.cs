using System.Numerics;

namespace engine;

/// <summary>
/// The sheet all menus lie on: 1080 x 1920 units upright, 1920 x 1080 lying, scaled to fit the window. In a window that is
/// nearly square, menus may come closer to the sides instead of leaving half of the height empty.
/// </summary>
public static class Canvas
{
    public const float LONG_SIDE = 1920;
    public const float SHORT_SIDE = 1080;

    /// <summary>The lying sheet for nearly square windows. It is higher, so that a wide menu stays below what hangs in the corners.</summary>
    private static readonly Vector2 SQUARER = new(1600, 1200);

    private static bool laidOutUpright;
    private static bool laidOutRightToLeft;

    internal static bool layoutIsCurrent { get; set; }

    public static bool isPortrait => Screen.width < Screen.height;

    public static float pixelsPerUnit => isPortrait
        ? scaleOf(new Vector2(SHORT_SIDE, LONG_SIDE))
        : MathF.Max(scaleOf(new Vector2(LONG_SIDE, SHORT_SIDE)), scaleOf(SQUARER));

    /// <summary>The whole window in units: at least the sheet, and more on the side where the window is longer.</summary>
    public static Vector2 size => new Vector2(Screen.width, Screen.height) / pixelsPerUnit;

    public static Vector2 toScreen(Vector2 units) => units * pixelsPerUnit;
    public static Vector2 fromScreen(Vector2 pixels) => pixels / pixelsPerUnit;

    private static float scaleOf(Vector2 sheet) => MathF.Min(Screen.width / sheet.X, Screen.height / sheet.Y);

    /// <summary>Places what rows, columns and scroll views hold, if anything changed since the last time.</summary>
    public static void refreshLayout()
    {
        if (layoutIsCurrent)
        {
            return;
        }
        // set first: whoever asks for a position meanwhile gets the one known so far
        layoutIsCurrent = true;
        bool isTurned = laidOutUpright != isPortrait;
        if (isTurned || laidOutRightToLeft != TextDirection.isRightToLeft)
        {
            (laidOutUpright, laidOutRightToLeft) = (isPortrait, TextDirection.isRightToLeft);
            MarkupPlace.readAgain(isTurned);
        }
        LayoutPass.run();
        layoutIsCurrent = true;
    }
}
