/// <summary>
/// What a benchmark may take at most: milliseconds on the machine where <see cref="Reference.MILLISECONDS"/> was measured,
/// on any other as many times the reference work; and bytes allocated.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class BudgetAttribute(double milliseconds, long bytes = long.MaxValue) : Attribute
{
    public double milliseconds { get; } = milliseconds;
    public long bytes { get; } = bytes;
}
