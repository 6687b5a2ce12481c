/*
 * Turns card lists into one field and back. Open cards are listed one by one, while hidden ones
 * shrink to a count: three blanks become "_b_3". Reading appends to the given list without
 * clearing it.
 */
using System.Runtime.InteropServices;

namespace core;

/// <summary>Lists of card texts: joined by ",", or "_b_" and their number when they are hidden.</summary>
public static class CardsSerializer
{
    public const string BLANK = "b";

    private const string HIDDEN = "_b_";
    private const string HIDDEN_START = "_b";

    public static string serializeListOfCards(List<string> cards) => TextBuffer.write(cards, write);

    internal static void write(TextBuffer output, List<string> cards) => write(output, CollectionsMarshal.AsSpan(cards));

    internal static void write(TextBuffer output, ReadOnlySpan<string> cards)
    {
        // The first card decides for all: after a leading "b" just the length is written, so
        // hidden and open cards must not be mixed.
        if (cards is [BLANK, ..])
        {
            output.append(HIDDEN);
            output.append(cards.Length);
        }
        else
        {
            output.append(cards, ',', static (output, card) => output.append(card));
        }
    }

    internal static void read(Slice field, List<string> cards, Tokenizer input)
    {
        if (field.span.StartsWith(HIDDEN_START))
        {
            // Skips "_b_" without passing the field's end; a bare "_b" leaves an empty number,
            // which throws a FormatException.
            int from = Math.Min(field.start + HIDDEN.Length, field.end);
            int count = input.checkedHiddenCards(new Slice(field.text, from, field.end).number<int>());
            cards.EnsureCapacity(cards.Count + count);
            for (int i = 0; i < count; i++)
            {
                cards.Add(BLANK);
            }
            return;
        }
        field.split(',', cards, 0, static (card, _) => card.ToString());
    }
}
