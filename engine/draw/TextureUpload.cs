using Raylib_cs;
using SkiaSharp;

namespace engine;

/// <summary>A painted picture as the graphics card takes it: with all smaller copies for when it is far away, one after the other.</summary>
internal sealed class TextureUpload
{
    private const int PIXEL_BYTES = 4;

    private static readonly SKSamplingOptions SMOOTH = new(SKFilterMode.Linear);

    private readonly SKData pixels;
    private readonly int levels;

    /// <summary>Red, green, blue and opacity, colours multiplied by it. Any thread; the picture is used up.</summary>
    /// <param name="shownHeight">In pixels; what is more than twice as high is never drawn from, and left out.</param>
    public TextureUpload(SKBitmap picture, float shownHeight = float.PositiveInfinity)
    {
        int finer = Math.Max(0, (int)Math.Log2(picture.Height / shownHeight));
        (width, height) = (sideOf(picture.Width, finer), sideOf(picture.Height, finer));
        levels = 1 + (int)Math.Log2(Math.Max(width, height));
        pixels = SKData.Create(Enumerable.Range(0, levels).Sum(bytesOf));
        copyAll(picture);
        picture.Dispose();
    }

    public int width { get; }
    public int height { get; }

    /// <summary>Gives the graphics card's number of the picture; the pixels are gone then. Main thread.</summary>
    public unsafe uint upload()
    {
        uint id = Rlgl.LoadTexture((void*)pixels.Data, width, height, PixelFormat.UncompressedR8G8B8A8, levels);
        pixels.Dispose();
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        drawNothing(id);
        return id;
    }

    /// <summary>Until a picture is first drawn, drivers without a graphics card keep a second copy of it.</summary>
    private static void drawNothing(uint id)
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetTexture(id);
        Rlgl.Begin(DrawMode.Quads);
        for (int corner = 0; corner < 4; corner++)
        {
            Rlgl.Vertex2f(0, 0);
        }
        Rlgl.End();
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetTexture(0);
    }

    /// <summary>When nobody wants to see the picture any more.</summary>
    public void drop() => pixels.Dispose();

    private void copyAll(SKBitmap picture)
    {
        IntPtr place = pixels.Data;
        SKPixmap larger = picture.PeekPixels();
        for (int level = 0; level < levels; level++)
        {
            var info = new SKImageInfo(sideOf(width, level), sideOf(height, level), SKColorType.Rgba8888, SKAlphaType.Premul);
            var copy = new SKPixmap(info, place);
            if (larger.Width == copy.Width ? !larger.ReadPixels(copy) : !larger.ScalePixels(copy, SMOOTH))
            {
                throw new InvalidOperationException($"{width} x {height} pixels can't be copied");
            }
            larger.Dispose();
            larger = copy;
            place += bytesOf(level);
        }
        larger.Dispose();
    }

    private int bytesOf(int level) => sideOf(width, level) * sideOf(height, level) * PIXEL_BYTES;
    private static int sideOf(int whole, int level) => Math.Max(1, whole >> level);
}
