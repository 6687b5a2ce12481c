namespace art;

/// <summary>Hair, glasses, hats: what lies behind the head, on the skin below eyes and mouth, and in front of everything.</summary>
internal sealed record Wear(Layer[]? behind = null, Layer[]? onSkin = null, Layer[]? inFront = null);
