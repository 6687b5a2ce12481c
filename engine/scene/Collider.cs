namespace engine;

/// <summary>Makes the mesh of its object, or of the given one, touchable while it is enabled.</summary>
public sealed class Collider(Mesh mesh) : Component
{
    public Mesh mesh { get; } = mesh;

    // nobody may draw it, and the first touch must meet it
    protected override void attached() => mesh.prepareForTouch();
}
