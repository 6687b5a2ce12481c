using System.Numerics;
using SkiaSharp;

namespace engine;

/// <summary>A flat picture that one object paints for itself, read by who looks forward. The old one stays until the new one is ready.</summary>
internal sealed class Sign
{
    private static readonly Mesh SQUARE = new("engine/sign", () => new MeshData(
        [new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0), new(-0.5f, -0.5f, 0)],
        [.. Enumerable.Repeat(-Vector3.UnitZ, 4)], [.. Enumerable.Repeat(Color.WHITE, 4)],
        [new(0, 0), new(1, 0), new(1, 1), new(0, 1)], [0, 1, 2, 0, 2, 3]));

    private readonly Material material = new() { isLit = false, isTransparent = true, isSoft = true };
    private Texture? next;

    public bool isPainted => next is null or { picture: not 0 };

    public void paint(string name, Func<SKBitmap> painter)
    {
        next?.release();
        next = new Texture(name, painter);
    }

    /// <param name="unitsPerPixel">How large the picture stands there.</param>
    public void addTo(SceneContent content, in Matrix4x4 place, float unitsPerPixel)
    {
        if (next is { picture: not 0 })
        {
            material.mainTexture?.release();
            (material.mainTexture, next) = (next, null);
        }
        if (material.mainTexture is { } shown)
        {
            content.add(SQUARE, material, Matrix4x4.CreateScale(shown.width * unitsPerPixel, shown.height * unitsPerPixel, 1) * place);
        }
    }

    public void release()
    {
        next?.release();
        material.mainTexture?.release();
        (next, material.mainTexture) = (null, null);
    }
}
