using engine;

namespace art;

/// <summary>The table alone in an evening room; its surface takes the picture that the player chose.</summary>
internal static class PlainTable
{
    public static readonly TableColors WOOD = new(0, 0, 0, 0x9A5A34, 0xD08C54);

    private static readonly Mesh FLOOR = new("table/evening_floor", floor);

    public static MeshData floor() => Turned.turn(48,
    [
        new(0, Scenery.GROUND, Tint.of(0x6A4A78)), new(60, Scenery.GROUND, Tint.of(0x55396A)), new(140, Scenery.GROUND, Tint.of(0x2E2148)),
        new(320, Scenery.GROUND, Tint.of(0x1C1532)), new(3600, Scenery.GROUND, Tint.of(0x1C1532)),
    ]).toMesh();

    public static SceneObject build()
    {
        var room = new SceneObject("table_surface");
        room.add(new Atmosphere { haze = Tint.of(0x1C1532, 1) });
        new SceneObject("surface", room).showStill(new Mesh("table/felt", RoundTable.felt), Look.pictured("table/surface/green"));
        new SceneObject("table", room).showStill(new Mesh("table/wood/plain", () => RoundTable.wood(WOOD)));
        new SceneObject("cushions", room).showStill(new Mesh("table/cushions", RoundTable.cushions));
        new SceneObject("floor", room).showStill(FLOOR);
        RoundTable.catchShadows(room);
        return room;
    }
}
