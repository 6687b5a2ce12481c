namespace engine;

/// <summary>Makes its object clickable. Any object may carry one: a label, a card, a whole panel.</summary>
public sealed class Button : Component
{
    public readonly Signal clicked = new();

    /// <summary>A button that can't be pressed stays visible and looks so.</summary>
    public bool interactable { get; set; } = true;

    /// <summary>A face of the theme, such as "green" or "icon_blue"; null when something else shows the button.</summary>
    public string? style { get; set; }

    /// <summary>Escape presses it, as the way out of its menu.</summary>
    public bool answersEscape { get; set; }
}
