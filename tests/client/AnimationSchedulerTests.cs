/*
 * Checks how the scheduler keeps steps in order and when it reports the table as busy. One test
 * runs it in a scene with tweens, hooked to the fixed tick; the others call fixedTick themselves
 * with a clock set by hand, so that nothing depends on real time.
 */
using System.Numerics;
using client;
using engine;
using Xunit;

namespace tests;

[Collection("client")]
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
        // At least 4.9 seconds for the quick tween and 5 for the slow one before it is given up;
        // the upper bound lies well below the 1e6 that the slow one would take.
        Assert.InRange(Application.seconds - start, 9.9, 1e5);
        Assert.Equal(["Canceling dead tween"], errors.lines);
    }

    [Fact]
    public void aFrameThatTakesLongDoesNotChangeTheOrder()
    {
        var time = new ManualTime();
        var scheduler = new AnimationScheduler(time);
        var steps = new List<string>();
        scheduler.scheduleAction(() =>
        {
            steps.Add("dealt");
            // This step is only scheduled while the first one runs, when the later one is already
            // due as well, and still has to come before it.
            scheduler.scheduleAction(() => steps.Add("in the hand"), 0.1f);
        }, 0);
        scheduler.scheduleAction(() => steps.Add("can be played"), 1);
        time.now += 5000;
        for (int tick = 0; tick < 3; tick++)
        {
            scheduler.fixedTick();
        }
        Assert.Equal(["dealt", "in the hand", "can be played"], steps);
    }

    [Fact]
    public void aStepThatBeginsKeepsTheTableBusy()
    {
        var scheduler = new AnimationScheduler(new ManualTime());
        // Stays null if the step does not run, and then Assert.True fails as well.
        bool? isBusy = null;
        scheduler.scheduleAction(() => isBusy = scheduler.hasScheduledActions(), 0);
        scheduler.fixedTick();
        Assert.True(isBusy);
        Assert.False(scheduler.hasScheduledActions());
    }
}
