/*
 * Checks that a timer hands on both clocks of a replaced counter; 5 and 7 differ so that mixing
 * them up would fail.
 */
using core;
using Xunit;

namespace tests;

public class TimerTests
{
    [Fact]
    public void followsItsReplaceableSource()
    {
        var timer = new core.Timer();
        timer.replaceTimeCounter(new FixedTime());
        Assert.Equal((5L, 7L), (timer.millis(), timer.localMills()));
    }

    private class FixedTime : TimeCounter
    {
        public long millis() => 5;
        public long localMillis() => 7;
    }
}
