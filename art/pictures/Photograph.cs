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

    private readonly record struct Corner(Vector3 seen, SKPoint place, SKColor color, SKPoint inPicture);

    private readonly SKBitmap large;
    private readonly SKCanvas canvas;
    private readonly Vector3 eye;
    private readonly Vector3 forward;
    private readonly Vector3 right;
    private readonly Vector3 up;
    private readonly float zoom;
    private readonly Air air;
    private readonly float hazeStart;

    /// <param name="zoom">Half the picture's height shows what is this much smaller than its distance.</param>
    public Photograph(int width, int height, Vector3 eye, Vector3 target, float zoom, Air air, float hazeStart = float.PositiveInfinity)
    {
        large = new SKBitmap(new SKImageInfo(width * FINER, height * FINER, SKColorType.Rgba8888, SKAlphaType.Premul));
        canvas = new SKCanvas(large);
        forward = Vector3.Normalize(target - eye);
        right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, forward));
        up = Vector3.Cross(forward, right);
        (this.eye, this.zoom, this.air, this.hazeStart) = (eye, zoom * height * FINER / 2, air, hazeStart);
    }

    /// <summary>Taken once; the next start has it at once.</summary>
    public static (string path, Func<SKBitmap> paint) kept(string path, int width, int height, Func<SKBitmap> take) => (path, () =>
    {
        byte[] pixels = ArtCache.get(path, () =>
        {
            using SKBitmap taken = take();
            return taken.Bytes;
        });
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        pixels.CopyTo(picture.GetPixelSpan());
        return picture;
    });

    public void paint(Action<SKCanvas, float, float> draw) => draw(canvas, large.Width, large.Height);

    /// <summary>A picture covers its models as their texture points say.</summary>
    public void take(SKBitmap? picture, params MeshData[] models)
    {
        Corner[][] triangles = [.. models.SelectMany(visible).OrderByDescending(triangle => triangle.Max(corner => corner.seen.Z))];
        Corner[] corners = [.. triangles.SelectMany(triangle => triangle)];
        using SKShader? shader = picture?.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear),
            SKMatrix.CreateScale(1f / picture.Width, 1f / picture.Height));
        using var paint = new SKPaint { Shader = shader };
        using SKVertices vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, [.. corners.Select(corner => corner.place)],
            picture == null ? null : [.. corners.Select(corner => corner.inPicture)], [.. corners.Select(corner => corner.color)]);
        canvas.DrawVertices(vertices, picture == null ? SKBlendMode.Dst : SKBlendMode.Modulate, paint);
    }

    public SKBitmap develop() => large.Resize(
        new SKImageInfo(large.Width / FINER, large.Height / FINER, SKColorType.Rgba8888, SKAlphaType.Premul),
        new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

    public void Dispose()
    {
        canvas.Dispose();
        large.Dispose();
    }

    private IEnumerable<Corner[]> visible(MeshData model)
    {
        Corner[] corners = [.. Enumerable.Range(0, model.positions.Length).Select(k => project(model, k))];
        for (int k = 0; k < model.triangles.Length; k += 3)
        {
            (int a, int b, int c) = (model.triangles[k], model.triangles[k + 1], model.triangles[k + 2]);
            Vector3 outward = Vector3.Cross(model.positions[b] - model.positions[a], model.positions[c] - model.positions[a]);
            if (Vector3.Dot(outward, model.positions[a] - eye) < 0 && Math.Min(corners[a].seen.Z, Math.Min(corners[b].seen.Z, corners[c].seen.Z)) > NEAREST)
            {
                yield return [corners[a], corners[b], corners[c]];
            }
        }
    }

    private Corner project(MeshData model, int k)
    {
        Vector3 away = model.positions[k] - eye;
        var seen = new Vector3(Vector3.Dot(away, right), Vector3.Dot(away, up), Vector3.Dot(away, forward));
        float scale = zoom / seen.Z;
        Vector2 point = model.texturePoints.Length == 0 ? default : model.texturePoints[k];
        return new Corner(seen, new SKPoint(large.Width / 2f + seen.X * scale, large.Height / 2f - seen.Y * scale),
            lit(model.colors[k], model.normals[k], away), new SKPoint(point.X, point.Y));
    }

    private SKColor lit(Color face, Vector3 normal, Vector3 away)
    {
        float day = Math.Clamp((Vector3.Dot(normal, TO_SUN) + 0.3f) / 1.3f, 0, 1);
        Color light = Tint.mix(Tint.of(air.fromBelow), Tint.of(air.fromAbove), normal.Y / 2 + 0.5f);
        Color sun = Tint.of(air.sun).times(day * day * (3 - 2 * day));
        Vector3 toEye = -Vector3.Normalize(away);
        float rim = MathF.Pow(1 - Math.Clamp(Vector3.Dot(normal, toEye), 0, 1), 3) * (0.35f + 0.35f * normal.Y) * 0.28f * Math.Min(1, face.a * 6);
        float spot = MathF.Pow(Math.Clamp(Vector3.Dot(normal, Vector3.Normalize(toEye + TO_SUN)), 0, 1), 12 + 78 * face.a) * face.a * 0.8f;
        float clear = MathF.Exp(-Math.Max(0, away.Length() - hazeStart) * HAZE_DENSITY);
        Color haze = Tint.of(air.haze);
        byte part(float face, float light, float haze) =>
            (byte)(Math.Clamp((face * light + rim + spot) * clear + haze * (1 - clear), 0, 1) * 255);
        return new SKColor(part(face.r, light.r + sun.r, haze.r), part(face.g, light.g + sun.g, haze.g), part(face.b, light.b + sun.b, haze.b));
    }
}
