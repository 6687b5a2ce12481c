/*
 * Paints the ground as a square bitmap in layers that cover one another: the rings of the shore
 * from the outside in, then grain, patches and last the shadows. The way in is paint, which scales
 * the canvas so that the other methods draw in ground units whatever the pixel size, and gives
 * them one canvas and one random generator to share. The outline from edge shapes the rings and
 * also parts the two shadow tones. Random numbers come from a fixed seed in a fixed order, so an
 * extra draw changes all the grain after it.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>The clearing seen from above, with the soft shadows of all that stands on it.</summary>
internal sealed class FloorPicture
{
    /// <summary>Half the side of the ground that the picture covers.</summary>
    public const float REACH = 170;

    public const int PIXELS = 2048;

    /// <summary>
    /// Points from the ground towards the light. Its Y is a divisor in shadowOf, so the light has
    /// to come from above.
    /// </summary>
    private static readonly Vector3 TO_SUN = -Light.USUAL_DIRECTION;

    /// <summary>On the clearing, and on what lies around it.</summary>
    private static readonly (SKClipOperation, uint, float)[] SHADOWS =
        [(SKClipOperation.Intersect, 0x45336B, 0.46f), (SKClipOperation.Difference, 0x0D4D73, 0.16f)];

    private readonly Ground ground;
    private readonly SKCanvas canvas;
    private readonly int shadowPixels;
    private readonly Random random = new(9);

    private FloorPicture(Ground ground, SKCanvas canvas, int shadowPixels) =>
        (this.ground, this.canvas, this.shadowPixels) = (ground, canvas, shadowPixels);

    /// <summary>
    /// The caller owns the bitmap. Shadows are cast by the given meshes alone, whose positions must
    /// already be in the coordinates of the room.
    /// </summary>
    public static SKBitmap paint(RoomStyle style, int pixels, params MeshData[] casters)
    {
        var bitmap = new SKBitmap(new SKImageInfo(pixels, pixels, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        // x to the left and z down, as a picture lies on the floor
        canvas.Clear(Palette.of(style.ground.near));
        canvas.Translate(pixels / 2f, pixels / 2f);
        // The minus sign mirrors x. With 2048 pixels a unit of ground takes 2048 / 340, about 6
        // pixels.
        canvas.Scale(-pixels / REACH / 2, pixels / REACH / 2);
        var floor = new FloorPicture(style.ground, canvas, pixels / 2);
        floor.paintShore();
        floor.paintGrain();
        floor.paintPatches();
        floor.paintShadows(casters);
        return bitmap;
    }

    private void paintShore()
    {
        // Each fill covers the inside of the one before, so the order has to run from the
        // outermost ring inwards. The plain outline reaches at most 130, so this ring ends by 158
        // before its blur, within REACH, and the cleared colour remains beyond it.
        fill(28, Tint.mix(ground.near, ground.shallow, 0.35f), 8);
        fill(17, ground.shallow, 5);
        fill(10, Tint.mix(ground.shallow, ground.foam, 0.45f), 2.5f);
        if (ground.isWater)
        {
            // Both lines run outside the ring at 6 that is filled next, so it does not paint over
            // them.
            foreach ((float distance, float width, byte opacity) in new[] { (21f, 1.4f, (byte)120), (12.5f, 1.8f, (byte)190) })
            {
                using SKPath wave = edge(distance, 1.5f);
                using SKPaint line = pen(0xFFFFFF, width, opacity);
                canvas.DrawPath(wave, line);
            }
        }
        fill(6, ground.foam, ground.isWater ? 0.5f : 2, 1.2f, 235);
        fill(3.5f, ground.edge, ground.isWater ? 0.6f : 1.5f, 1);
        fill(0, ground.outer, 1.5f, 0.8f);
        fill(-9, ground.inner, 6);
        fill(-30, ground.middle, 10);
    }

    private void paintGrain()
    {
        using SKPaint light = brush(Tint.mix(ground.middle, 0xFFFFFF, 0.5f), 0, 120);
        using SKPaint dark = brush(ground.edge, 0, 80);
        for (int k = 0; k < 1400; k++)
        {
            // The square root spreads the grains evenly over the disc: half of them fall beyond
            // 104 * 0.71, about 74, just as half of the area does. Without it they would crowd in
            // the middle.
            Vector3 at = Place.around(random.between(0, MathF.Tau), MathF.Sqrt(random.NextSingle()) * 104);
            canvas.DrawOval(at.X, at.Z, random.between(0.25f, 0.8f), random.between(0.2f, 0.45f), k % 3 == 0 ? light : dark);
        }
        using SKPaint ripple = pen(Tint.mix(ground.outer, ground.edge, 0.5f), 0.7f, 90);
        for (int k = 0; k < 46; k++)
        {
            Vector3 at = Place.around(random.between(0, MathF.Tau), random.between(50, 100));
            float half = random.between(6, 16);
            using var builder = new SKPathBuilder();
            builder.MoveTo(at.X, at.Z - half);
            builder.CubicTo(at.X + 3, at.Z - half / 3, at.X - 3, at.Z + half / 3, at.X + 1, at.Z + half);
            using SKPath line = builder.Detach();
            canvas.DrawPath(line, ripple);
        }
    }

    /// <summary>Green, or whatever grows here, under the plants.</summary>
    private void paintPatches()
    {
        using SKPaint one = brush(ground.patch, 2.4f, 190);
        using SKPaint other = brush(ground.otherPatch, 2.4f, 190);
        for (int k = 0; k < 32; k++)
        {
            // k / 2 drops the remainder, so two patches share each x, one on either side of z = 0.
            // For k = 5 that gives x = -82 and z = 78 + 12 * sin(1.6), about 90. From x = -28 on
            // they stand 14 further out.
            float x = -100 + k / 2 * 9;
            float z = (k % 2 == 0 ? -1 : 1) * (78 + 12 * MathF.Sin(k / 2 * 0.8f) + (x > -30 ? 14 : 0));
            canvas.DrawOval(x, z, 13, 11, k / 2 % 2 == 0 ? one : other);
        }
    }

    private void paintShadows(MeshData[] casters)
    {
        using var surface = SKSurface.Create(new SKImageInfo(shadowPixels, shadowPixels, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Translate(shadowPixels / 2f, shadowPixels / 2f);
        // The mask is not mirrored here; that happens once, when it is drawn onto the mirrored
        // canvas.
        surface.Canvas.Scale(shadowPixels / REACH / 2);
        using var solid = new SKPaint { Color = SKColors.White };
        foreach (MeshData caster in casters)
        {
            // Looks up each index, so that three points in a row form a triangle. They are drawn
            // in opaque white, so shadows that overlap do not add up to a darker one.
            SKPoint[] corners = [.. caster.triangles.Select(corner => shadowOf(caster.positions[corner]))];
            using SKVertices triangles = SKVertices.CreateCopy(SKVertexMode.Triangles, corners, null);
            surface.Canvas.DrawVertices(triangles, SKBlendMode.Dst, solid);
        }
        using SKImage mask = surface.Snapshot();
        var all = new SKRect(-REACH, -REACH, REACH, REACH);
        using SKPath land = edge(5);
        foreach ((SKClipOperation side, uint tone, float depth) in SHADOWS)
        {
            using SKColorFilter tint = SKColorFilter.CreateBlendMode(Palette.of(tone).WithAlpha((byte)(depth * 255)), SKBlendMode.SrcIn);
            using SKImageFilter blur = SKImageFilter.CreateBlur(1.1f, 1.1f);
            using var paint = new SKPaint { ColorFilter = tint, ImageFilter = blur };
            // A clip can only narrow the one before it. Without Save and Restore the second pass,
            // outside the land, would have nothing left to paint on.
            canvas.Save();
            canvas.ClipPath(land, side, true);
            canvas.DrawImage(mask, all, new SKSamplingOptions(SKFilterMode.Linear), paint);
            canvas.Restore();
        }
    }

    private static SKPoint shadowOf(Vector3 corner)
    {
        // Slides the corner along the light down to the ground. With the sun towards (0.6, 0.8,
        // 0), a corner 8 above the ground moves by 6 towards -x. Corners below the ground keep
        // their place.
        Vector3 onGround = corner - TO_SUN * MathF.Max(0, corner.Y - Scenery.GROUND) / TO_SUN.Y;
        return new SKPoint(onGround.X, onGround.Z);
    }

    private void fill(float outwards, uint tone, float blur, float wobble = 0, byte opacity = 255)
    {
        using SKPath area = edge(outwards, wobble);
        using SKPaint paint = brush(tone, blur, opacity);
        canvas.DrawPath(area, paint);
    }

    /// <summary>The wavy edge of the clearing, moved outwards.</summary>
    private static SKPath edge(float outwards, float wobble = 0)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. Enumerable.Range(0, 180).Select(k =>
        {
            float angle = k * MathF.Tau / 180;
            // Whole multiples of the angle let the outline meet itself after a full turn. The sum
            // stays between 94 and 130.
            float radius = 112 + 9 * MathF.Sin(angle * 2 + 0.6f) + 6 * MathF.Sin(angle * 3 + 2) + 3 * MathF.Sin(angle * 7);
            // With outwards in the phase, neighbouring rings do not ripple in step.
            Vector3 at = Place.around(angle, radius + outwards + wobble * MathF.Sin(angle * 11 + outwards));
            return new SKPoint(at.X, at.Z);
        })], true);
        return builder.Detach();
    }

    private static SKPaint brush(uint tone, float blur, byte opacity) => new()
    {
        IsAntialias = true, Color = Palette.of(tone).WithAlpha(opacity), MaskFilter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null,
    };

    private static SKPaint pen(uint tone, float width, byte opacity) => new()
    {
        IsAntialias = true, IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, Color = Palette.of(tone).WithAlpha(opacity),
    };
}
