using Xunit;

namespace tests;

/// <summary>Waits for what other threads do.</summary>
public static class Patience
{
    /// <summary>Enough for the busiest machine.</summary>
    public static readonly TimeSpan LONGEST = TimeSpan.FromMinutes(1);

    public static void waitFor(Func<bool> reached) => Assert.True(SpinWait.SpinUntil(reached, LONGEST), "it did not happen");
}
