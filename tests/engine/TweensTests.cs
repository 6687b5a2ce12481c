/*
 * Checks moving, scaling, paths, delays and sequences of Tweens on one card. Nothing moves between
 * calls of Tweens.advance, so each test chooses the exact times at which it looks. The running
 * tweens are static, therefore they are cancelled before and after each test.
 */
using System.Numerics;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public class TweensTests : IDisposable
{
    private readonly SceneObject card = new("card");

    /// <summary>The tests before may have left some.</summary>
    public TweensTests() => Tweens.cancelAll();

    public void Dispose()
    {
        Tweens.cancelAll();
        Scene.clear();
    }

    [Fact]
    public void movesAndReportsItsEndOnce()
    {
        int ends = 0;
        Tween tween = Tweens.moveLocal(card, new Vector3(10, 0, 0), 1).onComplete(() => ends++);
        Tweens.advance(0.5f);
        Assert.Equal((5, 0, true), (card.localPosition.X, ends, Tweens.isAlive(tween.id)));
        // The total is now 1.1, past the duration of 1: the card must stop at 10. The next advance
        // shows that the callback does not run again.
        Tweens.advance(0.6f);
        Tweens.advance(0.6f);
        Assert.Equal((10, 1, false), (card.localPosition.X, ends, Tweens.isAlive(tween.id)));
        Assert.Equal(0, Tweens.count);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-0.3)]
    public void withoutADurationTheEndIsThereAtOnce(float seconds)
    {
        bool ended = false;
        Tweens.scale(card, new Vector3(3), seconds).onComplete(() => ended = true);
        // The value is there before any advance, but onComplete is attached only after scale has
        // returned, so its call is awaited in the next advance.
        Assert.Equal(3, card.localScale.X);
        Tweens.advance(0.01f);
        Assert.True(ended);
    }

    [Fact]
    public void cancellingAnObjectEndsItsTweensAndSequencesOnly()
    {
        var other = new SceneObject("other");
        bool reached = false;
        Tweens.sequence(card).then(() => Tweens.moveLocal(card, Vector3.One, 1)).call(() => reached = true);
        Tween kept = Tweens.moveLocal(other, Vector3.One, 1);
        Tweens.advance(0.1f);
        Tweens.cancel(card);
        // Twenty steps of 0.1 pass the end of both moves, so a sequence that had survived would
        // have set reached.
        for (int i = 0; i < 20; i++)
        {
            Tweens.advance(0.1f);
        }
        Assert.False(reached);
        Assert.Equal(1, other.localPosition.X);
        Assert.False(Tweens.isAlive(kept.id));
    }

    [Fact]
    public void pingPongEndsWhereItBeganAfterAnEvenNumberOfPasses()
    {
        Tweens.scale(card, new Vector3(1.4f), 0.1f).pingPong(2);
        Tweens.advance(0.1f);
        Assert.Equal(1.4f, card.localScale.X, 3);
        // The second pass leads back to 1; the extra 0.01 makes sure that rounding does not leave
        // it unfinished.
        Tweens.advance(0.11f);
        Assert.Equal(1, card.localScale.X, 3);
    }

    [Fact]
    public void aPathRunsFromItsSecondToItsLastButOnePoint()
    {
        // The outer two points are never visited. The card goes from path[1] at time 0 through
        // path[2] at 0.5 to path[3] at 1.
        Vector3[] path = [new(-5, 0, 0), new(0, 0, 0), new(1, 2, 0), new(3, 0, 0), new(9, 0, 0)];
        Tweens.followLocal(card, path, 1);
        Tweens.advance(0);
        SceneObjectTests.near(path[1], card.localPosition);
        Tweens.advance(0.5f);
        SceneObjectTests.near(path[2], card.localPosition);
        Tweens.advance(0.5f);
        SceneObjectTests.near(path[3], card.localPosition);
    }

    [Fact]
    public void aCallbackThatFailsHarmsNoOtherTween()
    {
        LogLevel? logged = null;
        Action<LogLevel, string> console = Log.sink;
        Log.sink = (level, _) => logged = level;
        Tweens.delayedCall(0.1f, () => throw new InvalidOperationException("expected here"));
        bool called = false;
        // Both calls fall due in the same advance, and the failing one was added first.
        Tweens.delayedCall(0.1f, () => called = true);
        Tweens.advance(0.2f);
        // The sink is static, so it is put back before the assertion, which may throw.
        Log.sink = console;
        Assert.Equal((true, LogLevel.EXCEPTION), (called, logged));
    }
}
