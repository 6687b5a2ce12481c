using System.Numerics;
using SkiaSharp;

namespace engine;

internal enum FrameState { NORMAL, HOVERED, PRESSED, DISABLED }

/// <summary>A shape of the theme that is painted at any size: a few layers from back to front.</summary>
internal sealed class Frame(string name, Color face, Vector2 size, string label, Func<Color, Ink> inkOn, FrameLayer[] layers)
{
    public string name { get; } = name;
    public Color face { get; } = face;

    /// <summary>Its usual size, in units of the theme; zero when it always fills something.</summary>
    public Vector2 size { get; } = size;

    /// <summary>The usual text style of a label on it.</summary>
    public string label { get; } = label;

    public Ink ink { get; } = inkOn(face);

    /// <summary>What shadows and outer lines need around the frame, in units of the theme.</summary>
    public float margin { get; } = layers.Max(layer => layer.margin);

    /// <summary>How much of each end must not be stretched, in units of the theme.</summary>
    public float cap(float height)
    {
        float widest = 0;
        foreach (FrameLayer layer in layers)
        {
            widest = MathF.Max(widest, layer.cap(height));
        }
        return widest;
    }

    /// <summary>Thickness of the brick's side at this height.</summary>
    public float lip(float height) => layers.Max(layer => layer.lip.of(height));

    public Frame inColor(Color newFace, string newName) => new(newName, newFace, size, label, inkOn, layers);

    /// <summary>Paints it at 0, 0; all measures in units of the theme.</summary>
    public void paint(SKCanvas canvas, float width, float height, FrameState state)
    {
        foreach (FrameLayer layer in layers)
        {
            layer.paint(canvas, width, height, face, state);
        }
    }
}
