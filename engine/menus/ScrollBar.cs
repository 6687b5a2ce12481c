using System.Numerics;

namespace engine;

/// <summary>Shows and moves the position of a scroll view that stands elsewhere. Hidden while everything can be seen.</summary>
public sealed class ScrollBar : Component
{
    public ScrollView? view { get; set; }

    /// <summary>Never so low that it can't be caught.</summary>
    internal float knobHeight(Vector2 size) => MathF.Min(size.Y, MathF.Max(size.X * 2, size.Y * (view?.shownShare ?? 1)));

    /// <param name="y">From the upper end of the bar.</param>
    internal void drag(float y, Vector2 size)
    {
        float knob = knobHeight(size);
        if (view != null && size.Y > knob)
        {
            view.verticalPosition = 1 - (y - knob / 2) / (size.Y - knob);
        }
    }
}
