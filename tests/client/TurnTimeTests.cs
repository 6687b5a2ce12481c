/*
 * Checks that urgency rises with each third of the timeout: of 20 seconds a third is 6.67, so 6
 * gives 0 and 7 gives 1.
 */
using client;
using Xunit;

namespace tests;

public class TurnTimeTests
{
    [Theory]
    [InlineData(20, 6, 0)]
    [InlineData(20, 7, 1)]
    [InlineData(20, 13, 1)]
    [InlineData(20, 14, 2)]
    [InlineData(10, 3, 0)]
    [InlineData(10, 7, 2)]
    public void growsWithEachThirdOfTheTime(int timeout, int secondsUsed, int urgency) =>
        Assert.Equal(urgency, TurnTime.urgency(secondsUsed, timeout));
}
