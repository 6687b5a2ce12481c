using System.Globalization;
using System.Numerics;

namespace core;

/// <summary>A piece of a text that is read without being copied.</summary>
public readonly record struct Slice(string text, int start, int end)
{
    private const int LONGEST_SHOWN = 40;
    private const int MAX_SEATS = 64;

    public bool isEmpty => start >= end;
    public ReadOnlySpan<char> span => text.AsSpan(start, end - start);

    public override string ToString() => isEmpty ? "" : KnownTexts.find(span);

    /// <summary>Always with a decimal point and without grouping, whatever the machine's language.</summary>
    internal T number<T>() where T : INumberBase<T> =>
        T.TryParse(span, styleOf<T>(), CultureInfo.InvariantCulture, out T? value)
            ? value
            : throw new FormatException($"'{shortened()}' is no number");

    internal int seats() => number<int>() is >= 0 and <= MAX_SEATS and var seats
        ? seats
        : throw new FormatException($"no table has {shortened()} seats");

    /// <summary>Cuts at every delimiter, brackets or not, and keeps empty pieces; an empty slice has none.</summary>
    internal List<R> split<R>(char delimiter, Func<Slice, R> read)
    {
        List<R> list = [];
        split(delimiter, list, read, static (piece, read) => read(piece));
        return list;
    }

    internal void split<R, S>(char delimiter, List<R> into, S state, Func<Slice, S, R> read)
    {
        if (isEmpty)
        {
            return;
        }
        into.EnsureCapacity(into.Count + span.Count(delimiter) + 1);
        for (int from = start; from <= end;)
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
