using Raylib_cs;
using SkiaSharp;

namespace engine;

/// <summary>What a camera saw at one moment.</summary>
public sealed class Snapshot
{
    /// <summary>Drawn so many times larger on each side first, which smooths the edges.</summary>
    private const int FINER = 2;

    private readonly SKImage image;

    private Snapshot(Texture texture, SKImage image) => (this.texture, this.image) = (texture, image);

    public Texture texture { get; }

    /// <summary>
    /// Draws into the old texture when there is one. Null while a part of what the camera sees is still being made. Main thread, with
    /// an open window.
    /// </summary>
    public static Snapshot? take(Camera camera, int width, int height, Texture? old)
    {
        if (SceneView.photograph(camera, width, height, FINER) is not { } drawn)
        {
            return null;
        }
        Texture texture = old ?? new Texture(camera.owner.name);
        texture.showDrawn(drawn);
        return new Snapshot(texture, read(drawn));
    }

    /// <summary>Writes a PNG file; any thread. False, and one logged line, when the file can't be written.</summary>
    public bool save(string file)
    {
        try
        {
            using SKData data = image.Encode(SKEncodedImageFormat.Png, 100);
            using FileStream stream = File.Create(file);
            data.SaveTo(stream);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.error($"{file} can't be written: {exception.Message}");
            return false;
        }
    }

    private static unsafe SKImage read(DrawnPicture drawn)
    {
        void* pixels = Rlgl.ReadTexturePixels(drawn.color, drawn.width, drawn.height, PixelFormat.UncompressedR8G8B8A8);
        var info = new SKImageInfo(drawn.width, drawn.height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        SKImage copied = SKImage.FromPixelCopy(info, (IntPtr)pixels);
        Raylib.MemFree(pixels);
        return copied;
    }
}
