namespace core;

/// <summary>Reads the fields of a content from front to back. A ":" ends a field only outside all brackets.</summary>
public sealed class Tokenizer(string str)
{
    /// <summary>How deep records may lie inside each other; more would end the process with a full stack.</summary>
    private const int MAX_NESTING = 32;

    /// <summary>Far above what one table can send; a few characters must not fill the memory.</summary>
    private const int MAX_HIDDEN_CARDS = 10000;

    private int pos;
    private int end = str.Length;
    private int openBraces;
    private int nesting;
    private int hiddenCards;

    public bool hasNext() => pos < end;

    /// <summary>The next field; past the last one an empty one.</summary>
    internal Slice nextSlice()
    {
        if (pos >= end)
        {
            return new Slice(str, end, end);
        }
        int from = pos;
        int at = from;
        while (true)
        {
            ReadOnlySpan<char> rest = str.AsSpan(at, end - at);
            int next = openBraces == 0 ? rest.IndexOfAny(':', '[', ']') : rest.IndexOfAny('[', ']');
            at = next < 0 ? end : at + next;
            if (at == end || str[at] == ':')
            {
                break;
            }
            openBraces += str[at++] == '[' ? 1 : -1;
        }
        pos = at + 1;
        return new Slice(str, from, at);
    }

    /// <summary>Fills the record from the content between two positions, then goes on where it was.</summary>
    internal void readContent(int from, int to, AbstractSerializer serializer, Serializable record)
    {
        if (nesting == MAX_NESTING)
        {
            throw new FormatException($"records lie more than {MAX_NESTING} deep in each other");
        }
        (int, int, int) outer = (pos, end, openBraces);
        (pos, end, openBraces) = (from, to, 0);
        nesting++;
        serializer.deserializeContent(record, this);
        nesting--;
        (pos, end, openBraces) = outer;
    }

    internal int checkedHiddenCards(int count)
    {
        hiddenCards = count is >= 0 and <= MAX_HIDDEN_CARDS ? hiddenCards + count : int.MaxValue;
        return hiddenCards <= MAX_HIDDEN_CARDS ? count : throw new FormatException($"no table has {count} more hidden cards");
    }
}
