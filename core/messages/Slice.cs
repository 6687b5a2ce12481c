using System.Globalization;
using System.Numerics;

namespace core;

/// <summary>A piece of a text that is read without being copied.</summary>
public readonly record struct Slice(string text, int start, int end)
{
    private const int LONGEST_SHOWN = 40;

    public bool isEmpty => start >= end;
    public ReadOnlySpan<char> span => text.AsSpan(start, end - start);

    public override string ToString() => isEmpty ? "" : text[start..end];

    /// <summary>Always with a decimal point and without grouping, whatever the machine's language.</summary>
    internal T number<T>() where T : INumberBase<T> =>
        T.TryParse(span, styleOf<T>(), CultureInfo.InvariantCulture, out T? value)
            ? value
            : throw new FormatException($"'{shortened()}' is no number");

    /// <summary>Cuts at every occurrence of the delimiter, brackets or not, and keeps empty pieces; nothing gives no piece.</summary>
    internal List<R> split<R>(char delimiter, Func<Slice, R> read)
    {
        List<R> list = [];
        split(delimiter, list, read, static (piece, read) => read(piece));
        return list;
    }

    internal void split<R, S>(char delimiter, List<R> into, S state, Func<Slice, S, R> read)
    {
        for (int from = start; from <= end && !isEmpty;)
        {
            int length = text.AsSpan(from, end - from).IndexOf(delimiter);
            int to = length < 0 ? end : from + length;
            into.Add(read(new Slice(text, from, to), state));
            from = to + 1;
        }
    }

    internal string shortened() => end - start > LONGEST_SHOWN ? text.Substring(start, LONGEST_SHOWN) + "..." : ToString();

    private static NumberStyles styleOf<T>() =>
        typeof(T) == typeof(float) || typeof(T) == typeof(double) ? NumberStyles.Float : NumberStyles.AllowLeadingSign;
}
