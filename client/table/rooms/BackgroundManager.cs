/*
 * Keeps the chosen room and dresses tables, light and sky from it. A choice is looked up by name,
 * stored in the settings and lit at once, but tables already standing are not touched here:
 * changeTableBackground has to be called for each of them. Where a table stands is left to
 * GamesHall, independent of the room.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>The room that the player chose, and where each table stands in it.</summary>
public class BackgroundManager
{
    private const float TABLE_DISTANCE = 350;
    private const string LIGHT = "environments/dream/dream_light";

    /// <summary>
    /// Names must be unique across all three lists, since ToDictionary throws on a duplicate.
    /// </summary>
    private static readonly Dictionary<string, Room> rooms =
        Room.SURFACES.Concat(Room.DREAMS).Concat(Room.NATURE).ToDictionary(room => room.name);

    private readonly SettingsStorage settingsStorage;
    private readonly GamesHall gamesHall = new(TABLE_DISTANCE);

    public BackgroundManager(SettingsStorage settingsStorage, GameConfig edition)
    {
        this.settingsStorage = settingsStorage;
        // A stored name that is no longer a room falls back to the edition's default, which must
        // itself be a known name or the lookup throws.
        room = rooms.GetValueOrDefault(settingsStorage.background) ?? rooms[edition.defaultBackground];
    }

    public Room room { get; private set; }

    public void backgroundChanged(string name)
    {
        if (rooms.TryGetValue(name, out Room? chosen))
        {
            // Set before lightUp, which reads the light and colour from it. An unknown name
            // changes nothing.
            room = chosen;
            settingsStorage.background = name;
            Resources.makePlace();
            lightUp();
        }
    }

    /// <summary>
    /// With the distance of 350 the first table stands at (700, 0, 0) and the second at (700, 0,
    /// -350). A place given back is taken again before the row grows.
    /// </summary>
    public Vector3 addNewGame(ClientGameId game) => gamesHall.addToFreeSpot(game);
    public void removeGame(ClientGameId game) => gamesHall.removeGame(game);

    /// <summary>Puts the room around a table, and gives what covers it.</summary>
    /// <param name="surfaceMaterial">The game's own for plain tables, if it has one.</param>
    public Texture changeTableBackground(SceneObject tableBackground, string? surfaceMaterial)
    {
        tableBackground.destroyChildren();
        SceneObject surroundings = Resources.blueprint(room.surroundings);
        surroundings.setParent(tableBackground, keepWorldPose: false);
        MeshRenderer felt = EngineUtil.findObject(surroundings, "felt").get<MeshRenderer>()!;
        // Plain tables share one model, so the felt gets its look from the room's name. Other
        // rooms keep the texture that their model brings.
        if (Room.SURFACES.Contains(room))
        {
            felt.material = surfaceMaterial == null ? felt.material : Resources.material(surfaceMaterial);
            felt.material.mainTexture = Resources.texture("table/surface/" + room.name);
        }
        Resources.releaseUnused();
        return felt.material.mainTexture!;
    }

    /// <summary>A road has its own light.</summary>
    public void turnOnLight(bool on)
    {
        Scene.findRoot("background")?.setActive(on);
        if (on)
        {
            Camera.main!.clearColor = room.color;
        }
    }

    /// <summary>The light and sky of the room.</summary>
    public void lightUp()
    {
        SceneObject root = Scene.findRoot("background") ?? new SceneObject("background");
        root.destroyChildren();
        SceneObject light = Resources.blueprint(LIGHT);
        light.setParent(root, keepWorldPose: false);
        light.getBelow<Light>()!.intensity = room.lightIntensity;
        Camera.main!.clearColor = room.color;
    }
}
