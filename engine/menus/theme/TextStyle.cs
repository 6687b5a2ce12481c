namespace engine;

/// <summary>How a label's text looks, in units of the theme. Its colours come from the frame it stands on.</summary>
/// <param name="isSoft">Nearer to the ground's colour, for what is less important.</param>
/// <param name="wraps">Long texts: lines are broken before letters shrink.</param>
/// <param name="mostOfHeight">The text is no larger than this share of its box, so small buttons have small texts.</param>
/// <param name="widest">Longer lines wrap where the area follows the text.</param>
internal sealed record TextStyle(
    string name, float size, TextAlign align, bool numerals, bool isSoft, bool wraps, float mostOfHeight, float widest);

/// <summary>What labels on a frame are drawn with; edge and drop in units of the theme.</summary>
internal readonly record struct Ink(Color ground, Color text, Color edge, float edgeWidth, float drop)
{
    public const float EDGE = 2;
    private const float SOFT_SHARE = 0.26f;

    public Color soft => Color.mix(text, ground.withOpacity(1), SOFT_SHARE);

    /// <summary>The dark line round white signs on a coloured face.</summary>
    public static Color edgeOf(Color face, Color darkest) =>
        Color.mix(new Color(face.r * 0.55f, face.g * 0.55f, face.b * 0.55f), darkest, 0.2f);
}
