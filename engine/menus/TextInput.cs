using System.Globalization;
using System.Numerics;

namespace engine;

/// <summary>A line the player types, with caret, selection, clipboard and input method.</summary>
public sealed class TextInput : Component
{
    public readonly Signal<string> changed = new();
    public readonly Signal<string> submitted = new();

    private const float LINE = 20000;

    /// <summary>Between the field's ends and the text, as a share of the height.</summary>
    internal const float MARGIN = 0.36f;

    private readonly FittedText fitted = new();
    private readonly FittedText fittedPlaceholder = new();
    private TextBlock? block;
    private float lineStart;

    /// <summary>How far the text is moved so that the caret can be seen.</summary>
    private float scrolled;

    private string ownText = "";

    public string text
    {
        get => ownText;
        set
        {
            ownText = value;
            caret = Math.Min(caret, value.Length);
            selectedFrom = Math.Min(selectedFrom, value.Length);
        }
    }

    public string placeholder { get; set; } = "";

    /// <summary>Asked for every typed or pasted character; null takes all.</summary>
    public Func<char, bool>? accepts { get; set; }

    /// <summary>0 means no limit.</summary>
    public int characterLimit { get; set; }

    public bool isFocused { get; internal set; }

    /// <summary>Where typing goes on, and where the selection began; both count characters of the text.</summary>
    internal int caret { get; private set; }
    internal int selectedFrom { get; private set; }

    private (int from, int to) selection => (Math.Min(caret, selectedFrom), Math.Max(caret, selectedFrom));

    /// <summary>The player types here next, in place of the whole text.</summary>
    public void focus()
    {
        MenuInput.focus(owner, byKey: false);
        selectAll();
    }

    internal void selectAll() => (selectedFrom, caret) = (0, text.Length);

    internal void readKeys()
    {
        bool selects = Keys.isDown(Key.SHIFT);
        // what is written is no command: Ctrl was let go before
        bool command = Keys.isDown(Key.CONTROL) && Keys.typed == "";
        // left and right are meant as one sees them
        int right = TextDirection.isRightToLeft && Bidi.isRightToLeft(text) ? -1 : 1;
        if (Keys.pressed(Key.LEFT))
        {
            moveTo(step(caret, -right, command), selects);
        }
        if (Keys.pressed(Key.RIGHT))
        {
            moveTo(step(caret, right, command), selects);
        }
        if (Keys.pressed(Key.HOME))
        {
            moveTo(0, selects);
        }
        if (Keys.pressed(Key.END))
        {
            moveTo(text.Length, selects);
        }
        if (Keys.pressed(Key.BACKSPACE))
        {
            erase(-1, command);
        }
        if (Keys.pressed(Key.DELETE))
        {
            erase(1, command);
        }
        if (command)
        {
            readCommands();
        }
        else if (Keys.typed != "")
        {
            insert(Keys.typed);
        }
        if (Keys.pressed(Key.ENTER))
        {
            submitted.invoke(text);
        }
    }

    internal void insert(string addition)
    {
        (int from, int to) = selection;
        var taken = new System.Text.StringBuilder();
        int room = characterLimit == 0 ? int.MaxValue : characterLimit - (text.Length - (to - from));
        foreach (char character in addition)
        {
            if (taken.Length < room && !char.IsControl(character) && accepts?.Invoke(character) != false)
            {
                taken.Append(character);
            }
        }
        if (taken.Length > 0 && char.IsHighSurrogate(taken[^1]))
        {
            taken.Length--;
        }
        if (taken.Length > 0)
        {
            replace(from, to, taken.ToString());
        }
    }

    /// <param name="x">Canvas units from the left edge.</param>
    internal void press(float x, bool selects)
    {
        int nearest = 0;
        float distance = float.PositiveInfinity;
        for (int index = 0; ; index = step(index, 1, false))
        {
            float away = MathF.Abs(caretX(index) - x);
            (nearest, distance) = away < distance ? (index, away) : (nearest, distance);
            if (index == text.Length)
            {
                break;
            }
        }
        moveTo(nearest, selects);
    }

    /// <summary>Lays the text out on one line and moves it so that the caret can be seen.</summary>
    /// <param name="offset">Canvas units from the area's left edge to the text's box.</param>
    internal TextBlock layOut(Vector2 size, out float offset)
    {
        // a line is longer than any field; where it begins depends on the reading direction
        block = fitted.get(text, Theme.current.text("input"), new Vector2(LINE, size.Y));
        float room = size.X - size.Y * 2 * MARGIN;
        lineStart = size.Y * MARGIN + (TextDirection.isRightToLeft ? room - LINE : 0);
        float at = caretX(caret) - size.Y * MARGIN;
        scrolled += at < 0 ? -at : at > room ? room - at : 0;
        if (block.width <= room)
        {
            scrolled = 0;
        }
        offset = lineStart + scrolled;
        return block;
    }

    internal TextBlock layOutPlaceholder(Vector2 size) => fittedPlaceholder.get(placeholder, Theme.current.text("input"), size);

    /// <summary>Canvas units from the area's left edge, as the text was last laid out.</summary>
    internal float caretX(int index) =>
        lineStart + scrolled + (block?.caretAt(index) ?? (TextDirection.isRightToLeft ? LINE : 0));

    private void readCommands()
    {
        (int from, int to) = selection;
        if (Keys.pressed(Key.A))
        {
            selectAll();
        }
        if (to > from && (Keys.pressed(Key.C) || Keys.pressed(Key.X)))
        {
            Clipboard.text = text[from..to];
        }
        if (to > from && Keys.pressed(Key.X))
        {
            replace(from, to, "");
        }
        if (Keys.pressed(Key.V))
        {
            insert(Clipboard.text);
        }
    }

    private void erase(int direction, bool wholeWord)
    {
        (int from, int to) = selection;
        if (from == to)
        {
            int other = step(caret, direction, wholeWord);
            (from, to) = (Math.Min(caret, other), Math.Max(caret, other));
        }
        replace(from, to, "");
    }

    private void replace(int from, int to, string by)
    {
        if (from == to && by == "")
        {
            return;
        }
        ownText = text[..from] + by + text[to..];
        caret = selectedFrom = from + by.Length;
        changed.invoke(text);
    }

    private void moveTo(int index, bool selects)
    {
        caret = Math.Clamp(index, 0, text.Length);
        selectedFrom = selects ? selectedFrom : caret;
    }

    /// <summary>The next place for the caret; letters of several characters are never cut apart.</summary>
    private int step(int at, int direction, bool wholeWord)
    {
        do
        {
            if (direction > 0)
            {
                at += at < text.Length ? StringInfo.GetNextTextElementLength(text, at) : 0;
            }
            else
            {
                int before = 0;
                for (int next = 0; next < at; next += StringInfo.GetNextTextElementLength(text, next))
                {
                    before = next;
                }
                at = before;
            }
        }
        while (wholeWord && at > 0 && at < text.Length && !(char.IsWhiteSpace(text[at - 1]) && !char.IsWhiteSpace(text[at])));
        return at;
    }
}
