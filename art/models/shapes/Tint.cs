using engine;

namespace art;

/// <summary>Colours of solid things. Their opacity is the gloss: 0 cloth, 0.1 fur and leaves, 0.3 wood, 0.5 and more metal and eyes.</summary>
internal static class Tint
{
    public static Color of(uint rgb, float gloss = 0) =>
        new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, gloss);

    public static Color times(this Color color, float light) => new(color.r * light, color.g * light, color.b * light, color.a);

    public static Color times(this Color color, float r, float g, float b) => new(color.r * r, color.g * g, color.b * b, color.a);

    public static Color mix(Color from, Color to, float share) => Color.mix(from, to, Math.Clamp(share, 0, 1));

    public static uint mix(uint from, uint to, float share)
    {
        uint channel(int shift) => (uint)((from >> shift & 255) + ((to >> shift & 255) - (float)(from >> shift & 255)) * share) << shift;
        return channel(16) | channel(8) | channel(0);
    }
}
