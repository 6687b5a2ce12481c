/// <summary>The fixed work that every budget is a multiple of, so that budgets hold on any machine.</summary>
public static class ReferenceWork
{
    private const int NUMBERS = 100000;

    private static readonly int[] numbers = [.. Enumerable.Range(0, NUMBERS).Select(i => (int)(i * 2654435761L % NUMBERS))];

    public static int run()
    {
        int[] copy = [.. numbers];
        Array.Sort(copy);
        return copy[0];
    }
}
