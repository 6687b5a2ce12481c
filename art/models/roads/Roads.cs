/*
 * Turns each RoadStyle into a scene and serves the pictures that the scene's materials ask for by
 * path. Scenery is built whole, its triangles are sorted into pieces along the road, and each
 * piece is cut out when its mesh is needed. Each piece has a fine and a coarse mesh, and the
 * coarse scenery also casts the shadows for the ground pictures. The path made in build and the
 * one taken apart in picture must keep the same form.
 */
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
    /// <summary>
    /// Less than the 19 that RoadScenery.isBesideChest keeps clear, and less than the 12.5 where
    /// low things begin.
    /// </summary>
    private const float CHEST_ASIDE = 10.8f;

    /// <summary>With the triangles that begin in each piece.</summary>
    private static readonly SharedWork<(RoadStyle style, bool isCoarse), (Shape whole, ILookup<int, int> triangles)> SCENERY = new(wanted => Workshop.inTurn(() =>
    {
        Shape whole = RoadScenery.build(wanted.style, wanted.isCoarse);
        int last = piecesOf(wanted.style.plan) - 1;
        // A triangle belongs to the piece its start lies in, even if it reaches into the next: 100
        // units after the road's beginning is piece 100 / 44 = 2. The clamp gives what lies before
        // the beginning to the first piece and the islets beyond the end to the last, so no
        // triangle is lost.
        return (whole, Enumerable.Range(0, whole.triangleCount).ToLookup(triangle => Math.Clamp(
            (int)((whole.startOf(triangle).Z + RoadPlan.BEFORE) / PIECE), 0, last)));
    }));

    /// <summary>
    /// The coarse scenery is enough, as its things stand where the fine ones do.
    /// </summary>
    private static readonly SharedWork<RoadStyle, SKImage> SHADOWS = new(async style =>
        new RoadGround(style).shadows((await SCENERY.get((style, true))).whole));

    public static IEnumerable<(string path, Func<SceneObject> build)> blueprints() =>
        RoadStyles.ALL.Select(style => (style.path, (Func<SceneObject>)(() => build(style))));

    /// <summary>
    /// Paths look like quest/pictures/mission_day_0/sky: the third part is a style's name, in which
    /// slashes have become underscores so that it stays one part. Null means that the path is not a
    /// road's picture.
    /// </summary>
    public static Func<SKBitmap>? picture(string path)
    {
        string[] parts = path.Split('/');
        // The prefix ends in a slash, so a path that passes the first test has a third part to
        // read.
        if (!path.StartsWith(PICTURES, StringComparison.Ordinal) || Array.Find(RoadStyles.ALL, road => road.name == parts[2]) is not { } style)
        {
            return null;
        }
        return parts[3] switch
        {
            "sky" => () => RoadSky.paint(style.sky),
            "land" => new RoadGround(style).land(path, () => SHADOWS.get(style)),
            "shade" => new RoadGround(style).shade(path, () => SHADOWS.get(style)),
            _ => null,
        };
    }

    /// <summary>
    /// One piece more than the length needs: 400 units give 10 + 1 = 11.
    /// </summary>
    private static int piecesOf(RoadPlan plan) => (int)MathF.Ceiling((RoadPlan.BEFORE + plan.end) / PIECE) + 1;
    private static float beginOf(int piece) => piece * PIECE - RoadPlan.BEFORE;
    /// <summary>
    /// The middle of the piece on the road. cut takes this point as the mesh's origin and build
    /// puts the object there, so both must use it.
    /// </summary>
    private static Vector3 placeOf(int piece, RoadPlan plan) => plan.on(0, beginOf(piece) + PIECE / 2);

    /// <summary>A piece as it is seen from its own place. Cut when it is needed: a long road is large enough once.</summary>
    private static async Task<MeshData> cut(RoadStyle style, bool isCoarse, int piece)
    {
        (Shape whole, ILookup<int, int> triangles) = await SCENERY.get((style, isCoarse));
        // A piece without triangles is no special case: a lookup gives an empty sequence for a
        // missing key.
        return await Workshop.inTurn(() => whole.only([.. triangles[piece]], placeOf(piece, style.plan)));
    }

    private static SceneObject build(RoadStyle style)
    {
        RoadPlan plan = style.plan;
        var ground = new RoadGround(style);
        var road = new SceneObject(style.name);
        Air air = style.room.air;
        // The haze has the colour of the sky's horizon, so far land melts into the painted sky
        // without a seam.
        road.add(new Atmosphere
        {
            sun = Tint.of(air.sun, 1), fromAbove = Tint.of(air.fromAbove, 1), fromBelow = Tint.of(air.fromBelow, 1), hasOwnLight = true,
            haze = Tint.of(style.sky.horizon, 1), reach = float.MaxValue,
        });
        road.add(new Together { isLarge = true });
        new SceneObject("light", road).with(new Light()).lookAt(-RoadGround.TO_SUN);
        string pictures = PICTURES + style.name;
        new SceneObject("sky", road) { localPosition = new Vector3(0, 0, plan.end / 2) }
            .showStill(RoadSky.DOME, Look.pictured(pictures + "/sky", isLit: false, isTransparent: true, isSoft: true));
        part("distance", new Mesh("roads/distance/" + style.name, ground.distance));
        part("land", new Mesh("roads/land/" + style.name, ground.land), Look.pictured(pictures + "/land"));
        Material surface = Look.pictured(pictures + "/shade");
        int pieces = piecesOf(plan);
        for (int k = 0; k < pieces; k++)
        {
            // The meshes are made later by functions that capture this variable. They would all
            // share k itself and find it at its last value, so each round needs its own copy.
            int piece = k;
            float begin = beginOf(piece);
            Vector3 place = placeOf(piece, plan);
            SceneObject beside = new SceneObject("scenery", road) { localPosition = place }.showStill(scenery(isCoarse: false));
            beside.get<MeshRenderer>()!.distant = (scenery(isCoarse: true), FAR);
            // Steps of 0.5 near by and of 2 from afar. The last piece has no end of its own and
            // takes the way as far as it goes.
            SceneObject way = new SceneObject("way", road) { localPosition = place }.showStill(surfaceOf(0.5f), surface);
            way.get<MeshRenderer>()!.distant = (surfaceOf(2), FAR);

            Mesh scenery(bool isCoarse) => new($"roads/scenery/{style.name}/{piece}/{isCoarse}", () => cut(style, isCoarse, piece));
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
                // The side the road swings to, the same as the stand's and the one RoadScenery
                // keeps clear. The chest stands a little before the card and is turned 14 degrees.
                int side = RoadPlan.swing(z) > 0 ? 1 : -1;
                Chest.build("chest" + k, road, plan.on(side * CHEST_ASIDE, z - 1.5f), heading + side * 14);
            }
        }
        return road;

        void part(string name, Mesh mesh, Material? material = null) => new SceneObject(name, road).showStill(mesh, material);
    }
}
