/*
 * Feeds ShortPresses one frame at a time with the state of the button and the number of presses
 * counted since the last frame, and checks the state it gives back. A press that began and ended
 * between two frames shows only in the count and must still be seen as down for a frame. The
 * object remembers earlier frames, so each case starts with a new one.
 */
using System.Numerics;
using engine;
using Xunit;

namespace tests;

public class ShortPressesTests
{
    /// <summary>One character a frame; # is a button that is down.</summary>
    [Theory]
    [InlineData("an ordinary click", "__##__", "001000", "__##__")]
    [InlineData("an ordinary click, counted one frame late", "__##__", "000100", "__##__")]
    [InlineData("a finger that is no mouse", "__##__##__", "0000000000", "__##__##__")]
    [InlineData("shorter than a frame", "_____", "01000", "_#___")]
    [InlineData("two of them", "_______", "0200000", "_#_#___")]
    [InlineData("one in each frame", "________", "01110000", "_#_#_#__")]
    [InlineData("let go and pressed again", "__####___", "001010000", "__##_#___")]
    [InlineData("a short one before a long one", "__####___", "002000000", "__#_##___")]
    [InlineData("a short one right after a late count", "__#____", "0002000", "__#_#__")]
    [InlineData("a late count is waited for one frame only", "__#____", "0000100", "__#_#__")]
    public void eachPressIsSeenOnce(string what, string seen, string counted, string expected)
    {
        var presses = new ShortPresses();
        // Zip ends with the shorter text, so `seen` and `counted` need the same length. In the
        // case of two presses, the count of 2 becomes down, up, down, as presses without a gap
        // would look like one.
        string given = string.Concat(seen.Zip(counted, (state, count) => presses.next(default, state == '#', count - '0').isDown ? '#' : '_'));
        Assert.True(given == expected, $"{what}: {given} instead of {expected}");
    }

    [Fact]
    public void aShortPressStaysWhereItWas()
    {
        var presses = new ShortPresses();
        presses.next(Vector2.Zero, false, 0);
        Assert.Equal((Vector2.One, true), presses.next(Vector2.One, false, 1));
        // The release is told at the place of the press although the pointer has moved on; only
        // the next frame shows the new place.
        Assert.Equal((Vector2.One, false), presses.next(Vector2.Zero, false, 0));
        Assert.Equal((Vector2.Zero, false), presses.next(Vector2.Zero, false, 0));
    }
}
