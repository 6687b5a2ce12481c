/*
 * Builds, keeps and feeds the shader programs for the surfaces of the scene. Two GLSL sources are
 * shared by all kinds, and a set of switches put in front of them decides which steps are compiled
 * in. A drawer asks for the kind that fits an item, hands it the current light, and then draws
 * with its program. Each kind remembers the light it was last given, so unchanged light isn't sent
 * again. Compiling and setting values need the thread that owns the open window.
 */
using System.Numerics;
using Raylib_cs;

namespace engine;

/// <summary>Light and air at the place of a camera.</summary>
internal readonly record struct SceneLight(
    Vector3 eye, Vector3 toSun, Color sun, Color fromAbove, Color fromBelow, Color haze, float hazeStart, float hazeDensity);

/// <summary>
/// The program that colours one kind of surface. Light is worked out at the corners and only multiplied between them, which
/// also a computer without a graphics card is quick enough for.
/// </summary>
internal sealed class SceneShader
{
    /// <summary>
    /// Light begins before a side faces the sun: at a dot product of 0, day is 0.3 / 1.3 = 0.23,
    /// and the smooth curve makes about 0.14 of the sun's colour from it. On solid things the alpha
    /// of a corner is its gloss, on see-through ones its opacity. Haze dims the face and takes the
    /// place of the shine: with a start of 10 and a density of 0.1, exp(-1) = 0.37 of the colour is
    /// left at a distance of 20. See-through things get neither.
    /// </summary>
    private const string CORNERS = """
        in vec3 vertexPosition; in vec3 vertexNormal; in vec2 vertexTexCoord; in vec4 vertexColor;
        uniform mat4 mvp, matModel;
        uniform vec3 eye, toSun, sun, fromAbove, fromBelow, haze;
        uniform vec2 hazeReach;
        out vec2 point; out vec4 face; out vec3 shine;

        void main() {
            vec3 place = (matModel * vec4(vertexPosition, 1)).xyz;
            point = vertexTexCoord;
            face = vertexColor;
            shine = vec3(0);
        #ifdef LIT
            vec3 normal = normalize(mat3(matModel) * vertexNormal);
            float day = clamp((dot(normal, toSun) + 0.3) / 1.3, 0, 1);
            face.rgb *= mix(fromBelow, fromAbove, normal.y * 0.5 + 0.5) + sun * day * day * (3 - 2 * day);
        #ifndef SEE_THROUGH
            vec3 toEye = normalize(eye - place);
            float gloss = vertexColor.a;
            float away = 1 - clamp(dot(normal, toEye), 0, 1);
            float rim = away * away * away * (0.35 + 0.35 * normal.y) * 0.28 * min(1, gloss * 6);
            float spot = pow(clamp(dot(normal, normalize(toEye + toSun)), 0, 1), mix(12, 90, gloss)) * gloss * 0.8;
            shine = vec3(0.95, 0.97, 1) * (rim + spot);
        #endif
        #endif
        #ifndef SEE_THROUGH
            float clear = exp(-max(0, length(eye - place) - hazeReach.x) * hazeReach.y);
            face.rgb *= clear;
            shine = mix(haze, shine, clear);
        #endif
            gl_Position = mvp * vec4(vertexPosition, 1);
        }
        """;

    /// <summary>
    /// The inlay lies over the picture and has to be multiplied by its own opacity already; with an
    /// alpha of 0.25 it lets 0.75 of the picture through. See-through colours leave multiplied by
    /// their opacity, as the drawer's blend mode expects. Nearly clear spots are discarded because
    /// they would still write a distance and hide what is behind them. Shine is added last, so the
    /// picture doesn't tint it.
    /// </summary>
    private const string SURFACE = """
        in vec2 point; in vec4 face; in vec3 shine;
        uniform sampler2D texture0, texture1;
        uniform vec4 colDiffuse;
        out vec4 color;

        void main() {
        #ifdef PICTURE
            vec4 picture = texture(texture0, point);
        #else
            vec4 picture = vec4(1);
        #endif
        #ifdef INLAY
            vec4 inlay = texture(texture1, point);
            picture = inlay + picture * (1 - inlay.a);
        #endif
        #ifdef SEE_THROUGH
            color = picture * vec4(face.rgb * colDiffuse.rgb, 1) * face.a * colDiffuse.a;
        #ifndef SOFT
            if (color.a < 0.02) discard;
        #endif
        #else
            color = vec4(picture.rgb * face.rgb * colDiffuse.rgb + shine, 1);
        #endif
        }
        """;

    /// <summary>
    /// Keyed by the five switches in the order of the parameters of "of". A kind is compiled when
    /// it is first asked for, so that one call takes longer.
    /// </summary>
    private static readonly Dictionary<(bool, bool, bool, bool, bool), SceneShader> KINDS = [];

    /// <summary>
    /// Null until the first call of setLight, which therefore sends the values in any case.
    /// </summary>
    private SceneLight? light;

    /// <summary>
    /// GLSL wants the version before everything else but comments and blanks, so it stands ahead of
    /// the switches and the shared sources carry none.
    /// </summary>
    private SceneShader(string switches) =>
        program = Raylib.LoadShaderFromMemory($"#version 330\n{switches}{CORNERS}", $"#version 330\n{switches}{SURFACE}");

    public Shader program { get; }

    /// <param name="isSoft">Hides nothing behind it, so nothing of it has to be left out, which makes it quicker.</param>
    public static SceneShader of(bool isLit, bool hasPicture, bool isSeeThrough, bool isSoft, bool hasInlay)
    {
        if (!KINDS.TryGetValue((isLit, hasPicture, isSeeThrough, isSoft, hasInlay), out SceneShader? shader))
        {
            KINDS[(isLit, hasPicture, isSeeThrough, isSoft, hasInlay)] = shader = new SceneShader((isLit ? "#define LIT\n" : "")
                + (hasPicture ? "#define PICTURE\n" : "") + (isSeeThrough ? "#define SEE_THROUGH\n" : "") + (isSoft ? "#define SOFT\n" : "")
                + (hasInlay ? "#define INLAY\n" : ""));
        }
        return shader;
    }

    /// <summary>
    /// Values stay in a program until they are set again, so comparing with the last light is
    /// enough. The comparison covers all fields of the record; a new field also has to be sent
    /// below.
    /// </summary>
    public void setLight(in SceneLight now)
    {
        if (light == now)
        {
            return;
        }
        light = now;
        set("eye", now.eye);
        set("toSun", now.toSun);
        set("sun", vector(now.sun));
        set("fromAbove", vector(now.fromAbove));
        set("fromBelow", vector(now.fromBelow));
        set("haze", vector(now.haze));
        Raylib.SetShaderValue(
            program, Raylib.GetShaderLocation(program, "hazeReach"), new Vector2(now.hazeStart, now.hazeDensity), ShaderUniformDataType.Vec2);
    }

    public static Raylib_cs.Color bytes(Color color) => new(part(color.r), part(color.g), part(color.b), part(color.a));

    /// <summary>
    /// A kind without a step may lack its uniform, as "sun" without LIT. The location is then -1,
    /// which OpenGL ignores.
    /// </summary>
    private void set(string name, Vector3 value) =>
        Raylib.SetShaderValue(program, Raylib.GetShaderLocation(program, name), value, ShaderUniformDataType.Vec3);

    /// <summary>
    /// Drops the alpha and doesn't clamp, so light may be brighter than 1.
    /// </summary>
    private static Vector3 vector(Color color) => new(color.r, color.g, color.b);

    /// <summary>
    /// Clamped first, so that the cast can't overflow; the half rounds to the nearest: 0.5 gives
    /// 128, and 1 gives 255.5, cut to 255.
    /// </summary>
    private static byte part(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
}
