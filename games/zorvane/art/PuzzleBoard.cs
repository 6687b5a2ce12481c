/*
 * Makes the models, colours and line pictures of the board and hands them out by path. blueprints
 * and pictures yield functions that build or paint when they are called, and material finds the
 * look for a path. Places, walls and trays are all measured from LENGTH and WIDTH, so a change
 * there moves them together. A place is built by item, while trays and the pile share box.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>
/// The board of Zorvane: a wooden tray whose places are walled off from each other. Walls fall where cards are taken, so that
/// the taken places become one bright field. x points down the board to the player, z to his right.
/// </summary>
internal static class PuzzleBoard
{
    private const string FOLDER = "surface/";

    /// <summary>A place, in the units of the tilted box on which all lies.</summary>
    private const float LENGTH = 13;
    private const float WIDTH = 10;
    /// <summary>
    /// Rows and columns both run from 1 to this, which makes 64 trays.
    /// </summary>
    private const int MOST = 8;
    private const float PILE_LENGTH = 19;
    private const float PILE_WIDTH = 14.5f;
    private const float PILE_RIM = 1.5f;
    /// <summary>
    /// Half a wall's thickness. It is also added to a wall's half length, so that walls meeting at
    /// a corner overlap there.
    /// </summary>
    private const float WALL_HALF = 0.62f;

    private const float BED = -1.1f;
    private const float RIM = 2.1f;

    private static readonly Color WOOD = Tint.of(0xC07C44, 0.2f);
    private static readonly Color WOOD_LIGHT = Tint.of(0xDDA468, 0.2f);
    private static readonly Color WALL = Tint.of(0xDDA468, 0.2f);
    private static readonly Color GOLD = Tint.of(0xFFD873, 0.8f);

    private static readonly Mesh SURFACE = new("zorvane/surface", () =>
    {
        using SKPath outline = Outline.roundedRectangle(LENGTH / 2, WIDTH / 2, 0.05f);
        return Extruded.extrude(outline, 0, 1, 0.02f, Color.WHITE.withOpacity(0.05f), new Color(0.85f, 0.85f, 0.88f, 0.05f), 1).toMesh();
    });

    /// <summary>
    /// Width and length are swapped against SURFACE, because item turns the frame by 90 degrees
    /// about y; after that its long side runs along x like the place's.
    /// </summary>
    private static readonly Mesh FRAME = new("zorvane/frame", () => Flat.rectangle(WIDTH / 2, LENGTH / 2, 0.03f, Color.WHITE).toMesh());
    private static readonly Mesh LONG_WALL = new("zorvane/long_wall", () => wall(LENGTH / 2 + WALL_HALF, WALL_HALF).toMesh());
    private static readonly Mesh SHORT_WALL = new("zorvane/short_wall", () => wall(WALL_HALF, WIDTH / 2 + WALL_HALF).toMesh());

    /// <summary>
    /// Keyed by the last part of the path, as material cuts it out.
    /// </summary>
    private static readonly Dictionary<string, uint> COLORS = new()
    {
        ["color_dark"] = 0x2F6A74, ["color_reachable"] = 0x8CC9B4, ["color_light"] = 0xD8C6A2,
    };

    public static IEnumerable<(string path, Func<SceneObject> build)> blueprints()
    {
        yield return (FOLDER + "item", item);
        yield return (FOLDER + "pile", pile);
        for (int rows = 1; rows <= MOST; rows++)
        {
            for (int columns = 1; columns <= MOST; columns++)
            {
                (int down, int across) = (rows, columns);
                // The function runs later, so it holds the copies down and across. The loop
                // variables themselves would both have reached 9 by then. The path is made at
                // once, such as surface/tray_2x3.
                yield return ($"{FOLDER}tray_{rows}x{columns}", () => tray(down, across));
            }
        }
    }

    /// <summary>The colours of the places and of the lines around them.</summary>
    public static Material? material(string path)
    {
        // The path comes with the game's folder in front, unlike those in blueprints and pictures:
        // game_specific/zorvane/surface/color_dark becomes color_dark. A path from elsewhere ends
        // in null.
        string name = path.StartsWith(ZorvaneArt.FOLDER + FOLDER, StringComparison.Ordinal) ? path[(ZorvaneArt.FOLDER + FOLDER).Length..] : "";
        // The plain colours must be looked up first, since their names begin with color_ too. What
        // remains with that beginning is one of the painted lines from pictures.
        return COLORS.TryGetValue(name, out uint color) ? new Material { name = name, color = Tint.of(color, 1) }
            : name.StartsWith("color_", StringComparison.Ordinal) ? Look.pictured(path, isLit: false, isTransparent: true)
            : null;
    }

    /// <summary>A line in the colour that holds round every place, and its mark where no card lies any more.</summary>
    public static IEnumerable<(string path, Func<SKBitmap> paint)> pictures() => Suit.COLORS.Select(suit =>
        (FOLDER + "color_" + suit.mark, (Func<SKBitmap>)(() => Brush.paint(WIDTH * 20, LENGTH * 20, canvas =>
        {
            // The canvas is 200 by 260, 20 to a unit of the place, so the line keeps its shape on
            // FRAME.
            SKColor ink = suit == Suit.YELLOW ? Palette.of(0xF2A200) : suit.color;
            using SKPath line = Brush.box(3, 3, WIDTH * 20 - 6, LENGTH * 20 - 6, 0);
            canvas.line(line, ink, 13);
            suit.drawMark(canvas, WIDTH * 10, LENGTH * 10, 40, ink, Palette.CREAM);
        }))));

    /// <summary>
    /// Each wall stands centred on its edge: left and right at z -5 and 5, top and bottom at x -6.5
    /// and 6.5. Places set side by side at those distances therefore have their common walls in one
    /// spot.
    /// </summary>
    private static SceneObject item()
    {
        var item = new SceneObject("item");
        new SceneObject("surface", item).showStill(SURFACE);
        new SceneObject("frame", item) { localEuler = new Vector3(0, 90, 0) }.showStill(FRAME);
        void pipe(string side, Mesh mesh, float x, float z) => new SceneObject("pipe_" + side, item) { localPosition = new Vector3(x, 0, z) }.showStill(mesh);
        pipe("left", LONG_WALL, 0, -WIDTH / 2);
        pipe("right", LONG_WALL, 0, WIDTH / 2);
        pipe("top", SHORT_WALL, -LENGTH / 2, 0);
        pipe("bottom", SHORT_WALL, LENGTH / 2, 0);
        return item;
    }

    /// <summary>
    /// The corner radius is half the thickness, so the ends are round. A long wall reaches to 7.12
    /// and its end is rounded about 6.5, just where the short wall's end is rounded as well.
    /// </summary>
    private static Shape wall(float halfLength, float halfWidth)
    {
        using SKPath outline = Outline.roundedRectangle(halfLength, halfWidth, WALL_HALF);
        return Extruded.extrude(outline, 0.75f, 1.2f, 0.4f, WALL, WOOD, 0.6f);
    }

    /// <summary>For the card that was taken last, with the others below it.</summary>
    private static SceneObject pile() => box("pile", PILE_LENGTH / 2, PILE_WIDTH / 2, PILE_RIM);

    /// <summary>
    /// A tray of 2 by 3 gets the halves 13 and 15. Its name becomes part of the mesh names, so each
    /// size needs a different one.
    /// </summary>
    private static SceneObject tray(int rows, int columns) => box($"{rows}x{columns}", rows * LENGTH / 2, columns * WIDTH / 2, RIM);

    /// <summary>
    /// length and width are half the inner opening; the rims lie outside it. For the pile that is
    /// 9.5 and 7.25, with bars 3 wide around them.
    /// </summary>
    private static SceneObject box(string name, float length, float width, float rim)
    {
        var tray = new SceneObject("tray");
        tray.showStill(new Mesh("zorvane/tray/" + name, () =>
        {
            using SKPath bed = Outline.roundedRectangle(length + 1, width + 1, 2);
            using SKPath side = Outline.roundedRectangle(length + rim * 2, rim, rim);
            using SKPath end = Outline.roundedRectangle(rim, width + rim * 2, rim);
            Shape sides = Extruded.extrude(side, 1.3f, 4, 1.1f, WOOD_LIGHT, WOOD, 1.5f);
            Shape ends = Extruded.extrude(end, 1.3f, 4, 1.1f, WOOD_LIGHT, WOOD, 1.5f);
            // The bed reaches 1 further than the opening on each side, so that its edge disappears
            // under the rims.
            Shape all = Extruded.extrude(bed, BED, 2, 0.1f, Tint.of(0x235660), Tint.of(0x1D4A54), 3);
            foreach (int way in new[] { -1, 1 })
            {
                // A bar is 2 * rim wide, so moving its middle out by width + rim puts its inner
                // edge exactly at the opening.
                all.add(sides, Matrix4x4.CreateTranslation(0, 0, way * (width + rim)));
                all.add(ends, Matrix4x4.CreateTranslation(way * (length + rim), 0, 0));
                foreach (int other in new[] { -1, 1 })
                {
                    // Sides and ends are both rounded about this point, so the ball sits in the
                    // middle of the corner.
                    all.add(Solids.ball(new Vector3(way * (length + rim), 1.2f, other * (width + rim)), new Vector3(0.55f, 0.33f, 0.55f) * rim, GOLD, 12));
                }
            }
            return all.toMesh();
        }));
        // what stands on the table hides the rest of it
        new SceneObject("shadow", tray) { localPosition = new Vector3(1.5f, -4, -2) }.showStill(new Mesh("zorvane/tray_shadow/" + name,
            () => Flat.softRectangle(length + 9, width + 9, 8, 0, Tint.of(0x051A33, 0.45f)).toMesh()), Look.SOFT);
        return tray;
    }
}
