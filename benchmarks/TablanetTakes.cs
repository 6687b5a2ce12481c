using BenchmarkDotNet.Attributes;
using core;
using tablanet;

/// <summary>A table that nobody has taken from for long: listing all its takes would need minutes and all memory.</summary>
public class TablanetTakes : Reference
{
    private const int OPEN_CARDS = 28;
    private const int HAND = 6;

    private readonly List<Card> open;
    private readonly List<Card> hand;
    private readonly List<Card> thirteens;
    private readonly Card king;

    public TablanetTakes()
    {
        CardSet deck = CardSet.of(TablanetModelUtil.loadCards);
        king = deck.deserializeCard("H14")!;
        open = [.. deck.cards().Where(card => card.suit != king.suit).OrderBy(card => card.number).Take(OPEN_CARDS)];
        hand = [.. deck.cards().Where(card => card.suit == king.suit).TakeLast(HAND)];
        thirteens = [.. open.Skip(1)];
    }

    [Benchmark]
    [Budget(milliseconds: 1)]
    public bool checkTake() => TablanetGameUtil.isTakingLegal(king, open);

    /// <summary>Wrong, but by little: every way to split it must fail.</summary>
    [Benchmark]
    [Budget(milliseconds: 1)]
    public bool checkWrongTake() => TablanetGameUtil.isTakingLegal(king, thirteens);

    [Benchmark]
    [Budget(milliseconds: 20)]
    public PlayerMove choose() => ComputerMoves.computerPlayMove(0, hand, open, skill: 1);
}
