using System.Numerics;

namespace engine;

public enum LayoutKind { COLUMN, ROW, GRID }

/// <summary>Places the shown children one after the other, in their order; hidden ones take no room.</summary>
public sealed class Layout : Component
{
    public LayoutKind kind { get; set; }

    /// <summary>Between neighbours, in canvas units.</summary>
    public Vector2 spacing { get; set; }

    /// <summary>Left, top, right, bottom.</summary>
    public Vector4 padding { get; set; }

    /// <summary>Of a grid.</summary>
    public int columns { get; set; } = 1;

    /// <summary>Where the children stand when there is room left: 0 is left or top, 1 right or bottom.</summary>
    public Vector2 alignment { get; set; } = new(0.5f, 0);

    /// <summary>The area takes the height (column, grid) or width (row) that its children need.</summary>
    public bool fitsContent { get; set; }
}
