using System.Numerics;
using engine;
using zorvane;

namespace client;

/// <summary>The wooden tray with the places of one grid, and the small one for the pile beside it.</summary>
public class ZorvaneBoard
{
    private const string FOLDER = "game_specific/zorvane/surface/";

    /// <summary>Of a place, in the tilted box on which all lies.</summary>
    private const float LENGTH = 13;
    private const float WIDTH = 10;
    private const float RIM = 4.2f;
    private const float PILE_LENGTH = 19;
    private const float PILE_WIDTH = 14.5f;
    private const float PILE_RIM = 3;
    private const float BED = -0.1f;

    /// <summary>From the pile's edge on an upright screen.</summary>
    private const float TO_PLATE = 13;
    private const float PLATE_RADIUS = 9;

    /// <summary>How deep the trays are at their lower edge, and how far a room's felt lies below its middle.</summary>
    private const float FOOT = 1.9f;
    private const float FELT = 1.3f;

    /// <summary>The room grows, so that the largest board stands on its table.</summary>
    private const float ROOM = 1.5f;

    private static readonly (string pipe, string turned, int column, int row)[] SIDES =
        [("pipe_left", "pipe_top", -1, 0), ("pipe_right", "pipe_bottom", 1, 0), ("pipe_top", "pipe_left", 0, -1), ("pipe_bottom", "pipe_right", 0, 1)];

    private static readonly Dictionary<string, Material> colorMaterials =
        new[] { "dark", "light", "reachable" }.Concat(ZorvaneCard.COLORS).ToDictionary(name => name, name => Resources.material($"{FOLDER}color_{name}"));

    private readonly ZorvaneTableModel grid;
    private readonly bool isPortrait;
    private readonly int rows;
    private readonly int columns;

    /// <summary>Rows run from left to right before the player; else the grid is turned to fit the screen.</summary>
    private readonly bool isUpright;
    private readonly SceneObject root;
    private readonly SceneObject tray;
    private readonly SceneObject?[] cells;

    public ZorvaneBoard(SceneObject box, ZorvaneTableModel grid, bool isPortrait)
    {
        (this.grid, this.isPortrait) = (grid, isPortrait);
        isUpright = isPortrait != 3 * grid.height < 2 * grid.width;
        (rows, columns) = isUpright ? (grid.height, grid.width) : (grid.width, grid.height);
        root = new SceneObject("board", box);
        tray = add($"tray_{rows}x{columns}", new Vector3(-LENGTH / 2, BED, -WIDTH / 2));
        pile = add("pile", isPortrait
            ? new Vector3((rows - 1) * LENGTH / 2 + RIM + PILE_RIM + PILE_LENGTH / 2, BED, -WIDTH / 2)
            : new Vector3((rows - 1) * LENGTH / 2 + RIM - PILE_RIM - PILE_LENGTH / 2, BED, (columns - 1) * WIDTH / 2 + RIM + PILE_RIM + PILE_WIDTH / 2));
        cells = [.. grid.cards.Select((card, place) => card == ZorvaneCard.EMPTY ? null : add("item", positionOf(place) with { Y = BED - 0.05f }))];
    }

    public SceneObject pile { get; }

    public bool isFor(ZorvaneTableModel? other, bool portrait) => grid == other && isPortrait == portrait;

    public void destroy() => root.destroy();

    public Vector3 positionOf(int place)
    {
        (float column, float row) = (place % grid.width - grid.width / 2f, place / grid.width - grid.height / 2f);
        return isUpright ? new Vector3(LENGTH * row, HandFan.CARD_THICKNESS, WIDTH * column) : new Vector3(LENGTH * column, HandFan.CARD_THICKNESS, WIDTH * row);
    }

    /// <summary>Of tray and pile in the world, and upright the player's plate beside the pile: all of it must be seen.</summary>
    public Vector3[] corners() =>
    [
        .. isPortrait ? [pile.toWorld(new Vector3(0, 0, -PILE_WIDTH / 2 - TO_PLATE - PLATE_RADIUS))] : Array.Empty<Vector3>(),
        .. from part in new[]
            {
                (root: tray, length: rows * LENGTH / 2 + RIM, width: columns * WIDTH / 2 + RIM),
                (root: pile, length: PILE_LENGTH / 2 + PILE_RIM, width: PILE_WIDTH / 2 + PILE_RIM),
            }
            from down in new[] { -1, 1 }
            from aside in new[] { -1, 1 }
            select part.root.toWorld(new Vector3(down * part.length, 0, aside * part.width)),
    ];

    /// <summary>Brings the felt up or down to the board's foot, and lays shadows on it.</summary>
    /// <returns>The height of the felt.</returns>
    public float standInRoom(SceneObject room)
    {
        float felt = corners().Min(corner => corner.Y) - FOOT;
        room.localScale = new Vector3(ROOM);
        room.position = room.position with { Y = felt + FELT * ROOM };
        // those of the engine would lie on the board, too
        room.find("shadows")?.setActive(false);
        foreach (SceneObject part in new[] { tray, pile })
        {
            SceneObject shadow = EngineUtil.findObject(part, "shadow");
            shadow.rotation = Quaternion.Identity;
            shadow.position = part.position with { Y = felt + 0.1f } + new Vector3(-3, 0, 5);
        }
        return felt;
    }

    /// <summary>Beside the pile on an upright screen, behind it on a lying one.</summary>
    public Vector3 plateMiddle => pile.toWorld(isPortrait ? new Vector3(-0.5f, 0, -PILE_WIDTH / 2 - TO_PLATE) : new Vector3(-PILE_LENGTH / 2 - 30, 0, 8));

    /// <summary>Walls fall where a card was taken; the lines have the colour that holds.</summary>
    public void colorizeCells(ZorvaneClientModel model)
    {
        for (int place = 0; place < cells.Length; place++)
        {
            if (cells[place] is not { } cell)
            {
                continue;
            }
            bool isTaken = model.taken(place);
            paint(cell, "frame", model.activeColor);
            paint(cell, "surface", isTaken ? "light" : model.reachable(place) ? "reachable" : "dark");
            foreach ((string pipe, string turned, int right, int down) in SIDES)
            {
                (int column, int row) = (place % grid.width + right, place / grid.width + down);
                bool isOpen = column >= 0 && column < grid.width && row >= 0 && row < grid.height && model.taken(row * grid.width + column);
                EngineUtil.findObject(cell, isUpright ? pipe : turned).setActive(!isTaken && !isOpen);
            }
        }
    }

    private static void paint(SceneObject cell, string part, string name) =>
        EngineUtil.findObject(cell, part).get<MeshRenderer>()!.material = colorMaterials[name];

    private SceneObject add(string blueprint, Vector3 position)
    {
        SceneObject part = Resources.blueprint(FOLDER + blueprint);
        part.setParent(root, keepWorldPose: false);
        part.localPosition = position;
        return part;
    }
}
