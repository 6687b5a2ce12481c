using System.Numerics;

namespace engine;

/// <summary>
/// A rectangle on the screen, in canvas units (y up) relative to its parent's rectangle. The anchors are shares of the
/// parent from its bottom left corner; between two different anchors the area stretches with the parent.
/// </summary>
public sealed class Area : Component
{
    private Vector2 extra;

    public Vector2 anchorMin { get; private set; } = new(0.5f, 0.5f);
    public Vector2 anchorMax { get; private set; } = new(0.5f, 0.5f);
    public Vector2 pivot { get; private set; } = new(0.5f, 0.5f);

    /// <summary>From the anchors' middle (weighted by the pivot) to the pivot.</summary>
    public Vector2 anchoredPosition { get; set; }

    /// <summary>What the area is larger than the span of its anchors.</summary>
    public Vector2 extraSize
    {
        get => extra;
        set
        {
            extra = value;
            layoutChanged(owner);
        }
    }

    public Vector2 size
    {
        get
        {
            if (fitsWidth || fitsHeight || grow > 0)
            {
                Canvas.refreshLayout();
            }
            return anchorMin == anchorMax ? extra : sizeIn(parentRoom);
        }
        set => extraSize = value - (anchorMax - anchorMin) * parentRoom;
    }

    public float width
    {
        get => size.X;
        set => size = new Vector2(value, size.Y);
    }

    public float height
    {
        get => size.Y;
        set => size = new Vector2(size.X, value);
    }

    /// <summary>Where the pivot lies on the screen: pixels, y up, from the bottom left.</summary>
    public Vector2 screenPosition
    {
        get
        {
            Canvas.refreshLayout();
            Vector2 place = placeIn(parentRoom);
            return parentArea is { } above ? above.toScreen(above.roomCorner + place) : Canvas.toScreen(place);
        }
        set
        {
            Vector2 wanted = parentArea is { } above ? above.fromScreen(value) - above.roomCorner : Canvas.fromScreen(value);
            anchoredPosition += wanted - placeIn(parentRoom);
        }
    }

    /// <summary>The layout of this object's children, if it has one.</summary>
    internal Layout? layout { get; set; }

    /// <summary>The share of a row's or column's free room that the area takes; 0 for its own size.</summary>
    internal float grow { get; set; }

    /// <summary>The width or height follows the text or the children.</summary>
    internal bool fitsWidth { get; set; }
    internal bool fitsHeight { get; set; }

    /// <summary>Where the children's rectangle begins, from the bottom left corner.</summary>
    internal Vector2 roomCorner => layout == null ? Vector2.Zero : new Vector2(layout.padding.X, layout.padding.W);

    private Area? parentArea => owner.parent?.area;
    private Vector2 parentRoom => parentArea is { } above ? above.roomOf(above.size) : Canvas.size;

    public void anchor(Vector2 min, Vector2 max, Vector2 newPivot)
    {
        (anchorMin, anchorMax, pivot) = (min, max, newPivot);
        layoutChanged(owner);
    }

    /// <summary>From a point of this area (canvas units from its bottom left corner) to screen pixels.</summary>
    public Vector2 toScreen(Vector2 point)
    {
        // first: it may move the pivot
        Vector2 place = screenPosition;
        Vector3 scale = owner.scale;
        Vector2 fromPivot = (point - pivot * size) * new Vector2(scale.X, scale.Y) * Canvas.pixelsPerUnit;
        return place + turned(fromPivot, owner.rotation);
    }

    public Vector2 fromScreen(Vector2 pixels)
    {
        Vector3 scale = owner.scale;
        Vector2 fromPivot = turned(pixels - screenPosition, Quaternion.Inverse(owner.rotation));
        return fromPivot / (new Vector2(scale.X, scale.Y) * Canvas.pixelsPerUnit) + pivot * size;
    }

    /// <summary>The part of this area that its children are placed in.</summary>
    internal Vector2 roomOf(Vector2 ownSize) => layout == null
        ? ownSize
        : ownSize - new Vector2(layout.padding.X + layout.padding.Z, layout.padding.Y + layout.padding.W);

    internal Vector2 sizeIn(Vector2 room) => (anchorMax - anchorMin) * room + extra;

    /// <summary>The pivot's place in the parent's room.</summary>
    internal Vector2 placeIn(Vector2 room) => room * (anchorMin + (anchorMax - anchorMin) * pivot) + anchoredPosition;

    /// <summary>For layouts: sets the size or place without asking for another layout.</summary>
    internal void resize(Vector2 newSize, Vector2 room) => extra = newSize - (anchorMax - anchorMin) * room;

    internal void movePivotTo(Vector2 place, Vector2 room) => anchoredPosition += place - placeIn(room);

    /// <summary>Tells the layouts above an object that its place, size or visibility changed.</summary>
    internal static void layoutChanged(SceneObject changed)
    {
        if (changed.area != null)
        {
            Canvas.layoutIsCurrent = false;
        }
    }

    protected override void attached() => owner.area = this;

    private static Vector2 turned(Vector2 vector, Quaternion rotation)
    {
        if (rotation.IsIdentity)
        {
            return vector;
        }
        Vector3 result = Vector3.Transform(new Vector3(vector, 0), rotation);
        return new Vector2(result.X, result.Y);
    }
}
