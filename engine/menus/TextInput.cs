namespace engine;

/// <summary>A line the player types, with caret, selection, clipboard and input method.</summary>
public sealed class TextInput : Component
{
    public readonly Signal<string> changed = new();
    public readonly Signal<string> submitted = new();

    public string text { get; set; } = "";
    public string placeholder { get; set; } = "";

    /// <summary>Asked for every typed or pasted character; null takes all.</summary>
    public Func<char, bool>? accepts { get; set; }

    /// <summary>0 means no limit.</summary>
    public int characterLimit { get; set; }

    public bool isFocused { get; internal set; }
}
