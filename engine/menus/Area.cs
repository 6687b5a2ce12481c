using System.Numerics;

namespace engine;

/// <summary>
/// A rectangle on the screen, in canvas units (y up) relative to its parent's rectangle. The anchors are shares of the
/// parent from its bottom left corner; between two different anchors the area stretches with the parent.
/// </summary>
public sealed class Area : Component
{
    public Vector2 anchorMin { get; private set; } = new(0.5f, 0.5f);
    public Vector2 anchorMax { get; private set; } = new(0.5f, 0.5f);
    public Vector2 pivot { get; private set; } = new(0.5f, 0.5f);

    /// <summary>From the anchors' middle (weighted by the pivot) to the pivot.</summary>
    public Vector2 anchoredPosition { get; set; }

    /// <summary>What the area is larger than the span of its anchors.</summary>
    public Vector2 extraSize { get; set; }

    public Vector2 size
    {
        get => (anchorMax - anchorMin) * parentSize + extraSize;
        set
        {
            extraSize = value - (anchorMax - anchorMin) * parentSize;
            layoutChanged(owner);
        }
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
        get => parentArea is { } above ? above.toScreen(placeInParent) : Canvas.toScreen(placeInParent);
        set
        {
            Vector2 wanted = parentArea is { } above ? above.fromScreen(value) : Canvas.fromScreen(value);
            anchoredPosition += wanted - placeInParent;
        }
    }

    private Area? parentArea => owner.parent?.area;
    private Vector2 parentSize => parentArea?.size ?? Canvas.size;
    private Vector2 placeInParent => parentSize * (anchorMin + (anchorMax - anchorMin) * pivot) + anchoredPosition;

    public void anchor(Vector2 min, Vector2 max, Vector2 newPivot)
    {
        (anchorMin, anchorMax, pivot) = (min, max, newPivot);
        layoutChanged(owner);
    }

    /// <summary>From a point of this area (canvas units from its bottom left corner) to screen pixels.</summary>
    public Vector2 toScreen(Vector2 point)
    {
        Vector3 scale = owner.scale;
        Vector2 fromPivot = (point - pivot * size) * new Vector2(scale.X, scale.Y) * Canvas.pixelsPerUnit;
        return screenPosition + turned(fromPivot, owner.rotation);
    }

    public Vector2 fromScreen(Vector2 pixels)
    {
        Vector3 scale = owner.scale;
        Vector2 fromPivot = turned(pixels - screenPosition, Quaternion.Inverse(owner.rotation));
        return fromPivot / (new Vector2(scale.X, scale.Y) * Canvas.pixelsPerUnit) + pivot * size;
    }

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
