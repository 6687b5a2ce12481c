using System.Numerics;

namespace engine;

/// <summary>One mesh at its place, ready to be drawn.</summary>
/// <param name="depth">How far it is in front of the camera: its middle, or the farthest point of a solid thing.</param>
internal readonly record struct SceneItem(BuiltMesh mesh, Material material, Matrix4x4 world, float depth, bool isHidden = false)
{
    /// <summary>The same number as long as it would look the same.</summary>
    public int look => HashCode.Combine(mesh, world, material.color, material.readyTexture?.picture, material.inlay?.picture);
}

/// <summary>
/// Things that are drawn together: first the solid ones from front to back, so that what they hide costs little, then those
/// with see-through parts from back to front.
/// </summary>
internal sealed class SceneLayer
{
    private readonly Piles piles = new();

    public List<SceneItem> solid { get; } = [];
    public List<SceneItem> seeThrough { get; } = [];

    /// <summary>Lies on everything that was drawn before, whatever stands nearer.</summary>
    public bool liesOnAll { get; init; }

    public bool isEmpty => solid.Count + seeThrough.Count == 0;

    /// <summary>The same number as long as everything would look the same.</summary>
    public int state
    {
        get
        {
            var all = new HashCode();
            add(ref all, solid);
            add(ref all, seeThrough);
            return all.ToHashCode();
        }
    }

    public void clear()
    {
        solid.Clear();
        seeThrough.Clear();
    }

    public void add(in SceneItem item) => (item.material.isTransparent ? seeThrough : solid).Add(item);

    public void sort()
    {
        solid.Sort((one, other) => one.depth.CompareTo(other.depth));
        seeThrough.Sort((one, other) => other.depth.CompareTo(one.depth));
        piles.thin(seeThrough);
    }

    private static void add(ref HashCode all, List<SceneItem> items)
    {
        foreach (SceneItem item in items)
        {
            all.Add(item.look);
        }
    }
}
