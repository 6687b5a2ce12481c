/*
 * Turns colours into Skia's, rounding each clamped share to a byte: 0.5 gives 128.
 */
using SkiaSharp;

namespace engine;

internal static class SkiaColor
{
    public static SKColor toSkia(this Color color) => new(part(color.r), part(color.g), part(color.b), part(color.a));

    private static byte part(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
}
