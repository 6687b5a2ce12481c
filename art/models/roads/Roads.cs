using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>The roads of daily missions, quests and races. Code shows as many of their stands as there are levels.</summary>
internal static class Roads
{
    private const string PICTURES = "quest/pictures/";
    private const float PIECE = 70;
    private const float CHEST_ASIDE = 10.8f;

    private static readonly Dictionary<string, Lazy<MeshData>> SCENERY =
        RoadStyles.ALL.ToDictionary(style => style.name, style => new Lazy<MeshData>(() => RoadScenery.build(style).toMesh()));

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
            "land" => () => new RoadGround(style).paint(true, SCENERY[style.name].Value),
            "shade" => () => new RoadGround(style).paint(false, SCENERY[style.name].Value),
            _ => null,
        };
    }

    /// <summary>What the camera has left behind needn't be drawn.</summary>
    private static MeshData cut(MeshData whole, int piece, float end)
    {
        int last = (int)MathF.Ceiling(end / PIECE);
        int[] triangles = [.. Enumerable.Range(0, whole.triangles.Length / 3)
            .Where(triangle => Math.Clamp((int)(whole.positions[whole.triangles[triangle * 3]].Z / PIECE), 0, last) == piece)
            .SelectMany(triangle => whole.triangles[(triangle * 3)..(triangle * 3 + 3)])];
        int[] corners = [.. triangles.Distinct()];
        Dictionary<int, int> numbers = corners.Select((corner, number) => (corner, number)).ToDictionary(pair => pair.corner, pair => pair.number);
        return new MeshData([.. corners.Select(at => whole.positions[at])], [.. corners.Select(at => whole.normals[at])],
            [.. corners.Select(at => whole.colors[at])], [], [.. triangles.Select(corner => numbers[corner])]);
    }

    private static SceneObject build(RoadStyle style)
    {
        RoadPlan plan = style.plan;
        var ground = new RoadGround(style);
        var road = new SceneObject(style.name);
        Air air = style.room.air;
        // without a haze of its own everything fades into the colour that the game sets
        road.add(new Atmosphere { sun = Tint.of(air.sun, 1), fromAbove = Tint.of(air.fromAbove, 1), fromBelow = Tint.of(air.fromBelow, 1), hasOwnLight = true });
        new SceneObject("light", road).with(new Light()).lookAt(-RoadGround.TO_SUN);
        string pictures = PICTURES + style.name;
        new SceneObject("sky", road) { localPosition = new Vector3(0, 0, plan.end / 2) }
            .showStill(RoadSky.DOME, Look.pictured(pictures + "/sky", isLit: false, isTransparent: true));
        part("distance", new Mesh("roads/distance/" + style.name, ground.distance));
        part("land", new Mesh("roads/land/" + style.name, ground.land), Look.pictured(pictures + "/land"));
        part("way", new Mesh("roads/way/" + style.name, ground.way), Look.pictured(pictures + "/shade"));
        for (int k = 0; k * PIECE < plan.end + PIECE; k++)
        {
            int piece = k;
            part("scenery", new Mesh($"roads/scenery/{style.name}/{piece}", () => cut(SCENERY[style.name].Value, piece, plan.end)));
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
