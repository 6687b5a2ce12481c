namespace engine;

/// <summary>Shows and moves the position of a scroll view that stands elsewhere. Hidden while everything can be seen.</summary>
public sealed class ScrollBar : Component
{
    public ScrollView? view { get; set; }

    /// <summary>A bar as high as it is wide can still be caught.</summary>
    internal float knobHeight(float height, float width) => MathF.Min(height, MathF.Max(width * 2, height * (view?.shownShare ?? 1)));
}
