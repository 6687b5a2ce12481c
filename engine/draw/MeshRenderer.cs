using System.Numerics;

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

    /// <summary>A coarser mesh for when the object is farther from the camera than this, and until the finer one is made.</summary>
    public (Mesh mesh, float from)? distant { get; set; }

    internal Mesh seenFrom(Vector3 eye)
    {
        if (distant is not { } far)
        {
            return mesh;
        }
        bool isFar = Vector3.DistanceSquared(owner.position, eye) > far.from * far.from;
        return isFar || (mesh.built == null && far.mesh.built != null) ? far.mesh : mesh;
    }
}
