namespace engine;

/// <summary>The keys the program listens to; written text comes as <see cref="Keys.typed"/>. Left and right ones are the same.</summary>
[Flags]
public enum Key : uint
{
    NONE = 0,
    LEFT = 1 << 0,
    RIGHT = 1 << 1,
    UP = 1 << 2,
    DOWN = 1 << 3,
    HOME = 1 << 4,
    END = 1 << 5,
    PAGE_UP = 1 << 6,
    PAGE_DOWN = 1 << 7,
    BACKSPACE = 1 << 8,
    DELETE = 1 << 9,
    ENTER = 1 << 10,
    TAB = 1 << 11,
    ESCAPE = 1 << 12,
    SPACE = 1 << 13,
    SHIFT = 1 << 14,

    /// <summary>Control, or Command on a Mac.</summary>
    CONTROL = 1 << 15,
    A = 1 << 16,
    C = 1 << 17,
    V = 1 << 18,
    X = 1 << 19,
}
