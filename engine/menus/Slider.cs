using System.Numerics;

namespace engine;

/// <summary>
/// A value between two ends, the lower one where reading begins. Only the player's own change is announced.
/// </summary>
public sealed class Slider : Component
{
    public readonly Signal<float> changed = new();

    public float minimum { get; set; }
    public float maximum { get; set; } = 1;
    public float value { get; set; }

    internal float share
    {
        get
        {
            float range = maximum - minimum;
            return range == 0 ? 0 : Math.Clamp((value - minimum) / range, 0, 1);
        }
    }

    /// <summary>Where the knob stands, as a share of its way from the left.</summary>
    internal float fromLeft => mirrored(share);

    /// <summary>The knob is as wide as the slider is high, and its middle follows the pointer.</summary>
    internal void drag(float x, Vector2 size) => moveTo(mirrored((x - size.Y / 2) / MathF.Max(1, size.X - size.Y)));

    /// <summary>To the right, or to the left.</summary>
    internal void step(float by)
    {
        if (by != 0)
        {
            moveTo(mirrored(fromLeft + by));
        }
    }

    private static float mirrored(float place) => TextDirection.isRightToLeft ? 1 - place : place;

    private void moveTo(float newShare)
    {
        float wanted = minimum + Math.Clamp(newShare, 0, 1) * (maximum - minimum);
        if (wanted != value)
        {
            value = wanted;
            changed.invoke(value);
        }
    }
}
