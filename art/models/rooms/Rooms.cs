using engine;
using SkiaSharp;

namespace art;

/// <summary>A whole room under one object: air, sea or land to the horizon, clearing, scenery and table.</summary>
internal static class Rooms
{
    /// <summary>Far ground has no picture; its colours are those of the picture in the same light.</summary>
    private const float GROUND_LIGHT = 0.88f;
    private const float CLEARING = FloorPicture.REACH - 4;

    /// <summary>In a small window half of the floor's pixels can't be told from all.</summary>
    private const float FLOOR_UNITS = 1536;

    /// <summary>Behind the menus nobody sees it clearly.</summary>
    private const int BLURRED_FLOOR_PIXELS = 1024;
    private const string PICTURES = "environments/pictures/";

    /// <summary>Shape and floor of a room are made at the same time, of the same triangles; afterwards nobody needs those.</summary>
    private static readonly SharedWork<RoomStyle, MeshData> SCENERY = new(style => Workshop.inTurn(() => Scenery.build(style)));

    public static IEnumerable<(string path, Func<SceneObject> build)> blueprints() =>
        RoomStyles.ALL.Select(style => ("environments/" + style.path, (Func<SceneObject>)(() => build(style))));

    /// <summary>The floors and felts that only rooms use.</summary>
    public static Func<SKBitmap>? picture(string path)
    {
        if (!path.StartsWith(PICTURES, StringComparison.Ordinal))
        {
            return null;
        }
        if (path == MenuScenery.SKY)
        {
            return MenuScenery.paintSky;
        }
        string[] parts = path[PICTURES.Length..].Split('/');
        if (parts.Length != 2 || Array.Find(RoomStyles.ALL, room => room.name == parts[0]) is not { } style)
        {
            return null;
        }
        return parts[1] switch
        {
            "felt" => () => RoundTable.paintFelt(style.table),
            "floor" => () => FloorPicture.paint(style, FloorPicture.PIXELS, SCENERY.get(style).Result, RoundTable.wood(style.table), RoundTable.cushions()),
            "empty_floor" => () => FloorPicture.paint(style, BLURRED_FLOOR_PIXELS, SCENERY.get(style).Result),
            _ => null,
        };
    }

    private static SceneObject build(RoomStyle style)
    {
        var room = new SceneObject(style.name);
        Color light(uint color) => Tint.of(color, 1).times(1 / style.air.strength);
        room.add(new Atmosphere
        {
            sun = light(style.air.sun), fromAbove = light(style.air.fromAbove), fromBelow = light(style.air.fromBelow),
            haze = Tint.of(style.air.haze, 1),
        });
        string pictures = PICTURES + style.name;
        part(room, "table", new Mesh("table/wood/" + style.name, () => RoundTable.wood(style.table)));
        part(room, "felt", new Mesh("table/felt", RoundTable.felt), Look.pictured(pictures + "/felt"));
        part(room, "cushions", new Mesh("table/cushions", RoundTable.cushions));
        surround(room, style, pictures + "/floor");
        RoundTable.catchShadows(room);
        return room;
    }

    private static void surround(SceneObject room, RoomStyle style, string floorPicture)
    {
        part(room, "scenery", new Mesh("scenery/" + style.name, () => SCENERY.get(style)));
        Material ground = Look.pictured(floorPicture);
        ground.mainTexture!.shownUnits = FLOOR_UNITS;
        ground.unpainted = Tint.of(style.ground.inner, 1);
        part(room, "floor", new Mesh("scenery/floor", floor), ground);
        part(room, "distance", new Mesh("scenery/distance/" + style.name, () => distance(style.ground)));
    }

    private static void part(SceneObject room, string name, Mesh mesh, Material? material = null) =>
        new SceneObject(name, room).showStill(mesh, material);

    /// <summary>The sun of all rooms, whose strength the game sets, and what is seen behind the menus.</summary>
    public static SceneObject sun()
    {
        var root = new SceneObject("dream_light");
        new SceneObject("sun", root).with(new Light()).lookAt(Light.USUAL_DIRECTION);
        RoomStyle beach = RoomStyles.ALL[0];
        surround(MenuScenery.build(root), beach, $"{PICTURES}{beach.name}/empty_floor");
        return root;
    }

    public static MeshData floor()
    {
        var light = new Color(GROUND_LIGHT, GROUND_LIGHT, GROUND_LIGHT, 0);
        return Turned.turn(64, [new(0, Scenery.GROUND, light), new(CLEARING, Scenery.GROUND, light)], FloorPicture.REACH).toMesh();
    }

    public static MeshData distance(Ground ground)
    {
        Color near = Tint.of(ground.near).times(GROUND_LIGHT);
        Color far = Tint.of(ground.far).times(GROUND_LIGHT + 0.04f);
        return Turned.turn(64,
        [
            new(CLEARING, Scenery.GROUND, near), new(300, Scenery.GROUND, Tint.mix(near, far, 0.6f)), new(700, Scenery.GROUND, far),
            new(3600, Scenery.GROUND, far),
        ]).toMesh();
    }
}
