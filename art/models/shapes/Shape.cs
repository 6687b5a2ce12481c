using System.Numerics;
using System.Runtime.InteropServices;
using engine;
using SkiaSharp;

namespace art;

/// <summary>Triangles being put together. They always face the way their normals do.</summary>
/// <param name="corners">About how many there will be, to save memory.</param>
internal sealed class Shape(int corners = 0)
{
    private readonly List<Vector3> positions = new(corners);
    private readonly List<Vector3> normals = new(corners);
    private readonly List<Color> colors = new(corners);

    /// <summary>None as long as no corner has one.</summary>
    private readonly List<Vector2> texturePoints = [];

    private readonly List<int> triangles = new(corners * 4 / 3);

    public int triangleCount => triangles.Count / 3;

    public int corner(Vector3 position, Vector3 normal, Color color, Vector2 texturePoint = default)
    {
        positions.Add(position);
        normals.Add(normal);
        colors.Add(color);
        if (texturePoint != default || texturePoints.Count > 0)
        {
            CollectionsMarshal.SetCount(texturePoints, positions.Count);
            texturePoints[^1] = texturePoint;
        }
        return positions.Count - 1;
    }

    public void triangle(int a, int b, int c)
    {
        Vector3 face = Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]);
        if (face.LengthSquared() > 1e-14f)
        {
            bool outward = Vector3.Dot(face, normals[a] + normals[b] + normals[c]) >= 0;
            triangles.AddRange(outward ? [a, b, c] : [a, c, b]);
        }
    }

    /// <summary>A flat triangle with corners of its own, seen from the side that "outward" points to.</summary>
    public void facet(Vector3 a, Vector3 b, Vector3 c, Color color, Vector3 outward)
    {
        Vector3 normal = Vector3.Cross(b - a, c - a);
        if (normal.LengthSquared() > 1e-14f)
        {
            normal = Vector3.Normalize(Vector3.Dot(normal, outward) < 0 ? -normal : normal);
            triangle(corner(a, normal, color), corner(b, normal, color), corner(c, normal, color));
        }
    }

    public void facet(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color, Vector3 outward)
    {
        facet(a, b, c, color, outward);
        facet(a, c, d, color, outward);
    }

    public Shape add(Shape other, Matrix4x4? placed = null)
    {
        Matrix4x4 to = placed ?? Matrix4x4.Identity;
        // normals stay upright on stretched shapes only by the inverse
        Matrix4x4 turn = Matrix4x4.Invert(to, out Matrix4x4 back) ? Matrix4x4.Transpose(back) : to;
        int first = positions.Count;
        for (int i = 0; i < other.positions.Count; i++)
        {
            corner(Vector3.Transform(other.positions[i], to), Vector3.Normalize(Vector3.TransformNormal(other.normals[i], turn)),
                other.colors[i], other.pointOf(i));
        }
        for (int i = 0; i < other.triangles.Count; i += 3)
        {
            triangle(first + other.triangles[i], first + other.triangles[i + 1], first + other.triangles[i + 2]);
        }
        return this;
    }

    public Shape recolor(Func<Vector3, Color, Color> paint)
    {
        for (int i = 0; i < colors.Count; i++)
        {
            colors[i] = paint(positions[i], colors[i]);
        }
        return this;
    }

    /// <summary>Lays a picture over the whole shape from above; it reaches this far from the middle.</summary>
    public Shape pictured(float reach)
    {
        CollectionsMarshal.SetCount(texturePoints, positions.Count);
        for (int i = 0; i < positions.Count; i++)
        {
            texturePoints[i] = new Vector2(0.5f - positions[i].X / reach / 2, 0.5f + positions[i].Z / reach / 2);
        }
        return this;
    }

    /// <summary>The place where a triangle begins.</summary>
    public Vector3 startOf(int triangle) => positions[triangles[triangle * 3]];

    /// <summary>Some of the triangles, as they are seen from this place.</summary>
    public MeshData only(int[] chosen, Vector3 place)
    {
        var own = new int[chosen.Length * 3];
        for (int k = 0; k < chosen.Length; k++)
        {
            triangles.CopyTo(chosen[k] * 3, own, k * 3, 3);
        }
        // a dictionary of the corners would take more than all the rest
        int[] corners = [.. own];
        Array.Sort(corners);
        int count = 0;
        foreach (int corner in corners)
        {
            if (count == 0 || corners[count - 1] != corner)
            {
                corners[count++] = corner;
            }
        }
        Array.Resize(ref corners, count);
        return new MeshData(Array.ConvertAll(corners, at => positions[at] - place), Array.ConvertAll(corners, at => normals[at]),
            Array.ConvertAll(corners, at => colors[at]), [], Array.ConvertAll(own, at => Array.BinarySearch(corners, at)));
    }

    /// <summary>Where the corners of all triangles fall, three by three.</summary>
    public SKPoint[] shadow(Converter<Vector3, SKPoint> fall)
    {
        List<SKPoint> fallen = positions.ConvertAll(fall);
        return [.. triangles.Select(corner => fallen[corner])];
    }

    /// <summary>The same with fewer triangles.</summary>
    public Shape thinned(int most)
    {
        var thin = new Shape();
        var numbers = new Dictionary<int, int>();
        foreach (int old in Thinning.thin(positions, colors, triangles, most))
        {
            if (!numbers.TryGetValue(old, out int number))
            {
                numbers[old] = number = thin.corner(positions[old], normals[old], colors[old], pointOf(old));
            }
            thin.triangles.Add(number);
        }
        return thin;
    }

    private Vector2 pointOf(int corner) => texturePoints.Count > 0 ? texturePoints[corner] : default;

    public MeshData toMesh() => new([.. positions], [.. normals], [.. colors], [.. texturePoints], [.. triangles]);
}
