/*
 * Describes a body by its distance function and turns that into triangles. Callers add balls and
 * bars, may set a pattern and neighbours, and then call skin, which measures the distance on a
 * grid, puts one corner into each cell that the surface crosses, pulls the corners onto the
 * surface, shades them and joins them. Everything rests on distance, which melts the parts
 * together in the order they were added. At least one part must exist before distance, surface or
 * skin is called, and parts, pattern and neighbours must stay unchanged while skin runs, as it
 * works on several threads.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>
/// Soft bodies: balls and tapered bars that melt into each other, given a skin of triangles.
/// Each part has its colour; where parts meet, shapes blend widely and colours narrowly.
/// </summary>
internal sealed class Blob
{
    private const float COLOR_BLEND = 0.03f;
    private const int SHADE_STEPS = 3;

    /// <summary>
    /// For a bar, a and b are the ends, with a radius at each. For a ball, a is the centre, b holds
    /// the radii along its own axes, and unturn takes a point back into those axes.
    /// </summary>
    private readonly record struct Part(bool isBar, Vector3 a, Vector3 b, float radiusA, float radiusB, Quaternion unturn, Color color, float blend)
    {
        public float distance(Vector3 point)
        {
            if (isBar)
            {
                Vector3 axis = b - a;
                // The share of the way from a to b nearest to the point, held within the ends so
                // that they come out round. The ends must differ, or this divides zero by zero.
                float along = Math.Clamp(Vector3.Dot(point - a, axis) / Vector3.Dot(axis, axis), 0, 1);
                return (point - a - axis * along).Length() - (radiusA + (radiusB - radiusA) * along);
            }
            Vector3 local = Vector3.Transform(point - a, unturn);
            float outside = (local / b).Length();
            float slope = (local / (b * b)).Length();
            // An estimate for stretched balls that is exact on the skin, and exact everywhere for
            // equal radii: radius 2 at distance 3 gives 1.5 * 0.5 / 0.75 = 1. In the centre the
            // slope is 0, so the smallest radius is used instead of dividing.
            return slope < 1e-6f ? -Math.Min(b.X, Math.Min(b.Y, b.Z)) : outside * (outside - 1) / slope;
        }

        /// <summary>
        /// How far the part can extend from its ends or centre along any axis. A ball takes its
        /// largest radius on all of them, which holds however it is turned.
        /// </summary>
        public Vector3 reach => isBar ? new Vector3(Math.Max(radiusA, radiusB)) : new Vector3(Math.Max(b.X, Math.Max(b.Y, b.Z)));
    }

    /// <summary>
    /// The order counts: each part melts with the result of all before it, using its own blend. The
    /// first part's blend is never read.
    /// </summary>
    private readonly List<Part> parts = [];

    /// <summary>What lies below isn't built, and the ground darkens what is near it.</summary>
    public float ground { get; init; } = float.NegativeInfinity;

    /// <summary>How dark creases get, and how wide.</summary>
    public float creaseShade { get; init; } = 0.55f;
    public float creaseWidth { get; init; } = 0.22f;

    /// <summary>Touching bodies that move by themselves; they darken creases too.</summary>
    public List<Blob> neighbours { get; } = [];

    /// <summary>Patterns: the final colour at a point.</summary>
    public Func<Vector3, Color, Color>? pattern { get; set; }

    /// <summary>Turned by angles in degrees.</summary>
    public Blob ball(Vector3 center, Vector3 radius, Color color, float blend = 0.1f, float yaw = 0, float pitch = 0, float roll = 0)
    {
        const float toRadians = MathF.PI / 180;
        // The inverse is stored because distance turns the point into the ball's axes, not the
        // ball.
        var unturn = Quaternion.Inverse(Quaternion.CreateFromYawPitchRoll(yaw * toRadians, pitch * toRadians, roll * toRadians));
        parts.Add(new Part(false, center, radius, 0, 0, unturn, color, blend));
        return this;
    }

    public Blob bar(Vector3 from, Vector3 to, float radiusFrom, float radiusTo, Color color, float blend = 0.1f)
    {
        parts.Add(new Part(true, from, to, radiusFrom, radiusTo, Quaternion.Identity, color, blend));
        return this;
    }

    /// <summary>The same on the right (1) and on the left (-1).</summary>
    public Blob both(Action<float> build)
    {
        build(1);
        build(-1);
        return this;
    }

    /// <summary>To the nearest point of the skin; negative inside.</summary>
    public float distance(Vector3 point)
    {
        float nearest = parts[0].distance(point);
        for (int i = 1; i < parts.Count; i++)
        {
            nearest = melt(nearest, parts[i].distance(point), parts[i].blend);
        }
        return nearest;
    }

    /// <summary>Where a straight way out from a point inside meets the skin.</summary>
    public Vector3 surface(Vector3 from, Vector3 direction)
    {
        Vector3 way = Vector3.Normalize(direction);
        // Each step goes 0.7 of the remaining depth, as blended distances are only estimates, but
        // at least 0.004, which takes over below a depth of about 0.006. A start outside the body
        // comes back unchanged, and after 80 steps the way ends wherever it is.
        for (int i = 0; i < 80 && distance(from) < 0; i++)
        {
            from += way * Math.Max(-distance(from) * 0.7f, 0.004f);
        }
        return from;
    }

    /// <summary>The skin, with this many cells on the longest side.</summary>
    public Shape skin(int cells, bool flat = false)
    {
        Grid grid = measure(cells);
        var corners = new List<Vector3>();
        int[] cornerOf = placeCorners(grid, corners);
        var normals = new Vector3[corners.Count];
        var colors = new Color[corners.Count];
        // Each turn of the loop writes only its own index, and the list keeps its length
        // meanwhile. The pattern is called here, so it runs on several threads at once.
        Parallel.For(0, corners.Count, k =>
        {
            Vector3 outward = slope(corners[k], grid.cell / 2);
            // Corners start as averages of cuts and lie a little off the skin; this takes them 0.9
            // of the way there. The normal is measured again afterwards, since it belongs to the
            // new place.
            corners[k] -= outward * distance(corners[k]) * 0.9f;
            normals[k] = slope(corners[k], grid.cell / 2);
            colors[k] = shaded(colorAt(corners[k]), corners[k], normals[k]);
        });
        return join(grid, cornerOf, corners, normals, colors, flat);
    }

    /// <summary>
    /// Distances at the grid's points, with x running fastest: the neighbours of an index are 1
    /// away in x, x away in y and x * y away in z.
    /// </summary>
    private sealed record Grid(Vector3 origin, float cell, int x, int y, int z, float[] distances)
    {
        public int index(int atX, int atY, int atZ) => (atZ * y + atY) * x + atX;
    }

    private Grid measure(int cells)
    {
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        foreach (Part part in parts)
        {
            Vector3 end = part.isBar ? part.b : part.a;
            low = Vector3.Min(low, Vector3.Min(part.a, end) - part.reach);
            high = Vector3.Max(high, Vector3.Max(part.a, end) + part.reach);
        }
        // Cuts the grid a little below the ground, by 5% of the body's full height, so that no
        // cells are spent further down. A body from -0.15 to 1.05 with the ground at 0 is measured
        // from -0.06. Without a ground the lower end stays as it is.
        low.Y = Math.Max(low.Y, ground - (high.Y - low.Y) * 0.05f);
        Vector3 size = high - low;
        float cell = Math.Max(size.X, Math.Max(size.Y, size.Z)) / cells;
        Vector3 origin = low - new Vector3(1.5f * cell);
        // Starting 1.5 cells before the body and adding 4 points leaves at least half a cell
        // beyond its far end, so the skin has room to close inside the grid.
        var grid = new Grid(origin, cell, (int)(size.X / cell) + 4, (int)(size.Y / cell) + 4, (int)(size.Z / cell) + 4, []);
        grid = grid with { distances = new float[grid.x * grid.y * grid.z] };
        Parallel.For(0, grid.z, z =>
        {
            for (int y = 0; y < grid.y; y++)
            {
                for (int x = 0; x < grid.x; x++)
                {
                    grid.distances[grid.index(x, y, z)] = distance(origin + new Vector3(x, y, z) * cell);
                }
            }
        });
        return grid;
    }

    /// <summary>One corner for every cell that the skin passes through, in the middle of where it cuts the cell's edges.</summary>
    private static int[] placeCorners(Grid grid, List<Vector3> corners)
    {
        int[] cornerOf = new int[grid.distances.Length];
        // -1 marks cells without a corner; join leaves out squares that touch one.
        Array.Fill(cornerOf, -1);
        for (int z = 0; z < grid.z - 1; z++)
        {
            for (int y = 0; y < grid.y - 1; y++)
            {
                for (int x = 0; x < grid.x - 1; x++)
                {
                    Vector3 sum = Vector3.Zero;
                    int cuts = 0;
                    for (int edge = 0; edge < 24; edge++)
                    {
                        (int start, int axis) = (edge / 3, edge % 3);
                        // Of the 24 pairs of corner and axis, only those that start at the axis's
                        // lower end count, so each of the 12 edges is seen once.
                        if ((start >> axis & 1) != 0)
                        {
                            continue;
                        }
                        int end = start | 1 << axis;
                        float a = grid.distances[grid.index(x + (start & 1), y + (start >> 1 & 1), z + (start >> 2))];
                        float b = grid.distances[grid.index(x + (end & 1), y + (end >> 1 & 1), z + (end >> 2))];
                        if (a < 0 != b < 0)
                        {
                            // The point where the distance passes zero if it changes evenly along
                            // the edge: -1 and 3 give -1 / -4, a quarter of the way.
                            sum += Vector3.Lerp(bits(start), bits(end), a / (a - b));
                            cuts++;
                        }
                    }
                    if (cuts > 0)
                    {
                        cornerOf[grid.index(x, y, z)] = corners.Count;
                        corners.Add(grid.origin + (new Vector3(x, y, z) + sum / cuts) * grid.cell);
                    }
                }
            }
        }
        return cornerOf;
    }

    /// <summary>
    /// The place of a cell's corner from its number 0 to 7: bit 0 is x, bit 1 is y, bit 2 is z.
    /// </summary>
    private static Vector3 bits(int corner) => new(corner & 1, corner >> 1 & 1, corner >> 2);

    /// <summary>A square of four neighbouring corners round every grid edge that the skin cuts.</summary>
    private Shape join(Grid grid, int[] cornerOf, List<Vector3> corners, Vector3[] normals, Color[] colors, bool flat)
    {
        var shape = new Shape();
        // Corners enter the empty shape in the order of the list, so the numbers in cornerOf are
        // valid for its triangles too. Flat skins share no corners, as each facet brings its own.
        for (int k = 0; k < corners.Count && !flat; k++)
        {
            shape.corner(corners[k], normals[k], colors[k]);
        }
        void square(int a, int b, int c, int d)
        {
            (a, b, c, d) = (cornerOf[a], cornerOf[b], cornerOf[c], cornerOf[d]);
            // A square is dropped only if all four corners are below the ground; one that crosses
            // it stays whole, so the skin reaches down into the ground.
            if (a < 0 || b < 0 || c < 0 || d < 0 || Math.Max(Math.Max(corners[a].Y, corners[b].Y), Math.Max(corners[c].Y, corners[d].Y)) < ground)
            {
                return;
            }
            if (flat)
            {
                Vector3 outward = normals[a] + normals[b] + normals[c] + normals[d];
                shape.facet(corners[a], corners[b], corners[c], colors[b], outward);
                shape.facet(corners[a], corners[c], corners[d], colors[d], outward);
                return;
            }
            shape.triangle(a, b, c);
            shape.triangle(a, c, d);
        }
        // Begins at 1 and stops one short of the end, because each point looks at the next point
        // and at the cells before it.
        for (int z = 1; z < grid.z - 1; z++)
        {
            for (int y = 1; y < grid.y - 1; y++)
            {
                for (int x = 1; x < grid.x - 1; x++)
                {
                    int here = grid.index(x, y, z);
                    bool inside = grid.distances[here] < 0;
                    (int left, int below, int behind) = (here - 1, here - grid.x, here - grid.x * grid.y);
                    // An edge whose ends lie on different sides is cut by the skin. The four cells
                    // round it are named in a ring; for this edge along x they differ in y and z.
                    if (inside != grid.distances[here + 1] < 0)
                    {
                        square(behind - grid.x, behind, here, below);
                    }
                    if (inside != grid.distances[here + grid.x] < 0)
                    {
                        square(behind - 1, behind, here, left);
                    }
                    if (inside != grid.distances[here + grid.x * grid.y] < 0)
                    {
                        square(below - 1, below, here, left);
                    }
                }
            }
        }
        return shape;
    }

    private Color colorAt(Vector3 point)
    {
        float nearest = parts[0].distance(point);
        Color color = parts[0].color;
        for (int i = 1; i < parts.Count; i++)
        {
            float next = parts[i].distance(point);
            // Uses the same running distance as the shape but the narrow width, so colours change
            // within 0.03 of difference even where the bodies melt widely.
            color = Color.mix(color, parts[i].color, share(nearest, next, COLOR_BLEND));
            nearest = melt(nearest, next, parts[i].blend);
        }
        return pattern?.Invoke(point, color) ?? color;
    }

    /// <summary>Darker, and a little bluer, where other parts or the ground are near.</summary>
    private Color shaded(Color color, Vector3 point, Vector3 outward)
    {
        float hidden = 0;
        float all = 0;
        for (int step = 1; step <= SHADE_STEPS; step++)
        {
            float away = creaseWidth * step / (SHADE_STEPS + 1);
            Vector3 probe = point + outward * away;
            // On an open, flat skin the probe is as far from the body as it went out, and nothing
            // is hidden; anything nearer reduces that. Neighbours are measured at the same point,
            // so they must be built in the same coordinates.
            float free = neighbours.Aggregate(Math.Min(distance(probe), probe.Y - ground), (least, other) => Math.Min(least, other.distance(probe)));
            // Near probes count more, with weights 1, 1/2 and 1/3. The width must be above 0, as
            // it is divided by.
            hidden += Math.Clamp((away - free) / away, 0, 1) / step;
            all += 1f / step;
        }
        // Fully hidden, with a shade of 0.55, light is 0.45: red and green fall to that, blue only
        // to 0.516.
        float light = 1 - creaseShade * hidden / all;
        return color.times(light, light * 0.97f + 0.03f * light, light + (1 - light) * 0.12f);
    }

    private Vector3 slope(Vector3 at, float step)
    {
        float along(Vector3 axis) => distance(at + axis * step) - distance(at - axis * step);
        // The tiny addition keeps Normalize from dividing by zero where the differences cancel
        // out, as in the centre of a ball.
        return Vector3.Normalize(new Vector3(along(Vector3.UnitX), along(Vector3.UnitY), along(Vector3.UnitZ)) + new Vector3(1e-9f));
    }

    /// <summary>
    /// 0 keeps the first, 1 takes the second, and the change lies where the distances differ by
    /// less than the width, which must be above 0.
    /// </summary>
    private static float share(float first, float second, float width) => Math.Clamp(0.5f + 0.5f * (first - second) / width, 0, 1);

    /// <summary>
    /// The smaller of two distances, with the corner between them filled: equal distances and a
    /// width of 0.1 give 0.025 less than either. Further apart than the width, it is the plain
    /// minimum.
    /// </summary>
    private static float melt(float first, float second, float width)
    {
        float toSecond = share(first, second, width);
        return first + (second - first) * toSecond - width * toSecond * (1 - toSecond);
    }
}
