using System.Collections.Concurrent;
using System.Numerics;
using core;
using zorvane;

namespace client;

/// <summary>A table with its grid. Taken cards lie in the stock's box, all others in the middle.</summary>
public class ZorvaneClientModel : ClientModel
{
    private static readonly CardSet deck = CardSet.of(ZorvaneCard.loadCards);

    // both replaced as a whole, since the main thread reads them
    private volatile Grid? grid;

    /// <summary>A set of places.</summary>
    private ulong takenPlaces;

    public ZorvaneClientModel(int serverId, int gameId, string gameType) : base(serverId, gameId, gameType)
    {
        addCardBox(new ClientCardBox(CardBox.BOTTOM_CARDS, []));
        // nobody has cards in his hand
        addCardBox(new ClientCardBox(CardBox.PLAYER_CARDS + 0, []));
    }

    /// <summary>Null until the first grid is known.</summary>
    public ZorvaneTableModel? table => grid?.table;

    /// <summary>The own card counts as soon as it is shown.</summary>
    private int last => speculatedMoves.get() is { isShown: true } own ? findCardPlace(own.card) : (status as ZorvaneStatus)?.lastPlayedPlace ?? -1;

    /// <summary>Cards that were tapped before the one before was answered, by their moves. The server alone knows whether they fit.</summary>
    public ConcurrentDictionary<int, bool> takenAhead { get; } = new();

    /// <summary>What the grid shows is behind what the player has done.</summary>
    public bool isBehind => speculatedMoves.hasMove() || !takenAhead.IsEmpty;

    public int totalPlaces => table?.cards.Count ?? 0;

    /// <summary>The letter of the colour that the next card may have.</summary>
    public string activeColor => table?.cards.ElementAtOrDefault(last < 0 ? table.firstCardPlace : last)?[1..2] ?? "R";

    /// <summary>Only the clock of the level or the opponent's pace presses.</summary>
    public override bool isTimeoutActive() => false;

    /// <summary>The board with its first place open; the cards are still to come.</summary>
    public void announce(ZorvaneTableModel next) => (grid, takenPlaces) = (new Grid(next, new ZorvaneTable(next, deck)), 1UL << next.firstCardPlace);

    public void setUpTable(ZorvaneTableModel next)
    {
        (grid, takenPlaces) = (new Grid(next, new ZorvaneTable(next, deck)), 0);
        takenAhead.Clear();
        foreach (string card in next.cards.Where(card => card != ZorvaneCard.EMPTY))
        {
            dealCards().removeOrFirst(card);
            bottomCards().add(card);
        }
    }

    public void removeCardOnPlace(int place)
    {
        require(!taken(place), $"place {place} is not on table");
        takenPlaces |= 1UL << place;
        bottomCards().remove(cardOnPlace(place));
        dealCards().add(cardOnPlace(place));
    }

    public void addCardOnPlace(int place)
    {
        require(taken(place), $"place {place} already on table");
        takenPlaces &= ~(1UL << place);
        dealCards().removeOrFirst(cardOnPlace(place));
        bottomCards().add(cardOnPlace(place));
    }

    public string cardOnPlace(int place) => table!.cards[place];

    /// <summary>-1 when it isn't part of the grid.</summary>
    public int findCardPlace(string card) => table?.cards.IndexOf(card) ?? -1;

    public bool taken(int place) => ZorvaneTable.has(takenPlaces, place);

    /// <summary>It has a card, which is taken or lies beside a taken one.</summary>
    public bool reachable(int place) => grid is { places: var all } && ZorvaneTable.has(all.filled & (takenPlaces | all.besides(takenPlaces)), place);

    public bool canBeTaken(int place) => grid is { } all && ZorvaneTable.has(valid(all), place);

    /// <summary>The cards that can be taken now.</summary>
    public List<string> validCards()
    {
        if (grid is not { } all)
        {
            return [];
        }
        ulong open = valid(all);
        return [.. all.table.cards.Where((_, place) => ZorvaneTable.has(open, place))];
    }

    /// <summary>The first card was never the player's.</summary>
    public bool canUndo => BitOperations.PopCount(takenPlaces) > 1;

    /// <summary>Cards are left, but none can be taken.</summary>
    public bool isStuck => bottomCards().size() > 0 && validCards().Count == 0;

    /// <summary>The last card may still be one of the grid before.</summary>
    private ulong valid(Grid all) => last is >= 0 and var from && from < all.table.cards.Count ? all.places.valid(takenPlaces, from) : 0;

    private static void require(bool holds, string otherwise)
    {
        if (!holds)
        {
            throw new InvalidOperationException(otherwise);
        }
    }

    private record Grid(ZorvaneTableModel table, ZorvaneTable places);
}
