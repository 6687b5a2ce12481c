using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>The roads of daily missions, quests and races. Code shows as many of their stands as there are levels.</summary>
internal static class Roads
{
    private const string PICTURES = "quest/pictures/";
    /// <summary>The road is drawn in pieces of this length: what the camera has left behind isn't drawn, and far ones are coarse.</summary>
    private const float PIECE = 44;
    private const float FAR = 80;
    private const float CHEST_ASIDE = 10.8f;

    private static readonly Dictionary<(string road, bool isCoarse), Lazy<MeshData>> SCENERY = RoadStyles.ALL
        .SelectMany(style => new[] { false, true }.Select(isCoarse => (style, isCoarse)))
        .ToDictionary(each => (each.style.name, each.isCoarse), each => new Lazy<MeshData>(() => RoadScenery.build(each.style, each.isCoarse).toMesh()));

    public static IEnumerable<(string path, Func<SceneObject> build)> blueprints() =>
        RoadStyles.ALL.Select(style => (style.path, (Func<SceneObject>)(() => build(style))));

    public static Func<SKBitmap>? picture(string path)
    {
        string[] parts = path.Split('/');
        if (!path.StartsWith(PICTURES, StringComparison.Ordinal) || Array.Find(RoadStyles.ALL, road => road.name == parts[2]) is not { } style)
        {
            return null;
        }
        return parts[3] switch
        {
            "sky" => () => RoadSky.paint(style.sky),
            "land" => new RoadGround(style).land(path, casters),
            "shade" => new RoadGround(style).shade(path, casters),
            _ => null,
        };

        MeshData casters() => SCENERY[(style.name, true)].Value;
    }

    /// <summary>All triangles that begin there, seen from the piece's own place.</summary>
    private static MeshData cut(MeshData whole, int piece, int pieces, Vector3 place)
    {
        int[] triangles = [.. Enumerable.Range(0, whole.triangles.Length / 3)
            .Where(triangle => Math.Clamp((int)((whole.positions[whole.triangles[triangle * 3]].Z + RoadPlan.BEFORE) / PIECE), 0, pieces - 1) == piece)
            .SelectMany(triangle => whole.triangles[(triangle * 3)..(triangle * 3 + 3)])];
        int[] corners = [.. triangles.Distinct()];
        Dictionary<int, int> numbers = corners.Select((corner, number) => (corner, number)).ToDictionary(pair => pair.corner, pair => pair.number);
        return new MeshData([.. corners.Select(at => whole.positions[at] - place)], [.. corners.Select(at => whole.normals[at])],
            [.. corners.Select(at => whole.colors[at])], [], [.. triangles.Select(corner => numbers[corner])]);
    }

    private static SceneObject build(RoadStyle style)
    {
        RoadPlan plan = style.plan;
        var ground = new RoadGround(style);
        var road = new SceneObject(style.name);
        Air air = style.room.air;
        road.add(new Atmosphere
        {
            sun = Tint.of(air.sun, 1), fromAbove = Tint.of(air.fromAbove, 1), fromBelow = Tint.of(air.fromBelow, 1), hasOwnLight = true,
            haze = Tint.of(style.sky.horizon, 1),
        });
        road.add(new Together());
        new SceneObject("light", road).with(new Light()).lookAt(-RoadGround.TO_SUN);
        string pictures = PICTURES + style.name;
        new SceneObject("sky", road) { localPosition = new Vector3(0, 0, plan.end / 2) }
            .showStill(RoadSky.DOME, Look.pictured(pictures + "/sky", isLit: false, isTransparent: true));
        part("distance", new Mesh("roads/distance/" + style.name, ground.distance));
        part("land", new Mesh("roads/land/" + style.name, ground.land), Look.pictured(pictures + "/land"));
        Material surface = Look.pictured(pictures + "/shade");
        int pieces = (int)MathF.Ceiling((RoadPlan.BEFORE + plan.end) / PIECE) + 1;
        for (int k = 0; k < pieces; k++)
        {
            int piece = k;
            float begin = k * PIECE - RoadPlan.BEFORE;
            Vector3 place = plan.on(0, begin + PIECE / 2);
            SceneObject beside = new SceneObject("scenery", road) { localPosition = place }.showStill(scenery(isCoarse: false));
            beside.get<MeshRenderer>()!.distant = (scenery(isCoarse: true), FAR);
            SceneObject way = new SceneObject("way", road) { localPosition = place }.showStill(surfaceOf(0.5f), surface);
            way.get<MeshRenderer>()!.distant = (surfaceOf(2), FAR);

            Mesh scenery(bool isCoarse) => new($"roads/scenery/{style.name}/{piece}/{isCoarse}",
                () => cut(SCENERY[(style.name, isCoarse)].Value, piece, pieces, place));
            Mesh surfaceOf(float step) => new($"roads/way/{style.name}/{piece}/{step}", () => ground.way(
                begin, piece == pieces - 1 ? float.MaxValue : begin + PIECE, step, place));
        }
        if (style.hasLamps)
        {
            new SceneObject("lamplight", road).showStill(new Mesh("roads/lamplight/" + style.name, () => RoadLandmarks.lamplight(plan)), Look.SOFT);
        }
        for (int k = 0; k < style.stands; k++)
        {
            float z = k * RoadPlan.SPACING;
            float heading = RoadPlan.heading(z) * 180 / MathF.PI;
            Stand.build("point" + k, road, plan.stand(k), heading, RoadPlan.swing(z), (style.room.table.wood, style.room.table.woodLight));
            if (style.hasChest(k))
            {
                int side = RoadPlan.swing(z) > 0 ? 1 : -1;
                Chest.build("chest" + k, road, plan.on(side * CHEST_ASIDE, z - 1.5f), heading + side * 14);
            }
        }
        return road;

        void part(string name, Mesh mesh, Material? material = null) => new SceneObject(name, road).showStill(mesh, material);
    }
}
