using System.Numerics;

namespace engine;

/// <summary>Shows a part of its first child, which may be higher than the view. Wheel, drag and bar move it.</summary>
public sealed class ScrollView : Component
{
    private float position = 1;

    /// <summary>1 is the top, 0 the bottom.</summary>
    public float verticalPosition
    {
        get => position;
        set
        {
            position = float.IsNaN(value) ? 1 : Math.Clamp(value, 0, 1);
            Canvas.layoutIsCurrent = false;
        }
    }

    /// <summary>The height that can't be seen at once, in canvas units.</summary>
    internal float hiddenHeight { get; private set; }

    /// <summary>The share of the content that is seen at once.</summary>
    internal float shownShare { get; private set; } = 1;

    /// <summary>Moves the content up by this many canvas units.</summary>
    internal void scrollBy(float units)
    {
        if (hiddenHeight > 0)
        {
            verticalPosition -= units / hiddenHeight;
        }
    }

    internal void placeContent(Vector2 size)
    {
        if (owner.children.FirstOrDefault(child => child.area != null) is not { area: { } content })
        {
            return;
        }
        float height = content.sizeIn(size).Y * content.owner.localScale.Y;
        hiddenHeight = MathF.Max(0, height - size.Y);
        shownShare = height > 0 ? MathF.Min(1, size.Y / height) : 1;
        float top = size.Y + (1 - position) * hiddenHeight;
        Vector2 place = content.placeIn(size);
        content.movePivotTo(place with { Y = top - (1 - content.pivot.Y) * height }, size);
    }
}
