namespace engine;

/// <summary>Shows a mesh at its object's pose.</summary>
public sealed class MeshRenderer(Mesh mesh, Material material) : Component
{
    public Mesh mesh { get; set; } = mesh;
    public Material material { get; set; } = material;

    /// <summary>
    /// Part of what hardly ever changes: room, table, floor. While the camera rests, all of it is one picture, drawn once and
    /// finer than the rest, so it may have many triangles.
    /// </summary>
    public bool isStill { get; set; }
}
