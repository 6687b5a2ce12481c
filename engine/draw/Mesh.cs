using System.Numerics;

namespace engine;

/// <summary>Triangles with a colour at every corner; the colour's opacity is the gloss of solid things.</summary>
public sealed record MeshData(Vector3[] positions, Vector3[] normals, Color[] colors, Vector2[] texturePoints, int[] triangles);

/// <summary>A shape by name, made when it is first needed, on a worker thread.</summary>
public sealed class Mesh(string name, Func<MeshData> make)
{
    public string name { get; } = name;
    internal Func<MeshData> make { get; } = make;
}
