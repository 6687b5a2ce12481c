/*
 * Checks when a connection tracker lets its connection be closed, on a clock set by hand: each
 * case feeds it wishes written as second:duration, then asks at the last millisecond of need and
 * again one millisecond later.
 */
using app;
using client;
using Xunit;

namespace tests;

public class OnlineConnectionTrackerTests
{
    /// <summary>Who asks for how many seconds after how many, and when nobody needs the connection any more.</summary>
    [Theory]
    [InlineData("0:15", 15)]
    [InlineData("0:15 10:15", 25)]
    [InlineData("0:15 1:10", 15)]
    [InlineData("0:-1", null)]
    [InlineData("0:-1 5:10", 15)]
    public void theLongestWishCounts(string wishes, int? end)
    {
        var time = new ManualTime();
        long start = time.now;
        var tracker = new OnlineConnectionTracker(new ActiveGame(Games.configs("crazy_eights")), time);
        foreach (int[] wish in wishes.Split(' ').Select(wish => wish.Split(':').Select(int.Parse).ToArray()))
        {
            time.now = start + wish[0] * 1000;
            tracker.startConnection(wish[1]);
        }
        // In "0:-1 5:10" the limited wish ends the endless one, so 5 + 10 = 15; a null end is
        // probed at 1000 s.
        time.now = start + (end ?? 1000) * 1000;
        Assert.False(tracker.checkConnectionForClosing());
        time.now++;
        Assert.Equal(end != null, tracker.checkConnectionForClosing());
    }
}
