using System.Numerics;
using Raylib_cs;

namespace engine;

/// <summary>Works a whole picture over: fills what is drawn to with the answer of a small program for every pixel.</summary>
internal sealed unsafe class PicturePass
{
    private const string CORNERS = """
        #version 330
        in vec3 vertexPosition;
        out vec2 point;

        void main() {
            point = vertexPosition.xy * 0.5 + 0.5;
            gl_Position = vec4(vertexPosition.xy, 0, 1);
        }
        """;

    private readonly BuiltMesh everything = new(new MeshData(
        [new(-1, -1, 0), new(1, -1, 0), new(1, 1, 0), new(-1, 1, 0)],
        [.. Enumerable.Repeat(Vector3.UnitZ, 4)], [.. Enumerable.Repeat(Color.WHITE, 4)], [], [0, 1, 2, 0, 2, 3]));

    private readonly Raylib_cs.Material material = Raylib.LoadMaterialDefault();
    private readonly int settingPlace;

    /// <param name="surface">Reads colours from texture0 and distances from texture1 at "point"; "setting" is free to use.</param>
    public PicturePass(string surface)
    {
        material.Shader = Raylib.LoadShaderFromMemory(CORNERS, surface);
        settingPlace = Raylib.GetShaderLocation(material.Shader, "setting");
    }

    public void run(DrawnPicture picture, Vector2 setting)
    {
        Raylib.SetShaderValue(material.Shader, settingPlace, setting, ShaderUniformDataType.Vec2);
        material.Maps[0].Texture.Id = picture.color;
        material.Maps[1].Texture.Id = picture.depth;
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableDepthTest();
        Raylib.DrawMesh(everything.upload()[0], material, Matrix4x4.Identity);
        Rlgl.DisableDepthTest();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();
    }
}
