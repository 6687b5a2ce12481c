using System.Numerics;
using engine;

namespace client;

/// <summary>
/// Runs the steps of one table's animations, at most one a tick, and knows whether anything still moves there.
/// Steps are scheduled and run on the main thread; <see cref="hasScheduledActions"/> may be asked from any.
/// </summary>
public class AnimationScheduler(core.Timer timer) : FixedTickListener
{
    private const int BUSY_TWEENS = 200;
    private const int LONGEST_TWEEN_SECONDS = 5;

    private readonly core.PriorityQueue<DelayedAction> delayedActions = new();
    private readonly List<(int id, double startedAt)> runningTweens = [];

    /// <summary>Steps that are planned or running: one that runs may plan the next before it counts as done.</summary>
    private volatile int pending;
    private volatile bool hurrying;

    /// <summary>When the step that runs was to begin.</summary>
    private long? runningSince;

    private class DelayedAction(long startAt, Action action) : IComparable<DelayedAction>
    {
        public long startAt { get; set; } = startAt;
        public Action action { get; } = action;

        public int CompareTo(DelayedAction? other) => startAt.CompareTo(other!.startAt);
    }

    public void scheduleAction(Action action, float delay)
    {
        pending++;
        // a step that comes late must not plan its next behind those that were to follow both
        long from = runningSince ?? timer.steadyMillis();
        delayedActions.offer(new DelayedAction(from + (long)(delay * 1000), action));
    }

    /// <summary>The next step need not wait any longer.</summary>
    public void hurryNext()
    {
        if (delayedActions.peek() is { } next)
        {
            next.startAt = Math.Min(next.startAt, timer.steadyMillis());
        }
    }

    /// <summary>Nobody wants to see what is still to come: it is done at once, so that the table is free for what follows.</summary>
    public bool isHurrying { set => hurrying = value; }

    public void fixedTick()
    {
        cleanUpDeadTweens();
        while (runNext() && hurrying)
        {
        }
    }

    private bool runNext()
    {
        if (Tweens.count > BUSY_TWEENS || delayedActions.peek() is not { } next || (!hurrying && next.startAt > timer.steadyMillis()))
        {
            return false;
        }
        delayedActions.poll();
        runningSince = next.startAt;
        try
        {
            next.action();
        }
        finally
        {
            runningSince = null;
            pending--;
        }
        return true;
    }

    public bool hasScheduledActions()
    {
        // before the tweens: those of a step that is done are in the list
        if (pending > 0)
        {
            return true;
        }
        lock (runningTweens)
        {
            runningTweens.RemoveAll(tween => !Tweens.isAlive(tween.id));
            return runningTweens.Count > 0;
        }
    }

    /// <summary>Whatever hangs must not hold the table up for ever. The time of this frame has not come to the tweens yet.</summary>
    private void cleanUpDeadTweens()
    {
        lock (runningTweens)
        {
            foreach ((int id, double startedAt) in runningTweens)
            {
                if (Application.seconds - Application.frameSeconds - startedAt > LONGEST_TWEEN_SECONDS && Tweens.isAlive(id))
                {
                    Log.error("Canceling dead tween");
                    Tweens.cancel(id);
                }
            }
        }
    }

    /// <summary>Keeps the table busy until the tween has ended.</summary>
    public Tween track(Tween tween)
    {
        lock (runningTweens)
        {
            runningTweens.Add((tween.id, Application.seconds));
        }
        return tween;
    }

    /// <summary>Moves and turns; whatever moved the object before ends.</summary>
    public Tween tweenTo(SceneObject target, Pose to, float seconds)
    {
        Tweens.cancel(target);
        track(Tweens.rotateLocal(target, to.rotation, seconds)).ease(Ease.inOutSine);
        return track(Tweens.moveLocal(target, to.position, seconds)).ease(Ease.inOutSine);
    }

    /// <summary>The same along a way of points; it grows or shrinks on its way.</summary>
    public Tween tweenAlong(SceneObject target, Vector3[] path, Quaternion rotation, Vector3 scale, float seconds, Ease.Curve curve)
    {
        Tweens.cancel(target);
        track(Tweens.rotateLocal(target, rotation, seconds)).ease(curve);
        track(Tweens.scale(target, scale, seconds)).ease(curve);
        return track(Tweens.followLocal(target, path, seconds)).ease(curve);
    }
}
