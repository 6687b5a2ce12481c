/*
 * Turns a draw list into textured quads through rlgl. A paint first brings the textures in step
 * with Sheet's pages, then sets blending and culling, and goes through the calls in list order, so
 * later ones lie on top. The page textures live on between paints, and a call names its page by
 * index in that list.
 */
using System.Numerics;
using Raylib_cs;

namespace engine;

/// <summary>Hands a draw list to the graphics card. Needs an open window.</summary>
internal sealed unsafe class SheetPainter
{
    private const int QUADS_AT_ONCE = 256;

    private readonly List<uint> pages = [];

    public void paint(DrawList list, PixelBox part)
    {
        // Must come before the calls, since they look up page textures that may not exist until
        // now.
        upload();
        // What was queued earlier is drawn now, or it would get the blending and culling set
        // below.
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        foreach (DrawCall call in list.drawCalls)
        {
            PixelBox clip = call.clip.and(part);
            bool isClipped = clip != PixelBox.EVERYTHING;
            if (clip.isEmpty)
            {
                continue;
            }
            if (isClipped)
            {
                // The scissor gets a box cut to the screen; an unbounded clip skips it altogether.
                PixelBox box = clip.and(new PixelBox(0, 0, Screen.width, Screen.height));
                Raylib.BeginScissorMode(box.left, box.top, box.right - box.left, box.bottom - box.top);
            }
            // A picture other than 0 is itself a texture id and replaces the sheet page.
            paint(list.quadsOf(call), call.picture != 0 ? call.picture : pages[call.page]);
            if (isClipped)
            {
                Raylib.EndScissorMode();
            }
        }
        Rlgl.SetTexture(0);
        Rlgl.EnableBackfaceCulling();
        Raylib.EndBlendMode();
    }

    private static void paint(ReadOnlySpan<Quad> quads, uint texture)
    {
        // Long runs are cut so that a piece never asks the batch for more than 1024 vertices: 600
        // quads go as 256, 256 and 88.
        for (int first = 0; first < quads.Length; first += QUADS_AT_ONCE)
        {
            ReadOnlySpan<Quad> some = quads[first..Math.Min(first + QUADS_AT_ONCE, quads.Length)];
            Rlgl.CheckRenderBatchLimit(some.Length * 4);
            Rlgl.SetTexture(texture);
            Rlgl.Begin(DrawMode.Quads);
            foreach (Quad quad in some)
            {
                Color color = quad.color;
                // The blend mode expects colours already multiplied by their opacity: red 1 at
                // opacity 0.5 is sent as 128.
                Rlgl.Color4ub(part(color.r * color.a), part(color.g * color.a), part(color.b * color.a), part(color.a));
                corner(quad.topLeft, quad.from);
                // With a third point the texture area is a triangle: both bottom corners take that
                // point, and the top ones take from and to. Without it, from and to span a
                // rectangle.
                corner(quad.bottomLeft, quad.third ?? new Vector2(quad.from.X, quad.to.Y));
                corner(quad.bottomRight, quad.third ?? quad.to);
                corner(quad.topRight, quad.third == null ? new Vector2(quad.to.X, quad.from.Y) : quad.to);
            }
            Rlgl.End();
        }
    }

    private static void corner(Vector2 place, Vector2 point)
    {
        Rlgl.TexCoord2f(point.X, point.Y);
        Rlgl.Vertex2f(place.X, place.Y);
    }

    /// <summary>
    /// Clamped first, because a share above 1 would not fit the byte; the added half rounds to the
    /// nearest step.
    /// </summary>
    private static byte part(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);

    private void upload()
    {
        // Backwards, so that removing a page leaves the indices still to visit unchanged.
        for (int page = pages.Count - 1; page >= Sheet.pageCount; page--)
        {
            Rlgl.UnloadTexture(pages[page]);
            pages.RemoveAt(page);
        }
        while (pages.Count < Sheet.pageCount)
        {
            uint id = Rlgl.LoadTexture(null, Sheet.SIDE, Sheet.SIDE, PixelFormat.UncompressedR8G8B8A8, 1);
            Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            pages.Add(id);
        }
        // The gap around the slot is uploaded too, so the pixels must cover the enlarged
        // rectangle, four bytes each. Linear filtering at the rim can then read it.
        Sheet.takePainted((slot, pixels) => Rlgl.UpdateTexture(
            pages[slot.page], slot.x - Sheet.GAP, slot.y - Sheet.GAP, slot.width + Sheet.GAP * 2, slot.height + Sheet.GAP * 2,
            PixelFormat.UncompressedR8G8B8A8, (void*)pixels));
    }
}
