using System.Numerics;

namespace engine;

/// <summary>Remembers the frames drawn so far, so that a text gets the colours of what really lies beneath it.</summary>
internal sealed class Grounds
{
    private readonly List<(Vector2 low, Vector2 high, Ink ink)> frames = [];

    public void clear() => frames.Clear();

    public void add(in Place place, Ink ink)
    {
        Vector2 one = Vector2.Transform(Vector2.Zero, place.toScreen);
        Vector2 other = Vector2.Transform(place.size, place.toScreen);
        frames.Add((Vector2.Min(one, other), Vector2.Max(one, other), ink));
    }

    public Ink under(in Place place) => under(Vector2.Transform(place.size / 2, place.toScreen));

    /// <param name="part">Screen pixels, y down: what can be seen of a long text, whose middle may lie beyond its panel.</param>
    public Ink under(PixelBox part) =>
        under(new Vector2((part.left + part.right) / 2f, Screen.height - (part.top + part.bottom) / 2f));

    private Ink under(Vector2 middle)
    {
        for (int index = frames.Count - 1; index >= 0; index--)
        {
            (Vector2 low, Vector2 high, Ink ink) = frames[index];
            if (middle.X >= low.X && middle.Y >= low.Y && middle.X <= high.X && middle.Y <= high.Y)
            {
                return ink;
            }
        }
        return Theme.current.ink;
    }
}
