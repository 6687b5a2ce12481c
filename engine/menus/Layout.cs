using System.Numerics;

namespace engine;

public enum LayoutKind { COLUMN, ROW, GRID }

/// <summary>
/// Places the shown children one after the other, in their order; hidden ones take no room, scaled ones the scaled room.
/// In languages read from the right, everything stands mirrored, unless it hangs in a corner of the window.
/// </summary>
public sealed class Layout : Component
{
    private LayoutKind ownKind;
    private Vector2 ownSpacing;
    private Vector4 ownPadding;
    private int ownColumns = 1;
    private Vector2 ownAlignment = new(0.5f, 0);
    private bool fits;
    private bool mirrors = true;

    public LayoutKind kind
    {
        get => ownKind;
        set => change(ref ownKind, value);
    }

    /// <summary>Between neighbours, in canvas units.</summary>
    public Vector2 spacing
    {
        get => ownSpacing;
        set => change(ref ownSpacing, value);
    }

    /// <summary>Left, top, right, bottom.</summary>
    public Vector4 padding
    {
        get => ownPadding;
        set => change(ref ownPadding, value);
    }

    /// <summary>Of a grid.</summary>
    public int columns
    {
        get => ownColumns;
        set => change(ref ownColumns, Math.Max(1, value));
    }

    /// <summary>Where the children stand when there is room left: 0 is left or top, 1 right or bottom.</summary>
    public Vector2 alignment
    {
        get => ownAlignment;
        set => change(ref ownAlignment, value);
    }

    /// <summary>The area takes the height (column, grid) or width (row) that its children need.</summary>
    public bool fitsContent
    {
        get => fits;
        set => change(ref fits, value);
    }

    /// <summary>False for what begins at a corner of the window in every language.</summary>
    public bool isMirrored
    {
        get => mirrors;
        set => change(ref mirrors, value);
    }

    protected override void attached() => (owner.area ?? owner.add(new Area())).layout = this;

    private void change<T>(ref T field, T value)
    {
        field = value;
        Canvas.layoutIsCurrent = false;
    }
}
