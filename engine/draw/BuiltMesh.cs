/*
 * Turns mesh data into raylib meshes in two stages. The constructor measures the shape, tests
 * whether it is flat and copies it into parts small enough for 16-bit corner numbers, without
 * touching the graphics card. The first upload sends these parts and frees most of their copies in
 * main memory; later calls only hand the same parts out again. After release there are no parts
 * left, so upload returns an empty span.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace engine;

/// <summary>A finished shape: its triangles for picking, and the same in parts that the graphics card can take.</summary>
internal sealed class BuiltMesh
{
    /// <summary>Corners are numbered with 16 bits.</summary>
    private const int MOST_CORNERS = 65_000;

    /// <summary>
    /// How far a corner may lie off the plane through the first corner while the shape still counts
    /// as flat.
    /// </summary>
    private const float FLAT = 0.001f;

    /// <summary>
    /// Their arrays come from raylib's allocator, out of the garbage collector's sight: only
    /// dropCorners and release give them back.
    /// </summary>
    private Raylib_cs.Mesh[] parts;
    private bool isUploaded;

    /// <param name="canBeTouched">Its triangles are kept for picking; otherwise only the graphics card has them.</param>
    public BuiltMesh(MeshData data, bool canBeTouched = false)
    {
        (cornerCount, triangleCount) = (data.positions.Length, data.triangles.Length / 3);
        (corners, triangles) = canBeTouched ? (data.positions, data.triangles) : ([], []);
        // Aggregate and Max throw on an empty array; an empty shape keeps zero for its box, middle
        // and radius.
        if (data.positions.Length > 0)
        {
            low = data.positions.Aggregate(Vector3.Min);
            high = data.positions.Aggregate(Vector3.Max);
            middle = (low + high) / 2;
            // Measured to the farthest corner, which can be less than half the box's diagonal:
            // corners at (±1, 0, 0) and (0, ±1, 0) give 1, not 1.41.
            radius = data.positions.Max(position => Vector3.Distance(position, middle));
        }
        facing = directionOf(data);
        parts = [.. split(data).Select(part => fill(data, part.corners, part.triangles))];
    }

    public bool isReleased { get; private set; }

    /// <summary>
    /// Counted from the data, so both numbers hold even when corners and triangles are left empty.
    /// </summary>
    public int cornerCount { get; }
    public int triangleCount { get; }

    /// <summary>For picking.</summary>
    public Vector3[] corners { get; }
    public int[] triangles { get; }

    public Vector3 low { get; }
    public Vector3 high { get; }
    public Vector3 middle { get; }
    public float radius { get; }

    /// <summary>Where a flat shape can be seen from; null for all others.</summary>
    public Vector3? facing { get; }

    /// <summary>For drawing; main thread.</summary>
    public ReadOnlySpan<Raylib_cs.Mesh> upload()
    {
        if (!isUploaded)
        {
            isUploaded = true;
            for (int part = 0; part < parts.Length; part++)
            {
                // By reference, because raylib writes the numbers of its buffers into the struct;
                // drawing and unloading need them.
                Raylib.UploadMesh(ref parts[part], false);
                dropCorners(ref parts[part]);
            }
        }
        return parts;
    }

    /// <summary>Takes it off the graphics card; it can't be drawn any more. Main thread.</summary>
    public void release()
    {
        isReleased = true;
        Array.ForEach(parts, Raylib.UnloadMesh);
        parts = [];
    }

    /// <summary>The graphics card has its own.</summary>
    private static unsafe void dropCorners(ref Raylib_cs.Mesh part)
    {
        Raylib.MemFree(part.Vertices);
        Raylib.MemFree(part.Normals);
        Raylib.MemFree(part.Colors);
        Raylib.MemFree(part.TexCoords);
        // UnloadMesh frees whatever these still point to, so without null release would free it
        // twice. The indices stay, since raylib looks at their pointer to choose indexed drawing.
        part.Vertices = part.Normals = part.TexCoords = null;
        part.Colors = null;
    }

    private static Vector3? directionOf(MeshData data)
    {
        if (data.positions.Length == 0)
        {
            return null;
        }
        (Vector3 normal, Vector3 start) = (data.normals[0], data.positions[0]);
        // Equal normals alone are not enough: two parallel sheets at heights 0 and 1 share theirs,
        // but the second lies 1 off the plane, so the result is null.
        return Array.TrueForAll(data.normals, other => other == normal)
            && Array.TrueForAll(data.positions, other => MathF.Abs(Vector3.Dot(other - start, normal)) < FLAT)
            ? normal
            : null;
    }

    private static IEnumerable<(List<int> corners, List<ushort> triangles)> split(MeshData data)
    {
        int[] triangles = data.triangles;
        if (data.positions.Length <= MOST_CORNERS)
        {
            // nearly all: numbering them anew would leave much behind
            yield return ([.. Enumerable.Range(0, data.positions.Length)], [.. triangles.Select(corner => (ushort)corner)]);
            yield break;
        }
        var numbers = new Dictionary<int, ushort>();
        List<int> corners = [];
        List<ushort> part = [];
        for (int index = 0; index < triangles.Length; index++)
        {
            // Checked only between triangles, so none is torn apart. A part with 65,000 corners
            // still takes one more triangle and ends with at most 65,003, which 16 bits can
            // number.
            if (index % 3 == 0 && corners.Count > MOST_CORNERS)
            {
                yield return (corners, part);
                (corners, part) = ([], []);
                numbers.Clear();
            }
            // A corner used by triangles in two parts is copied into both, with a number of its
            // own in each.
            if (!numbers.TryGetValue(triangles[index], out ushort number))
            {
                numbers[triangles[index]] = number = (ushort)corners.Count;
                corners.Add(triangles[index]);
            }
            part.Add(number);
        }
        if (part.Count > 0)
        {
            yield return (corners, part);
        }
    }

    private static Raylib_cs.Mesh fill(MeshData data, List<int> corners, List<ushort> triangles)
    {
        var mesh = new Raylib_cs.Mesh(corners.Count, triangles.Count / 3);
        mesh.AllocVertices();
        mesh.AllocNormals();
        mesh.AllocColors();
        mesh.AllocTexCoords();
        mesh.AllocIndices();
        Span<Vector3> positions = mesh.VerticesAs<Vector3>();
        Span<Vector3> normals = mesh.NormalsAs<Vector3>();
        Span<Raylib_cs.Color> colors = mesh.ColorsAs<Raylib_cs.Color>();
        Span<Vector2> texturePoints = mesh.TexCoordsAs<Vector2>();
        for (int index = 0; index < corners.Count; index++)
        {
            int corner = corners[index];
            positions[index] = data.positions[corner];
            normals[index] = data.normals[corner];
            colors[index] = SceneShader.bytes(data.colors[corner]);
            // shapes without a picture may come without places in it
            texturePoints[index] = data.texturePoints.Length == 0 ? Vector2.Zero : data.texturePoints[corner];
        }
        CollectionsMarshal.AsSpan(triangles).CopyTo(mesh.IndicesAs<ushort>());
        return mesh;
    }
}
