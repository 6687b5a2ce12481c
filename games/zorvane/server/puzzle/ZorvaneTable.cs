using System.Numerics;
using core;

namespace zorvane;

/// <summary>A grid that can be played. Sets of places are written as bits, so a grid has at most 64.</summary>
public class ZorvaneTable
{
    public const int MOST_PLACES = 64;

    private readonly int width;
    private readonly ulong notFirstColumn;
    private readonly ulong notLastColumn;

    /// <summary>For each place those whose cards may follow its card or come before it.</summary>
    private readonly ulong[] partners;

    /// <exception cref="FormatException">Says why the grid can't be played.</exception>
    public ZorvaneTable(ZorvaneTableModel model, CardSet cardSet)
    {
        width = model.width;
        long size = (long)model.width * model.height;
        require(model.width > 0 && model.height > 0 && size <= MOST_PLACES, $"a grid of {model.width} x {model.height}");
        require(model.cards.Count == size, $"{model.cards.Count} cards for {size} places");
        cards = [.. model.cards.Select(text => text == ZorvaneCard.EMPTY
            ? ZorvaneCard.emptyPlace()
            : (ZorvaneCard?)cardSet.deserializeCard(text) ?? throw new FormatException($"'{text}' is no card"))];
        filled = setOf(place => !cards[place].isEmpty);
        notFirstColumn = setOf(place => place % width != 0);
        notLastColumn = setOf(place => place % width != width - 1);
        firstCardPlace = model.firstCardPlace;
        require(has(filled, firstCardPlace), $"no first card on place {firstCardPlace}");
        require(cards.Where(card => !card.isEmpty).Distinct().Count() == BitOperations.PopCount(filled), "a card that is there twice");
        ulong reached = 1UL << firstCardPlace;
        for (ulong before = 0; before != reached;)
        {
            (before, reached) = (reached, reached | (besides(reached) & filled));
        }
        require(reached == filled, "cards that don't hang together");
        partners = [.. cards.Select((card, place) => setOf(other => other != place && !card.isEmpty && !cards[other].isEmpty && card.matches(cards[other])))];
    }

    public ZorvaneCard[] cards { get; }
    public int firstCardPlace { get; }

    /// <summary>The places with a card.</summary>
    public ulong filled { get; }

    public static bool has(ulong set, int place) => place is >= 0 and < MOST_PLACES && (set >> place & 1) == 1;

    /// <summary>Where the next card may be taken: beside a taken place, and in colour or number like the last card.</summary>
    public ulong valid(ulong taken, int last) => besides(taken) & ~taken & partners[last];

    public ulong partnersOf(int place) => partners[place];

    /// <summary>All places beside these, whether a card lies there or not.</summary>
    public ulong besides(ulong taken) =>
        (taken << 1 & notFirstColumn) | (taken >> 1 & notLastColumn) | taken << width | taken >> width;

    private ulong setOf(Func<int, bool> isIn)
    {
        ulong set = 0;
        for (int place = 0; place < cards.Length; place++)
        {
            set |= isIn(place) ? 1UL << place : 0;
        }
        return set;
    }

    private static void require(bool holds, string otherwise)
    {
        if (!holds)
        {
            throw new FormatException("a grid can't be played: " + otherwise);
        }
    }
}
