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

    public Ink under(in Place place)
    {
        Vector2 middle = Vector2.Transform(place.size / 2, place.toScreen);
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
