using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>
/// What stands at a seat; z points to the middle of the table. A mat ties portrait, pet and timer ring together; the portrait
/// leans back and looks across the table.
/// </summary>
internal static class PlayerPlate
{
    private const float MAT_CENTER = 7;
    private const float MAT_RADIUS = 10;
    private const float PORTRAIT_RADIUS = 4.3f;
    private const float FELT = -1.4f;
    private const int SEGMENTS = 20;

    /// <summary>The mat is cut from the cloth of the table, whose picture it gets, and lies in its own shade.</summary>
    private static readonly Color MAT_FACE = Tint.of(0xBCBCBC, 0.08f);
    private static readonly Color MAT_SIDE = Tint.of(0x808488, 0.1f);
    private static readonly Color FRAME = Tint.of(0xFFD9A0, 0.5f);
    private static readonly Color BACK = Tint.of(0x7E68D8, 0.3f);
    private static readonly Color GOLD = Tint.of(0xFFC93C, 0.7f);

    private static readonly Mesh MAT = new("player/mat", () =>
    {
        Color groove = Tint.of(0x8C8C90);
        Shape mat = Turned.disc(48, MAT_RADIUS, 0, 1.5f, 0.7f, MAT_FACE, MAT_SIDE)
            .add(Turned.turn(48, [new(8, 0.03f, groove), new(9.3f, 0.03f, groove)]));
        // as the timer's pieces, which cover them
        Shape piece = segment(Tint.of(0xFFFFFF, 0.3f));
        for (int k = -SEGMENTS / 2; k < SEGMENTS / 2; k++)
        {
            mat.add(piece, Matrix4x4.CreateScale(0.42f) * Matrix4x4.CreateTranslation(0, 0.1f, 8.65f) * Matrix4x4.CreateRotationY(k * MathF.PI / SEGMENTS));
        }
        return mat.pictured(RoundTable.FELT_RADIUS).toMesh();
    });

    private static readonly Mesh MAT_SHADOW = new("player/mat_shadow",
        () => Flat.glow(FELT + 0.06f, Tint.of(0x041C28), (9, 0.5f), (10.4f, 0.45f), (11.4f, 0.2f), (12.8f, 0)).toMesh());

    private static readonly Mesh STAND = new("player/stand", () =>
    {
        Rim[] outline = [.. Turned.tube(4.75f, 0.1f, 0.62f, 0.62f, 6, share => share == 0.5f ? Tint.mix(FRAME, Color.WHITE, 0.35f) : FRAME),
            new(5.2f, -0.5f, FRAME.times(0.8f)),
            new(4.4f, -0.8f, BACK), new(2.6f, -1.25f, BACK), new(0, -1.4f, BACK)];
        return Turned.turn(32, outline).add(Solids.ball(new Vector3(0, -1.2f, 4.4f), new Vector3(2.2f, 0.9f, 1.1f), FRAME, 10)).toMesh();
    });

    private static readonly Mesh IMAGE = new("player/image",
        () => Turned.turn(28, [new(0, 0.12f, Color.WHITE), new(PORTRAIT_RADIUS, 0.12f, Color.WHITE)], PORTRAIT_RADIUS).toMesh());

    private static readonly Mesh FRAME_PICTURE = new("player/frame", () => Flat.rectangle(5.6f, 5.6f, 0.85f, Color.WHITE).toMesh());
    private static readonly Mesh TAG = new("player/points", () => HandMarks.pill(2.5f, 1.25f).toMesh());

    private static readonly Mesh SEGMENT = new("player/segment", () => segment(Color.WHITE.withOpacity(0.4f)).toMesh());

    private static readonly Mesh GLOW = new("player/glow",
        () => Flat.glow(FELT + 0.1f, Tint.of(0xFFE27A), (9, 0.95f), (11.2f, 0.85f), (12.4f, 0.4f), (14.2f, 0)).toMesh());

    private static readonly Mesh GOLD_RING = new("player/gold_ring", () => Turned.turn(56,
        [.. Turned.tube(MAT_RADIUS, -0.25f, 0.5f, 0.5f, 8, _ => GOLD), new(MAT_RADIUS + 0.5f, -1.4f, Tint.of(0xC9801C, 0.3f))]).toMesh());

    public static SceneObject build()
    {
        var plate = new SceneObject("player");
        var mat = new SceneObject("mat", plate) { localPosition = new Vector3(0, 0, MAT_CENTER) };
        mat.showStill(MAT, Look.pictured());
        new SceneObject("shadow", mat).showStill(MAT_SHADOW, Look.SOFT);
        var portrait = new SceneObject("portrait", plate) { localPosition = new Vector3(-3.3f, 4.9f, 4.4f), localEuler = new Vector3(54, 0, 0) };
        portrait.show(STAND);
        SceneObject image = new SceneObject("player_image", portrait).show(IMAGE, Look.pictured(isLit: false));
        image.add(new Collider(IMAGE));
        image.add(new SoundSource());
        image.add(new SpeechBubble());
        new SceneObject("frame", portrait).show(FRAME_PICTURE, Look.pictured(isLit: false, isTransparent: true));
        SceneObject points = new SceneObject("points", portrait) { localPosition = new Vector3(0, 0.95f, 4.75f) }.show(TAG);
        HandMarks.write(points, "text", new Vector3(0, 0.56f, 0), 1.7f);
        return plate;
    }

    private static Shape segment(Color color)
    {
        using SKPath outline = Outline.roundedRectangle(1.3f, 1.3f, 0.9f);
        return Extruded.extrude(outline, 0.45f, 0.9f, 0.4f, color, color, 0.75f);
    }

    /// <summary>One piece of the ring that shows the time left; the table colours it and makes it smaller.</summary>
    public static SceneObject timerItem() => new SceneObject("timer_item").show(SEGMENT, new Material { name = "timer" });

    /// <summary>A gold ring round the mat of the seat on turn. The table puts it 4 in front of the plate, turned like it.</summary>
    public static SceneObject onTurnIndicator()
    {
        var marker = new SceneObject("on_turn");
        new SceneObject("ring", marker) { localPosition = new Vector3(0, 0, MAT_CENTER - 4) }.show(GOLD_RING).show(GLOW, Look.SOFT);
        return marker;
    }
}
