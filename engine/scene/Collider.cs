namespace engine;

/// <summary>Makes the mesh of its object, or of the given one, touchable while it is enabled.</summary>
public sealed class Collider : Component
{
    public Collider(Mesh mesh)
    {
        this.mesh = mesh;
        // nobody draws an area that is only touched, and the first touch must find it ready
        _ = mesh.built;
    }

    public Mesh mesh { get; }
}
