/*
 * Draws the layers of a collected scene with raylib, into the window or into an offscreen picture,
 * and runs passes that copy or blur a whole picture. Drawing a layer ends in one private method,
 * which puts the camera's matrices in place, draws the solid items, then the see-through ones, and
 * brings the flat matrices back. The items share one raylib material that is set anew for each of
 * them. Lists are drawn in the order they arrive in, so a layer has to be sorted beforehand.
 */
using System.Numerics;
using Raylib_cs;

namespace engine;

/// <summary>Hands what a camera sees to the graphics card. Needs an open window.</summary>
internal sealed unsafe class SceneDrawer
{
    /// <summary>
    /// The y of "setting" chooses the order of rows: 0 keeps it, 1 turns it round, so that 0.25
    /// reads from 0.75. The distance in texture1 goes along with the colour, so that later things
    /// can be tested against it.
    /// </summary>
    private const string COPY = """
        #version 330
        in vec2 point;
        uniform sampler2D texture0, texture1;
        uniform vec2 setting;
        out vec4 color;

        void main() {
            vec2 from = vec2(point.x, mix(point.y, 1 - point.y, setting.y));
            color = texture(texture0, from);
            gl_FragDepth = texture(texture1, from).r;
        }
        """;

    /// <summary>Along one direction, which "setting" gives with its reach.</summary>
    private const string BLUR = """
        #version 330
        in vec2 point;
        uniform sampler2D texture0, texture1;
        uniform vec2 setting;
        out vec4 color;

        void main() {
            vec4 sum = vec4(0);
            float weights = 0;
            for (int i = -9; i <= 9; i++) {
                float weight = exp(-i * i / 27.0);
                sum += texture(texture0, point + setting * i / 9.0) * weight;
                weights += weight;
            }
            color = sum / weights;
            gl_FragDepth = texture(texture1, point).r;
        }
        """;

    /// <summary>A fine picture is drawn in strips: whole, it would take more memory than all that is in it.</summary>
    private const int STRIPS = 6;

    /// <summary>
    /// Rlgl.SetCullFace takes these small numbers of its own, not OpenGL's constants.
    /// </summary>
    private const int CULL_FRONT = 0;
    private const int CULL_BACK = 1;

    private readonly Raylib_cs.Material material = Raylib.LoadMaterialDefault();
    private readonly PicturePass copier = new(COPY);
    private readonly PicturePass blurrer = new(BLUR);
    private readonly uint white = Rlgl.GetTextureIdDefault();

    public void draw(SceneContent content, SceneLayer layer) => draw(content, layer, PixelBox.EVERYTHING);

    /// <param name="part">What lies elsewhere is left out.</param>
    public void draw(SceneContent content, SceneLayer layer, PixelBox part) => draw(content, layer, part, content.projection);

    private void draw(SceneContent content, SceneLayer layer, PixelBox part, in Matrix4x4 projection)
    {
        // What raylib has gathered so far was meant for the flat matrices, so it must be drawn
        // before they are exchanged.
        Rlgl.DrawRenderBatchActive();
        (Matrix4x4 flatProjection, Matrix4x4 flatView) = (Rlgl.GetMatrixProjection(), Rlgl.GetMatrixModelview());
        // System.Numerics multiplies row vectors, while raylib expects the transposed layout. The
        // flat matrices came from Rlgl itself, so they go back below as they are.
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(projection));
        Rlgl.SetMatrixModelView(Matrix4x4.Transpose(content.view));
        // Without the depth test OpenGL neither compares nor writes distances, so such a layer
        // covers what is there and hides nothing that comes after it.
        if (!layer.liesOnAll)
        {
            Rlgl.EnableDepthTest();
        }
        Rlgl.EnableBackfaceCulling();
        drawSolid(content, layer.solid, part);
        drawSeeThrough(content, layer.seeThrough, part);
        Rlgl.SetCullFace(CULL_BACK);
        Rlgl.DisableDepthTest();
        Rlgl.SetMatrixProjection(flatProjection);
        Rlgl.SetMatrixModelView(flatView);
    }

    /// <summary>Draws into a new picture: larger at first and then shrunk, which smooths the edges.</summary>
    /// <param name="upsideDown">Graphics cards keep the lowest row first; menus and files want the uppermost.</param>
    public DrawnPicture photograph(SceneContent content, SceneLayer[] layers, int width, int height, int finer, bool upsideDown)
    {
        var made = new DrawnPicture(width, height);
        // Cleared once, before the loop: each strip opens this picture again and must keep the
        // strips that are already in it.
        made.begin();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        DrawnPicture.end();
        // Rounded up, so that the strips reach the last row: 1000 rows give strips of 167, and the
        // sixth ends at 1002. A very low picture needs fewer strips, as 8 rows give four strips of
        // 2.
        int rows = (height + STRIPS - 1) / STRIPS;
        var fine = new DrawnPicture(width * finer, rows * finer);
        for (int top = 0; top < height; top += rows)
        {
            var strip = new PixelBox(0, top, width, top + rows);
            // The stretch comes after the projection, so it acts on places in the picture. For
            // rows 180 to 360 of 1080, high is 0.667 and low 0.333, which gives a factor of 6 and
            // a shift of -3: the two edges land on 1 and -1.
            Matrix4x4 projection = content.projection * onlyRows(strip, height);
            fine.begin();
            Raylib.ClearBackground(SceneShader.bytes(content.light.haze));
            foreach (SceneLayer layer in layers)
            {
                draw(content, layer, strip, projection);
            }
            DrawnPicture.end();
            made.begin();
            // The copy fills just this band. When the last strip ends at 1002 of 1000 rows, the
            // two surplus rows fall outside the picture, below it or, upside down, above it.
            Rlgl.Viewport(0, upsideDown ? strip.top : height - strip.bottom, width, rows);
            copier.run(fine, upsideDown ? Vector2.UnitY : Vector2.Zero);
            DrawnPicture.end();
        }
        fine.release();
        return made;
    }

    /// <summary>Stretches these rows of the picture over the whole height.</summary>
    private static Matrix4x4 onlyRows(PixelBox rows, float height)
    {
        (float high, float low) = (1 - 2 * rows.top / height, 1 - 2 * rows.bottom / height);
        return Matrix4x4.Identity with { M22 = 2 / (high - low), M42 = -(high + low) / (high - low) };
    }

    /// <summary>Fills the window with a picture, colours and distances, so that later things stand before and behind it.</summary>
    public void copy(DrawnPicture picture) => copier.run(picture, Vector2.Zero);

    /// <summary>
    /// Blurs in place, first sideways and then vertically, which costs two runs of 19 samples
    /// instead of one of 19 by 19. The second picture is needed because a pass can't read the one
    /// it writes. "pixels" is the distance of the outermost sample: with 18 the samples are 2
    /// pixels apart, and the last weighs exp(-3), about 0.05, against 1 in the middle.
    /// </summary>
    public void blur(DrawnPicture picture, float pixels)
    {
        var across = new DrawnPicture(picture.width, picture.height);
        pass(picture, across, new Vector2(pixels / picture.width, 0));
        pass(across, picture, new Vector2(0, pixels / picture.height));
        across.release();

        void pass(DrawnPicture from, DrawnPicture to, Vector2 reach)
        {
            to.begin();
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            blurrer.run(from, reach);
            DrawnPicture.end();
        }
    }

    private void drawSolid(SceneContent content, List<SceneItem> items, PixelBox part)
    {
        Rlgl.DisableColorBlend();
        foreach (SceneItem item in items)
        {
            draw(content, item, part);
        }
        Rlgl.EnableColorBlend();
    }

    private void drawSeeThrough(SceneContent content, List<SceneItem> items, PixelBox part)
    {
        // The shader gives colours already multiplied by their opacity, and this mode adds them
        // without multiplying again.
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        foreach (SceneItem item in items)
        {
            // A soft thing leaves no distance behind, so it can't hide what is drawn after it. The
            // mask goes on again after each item, because the next one may not be soft.
            if (item.material.isSoft)
            {
                Rlgl.DisableDepthMask();
            }
            draw(content, item, part);
            Rlgl.EnableDepthMask();
        }
        Raylib.EndBlendMode();
    }

    private void draw(SceneContent content, in SceneItem item, PixelBox part)
    {
        if (part != PixelBox.EVERYTHING && content.boxOf(item).and(part).isEmpty)
        {
            return;
        }
        Material look = item.material;
        // Zero means that there is no texture or that it isn't on the graphics card yet. The item
        // is then drawn with the white texture, in its unpainted colour if it has one.
        uint picture = look.readyTexture?.picture ?? 0;
        uint inlay = look.inlay?.picture ?? 0;
        SceneShader shader = SceneShader.of(look.isLit, picture != 0, look.isTransparent, look.isSoft, inlay != 0);
        shader.setLight(content.light);
        // Copying the struct copies the pointer to its maps, so the lines below write into the
        // shared material. Both textures and the colour must be set for each item, or it would
        // show those of the one before.
        Raylib_cs.Material drawn = material;
        drawn.Shader = shader.program;
        drawn.Maps[0].Texture.Id = picture != 0 ? picture : white;
        drawn.Maps[1].Texture.Id = inlay;
        drawn.Maps[0].Color = SceneShader.bytes((picture == 0 ? look.unpainted : null) ?? look.color);
        // the world is left-handed, so its outer sides are what OpenGL takes for the inner ones; a mirrored thing turns them again
        Rlgl.SetCullFace(item.world.GetDeterminant() < 0 ? CULL_BACK : CULL_FRONT);
        foreach (Raylib_cs.Mesh piece in item.mesh.upload())
        {
            Raylib.DrawMesh(piece, drawn, Matrix4x4.Transpose(item.world));
        }
    }
}
