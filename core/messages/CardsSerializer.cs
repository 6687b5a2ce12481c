namespace core;

/// <summary>Lists of card texts: joined by ",", or "_b_" and their number when they are hidden.</summary>
public static class CardsSerializer
{
    public const string BLANK = "b";

    /// <summary>Far above any deck; a number from outside must not fill the memory.</summary>
    public const int MAX_CARDS = 1000;

    private const string HIDDEN = "_b_";

    public static string serializeListOfCards(List<string> cards) => TextBuffer.write(cards, write);

    public static List<string> deserializeListOfCards(string text) => read(new Slice(text, 0, text.Length));

    internal static void write(TextBuffer output, List<string> cards)
    {
        if (cards is [BLANK, ..])
        {
            output.append(HIDDEN);
            output.append(cards.Count);
            return;
        }
        for (int i = 0; i < cards.Count; i++)
        {
            if (i > 0)
            {
                output.append(',');
            }
            output.append(cards[i]);
        }
    }

    internal static List<string> read(Slice field)
    {
        if (!field.span.StartsWith("_b"))
        {
            return field.split(',', piece => piece.ToString());
        }
        int count = new Slice(field.text, Math.Min(field.start + HIDDEN.Length, field.end), field.end).number<int>();
        return count is >= 0 and <= MAX_CARDS
            ? [.. Enumerable.Repeat(BLANK, count)]
            : throw new FormatException($"no deck has {count} cards");
    }
}
