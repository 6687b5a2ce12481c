/*
 * Joins five circles and a rounded bar into one path for a cloud, scaled by size around the point
 * x, y.
 */
using SkiaSharp;

namespace art;

/// <summary>The shape of all painted clouds: puffs on a flat base.</summary>
internal static class Cloud
{
    private static readonly (float x, float y, float radius)[] PUFFS =
        [(-1.5f, 0.1f, 0.55f), (-0.8f, -0.3f, 0.75f), (0.1f, -0.55f, 0.95f), (1, -0.2f, 0.7f), (1.7f, 0.15f, 0.5f)];

    public static SKPath outline(float x, float y, float size)
    {
        using var outline = new SKPathBuilder();
        foreach ((float right, float down, float radius) in PUFFS)
        {
            outline.AddCircle(x + right * size, y + down * size, radius * size);
        }
        // The bar ends 0.65 sizes below y, as low as the lowest puffs reach, which gives the flat
        // base.
        outline.AddRoundRect(new SKRoundRect(new SKRect(x - 2 * size, y, x + 2.2f * size, y + 0.65f * size), 0.32f * size));
        return outline.Detach();
    }
}
