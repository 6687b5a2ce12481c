/*
 * Draws twelve wedges, 30 degrees apart, with their tips at (x, y).
 */
using SkiaSharp;

namespace art;

/// <summary>Broad rays behind what is to be admired.</summary>
internal static class Rays
{
    private const int COUNT = 12;

    public static void draw(SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        using SKPath ray = Brush.shape("M0 0L-.085 -1L.085 -1Z");
        // Each is about 10 degrees wide, leaving gaps of about 20.
        for (int k = 0; k < COUNT; k++)
        {
            canvas.at(x, y, radius, k * 360f / COUNT, () => canvas.fill(ray, color));
        }
    }
}
