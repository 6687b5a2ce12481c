/*
 * Builds the text of a record in one character array per thread, which is used again from call to
 * call. write lends the spare buffer to a writer, whose appends put characters at length and move
 * it on, and then copies that part into a string. The writer must not keep the buffer, since the
 * next write starts over in the same array.
 */
using System.Globalization;

namespace core;

/// <summary>A growing text that a whole record is written into, field after field.</summary>
public sealed class TextBuffer
{
    private const int LARGEST_KEPT = 1 << 18;

    [ThreadStatic]
    private static TextBuffer? spare;

    private char[] characters = new char[1024];
    private int length;

    /// <summary>Runs the writer on this thread's buffer and gives the text.</summary>
    public static string write<T>(T state, Action<TextBuffer, T> writer)
    {
        TextBuffer buffer = spare ?? new TextBuffer();
        // Taken away while the writer runs, so that a write nested in it gets another buffer and
        // does not overwrite this one. If the writer throws, none is kept and the next call makes
        // a new one.
        spare = null;
        buffer.length = 0;
        writer(buffer, state);
        string text = new(buffer.characters, 0, buffer.length);
        spare = buffer.characters.Length <= LARGEST_KEPT ? buffer : null;
        return text;
    }

    public void append(char character)
    {
        makeRoom(1);
        characters[length++] = character;
    }

    public void append(string? text)
    {
        if (text != null)
        {
            makeRoom(text.Length);
            text.CopyTo(0, characters, length, text.Length);
            length += text.Length;
        }
    }

    /// <summary>Always with a decimal point and without grouping, whatever the machine's language.</summary>
    public void append<T>(T number) where T : struct, ISpanFormattable
    {
        int written;
        while (!number.TryFormat(characters.AsSpan(length), out written, default, CultureInfo.InvariantCulture))
        {
            // Asks for one more than is free, which forces growth: with 1020 of 1024 used and
            // seven digits to write, 1025 are needed and the array becomes 2048 long.
            makeRoom(characters.Length - length + 1);
        }
        length += written;
    }

    public void append<R>(ReadOnlySpan<R> items, char delimiter, Action<TextBuffer, R> write)
    {
        for (int i = 0; i < items.Length; i++)
        {
            if (i > 0)
            {
                append(delimiter);
            }
            write(this, items[i]);
        }
    }

    private void makeRoom(int more)
    {
        if (length + more > characters.Length)
        {
            Array.Resize(ref characters, Math.Max(characters.Length * 2, length + more));
        }
    }
}
