/*
 * Builds opaque colours from six-digit RGB numbers and derives further shades by linear mixing, to
 * which darker and edgeOn both come down.
 */
using SkiaSharp;

namespace art;

/// <summary>Colours of everything flat.</summary>
internal static class Palette
{
    public static readonly SKColor CREAM = of(0xFFF8E9);
    public static readonly SKColor PAPER = of(0xFFF1D9);
    public static readonly SKColor INK = of(0x3A2348);
    public static readonly SKColor NIGHT = of(0x2B1B44);
    public static readonly SKColor GREEN = of(0x34B25A);
    public static readonly SKColor ORANGE = of(0xFF8B1F);
    public static readonly SKColor RED = of(0xEB4055);
    public static readonly SKColor BLUE = of(0x2F86EB);
    public static readonly SKColor VIOLET = of(0x7A4FD8);
    public static readonly SKColor TEAL = of(0x1FA7A0);
    public static readonly SKColor GOLD = of(0xFFC233);

    /// <summary>
    /// Fills the top byte, the alpha: 0xFFF8E9 becomes 0xFFFFF8E9.
    /// </summary>
    public static SKColor of(uint rgb) => new(rgb | 0xFF000000);

    public static SKColor mix(SKColor from, SKColor to, float share)
    {
        // The share isn't clamped, so keep it from 0 to 1. The cast drops fractions: 0 to 255 at
        // 0.5 gives 127.
        byte channel(byte a, byte b) => (byte)(a + (b - a) * share);
        return new(channel(from.Red, to.Red), channel(from.Green, to.Green), channel(from.Blue, to.Blue), channel(from.Alpha, to.Alpha));
    }

    /// <summary>
    /// Black is opaque, so mixing would also shift a translucent colour's alpha; it is put back
    /// afterwards.
    /// </summary>
    public static SKColor darker(this SKColor color, float light) => mix(SKColors.Black, color, light).WithAlpha(color.Alpha);

    /// <summary>White signs on a coloured face are readable with this edge.</summary>
    public static SKColor edgeOn(SKColor face) => mix(face.darker(0.55f), INK, 0.2f);
}
