using Xunit;

namespace tests;

/// <summary>Waits for an event itself. Only what never happens uses up the time, however slow or busy the machine is.</summary>
public static class Wait
{
    public static readonly TimeSpan LONGEST = TimeSpan.FromMinutes(3);

    public static void until(Func<bool> happened) => Assert.True(SpinWait.SpinUntil(happened, LONGEST), "it did not happen");
}
