/*
 * Checks when a Together reports isLeft: a small one after some time, a large one only once
 * Resources.makePlace is called or another large one arrives. Time passes by Application.advance
 * alone, and Dispose clears the scene.
 */
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class TogetherTests : IDisposable
{
    public void Dispose() => Scene.clear();

    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(true, true, true)]
    public void whatIsSlowToMakeWaitsForThePlayerUntilItsPlaceIsNeeded(bool isLarge, bool isRoomChosen, bool isLeft)
    {
        Together left = seen(isLarge);
        Application.advance(0.1);
        if (isRoomChosen)
        {
            Resources.makePlace();
        }
        for (int step = 0; step < 100; step++)
        {
            // A hundred steps of 0.1 make 10, long enough for the small one to leave.
            Application.advance(0.1);
        }

        Assert.Equal(isLeft, left.isLeft);
    }

    [Fact]
    public void ofTwoRoadsOnlyTheLastOneStays()
    {
        Together first = seen(isLarge: true);
        Application.advance(0.1);
        Together second = seen(isLarge: true);

        // The second request pushes out the first without makePlace.
        Assert.Equal((true, false), (first.isLeft, second.isLeft));
    }

    private static Together seen(bool isLarge)
    {
        Together one = new SceneObject("thing").add(new Together { isLarge = isLarge });
        Assert.True(one.isReady);
        return one;
    }
}
