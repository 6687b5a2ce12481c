namespace engine;

/// <summary>Shows a mesh at its object's pose.</summary>
public sealed class MeshRenderer(Mesh mesh, Material material) : Component
{
    public Mesh mesh { get; set; } = mesh;
    public Material material { get; set; } = material;
}
