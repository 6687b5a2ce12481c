using System.Numerics;
using client;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public class AnimationSchedulerTests
{
    [Fact]
    public void aTweenThatHangsHoldsTheTableUpForAMomentOnly()
    {
        using var errors = new LoggedErrors();
        using var scene = new FastScene(100);
        var scheduler = new AnimationScheduler(new FrameTime());
        Application.fixedTick.add(scheduler.fixedTick);
        double start = Application.seconds;
        scheduler.track(Tweens.moveLocal(new SceneObject("quick"), Vector3.One, 4.9f));
        scene.waitFor(() => !scheduler.hasScheduledActions());
        Assert.Empty(errors.lines);
        scheduler.track(Tweens.moveLocal(new SceneObject("slow"), Vector3.One, 1e6f));
        scene.waitFor(() => !scheduler.hasScheduledActions());
        Assert.InRange(Application.seconds - start, 9.9, 1e5);
        Assert.Equal(["Canceling dead tween"], errors.lines);
    }
}
