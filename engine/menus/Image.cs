namespace engine;

public enum FillKind { WHOLE, HORIZONTAL, VERTICAL, RADIAL }

/// <summary>A picture, a stretchable frame of the theme, or what a camera sees.</summary>
public sealed class Image : Component
{
    public Texture? sprite { get; set; }

    /// <summary>
    /// A frame or shape of the theme, drawn to the area's size; used when there is no sprite. A frame takes presses, so
    /// that nothing behind it reacts.
    /// </summary>
    public string? frame { get; set; }

    public Color color { get; set; } = Color.WHITE;
    public FillKind fillKind { get; set; }

    /// <summary>The shown share, from 0 to 1.</summary>
    public float fillAmount { get; set; } = 1;

    /// <summary>Replaces sprite and colour when set; its main texture is shown.</summary>
    public Material? material { get; set; }

    /// <summary>False for a frame that only explains what lies behind it.</summary>
    public bool takesPresses { get; set; } = true;

    /// <summary>A frame is a thing one can touch; a picture or a sign only lies on one.</summary>
    internal bool isSolid =>
        takesPresses && color.a > 0 && material == null && (sprite?.name ?? frame) is { } name && Theme.current.frame(name) != null;
}
