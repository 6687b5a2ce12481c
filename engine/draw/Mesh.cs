using System.Numerics;

namespace engine;

/// <summary>
/// Triangles with a colour at every corner; the colour's opacity is the gloss of solid things. The corners of a triangle
/// follow each other so that the cross product of its first two sides points out of the thing; the other side is not drawn.
/// </summary>
public sealed record MeshData(Vector3[] positions, Vector3[] normals, Color[] colors, Vector2[] texturePoints, int[] triangles);

/// <summary>A shape by name, made when it is first needed, on a worker thread. Meshes of the same name are the same shape.</summary>
public sealed class Mesh(string name, Func<Task<MeshData>> make)
{
    private const int LARGE_CORNERS = 20_000;

    private static readonly Dictionary<string, Task<BuiltMesh?>> BUILT = [];

    /// <summary>The names of those that the player can touch.</summary>
    private static readonly HashSet<string> TOUCHABLE = [];

    private Task<BuiltMesh?>? building;

    public Mesh(string name, Func<MeshData> make) : this(name, () => Task.FromResult(make())) { }

    public string name { get; } = name;

    /// <summary>Null while it is being made. Main thread.</summary>
    internal BuiltMesh? built
    {
        get
        {
            if (building is { IsCompletedSuccessfully: true, Result.isReleased: true })
            {
                building = null;
            }
            if (building == null && !BUILT.TryGetValue(name, out building))
            {
                BUILT[name] = building = begin(TOUCHABLE.Contains(name));
            }
            return building.IsCompleted ? building.Result : null;
        }
    }

    // apart, since what its lambda remembers would otherwise be allocated whenever somebody asks for the shape
    private Task<BuiltMesh?> begin(bool canBeTouched) => Workshop.make(name, async () => new BuiltMesh(await make(), canBeTouched));

    /// <summary>Has it made with what picking needs. Main thread.</summary>
    internal void prepareForTouch()
    {
        if (TOUCHABLE.Add(name))
        {
            // one that was only to be seen
            BUILT.Remove(name);
            building = null;
        }
        _ = built;
    }

    /// <summary>Forgets large shapes that are none of these; whoever shows one again has it made again.</summary>
    internal static void releaseLarge(HashSet<string> shown)
    {
        foreach ((string name, Task<BuiltMesh?> each) in BUILT)
        {
            if (each is { IsCompletedSuccessfully: true, Result: { cornerCount: > LARGE_CORNERS } mesh } && !shown.Contains(name))
            {
                mesh.release();
                BUILT.Remove(name);
            }
        }
    }
}
