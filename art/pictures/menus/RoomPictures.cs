/*
 * Photographs small previews of the rooms and of the tabletops, with cards lying on the table.
 * Both kinds follow one path: set up the camera, prepare the canvas with its rounded corners, take
 * the meshes one by one and develop the result. laid() adds the tabletop and its cards for both,
 * and disc() and lying() build the flat meshes that carry pictures. Visitors look from positive x
 * towards the table, so larger x means nearer to them.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>Rooms and tabletops as a visitor sees them who comes to the table.</summary>
internal static class RoomPictures
{
    private const int WIDTH = 320;
    private const int HEIGHT = 240;
    private const float ROUNDING = 0.11f;
    private const int FLOOR_PIXELS = 512;
    private const float ZOOM = 1.4f;
    private const float HAZE_START = 150;
    /// <summary>
    /// Share of the height, from the top, that the sky takes: 0.36 * 240 is about 86 pixels.
    /// </summary>
    private const float HORIZON = 0.36f;

    /// <summary>Larger than in a game, so that they can be recognised.</summary>
    private const float CARD_SIZE_FROM_AFAR = 12;
    private const float CARD_SIZE = 8;

    /// <summary>
    /// In units of the card size, so the cards spread further when they are larger. There are three
    /// places, and this limits how many cards are shown.
    /// </summary>
    private static readonly (float x, float z, float turn)[] PLACES = [(0, -1.2f, 0.45f), (0, 1.2f, -0.45f), (0.3f, 0, 0)];

    private static readonly Vector3 AT_THE_DOOR = new(96, 32, 0);
    private static readonly Vector3 ABOVE_THE_TABLE = new(50, 58, 0);

    /// <param name="cards">Lie on the tables.</param>
    public static IEnumerable<(string, Func<SKBitmap>)> all(Func<SKBitmap>[] cards) =>
    [
        .. RoomStyles.ALL.Select(style => Photograph.kept(
            $"menu/background/{style.path[..style.path.IndexOf('/')]}_icons/{style.name}", WIDTH, HEIGHT, () => room(style, cards))),
        .. TabletopPictures.names.Select(name => Photograph.kept("menu/background/surface_icons/" + name, WIDTH, HEIGHT, () => tabletop(name, cards))),
    ];

    private static SKBitmap room(RoomStyle style, Func<SKBitmap>[] cards)
    {
        // Both meshes are used twice, first to paint the floor and later for the photograph
        // itself.
        MeshData scenery = Scenery.build(style);
        MeshData wood = RoundTable.wood(style.table);
        using var photograph = new Photograph(WIDTH, HEIGHT, AT_THE_DOOR, new Vector3(0, 10, 0), ZOOM, style.air, HAZE_START);
        photograph.paint((canvas, width, height) =>
        {
            using SKPath view = Brush.box(0, 0, width, height, width * ROUNDING);
            // The clip comes before the colours, so that the corners stay empty, rounded by 320 *
            // 0.11, about 35 pixels.
            canvas.ClipPath(view, antialias: true);
            canvas.Clear(Palette.of(style.air.haze));
            using SKPath sky = Brush.box(0, 0, width, height * HORIZON, 0);
            // The sky ends in the same haze that fills the rest, so no seam shows at the horizon.
            canvas.fill(sky, Palette.of(Tint.mix(style.air.haze, style.ground.far, 0.45f)), Palette.of(style.air.haze));
        });
        photograph.take(Rooms.distance(style.ground));
        // The floor picture is released right after it was taken, so take() must be done with it
        // when it returns.
        using (SKBitmap floor = FloorPicture.paint(style, FLOOR_PIXELS, scenery, wood))
        {
            photograph.take(disc(FloorPicture.REACH, Scenery.GROUND, 0.88f), floor);
        }
        photograph.take(scenery);
        photograph.take(RoundTable.cushions());
        photograph.take(wood);
        using (SKBitmap felt = RoundTable.paintFelt(style.table))
        {
            laid(photograph, felt, cards, CARD_SIZE_FROM_AFAR);
        }
        return photograph.develop();
    }

    private static SKBitmap tabletop(string name, Func<SKBitmap>[] cards)
    {
        using var photograph = new Photograph(WIDTH, HEIGHT, ABOVE_THE_TABLE, new Vector3(6, 0, 0), ZOOM, RoomStyles.ALL[0].air);
        // Nothing is painted here; the canvas only gets its rounded clip.
        photograph.paint((canvas, width, height) =>
        {
            using SKPath view = Brush.box(0, 0, width, height, width * ROUNDING);
            canvas.ClipPath(view, antialias: true);
        });
        photograph.take(PlainTable.floor());
        photograph.take(RoundTable.cushions());
        photograph.take(RoundTable.wood(PlainTable.WOOD));
        using SKBitmap surface = TabletopPictures.paint(name);
        laid(photograph, surface, cards, CARD_SIZE);
        return photograph.develop();
    }

    /// <summary>The tabletop, with some cards on it.</summary>
    private static void laid(Photograph photograph, SKBitmap surface, Func<SKBitmap>[] cards, float cardSize)
    {
        photograph.take(disc(RoundTable.FELT_RADIUS, RoundTable.TOP, 1), surface);
        // Zip stops at the shorter list: with two cards the third place stays empty, and cards
        // after the third are left out.
        foreach ((Func<SKBitmap> card, (float x, float z, float turn)) in cards.Zip(PLACES))
        {
            using SKBitmap face = card();
            // Place (0, 1.2) lands at x = 5, z = 9.6 for cards of size 8 and at z = 14.4 for size
            // 12. The 0.2 lifts the card off the tabletop, which would otherwise share its plane.
            photograph.take(lying(Place.at(x * cardSize + 5, RoundTable.TOP + 0.2f, z * cardSize, cardSize, turn)), face);
        }
    }

    /// <summary>In many rings, since pictures are laid straight over each triangle.</summary>
    private static MeshData disc(float radius, float height, float light)
    {
        const int rings = 16;
        var color = new Color(light, light, light, 0);
        // Both ends count, so 16 rings need 17 rims, from radius 0 in the middle to the full
        // radius.
        return Turned.turn(64, [.. Enumerable.Range(0, rings + 1).Select(ring => new Rim(ring * radius / rings, height, color))], radius).toMesh();
    }

    /// <summary>A card that faces up, its lower edge towards the visitor.</summary>
    private static MeshData lying(Matrix4x4 placed)
    {
        const float length = 1.36f;
        var card = new Shape();
        // Across the picture goes along z and down the picture along x. Corner (1, -1) lies at
        // (1.36, 0, -1) and shows the picture's lower left, (0, 1), so the lower edge is the one
        // nearest to the visitor.
        int corner(int x, int z) => card.corner(
            new Vector3(x * length, 0, z), Vector3.UnitY, Color.WHITE.withOpacity(0), new Vector2((z + 1) / 2f, (x + 1) / 2f));
        (int a, int b, int c, int d) = (corner(-1, -1), corner(-1, 1), corner(1, 1), corner(1, -1));
        // This order of corners makes both triangles face up, in line with their normals. Swapping
        // two corners would turn one over.
        card.triangle(a, b, c);
        card.triangle(a, c, d);
        return new Shape().add(card, placed).toMesh();
    }
}
