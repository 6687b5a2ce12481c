/*
 * Drives Application.advance by hand and checks the fixed ticks, the player's clock and the
 * planned pointer input that come of it. All of that is static, so Dispose takes the tick handler
 * off and resets the speed, and the shared collection keeps these tests from running beside others
 * of the scene.
 */
using System.Numerics;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class ApplicationTests : IDisposable
{
    private int ticks;

    public ApplicationTests() => Application.fixedTick.add(countTick);

    public void Dispose()
    {
        Application.fixedTick.remove(countTick);
        Application.speed = 1;
    }

    /// <summary>
    /// A tick is worth 0.02 s of game time, so one second gives 50 and speed 20 gives 1000. A frame
    /// of 30 s counts as 0.1 s, hence 5.
    /// </summary>
    [Theory]
    [InlineData(60, 1.0 / 60, 1, 50)]
    [InlineData(10, 0.1, 1, 50)]
    [InlineData(1, 30, 1, 5)]
    [InlineData(60, 1.0 / 60, 20, 1000)]
    public void fixedTicksFollowTheClockButNeverCatchUpAfterAStall(int frames, double secondsEach, double speed, int expected)
    {
        Application.speed = speed;
        for (int i = 0; i < frames; i++)
        {
            Application.advance(secondsEach);
        }
        Assert.InRange(ticks, expected - 1, expected + 1);
    }

    /// <summary>Or a short tap would count as a long one.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(0.1)]
    public void neitherAStallNorFastClocksMakeSlowFingers(double frameSeconds)
    {
        Application.speed = 20;
        double before = Application.playerSeconds;
        Application.advance(frameSeconds);
        // Speed 20 doesn't stretch this clock, and a stall of 30 s adds no more than 0.1 s.
        Assert.Equal(0.1, Application.playerSeconds - before, 3);
    }

    [Fact]
    public void aPlannedTapIsOnePressAndOneRelease()
    {
        var seen = new List<(bool pressed, bool down, bool released, Vector2 position)>();
        Input.tap(new Vector2(40, 30));
        while (Input.isPlaying)
        {
            Application.advance(0.01);
            seen.Add((Pointer.pressed, Pointer.isDown, Pointer.released, Pointer.position));
        }
        // The press comes in the second frame and the release in the third, where isDown is
        // already false.
        Assert.Equal((true, true, false, new Vector2(40, 30)), seen[1]);
        Assert.Equal((false, false, true, new Vector2(40, 30)), seen[2]);
        Assert.Single(seen, frame => frame.pressed);
        Assert.Single(seen, frame => frame.released);
    }

    [Fact]
    public void theWheelOutlivesAFrameWithoutTickAndIsTakenOnce()
    {
        Input.plan(new InputFrame(default) { wheel = 2 }, new InputFrame(default));
        // Two frames of 0.01 s make one tick's time, so the wheel of the first must be kept
        // through the second until takeWheel empties it.
        Application.advance(0.01);
        Application.advance(0.01);
        Assert.Equal(2, Pointer.takeWheel());
        Assert.Equal(0, Pointer.takeWheel());
    }

    private void countTick() => ticks++;
}
