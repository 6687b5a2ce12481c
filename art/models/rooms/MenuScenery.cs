/*
 * Sets up the backdrop of the menus and paints the picture of its sky. The object tree comes from
 * build: a view with its own atmosphere, a large sheet with the sky far ahead, and a moved and
 * turned object for the beach, which the caller fills. The bitmap comes from paintSky, which lays
 * air, sun and clouds over one another. Both use the same measures of the sheet, so that the
 * picture keeps its proportions on it.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>What the player sees behind the menus: the beach without its table, seen from low down under a summer sky.</summary>
internal static class MenuScenery
{
    public const string SKY = "environments/pictures/menu/sky";

    /// <summary>The eye of the menus is at the world's origin and looks along z.</summary>
    private static readonly Vector3 CLEARING = new(-26, 0, 150);
    /// <summary>
    /// Degrees around the vertical axis, by which the beach is turned before the eye.
    /// </summary>
    private const float TURN = 90;

    private const float SKY_DISTANCE = 2500;
    private const float SKY_TOP = 3000;
    /// <summary>
    /// Below the height of the eye, so the sheet reaches a little under the horizon.
    /// </summary>
    private const float SKY_BOTTOM = -120;
    private const float SKY_HALF_WIDTH = 4200;
    private const int SKY_PIXELS = 1536;
    private const float BLUR = 0.006f;

    /// <summary>Middle and size as shares of the picture's width, and how clearly it is seen.</summary>
    private static readonly (float x, float y, float size, byte opacity)[] CLOUDS =
    [
        (0.30f, 0.245f, 0.021f, 235), (0.43f, 0.20f, 0.015f, 205), (0.575f, 0.255f, 0.018f, 225), (0.685f, 0.215f, 0.024f, 240),
        (0.50f, 0.29f, 0.010f, 190), (0.375f, 0.295f, 0.010f, 180), (0.15f, 0.22f, 0.022f, 230), (0.85f, 0.25f, 0.022f, 230),
        (0.575f, 0.075f, 0.018f, 200), (0.44f, 0.035f, 0.016f, 190),
    ];

    /// <summary>In very wide windows the picture's edges go on beside it.</summary>
    private static readonly (float x, float picture)[] SKY_COLUMNS =
        [(-2 * SKY_HALF_WIDTH, 0), (-SKY_HALF_WIDTH, 0), (SKY_HALF_WIDTH, 1), (2 * SKY_HALF_WIDTH, 1)];

    /// <summary>
    /// Each column gives a top corner and then a bottom one, so column c has the corners 2c and 2c
    /// + 1, and two triangles join it to the next. The outer columns repeat the picture coordinate
    /// of their neighbours, which draws the picture's edge out sideways.
    /// </summary>
    private static readonly Mesh SKY_SHEET = new("scenery/sky", () => new MeshData(
        [.. SKY_COLUMNS.SelectMany(column => new Vector3[] { new(column.x, SKY_TOP, SKY_DISTANCE), new(column.x, SKY_BOTTOM, SKY_DISTANCE) })],
        [.. Enumerable.Repeat(-Vector3.UnitZ, 2 * SKY_COLUMNS.Length)], [.. Enumerable.Repeat(Color.WHITE, 2 * SKY_COLUMNS.Length)],
        [.. SKY_COLUMNS.SelectMany(column => new Vector2[] { new(column.picture, 0), new(column.picture, 1) })],
        [0, 2, 3, 0, 3, 1, 2, 4, 5, 2, 5, 3, 4, 6, 7, 4, 7, 5]));

    /// <summary>Gives the object that the beach belongs on.</summary>
    public static SceneObject build(SceneObject parent)
    {
        var view = new SceneObject("menu_view", parent);
        view.add(new Atmosphere { haze = Tint.of(0xDDF3F6, 1), blur = BLUR, hasOwnLight = true });
        // see-through things are drawn without haze
        new SceneObject("sky", view).showStill(SKY_SHEET, Look.pictured(SKY, isLit: false, isTransparent: true));
        // Only the beach is moved and turned. The sky hangs on the view and keeps its place before
        // the eye.
        return new SceneObject("beach", view) { localPosition = CLEARING, localEuler = new Vector3(0, TURN, 0) };
    }

    public static SKBitmap paintSky()
    {
        // Gives a pixel the same size both ways on the sheet: 1536 * 3120 / 8400 is cut to 570.
        // The caller owns the bitmap.
        int height = (int)(SKY_PIXELS * (SKY_TOP - SKY_BOTTOM) / SKY_HALF_WIDTH / 2);
        var picture = new SKBitmap(new SKImageInfo(SKY_PIXELS, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        // The height of the eye is at 3000 / 3120, about 0.96 of the picture, so the palest tone
        // at 0.95 is reached just above the horizon.
        using var air = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(
                new SKPoint(0, 0), new SKPoint(0, height), [new(0xFF3FA6E8), new(0xFF7CCBF2), new(0xFFE4F7F4)], [0, 0.5f, 0.95f], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(air);
        // Both ends have the same colour and differ in opacity alone, so the glow fades without a
        // change of hue.
        using var sun = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                new SKPoint(SKY_PIXELS * 0.36f, height * 0.42f), SKY_PIXELS * 0.13f, [new(0xE6FFF6D0), new(0x00FFF6D0)], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(sun);
        foreach ((float x, float y, float size, byte opacity) in CLOUDS)
        {
            // The height is a share of the width too, not of the picture's height: 0.29 is row 445
            // of 570.
            paintCloud(canvas, x * SKY_PIXELS, y * SKY_PIXELS, size * SKY_PIXELS, opacity);
        }
        return picture;
    }

    private static void paintCloud(SKCanvas canvas, float x, float y, float size, byte opacity)
    {
        using SKPath cloud = Cloud.outline(x, y, size);
        // Runs from white at the top to pale blue at the bottom, with the cloud's opacity at both
        // ends so that it fades as a whole.
        using var white = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(
                new SKPoint(0, y - size * 1.4f), new SKPoint(0, y + size * 0.65f),
                [SKColors.White.WithAlpha(opacity), new SKColor(0xFFD8EEF8).WithAlpha(opacity)], SKShaderTileMode.Clamp),
        };
        canvas.DrawPath(cloud, white);
    }
}
