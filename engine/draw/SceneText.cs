using System.Numerics;
using SkiaSharp;

namespace engine;

/// <summary>A line of text standing in the scene, its middle at the object. It is read by who looks along the object's forward axis.</summary>
public sealed class SceneText : Component
{
    private const float PAINTED_SIZE = 72;
    private const float EDGE = 5;
    private const float DROP = 2;

    /// <summary>Above and below the line, as a share of its height.</summary>
    private const float MARGIN = 0.3f;
    private const float LIGHT_COLOR = 0.45f;

    private readonly Sign sign = new();
    private (string text, Color color) painted;

    public string text { get; set; } = "";

    /// <summary>Light texts get a dark edge, so that they can be read on everything.</summary>
    public Color color { get; set; } = Color.WHITE;

    /// <summary>Height of a line in units of the object's space.</summary>
    public float size { get; set; } = 1;

    /// <summary>In units of the object's space. A longer text becomes smaller, and wraps within the height of its line.</summary>
    public float longest { get; set; } = float.PositiveInfinity;

    internal void addTo(SceneContent content)
    {
        if (!string.IsNullOrWhiteSpace(text))
        {
            prepare();
            sign.addTo(content, owner.worldMatrix, size / PAINTED_SIZE);
        }
    }

    /// <summary>Has it painted, so that it is there when it is first seen. True when it is there already.</summary>
    internal bool prepare()
    {
        if (painted != (text, color) && !string.IsNullOrWhiteSpace(text))
        {
            painted = (text, color);
            (string line, Color ink) = painted;
            float room = longest / size * PAINTED_SIZE;
            sign.paint(line, () => paint(line, ink, room));
        }
        return sign.isPainted;
    }

    protected internal override void destroyed() => sign.release();

    private static SKBitmap paint(string line, Color ink, float room)
    {
        // in a name, an x is no sign of multiplication
        bool isNumber = !line.Any(char.IsLetter);
        float needed = TextPainter.width(line, PAINTED_SIZE, isNumber);
        int width = (int)MathF.Ceiling(MathF.Min(needed, room) + PAINTED_SIZE * MARGIN * 2);
        int height = (int)(PAINTED_SIZE * (1 + MARGIN * 2));
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        bool isLight = ink.r * 0.3f + ink.g * 0.6f + ink.b * 0.1f > LIGHT_COLOR;
        SKColor edge = isLight ? Theme.current.color("night").toSkia() : default;
        TextPainter.draw(canvas, line, width / 2f, height / 2f, PAINTED_SIZE, ink.toSkia(), isNumber, edge, EDGE, DROP,
            needed > room ? new Vector2(room, height) : null);
        return picture;
    }
}
