/*
 * Plays two motions on a small figure and reads the height of its head, which is built at 5. "nod"
 * repeats and rises by the seconds played, while "fall" runs once and sinks by four times as much.
 * Time passes only through pass(), which drives the static Application clock.
 */
using System.Numerics;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class AnimatorTests : IDisposable
{
    private readonly SceneObject figure = new("figure");
    private readonly SceneObject head;
    private readonly Animator animator = new();

    public AnimatorTests()
    {
        head = new SceneObject("head", figure) { localPosition = new Vector3(0, 5, 0) };
        figure.add(animator)
            .add("nod", 1, (_, seconds) => head.localPosition += new Vector3(0, seconds, 0))
            .add("fall", 1, (_, seconds) => head.localPosition -= new Vector3(0, seconds * 4, 0), loops: false);
    }

    public void Dispose() => Scene.clear();

    [Fact]
    public void motionsStartFromTheBuiltFigureAndEndAsTheirMakerWants()
    {
        animator.play("nod");
        pass(0.5);
        Assert.Equal(5.5f, head.localPosition.Y, 0.01f);
        // After 1.25 s the loop is 0.25 s into its second round, and 5.25 shows that each round
        // starts from the built height instead of adding up.
        pass(0.75);
        Assert.Equal(5.25f, head.localPosition.Y, 0.01f);

        animator.play("fall");
        Assert.Equal(5.25f, head.localPosition.Y, 0.01f);
        pass(3);
        // 5 - 4 = 1: the fall starts from the built height, not from the 5.25 where the nod
        // stopped, and holds its end.
        Assert.Equal(1, head.localPosition.Y, 0.01f);
    }

    [Fact]
    public void aHiddenFigureStandsStillAndGoesOnWhenItIsShown()
    {
        animator.play("nod");
        pass(0.5);
        figure.setActive(false);
        pass(0.3);
        Assert.Equal(5.5f, head.localPosition.Y, 0.01f);

        figure.setActive(true);
        pass(0.2);
        Assert.Equal(5.7f, head.localPosition.Y, 0.01f);
    }

    private static void pass(double seconds)
    {
        // Rounding keeps a quotient slightly above a whole number from adding a step.
        for (int step = 0; step < Math.Round(seconds / 0.05); step++)
        {
            Application.advance(0.05);
        }
    }
}
