namespace zorvane;

/// <summary>One attempt at a grid: which places were taken, in their order. The first card is never given back.</summary>
public class ZorvaneState
{
    private readonly List<int> playOrder = [];

    public ZorvaneState(ZorvaneTable table)
    {
        this.table = table;
        playFirst(table.firstCardPlace);
    }

    public ZorvaneTable table { get; }
    public ulong taken { get; private set; }
    public IReadOnlyList<int> order => playOrder;

    public bool valid(int place) => ZorvaneTable.has(table.valid(taken, lastPlayedPlace()), place);

    public bool play(int place)
    {
        bool isValid = valid(place);
        if (isValid)
        {
            playFirst(place);
        }
        return isValid;
    }

    public bool canUndo() => playOrder.Count > 1;

    /// <summary>Gives the place that is now the last, or -1 when nothing can be given back.</summary>
    public int undo()
    {
        if (!canUndo())
        {
            return -1;
        }
        taken &= ~(1UL << lastPlayedPlace());
        playOrder.RemoveAt(playOrder.Count - 1);
        return lastPlayedPlace();
    }

    public bool isSolved() => taken == table.filled;
    public int lastPlayedPlace() => playOrder[^1];

    private void playFirst(int place)
    {
        taken |= 1UL << place;
        playOrder.Add(place);
    }
}
