/*
 * Renders models in software onto a bitmap three times the wanted size each way. The constructor
 * fixes camera, light and haze; take projects a model's corners, drops triangles that face away or
 * come too near, sorts the rest from far to near and draws them with a colour lit at each corner.
 * No depth is kept between calls, so a later take or paint covers earlier ones and the caller must
 * go from back to front. Call develop for the finished picture before Dispose, which frees the
 * canvas and the large bitmap.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>
/// Pictures of models, made without a graphics card on any thread: what a menu offers is what comes to the table.
/// Light and haze are those of the table. What lies above something else is taken after it.
/// </summary>
internal sealed class Photograph : IDisposable
{
    /// <summary>Drawn larger at first and then shrunk, which smooths the edges.</summary>
    private const int FINER = 3;
    private const float NEAREST = 1;
    private const float HAZE_DENSITY = 0.0021f;
    private static readonly Vector3 TO_SUN = -Light.USUAL_DIRECTION;

    private readonly SKBitmap large;
    private readonly SKCanvas canvas;
    private readonly Vector3 eye;
    private readonly Vector3 forward;
    private readonly Vector3 right;
    private readonly Vector3 up;
    /// <summary>
    /// In pixels of the large bitmap: a given zoom of 2 at height 100 makes 2 * 100 * 3 / 2 = 300.
    /// A point half its depth above the axis then lands 150 pixels up, on the top edge.
    /// </summary>
    private readonly float zoom;
    private readonly float hazeStart;
    private readonly Color sun;
    private readonly Color fromAbove;
    private readonly Color fromBelow;
    private readonly Color haze;

    /// <param name="zoom">Half the picture's height shows what is this much smaller than its distance.</param>
    public Photograph(int width, int height, Vector3 eye, Vector3 target, float zoom, Air air, float hazeStart = float.PositiveInfinity)
    {
        large = new SKBitmap(new SKImageInfo(width * FINER, height * FINER, SKColorType.Rgba8888, SKAlphaType.Premul));
        canvas = new SKCanvas(large);
        forward = Vector3.Normalize(target - eye);
        // The view must not be vertical, nor eye and target equal: the cross product would be zero
        // and normalizing it gives NaN.
        right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, forward));
        // Already of length 1, since both factors are unit vectors at right angles.
        up = Vector3.Cross(forward, right);
        (this.eye, this.zoom, this.hazeStart) = (eye, zoom * height * FINER / 2, hazeStart);
        (sun, fromAbove, fromBelow, haze) = (Tint.of(air.sun), Tint.of(air.fromAbove), Tint.of(air.fromBelow), Tint.of(air.haze));
    }

    /// <summary>Taken once; the next start has it at once.</summary>
    public static (string path, Func<SKBitmap> paint) kept(string path, int width, int height, Func<SKBitmap> take) =>
        (path, () => ArtCache.get(path, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), take));

    /// <summary>
    /// The callback gets the enlarged size, 300 for a picture 100 wide, and must scale its drawing
    /// by that.
    /// </summary>
    public void paint(Action<SKCanvas, float, float> draw) => draw(canvas, large.Width, large.Height);

    /// <summary>A picture covers its model as the texture points say.</summary>
    public void take(MeshData model, SKBitmap? picture = null)
    {
        float[] depths = new float[model.positions.Length];
        SKPoint[] places = new SKPoint[depths.Length];
        for (int corner = 0; corner < depths.Length; corner++)
        {
            Vector3 away = model.positions[corner] - eye;
            // Distance along the view axis, not straight to the eye. Corners at zero or negative
            // depth get useless places here, but fromFarToNear leaves out their triangles.
            float depth = depths[corner] = Vector3.Dot(away, forward);
            places[corner] = new SKPoint(
                large.Width / 2f + Vector3.Dot(away, right) * zoom / depth, large.Height / 2f - Vector3.Dot(away, up) * zoom / depth);
        }
        int[] corners = fromFarToNear(model, depths);
        using SKShader? shader = picture?.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear),
            SKMatrix.CreateScale(1f / picture.Width, 1f / picture.Height));
        // The shader shrinks the picture to a unit square, so texture points from 0 to 1 span it.
        using var paint = new SKPaint { Shader = shader };
        using SKVertices triangles = SKVertices.CreateCopy(SKVertexMode.Triangles, Array.ConvertAll(corners, corner => places[corner]),
            picture == null ? null : Array.ConvertAll(corners, corner => new SKPoint(model.texturePoints[corner].X, model.texturePoints[corner].Y)),
            Array.ConvertAll(corners, corner => lit(model, corner)));
        // Dst keeps the corner colours alone; Modulate multiplies the picture by them, so they act
        // as its light.
        canvas.DrawVertices(triangles, picture == null ? SKBlendMode.Dst : SKBlendMode.Modulate, paint);
    }

    /// <summary>
    /// Gives a new bitmap that outlives this object.
    /// </summary>
    public SKBitmap develop() => large.Resize(
        new SKImageInfo(large.Width / FINER, large.Height / FINER, SKColorType.Rgba8888, SKAlphaType.Premul),
        new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

    public void Dispose()
    {
        canvas.Dispose();
        large.Dispose();
    }

    /// <summary>The corners of all triangles that face the eye, three by three.</summary>
    private int[] fromFarToNear(MeshData model, float[] depths)
    {
        var seen = new List<int>();
        var order = new List<float>();
        for (int first = 0; first < model.triangles.Length; first += 3)
        {
            (int a, int b, int c) = (model.triangles[first], model.triangles[first + 1], model.triangles[first + 2]);
            Vector3 corner = model.positions[a];
            Vector3 outward = Vector3.Cross(model.positions[b] - corner, model.positions[c] - corner);
            // A negative product means the outward normal points against the view. One corner at
            // NEAREST or closer drops the whole triangle, as nothing is clipped.
            if (Vector3.Dot(outward, corner - eye) < 0 && Math.Min(depths[a], Math.Min(depths[b], depths[c])) > NEAREST)
            {
                seen.Add(first);
                // Negated because the sort ascends: farthest corners at 9 and 4 give -9 and -4, so
                // the one at 9 is drawn first.
                order.Add(-Math.Max(depths[a], Math.Max(depths[b], depths[c])));
            }
        }
        int[] triangles = [.. seen];
        Array.Sort(order.ToArray(), triangles);
        int[] corners = new int[triangles.Length * 3];
        for (int k = 0; k < corners.Length; k++)
        {
            // Each sorted entry is the index of a triangle's first corner; k / 3 picks the
            // triangle and k % 3 the corner in it.
            corners[k] = model.triangles[triangles[k / 3] + k % 3];
        }
        return corners;
    }

    private SKColor lit(MeshData model, int corner)
    {
        (Color face, Vector3 normal, Vector3 away) = (model.colors[corner], model.normals[corner], model.positions[corner] - eye);
        // Light wraps past the edge of shadow: it ends at a product of -0.3, and a face side-on to
        // the sun still gets 0.3 / 1.3 = 0.23, which the curve below softens to about 0.13.
        float day = Math.Clamp((Vector3.Dot(normal, TO_SUN) + 0.3f) / 1.3f, 0, 1);
        Color light = Color.mix(fromBelow, fromAbove, normal.Y / 2 + 0.5f);
        float sunlight = day * day * (3 - 2 * day);
        // The alpha of a model's colour is its gloss, not transparency; the result is opaque in
        // any case.
        float shine = face.a > 0 ? shineOf(face.a, normal, -Vector3.Normalize(away)) : 0;
        // The share of the own colour left after haze: 100 beyond the start it is exp(-0.21) =
        // 0.81. The default infinite start means no haze.
        float clear = hazeStart < float.PositiveInfinity ? MathF.Exp(-Math.Max(0, away.Length() - hazeStart) * HAZE_DENSITY) : 1;
        byte part(float face, float light, float sun, float haze) =>
            (byte)(Math.Clamp((face * (light + sun * sunlight) + shine) * clear + haze * (1 - clear), 0, 1) * 255);
        return new SKColor(part(face.r, light.r, sun.r, haze.r), part(face.g, light.g, sun.g, haze.g), part(face.b, light.b, sun.b, haze.b));
    }

    private static float shineOf(float gloss, Vector3 normal, Vector3 toEye)
    {
        // Strongest where the surface is seen edge-on, fading to nothing on faces that point
        // straight down. Gloss above 1/6 adds no more to the rim.
        float rim = MathF.Pow(1 - Math.Clamp(Vector3.Dot(normal, toEye), 0, 1), 3) * (0.35f + 0.35f * normal.Y) * 0.28f * Math.Min(1, gloss * 6);
        // The highlight peaks where the normal lies halfway between eye and sun. The exponent
        // grows from 12 to 90 as gloss goes from 0 to 1, making the spot smaller.
        return rim + MathF.Pow(Math.Clamp(Vector3.Dot(normal, Vector3.Normalize(toEye + TO_SUN)), 0, 1), 12 + 78 * gloss) * gloss * 0.8f;
    }
}
