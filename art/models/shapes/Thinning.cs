/*
 * Simplifies a triangle mesh by merging one corner into a neighbour, cheapest first. thin builds
 * the state, run offers each pair in both directions to a queue, and merge carries out those that
 * are still current and pass canMerge. Corners are not moved, so the result can use the old
 * numbers with the old positions and colours. trianglesAt, triangles, planes and versions must
 * change together, which is the task of merge.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>Takes corners out of a smooth skin, one by one, where shape and colours miss them least.</summary>
internal sealed class Thinning
{
    /// <summary>
    /// Colours differing by 1 in one channel over a distance of 0.2 add 0.1 * 1 * 0.04 = 0.004 to
    /// the cost.
    /// </summary>
    private const float COLOR_WEIGHT = 0.1f;

    /// <summary>About how many ways a corner can go: twice for each of its six neighbours.</summary>
    private const int OFFERS = 12;

    /// <summary>How far a triangle may turn when a corner goes; 1 is not at all.</summary>
    private const float LEAST_AGREEMENT = 0.3f;

    private readonly IReadOnlyList<Vector3> positions;
    private readonly IReadOnlyList<Color> colors;
    /// <summary>
    /// Three corner numbers per triangle; a vanished one keeps its place as three times -1, so
    /// triangle numbers stay valid.
    /// </summary>
    private readonly int[] triangles;
    private readonly HashSet<int>[] trianglesAt;

    /// <summary>The squared distance to all planes that a corner stands for.</summary>
    private readonly Matrix4x4[] planes;
    /// <summary>
    /// Raised whenever a corner takes part in a merge. The queue cannot remove entries, so an offer
    /// carries the sum of both versions and is stale once that differs.
    /// </summary>
    private readonly int[] versions;
    private readonly PriorityQueue<(int from, int to, int version), float> cheapest;

    private Thinning(IReadOnlyList<Vector3> positions, IReadOnlyList<Color> colors, IReadOnlyList<int> triangles)
    {
        (this.positions, this.colors, this.triangles) = (positions, colors, [.. triangles]);
        trianglesAt = [.. positions.Select(_ => new HashSet<int>())];
        planes = new Matrix4x4[positions.Count];
        versions = new int[positions.Count];
        cheapest = new(positions.Count * OFFERS);
        for (int at = 0; at < triangles.Count; at++)
        {
            trianglesAt[triangles[at]].Add(at / 3);
            planes[triangles[at]] += planeOf(at / 3);
        }
    }

    /// <summary>The triangles that are left, by the old numbers of their corners.</summary>
    public static int[] thin(IReadOnlyList<Vector3> positions, IReadOnlyList<Color> colors, IReadOnlyList<int> triangles, int most)
    {
        var thinning = new Thinning(positions, colors, triangles);
        // The limit is a goal: a merge usually removes two triangles, so the result may end one
        // below it, or stay above it if no permitted merge is left.
        thinning.run(triangles.Count / 3 - most);
        return [.. thinning.triangles.Where(corner => corner >= 0)];
    }

    private void run(int surplus)
    {
        for (int corner = 0; corner < positions.Count; corner++)
        {
            offer(corner);
        }
        while (surplus > 0 && cheapest.TryDequeue(out (int from, int to, int version) next, out _))
        {
            // A refused offer is dropped, and the pair returns only when one of the two is offered
            // again after a merge.
            if (next.version == versions[next.from] + versions[next.to] && canMerge(next.from, next.to))
            {
                surplus -= merge(next.from, next.to);
                offer(next.to);
            }
        }
    }

    private void offer(int corner)
    {
        foreach (int neighbour in neighbours(corner))
        {
            offer(corner, neighbour);
            offer(neighbour, corner);
        }
    }

    private void offer(int from, int to)
    {
        // Measured at the place of to, since that is where both corners' planes must be served
        // afterwards.
        var at = new Vector4(positions[to], 1);
        float away = Vector4.Dot(at, Vector4.Transform(at, planes[from] + planes[to]));
        (Color one, Color other) = (colors[from], colors[to]);
        float tint = new Vector3(one.r - other.r, one.g - other.g, one.b - other.b).LengthSquared();
        float cost = away + COLOR_WEIGHT * tint * Vector3.DistanceSquared(positions[from], positions[to]);
        cheapest.Enqueue((from, to, versions[from] + versions[to]), cost);
    }

    /// <summary>An inner corner whose triangles keep their direction when it moves.</summary>
    private bool canMerge(int from, int to)
    {
        HashSet<int> around = neighbours(from);
        // Around an inner corner there are as many neighbours as triangles, say six and six; on an
        // open edge there is one neighbour more, so borders and seams of doubled corners stay.
        // Exactly two shared neighbours keep the skin from being pinched together.
        if (!around.Contains(to) || around.Count != trianglesAt[from].Count || neighbours(to).Intersect(around).Count() != 2)
        {
            return false;
        }
        foreach (int triangle in trianglesAt[from])
        {
            Vector3[] corners = [.. cornersOf(triangle).Select(corner => positions[corner])];
            Vector3[] moved = [.. cornersOf(triangle).Select(corner => positions[corner == from ? to : corner])];
            // Triangles that hold both corners vanish and need no test. For the rest 0.3 is a
            // cosine, about 73 degrees; one that would become flat has direction zero, scores 0
            // and blocks the merge.
            if (!trianglesAt[to].Contains(triangle) && Vector3.Dot(direction(corners), direction(moved)) < LEAST_AGREEMENT)
            {
                return false;
            }
        }
        return true;
    }

    /// <summary>How many triangles vanish.</summary>
    private int merge(int from, int to)
    {
        int gone = 0;
        foreach (int triangle in trianglesAt[from])
        {
            if (trianglesAt[to].Contains(triangle))
            {
                // Must come before the numbers are overwritten. The set of from is left out
                // because it is being walked, and is cleared after the loop.
                foreach (int corner in cornersOf(triangle).Where(corner => corner != from))
                {
                    trianglesAt[corner].Remove(triangle);
                }
                Array.Fill(triangles, -1, triangle * 3, 3);
                gone++;
                continue;
            }
            triangles[Array.IndexOf(triangles, from, triangle * 3, 3)] = to;
            trianglesAt[to].Add(triangle);
        }
        trianglesAt[from].Clear();
        // The kept corner now answers for the planes of both, so error adds up over a chain of
        // merges.
        planes[to] += planes[from];
        versions[from]++;
        versions[to]++;
        return gone;
    }

    private ArraySegment<int> cornersOf(int triangle) => new(triangles, triangle * 3, 3);

    private HashSet<int> neighbours(int corner)
    {
        HashSet<int> found = [.. trianglesAt[corner].SelectMany(triangle => cornersOf(triangle))];
        found.Remove(corner);
        return found;
    }

    private static Vector3 direction(Vector3[] corners)
    {
        Vector3 across = Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]);
        return across.LengthSquared() < 1e-16f ? Vector3.Zero : Vector3.Normalize(across);
    }

    /// <summary>
    /// The plane's outer product with itself, times twice the triangle's area, so large triangles
    /// weigh more. For a level triangle with both legs 1, a point 0.1 above it costs 0.01. A
    /// triangle without area adds nothing.
    /// </summary>
    private Matrix4x4 planeOf(int triangle)
    {
        Vector3[] corners = [.. cornersOf(triangle).Select(corner => positions[corner])];
        Vector3 normal = direction(corners);
        float size = Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]).Length();
        var plane = new Vector4(normal, -Vector3.Dot(normal, corners[0]));
        Vector4 row(float factor) => plane * factor * size;
        (Vector4 x, Vector4 y, Vector4 z, Vector4 w) = (row(plane.X), row(plane.Y), row(plane.Z), row(plane.W));
        return new Matrix4x4(x.X, x.Y, x.Z, x.W, y.X, y.Y, y.Z, y.W, z.X, z.Y, z.Z, z.W, w.X, w.Y, w.Z, w.W);
    }
}
