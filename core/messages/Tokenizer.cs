using System.Globalization;

namespace core;

/// <summary>Reads the fields of one content from front to back. A ":" ends a field only outside all brackets.</summary>
public sealed class Tokenizer(string str, int start, int end)
{
    private int pos = start;
    private int openBraces;

    public Tokenizer(string str) : this(str, 0, str.Length) { }

    public bool hasNext() => pos < end;

    /// <summary>The next field; past the last one the empty text.</summary>
    public string next() => nextSlice().ToString();

    internal Slice nextSlice()
    {
        if (pos >= end)
        {
            return new Slice(str, end, end);
        }
        int from = pos;
        int at = from;
        for (; at < end; at++)
        {
            char character = str[at];
            if (character == ':' && openBraces == 0)
            {
                break;
            }
            openBraces += character switch { '[' => 1, ']' => -1, _ => 0 };
        }
        pos = at + 1;
        return new Slice(str, from, at);
    }
}

/// <summary>A piece of a text that is read without being copied.</summary>
public readonly record struct Slice(string text, int start, int end)
{
    public bool isEmpty => start >= end;
    public ReadOnlySpan<char> span => text.AsSpan(start, end - start);

    public override string ToString() => isEmpty ? "" : text[start..end];

    internal T number<T>() where T : ISpanParsable<T> =>
        T.TryParse(span, CultureInfo.InvariantCulture, out T? value)
            ? value
            : throw new FormatException($"'{shortened()}' is no number");

    /// <summary>Cuts at every occurrence of the delimiter, brackets or not, and keeps empty pieces.</summary>
    internal List<R> split<R>(char delimiter, Func<Slice, R> read)
    {
        var pieces = new List<R>();
        for (int from = start; !isEmpty && from <= end;)
        {
            int length = text.AsSpan(from, end - from).IndexOf(delimiter);
            int to = length < 0 ? end : from + length;
            pieces.Add(read(new Slice(text, from, to)));
            from = to + 1;
        }
        return pieces;
    }

    internal string shortened() => end - start > 40 ? text.Substring(start, 40) + "..." : ToString();
}
