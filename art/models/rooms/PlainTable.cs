using engine;

namespace art;

/// <summary>The table alone in an evening room; its surface takes the picture that the player chose.</summary>
internal static class PlainTable
{
    public static readonly TableColors WOOD = new(0, 0, 0, 0x9A5A34, 0xD08C54);

    /// <summary>A lamp lights the floor round the table; the rest of the room lies in the dusk.</summary>
    private static readonly Mesh FLOOR = new("table/evening_floor", floor);

    public static MeshData floor() => Turned.turn(48,
    [
        new(0, Scenery.GROUND, Tint.of(0xF2C098)), new(55, Scenery.GROUND, Tint.of(0xEAB396)), new(95, Scenery.GROUND, Tint.of(0xC892A0)),
        new(150, Scenery.GROUND, Tint.of(0xA27CB0)), new(320, Scenery.GROUND, Tint.of(0x9478BC)), new(3600, Scenery.GROUND, Tint.of(0x9478BC)),
    ]).toMesh();

    public static SceneObject build()
    {
        var room = new SceneObject("table_surface");
        room.add(new Atmosphere { haze = Tint.of(0xA890D0, 1) });
        new SceneObject("felt", room).showStill(new Mesh("table/felt", RoundTable.felt), Look.pictured("table/surface/green"));
        new SceneObject("table", room).showStill(new Mesh("table/wood/plain", () => RoundTable.wood(WOOD)));
        new SceneObject("cushions", room).showStill(new Mesh("table/cushions", RoundTable.cushions));
        new SceneObject("floor", room).showStill(FLOOR);
        RoundTable.catchShadows(room);
        return room;
    }
}
