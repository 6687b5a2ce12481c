using System.Numerics;
using Raylib_cs;

namespace engine;

/// <summary>
/// The shadows on a <see cref="ShadowGround"/>: all that stands above it is laid flat along the sun's direction into a small
/// picture, blurred, and spread over the ground. What is high has a wider and weaker shadow. The work is shared out over
/// three frames.
/// </summary>
internal sealed unsafe class SoftShadows
{
    /// <summary>So long a change may take to be seen: it can miss the beginning of the work.</summary>
    public const int FRAMES_BEHIND = STEPS * 2;

    /// <summary>How far a shadow's edge reaches beyond the thing, as a share of the ground's radius.</summary>
    public const float SOFTNESS = 0.12f;

    private const int SIDE = 320;
    private const int STEPS = 3;
    private const int DISC_CORNERS = 64;

    /// <summary>The picture reaches this much beyond the ground, so that nothing is smeared along its border.</summary>
    public const float MARGIN = 1.15f;

    private const string CASTER_CORNERS = """
        #version 330
        in vec3 vertexPosition;
        uniform mat4 matModel;
        uniform vec3 toSun, ground;
        uniform float reach;
        out vec4 dark;

        void main() {
            vec3 place = (matModel * vec4(vertexPosition, 1)).xyz - ground;
            float height = max(0, place.y);
            // red for what is low, green for what is high; a hand of cards before the camera has no shadow at all
            float high = smoothstep(5, 10, height);
            dark = vec4(1 - high, high, 0, 1 - smoothstep(20, 30, height));
            gl_Position = vec4((place.xz - toSun.xz * height / toSun.y) / reach, 0, 1);
        }
        """;

    private const string CASTER_SURFACE = """
        #version 330
        in vec4 dark;
        out vec4 color;
        void main() { color = dark; }
        """;

    /// <summary>Narrow for red, wide for green.</summary>
    private const string BLUR = """
        #version 330
        in vec2 point;
        uniform sampler2D texture0;
        uniform vec2 setting;
        out vec4 color;

        const float LOW[3] = float[3](0.22, 0.10, 0.04);
        const float HIGH[4] = float[4](0.16, 0.12, 0.08, 0.04);

        vec2 blurred() {
            vec2 sum = texture(texture0, point).rg * vec2(0.28, 0.20);
            for (int i = 0; i < 3; i++) {
                vec2 aside = setting * (i + 1) * 1.3;
                sum.r += LOW[i] * (texture(texture0, point + aside).r + texture(texture0, point - aside).r);
            }
            for (int i = 0; i < 4; i++) {
                vec2 aside = setting * (i + 1) * 3.6;
                sum.g += HIGH[i] * (texture(texture0, point + aside).g + texture(texture0, point - aside).g);
            }
            return sum;
        }

        """;

    private const string KEEP = "void main() { color = vec4(blurred(), 0, 1); }";

    private const string TINT = """
        void main() {
            vec2 both = blurred() * vec2(0.58, 0.42);
            float dark = max(both.r, both.g) + min(both.r, both.g) * 0.4;
            color = vec4(vec3(0.02, 0.10, 0.20) * dark, dark);
        }
        """;

    private static readonly Mesh DISC = new("engine/shadow", disc);

    private readonly DrawnPicture flat = new(SIDE, SIDE);
    private readonly DrawnPicture across = new(SIDE, SIDE);
    private readonly DrawnPicture finished = new(SIDE, SIDE);
    private readonly PicturePass blurAcross = new(BLUR + KEEP);
    private readonly PicturePass blurDown = new(BLUR + TINT);
    private readonly Raylib_cs.Material caster = Raylib.LoadMaterialDefault();
    private readonly Material look = new() { isLit = false, isTransparent = true, isSoft = true, mainTexture = new Texture("shadows") };
    private readonly SceneLayer layer = new() { liesOnAll = true };
    private readonly List<SceneItem> casters = [];
    private readonly ChangedArea area = new();
    private PixelBox changed;
    private ShadowGround? shownGround;
    private int step;

    public SoftShadows()
    {
        caster.Shader = Raylib.LoadShaderFromMemory(CASTER_CORNERS, CASTER_SURFACE);
        look.mainTexture.showDrawn(finished);
    }

    /// <summary>Goes on with the shadow picture, and gives what to draw above the still things, below the moving ones.</summary>
    public SceneLayer? update(SceneContent content)
    {
        if (content.ground is not { } ground || DISC.built is not { } mesh)
        {
            return null;
        }
        step = ground == shownGround ? step : 0;
        for (int left = ground == shownGround ? 1 : STEPS; left > 0; left--)
        {
            work(content, ground);
        }
        shownGround = ground;
        Matrix4x4 place = Matrix4x4.CreateScale(ground.radius, 1, ground.radius) * Matrix4x4.CreateTranslation(ground.owner.position);
        layer.clear();
        layer.add(new SceneItem(mesh, look, place, 0));
        return layer;
    }

    private void work(SceneContent content, ShadowGround ground)
    {
        if (step == 0)
        {
            casters.Clear();
            casters.AddRange(content.moving.solid);
            // what only tints has no shadow
            foreach (SceneItem item in content.moving.seeThrough)
            {
                if (!item.material.isSoft)
                {
                    casters.Add(item);
                }
            }
            changed = changedPart(content, ground);
        }
        if (!changed.isEmpty)
        {
            (step == 0 ? flat : step == 1 ? across : finished).begin();
            Raylib.BeginScissorMode(changed.left, changed.top, changed.right - changed.left, changed.bottom - changed.top);
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            if (step == 0)
            {
                lay(content, ground);
            }
            else
            {
                (step == 1 ? blurAcross : blurDown).run(step == 1 ? flat : across, (step == 1 ? Vector2.UnitX : Vector2.UnitY) / SIDE);
            }
            Raylib.EndScissorMode();
            DrawnPicture.end();
        }
        step = (step + 1) % STEPS;
    }

    /// <summary>The part of the shadow picture in which something moved since it was last begun.</summary>
    private PixelBox changedPart(SceneContent content, ShadowGround ground)
    {
        foreach (SceneItem item in casters)
        {
            (Vector3 least, Vector3 most) = content.shadowOn(ground, item);
            area.add(item.look, PixelBox.around(pixelOf(least.X, most.Z), pixelOf(most.X, least.Z)));
        }
        PixelBox moved = area.take();
        return (ground == shownGround ? moved : PixelBox.EVERYTHING).and(new PixelBox(0, 0, SIDE, SIDE));

        // the lowest row is the first one here, and the last one for whoever cuts
        Vector2 pixelOf(float x, float z)
        {
            Vector3 middle = ground.owner.position;
            return (Vector2.One + new Vector2(x - middle.X, middle.Z - z) / (ground.radius * MARGIN)) * SIDE / 2;
        }
    }

    private void lay(SceneContent content, ShadowGround ground)
    {
        set("toSun", content.light.toSun);
        set("ground", ground.owner.position);
        Raylib.SetShaderValue(
            caster.Shader, Raylib.GetShaderLocation(caster.Shader, "reach"), ground.radius * MARGIN, ShaderUniformDataType.Float);
        Rlgl.DisableBackfaceCulling();
        Raylib.BeginBlendMode(BlendMode.Additive);
        casters.ForEach(item => cast(item));
        Raylib.EndBlendMode();
        Rlgl.EnableBackfaceCulling();
    }

    private void cast(in SceneItem item)
    {
        foreach (Raylib_cs.Mesh part in item.mesh.upload())
        {
            Raylib.DrawMesh(part, caster, Matrix4x4.Transpose(item.world));
        }
    }

    private void set(string name, Vector3 value) =>
        Raylib.SetShaderValue(caster.Shader, Raylib.GetShaderLocation(caster.Shader, name), value, ShaderUniformDataType.Vec3);

    private static MeshData disc()
    {
        Vector3[] positions = [.. Enumerable.Range(0, DISC_CORNERS)
            .Select(corner => MathF.Tau * corner / DISC_CORNERS).Select(angle => new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle)))];
        return new MeshData(
            positions, [.. positions.Select(_ => Vector3.UnitY)], [.. positions.Select(_ => Color.WHITE)],
            [.. positions.Select(place => (new Vector2(place.X, place.Z) / MARGIN + Vector2.One) / 2)],
            [.. Enumerable.Range(1, DISC_CORNERS - 2).SelectMany(corner => new[] { 0, corner + 1, corner })]);
    }
}
