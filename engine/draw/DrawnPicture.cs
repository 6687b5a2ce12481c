using Raylib_cs;

namespace engine;

/// <summary>A picture the graphics card draws into, with the distance of every pixel. Main thread.</summary>
internal sealed unsafe class DrawnPicture
{
    private readonly uint frame = Rlgl.LoadFramebuffer();

    public DrawnPicture(int width, int height)
    {
        (this.width, this.height) = (width, height);
        color = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(color, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(color, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(color, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(color, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        depth = Rlgl.LoadTextureDepth(width, height, false);
        Rlgl.FramebufferAttach(frame, color, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(frame, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
    }

    public int width { get; }
    public int height { get; }
    public uint color { get; }
    public uint depth { get; }

    /// <summary>Everything that is drawn until the end goes into this picture.</summary>
    public void begin() => Raylib.BeginTextureMode(new RenderTexture2D
    {
        Id = frame,
        Texture = new Texture2D { Id = color, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 },
    });

    public static void end() => Raylib.EndTextureMode();

    public void release()
    {
        Rlgl.UnloadTexture(color);
        Rlgl.UnloadTexture(depth);
        // the frame would delete its depth a second time, as long as that hangs on it
        Rlgl.FramebufferAttach(frame, 0, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.UnloadFramebuffer(frame);
    }
}
