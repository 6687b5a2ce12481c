namespace engine;

/// <summary>How a surface looks. An object that changes its look has a material of its own: <see cref="copy"/>.</summary>
public sealed class Material
{
    private Texture? lastTexture;

    public string name { get; set; } = "";
    public Texture? mainTexture { get; set; }

    /// <summary>Covers a part of the texture, such as its border, whatever picture that is. For solid things.</summary>
    public Texture? inlay { get; init; }

    /// <summary>The texture to draw with: the one before, as long as a new one is being painted. Null while there is none yet.</summary>
    internal Texture? readyTexture
    {
        get
        {
            if (mainTexture is not { picture: 0 })
            {
                lastTexture = mainTexture;
            }
            return lastTexture;
        }
    }

    /// <summary>All that it shows is there.</summary>
    internal bool isPainted => (readyTexture != null || mainTexture == null) & inlay?.picture != 0;

    /// <summary>The texture that was drawn last.</summary>
    internal Texture? shownTexture => lastTexture;

    /// <summary>Multiplied with the texture and the vertex colours.</summary>
    public Color color { get; set; } = Color.WHITE;

    /// <summary>Shown until the texture's first picture is painted. Without one nothing is seen so long.</summary>
    public Color? unpainted { get; set; }

    /// <summary>Lit by the room's light; cards in the own hand and signs are not.</summary>
    public bool isLit { get; set; } = true;

    /// <summary>Has see-through parts, so it is drawn after everything solid, from back to front.</summary>
    public bool isTransparent { get; set; }

    /// <summary>A see-through thing that only tints what lies behind it, such as a shadow or a glow; it never hides anything.</summary>
    public bool isSoft { get; set; }

    /// <summary>Drawn after all other see-through things, so that none of their shadows falls on it.</summary>
    public bool isLast { get; set; }

    public Material copy() => (Material)MemberwiseClone();
}
