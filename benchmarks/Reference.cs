using BenchmarkDotNet.Attributes;

/// <summary>
/// The work every benchmark is measured against, so that a result means the same on a slow and on a fast machine.
/// A benchmark class derives from this one; its methods carry a <see cref="BudgetAttribute"/>.
/// </summary>
[MemoryDiagnoser]
public abstract class Reference
{
    /// <summary>What sorting took where the budgets were written down.</summary>
    public const double MILLISECONDS = 7;

    private const int NUMBERS = 100_000;

    private readonly int[] shuffled = new int[NUMBERS];
    private readonly int[] sorted = new int[NUMBERS];

    protected Reference()
    {
        var random = new Random(1);
        for (int i = 0; i < NUMBERS; i++)
        {
            shuffled[i] = random.Next();
        }
    }

    [Benchmark(Baseline = true)]
    public int sortNumbers()
    {
        shuffled.CopyTo(sorted, 0);
        Array.Sort(sorted);
        return sorted[0];
    }
}
