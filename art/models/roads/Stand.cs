/*
 * Builds the object for one level from meshes that are made once and shared by the stands. The
 * tree of objects carries the layout: the point lies on the road, the stand beside it, the foot
 * follows the slope, and card, numbers, stars and icons hang on a leaning board. A stand starts
 * out locked, with dull stars, the big number and all icon groups hidden. Pictures for card and
 * stars come from StandPictures, whose sizes are tied to the constants here.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>A level of a road: a large card in a holder on a round foot, its stars on top. Its front looks back along the road.</summary>
internal static class Stand
{
    /// <summary>The card without the glow round it.</summary>
    public const float CARD_WIDTH = 5;
    public const float CARD_HEIGHT = 4.6f;

    private const float FOOT = 3.6f;
    private const float TOP = 0.75f;
    private const float LEAN = 12;
    private const float THICK = 0.5f;
    private const float STAR = 0.98f;

    /// <summary>From there on nobody sees whether a foot is quite round.</summary>
    private const float FAR = 60;

    /// <summary>
    /// Units for each pixel of a card picture, 5 / 300, or 60 pixels to a unit.
    /// </summary>
    private const float UNIT = CARD_WIDTH / StandPictures.CARD_WIDTH;

    /// <summary>
    /// Larger than the board, since the picture has a margin for the glow: 392 by 368 pixels become
    /// about 6.53 by 6.13 units, of which the card itself fills 5 by 4.6.
    /// </summary>
    private static readonly Mesh CARD = new("roads/card", () => upright(
        StandPictures.WIDTH * UNIT / 2, StandPictures.HEIGHT * UNIT / 2).toMesh());

    /// <summary>
    /// A little smaller than the painted card, so that its edge doesn't show round it from the
    /// front.
    /// </summary>
    private static readonly Mesh BODY = new("roads/card_body", () =>
    {
        using SKPath outline = Outline.roundedRectangle(CARD_WIDTH / 2 - 0.06f, CARD_HEIGHT / 2 - 0.06f, 0.85f);
        Shape board = Extruded.extrude(outline, 0, THICK, 0.04f, Tint.of(0xF6E8CE, 0.2f), Tint.of(0xE8CFA2, 0.2f), 0.25f);
        // its face to the player
        return new Shape().add(board, Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0, 0.05f)).toMesh();
    });

    private static readonly Mesh HOLDER = new("roads/holder", () => Solids.box(
        new Vector3(0, 0.2f, 0.25f), new Vector3(CARD_WIDTH * 0.8f, 0.8f, 1.7f), 0.3f, Tint.of(0x9A6440, 0.35f)).toMesh());

    private static readonly Mesh STAR_FACE = new("roads/star", () => upright(STAR, STAR).toMesh());
    /// <summary>
    /// Measures 2 by 2, as upright takes halves. An icon's scale is therefore half its width.
    /// </summary>
    private static readonly Mesh ICON = new("roads/icon", () => upright(1, 1).toMesh());

    private static readonly Mesh SHADE = new("roads/shade", () => Flat.glow(0.02f, Tint.of(0x2E2258), (0, 0.42f), (0.6f, 0.4f), (0.8f, 0.2f), (1, 0)).toMesh());

    /// <summary>
    /// A star with four points: even corners lie at 0.34 and odd ones at 0.12. Corner 8 falls on
    /// corner 0 and closes it. Each facet is made twice, facing up and down, so that a spinning
    /// spark is seen from both sides.
    /// </summary>
    private static readonly Mesh SPARK = new("roads/spark", () =>
    {
        var star = new Shape();
        for (int k = 0; k < 8; k++)
        {
            foreach (Vector3 side in new[] { Vector3.UnitY, -Vector3.UnitY })
            {
                star.facet(Vector3.Zero, at(k), at(k + 1), Color.WHITE, side);
            }
        }
        return star.toMesh();

        static Vector3 at(int corner) => Place.around(corner * MathF.PI / 4, corner % 2 == 0 ? 0.34f : 0.12f);
    });

    private static readonly Material[] SPARK_LOOKS =
        [.. new[] { "#FFE99A", "#FFFFFF", "#FFC94A" }.Select(color => new Material { color = Color.parse(color), isLit = false })];

    private static readonly ParticleFlight SPARKS = new(
        count: 26, source: new(3.6f, 2.4f, 0.5f), push: new(0, 1.2f, -1), scatter: new(1.5f, 1.2f, 0.6f), brake: 0.7f, fall: -0.9f, sway: 0.3f,
        spin: 0.7f, begin: 2.6f, life: 2.6f) { isEndless = true };

    public static SceneObject build(string name, SceneObject road, Vector3 at, float heading, float aside, (uint dark, uint light) foot)
    {
        var point = new SceneObject(name, road) { localPosition = at, localEuler = new Vector3(0, heading, 0) };
        // the camera flies along the points, the card stands beside them and turns to it
        var stand = new SceneObject("stand", point) { localPosition = new Vector3(aside, 0, 0), localEuler = new Vector3(0, aside * 2.2f, 0) };
        // Takes back the stand's turn before it tilts, or the foot would lean sideways out of the
        // slope. An aside of 5 turns the stand by 11 degrees and the ground by -11.
        var ground = new SceneObject("ground", stand)
        {
            // the road climbs straight ahead, however the stand is turned
            localRotation = Euler.about(Vector3.UnitY, -aside * 2.2f) * Euler.about(Vector3.UnitX, -MathF.Atan(RoadPlan.RISE) * 180 / MathF.PI),
        };
        new SceneObject("shade", ground) { localPosition = new Vector3(0.9f, 0.16f, 0.5f), localScale = new Vector3(FOOT * 1.45f) }.show(SHADE, Look.SOFT);
        // The foot has 48 sides near by and 16 beyond FAR.
        new SceneObject("foot", ground).showStill(pedestalOf(48)).get<MeshRenderer>()!.distant = (pedestalOf(16), FAR);
        new SceneObject("holder", stand) { localPosition = new Vector3(0, TOP, 0) }.showStill(HOLDER);

        // Leans back by LEAN together with all that hangs on it, so heights below are measured
        // along the card from its lower edge.
        var board = new SceneObject("board", stand) { localPosition = new Vector3(0, TOP + 0.24f, 0), localEuler = new Vector3(LEAN, 0, 0) };
        new SceneObject("body", board) { localPosition = new Vector3(0, CARD_HEIGHT / 2, 0) }.showStill(BODY);
        // The front is towards -Z, so the small negative offsets put the card before the body, and
        // text and icons before the card.
        SceneObject card = new SceneObject("card", board) { localPosition = new Vector3(0, CARD_HEIGHT / 2, -0.04f) }.show(CARD, StandPictures.LOCKED);
        // Uses the body's mesh and not the card's, so the clear margin round the picture doesn't
        // count as a hit.
        card.add(new Collider(BODY));
        card.add(new ParticleEffect(SPARK, SPARK_LOOKS, SPARKS));

        write("number", 3.3f, 1.6f);
        // Stands at 2.3, the middle of the card, where the small number at 3.3 leaves room for the
        // icons at 1.42. Only one of the two is active at first.
        write("big_number", 2.3f, 2.8f).setActive(false);
        var stars = new SceneObject("stars", board) { localPosition = new Vector3(0, CARD_HEIGHT + 0.2f, -0.12f) };
        // The outer stars tilt 12 degrees away from the middle one. That one is larger and higher
        // and overlaps them, so it also stands 0.05 nearer to the player.
        for (int k = 0; k < 3; k++)
        {
            new SceneObject("star" + k, stars)
            {
                localPosition = new Vector3((k - 1) * 1.66f, k == 1 ? 0.36f : 0, k == 1 ? -0.05f : 0), localEuler = new Vector3(0, 0, (1 - k) * 12),
                localScale = new Vector3(k == 1 ? 1.16f : 1),
            }.show(STAR_FACE, StandPictures.STAR_INACTIVE);
        }
        // More icons are smaller and closer: three take 2 * 1.52 + 2 * 0.78 = 4.6 units, which
        // still fits the card's 5.
        addIcons(board, 1, 1.08f, 0);
        addIcons(board, 2, 0.98f, 2.1f);
        addIcons(board, 3, 0.78f, 1.52f);
        return point;

        // The name holds all that shapes the mesh, both colours and the number of sides, so
        // different feet never go by the same name.
        Mesh pedestalOf(int sides) => new($"roads/foot_{foot.dark:X}_{foot.light:X}_{sides}", () => pedestal(foot.dark, foot.light, sides).toMesh());
        SceneObject write(string label, float height, float size)
        {
            var text = new SceneObject(label, board) { localPosition = new Vector3(0, height, -0.1f) };
            text.add(new SceneText { size = size });
            return text;
        }
    }

    /// <summary>As many as the level has objectives; each icon has a material of its own, since it gets its picture later.</summary>
    private static void addIcons(SceneObject board, int count, float size, float apart)
    {
        var group = new SceneObject("objective" + count, board) { localPosition = new Vector3(0, 1.42f, -0.1f) };
        group.setActive(false);
        for (int k = 0; k < count; k++)
        {
            // Centres the row: three icons lie at -1, 0 and 1 times apart, two at -0.5 and 0.5.
            new SceneObject("icon" + k, group) { localPosition = new Vector3((k - (count - 1) / 2f) * apart, 0, 0), localScale = new Vector3(size) }
                .show(ICON, Look.pictured(isLit: false, isTransparent: true));
        }
    }

    private static Shape pedestal(uint dark, uint light, int sides)
    {
        (Color face, Color side) = (Tint.of(light, 0.15f), Tint.of(dark, 0.15f));
        Color rim = Tint.of(0xFFF1D0, 0.35f);
        // The outline runs from the middle of the top over a raised rim and down the side. It ends
        // at -2.4, well below the foot's origin, so that no gap opens above the ground.
        return Turned.turn(sides,
        [
            new(0, TOP, face), new(FOOT - 0.75f, TOP, face), new(FOOT - 0.7f, TOP + 0.12f, rim), new(FOOT - 0.35f, TOP + 0.16f, rim),
            new(FOOT - 0.1f, TOP - 0.02f, rim.times(0.94f)), new(FOOT, TOP - 0.3f, rim.times(0.86f)), new(FOOT - 0.05f, TOP - 0.36f, side),
            new(FOOT + 0.1f, -2.4f, side.times(0.72f)),
        ]);
    }

    /// <summary>Faces the player; a picture fills it.</summary>
    private static Shape upright(float halfWidth, float halfHeight)
    {
        var sheet = new Shape();
        foreach ((int x, int y) in new[] { (-1, 1), (1, 1), (1, -1), (-1, -1) })
        {
            sheet.corner(new Vector3(x * halfWidth, y * halfHeight, 0), -Vector3.UnitZ, Color.WHITE, new Vector2(0.5f + x * 0.5f, 0.5f - y * 0.5f));
        }
        // The corners go round from the upper left, numbered from 0 because the sheet was empty.
        // Their picture coordinates start at the upper left too, hence the minus for y.
        sheet.triangle(0, 1, 2);
        sheet.triangle(0, 2, 3);
        return sheet;
    }
}
