using Raylib_cs;
using SkiaSharp;

namespace engine;

/// <summary>Brings painted pictures to the graphics card, with smaller copies for when they are far away.</summary>
internal static unsafe class TextureUpload
{
    /// <summary>Red, green, blue and opacity, colours multiplied by it. Any thread.</summary>
    public static SKBitmap prepare(SKBitmap picture)
    {
        if (picture.ColorType == SKColorType.Rgba8888 && picture.AlphaType != SKAlphaType.Unpremul)
        {
            return picture;
        }
        var converted = new SKBitmap(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(converted);
        canvas.DrawBitmap(picture, 0, 0, SKSamplingOptions.Default);
        picture.Dispose();
        return converted;
    }

    public static uint upload(SKBitmap picture)
    {
        uint id = Rlgl.LoadTexture(
            (void*)picture.GetPixels(), picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        int levels = 1;
        Rlgl.GenTextureMipmaps(id, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, &levels);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return id;
    }
}
