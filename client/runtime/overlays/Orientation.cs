namespace client;

/// <summary>The window's format; the ratio is width by height.</summary>
public record Orientation(bool isPortrait, float ratio);
