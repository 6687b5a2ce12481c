using System.Numerics;
using Raylib_cs;

namespace engine;

/// <summary>Hands what a camera sees to the graphics card. Needs an open window.</summary>
internal sealed unsafe class SceneDrawer
{
    private const int CULL_FRONT = 0;
    private const int CULL_BACK = 1;

    private readonly Raylib_cs.Material material = Raylib.LoadMaterialDefault();
    private readonly uint white = Rlgl.GetTextureIdDefault();
    private Matrix4x4 flatProjection;
    private Matrix4x4 flatView;
    private bool isMirrored;

    /// <param name="upsideDown">For pictures that are read from their first row on.</param>
    public void begin(SceneContent content, bool upsideDown = false)
    {
        Rlgl.DrawRenderBatchActive();
        (flatProjection, flatView) = (Rlgl.GetMatrixProjection(), Rlgl.GetMatrixModelview());
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(content.projection * Matrix4x4.CreateScale(1, upsideDown ? -1 : 1, 1)));
        Rlgl.SetMatrixModelView(Matrix4x4.Transpose(content.view));
        Rlgl.EnableDepthTest();
        Rlgl.EnableBackfaceCulling();
        isMirrored = upsideDown;
    }

    public void end()
    {
        Rlgl.SetCullFace(CULL_BACK);
        Rlgl.DisableDepthTest();
        Rlgl.SetMatrixProjection(flatProjection);
        Rlgl.SetMatrixModelView(flatView);
    }

    public void draw(SceneLayer layer, in SceneLight light)
    {
        Rlgl.DisableColorBlend();
        foreach (SceneItem item in layer.solid)
        {
            draw(item, light);
        }
        Rlgl.EnableColorBlend();
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        foreach (SceneItem item in layer.seeThrough)
        {
            if (item.material.isSoft)
            {
                Rlgl.DisableDepthMask();
            }
            draw(item, light);
            Rlgl.EnableDepthMask();
        }
        Raylib.EndBlendMode();
    }

    private void draw(in SceneItem item, in SceneLight light)
    {
        Material look = item.material;
        uint picture = look.mainTexture?.picture ?? 0;
        SceneShader shader = SceneShader.of(look.isLit, picture != 0, look.isTransparent);
        shader.setLight(light);
        Raylib_cs.Material drawn = material;
        drawn.Shader = shader.program;
        drawn.Maps[0].Texture.Id = picture != 0 ? picture : white;
        drawn.Maps[0].Color = SceneShader.bytes(look.color);
        // the world is left-handed, so its outer sides are what OpenGL takes for the inner ones; a mirrored thing turns them again
        Rlgl.SetCullFace(item.world.GetDeterminant() < 0 != isMirrored ? CULL_BACK : CULL_FRONT);
        foreach (Raylib_cs.Mesh part in item.mesh.upload())
        {
            Raylib.DrawMesh(part, drawn, Matrix4x4.Transpose(item.world));
        }
    }
}
