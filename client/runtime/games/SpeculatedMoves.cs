namespace client;

/// <summary>The one own move that is shown before the server has confirmed it.</summary>
public class SpeculatedMoves
{
    private SpeculatedMove? move;
    private volatile bool expected;

    /// <summary>One is on its way through the table's messages, or shown. A second would be mixed up with it.</summary>
    public bool isExpected => expected;

    public void expect() => expected = true;
    public void add(int moveId, int place, string card) => move = new SpeculatedMove(moveId, place, card);
    public bool check(int moveId) => move?.moveId == moveId;
    public SpeculatedMove? get() => move;
    public bool hasMove() => move != null;

    public void clear()
    {
        move = null;
        expected = false;
    }
}

public record SpeculatedMove(int moveId, int place, string card);
