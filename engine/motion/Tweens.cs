using System.Numerics;

namespace engine;

/// <summary>
/// Starts and advances all tweens. Main thread only, except <see cref="count"/> and <see cref="isAlive"/>.
/// A duration of 0 or less sets the end value at once; completion is reported with the next frame.
/// </summary>
public static class Tweens
{
    private const int SLOTS = 4096;

    private static readonly int[] LIVE_IDS = new int[SLOTS];
    private static readonly Tween?[] RUNNING = new Tween?[SLOTS];
    private static int used;
    private static int lastSlot = -1;
    private static int started;
    private static int pass;

    /// <summary>All running tweens of the program, delayed calls included.</summary>
    public static int count => Volatile.Read(ref used);

    /// <summary>One of them does more than wait.</summary>
    internal static bool areMoving => Array.Exists(RUNNING, tween => tween != null && tween.kind != TweenKind.WAIT);

    public static bool isAlive(int id) => id > 0 && Volatile.Read(ref LIVE_IDS[id % SLOTS]) == id;

    /// <summary>Moves in the world's space.</summary>
    public static Tween move(SceneObject target, Vector3 to, float seconds) =>
        start(new Tween { kind = TweenKind.MOVE, target = target, from = target.position, to = to, seconds = seconds });

    public static Tween moveLocal(SceneObject target, Vector3 to, float seconds) =>
        moveLocal(target, to, Vector3.One, seconds);

    /// <summary>Moves only along the axes given as 1 and leaves the others to whoever else moves them.</summary>
    public static Tween moveLocal(SceneObject target, Vector3 to, Vector3 axes, float seconds) => start(new Tween
    {
        kind = TweenKind.MOVE_LOCAL, target = target, from = target.localPosition, to = to, axes = axes, seconds = seconds,
    });

    /// <summary>Moves along a <see cref="Spline"/> of at least four local points.</summary>
    public static Tween followLocal(SceneObject target, IReadOnlyList<Vector3> path, float seconds) =>
        start(new Tween { kind = TweenKind.FOLLOW_LOCAL, target = target, path = path, seconds = seconds });

    /// <summary>Turns the short way to these local angles in degrees.</summary>
    public static Tween rotateLocal(SceneObject target, Vector3 euler, float seconds) =>
        rotateLocal(target, Euler.toRotation(euler), seconds);

    public static Tween rotateLocal(SceneObject target, Quaternion to, float seconds) => start(new Tween
    {
        kind = TweenKind.ROTATE_LOCAL, target = target, fromTurn = target.localRotation, toTurn = to, seconds = seconds,
    });

    /// <summary>Turns about one of the object's own axes, full turns included.</summary>
    public static Tween spin(SceneObject target, Vector3 axis, float degrees, float seconds) => start(new Tween
    {
        kind = TweenKind.SPIN, target = target, from = axis, to = new Vector3(degrees), fromTurn = target.localRotation,
        seconds = seconds,
    });

    public static Tween scale(SceneObject target, Vector3 to, float seconds) =>
        start(new Tween { kind = TweenKind.SCALE, target = target, from = target.localScale, to = to, seconds = seconds });

    /// <summary>Hands every value between the two to the step; ends with its object when one is named.</summary>
    public static Tween value(float from, float to, float seconds, Action<float> step, SceneObject? owner = null) => start(
        new Tween { kind = TweenKind.VALUE, target = owner, from = new Vector3(from), to = new Vector3(to), seconds = seconds }
            .onStep(step));

    public static Tween delayedCall(float seconds, Action action, SceneObject? owner = null) =>
        start(new Tween { kind = TweenKind.WAIT, target = owner, seconds = seconds }.onComplete(action));

    /// <summary>One after the other, see <see cref="Sequence"/>.</summary>
    public static Sequence sequence(SceneObject? owner = null) => new(owner);

    public static void cancel(int id)
    {
        if (isAlive(id))
        {
            remove(id % SLOTS);
        }
    }

    /// <summary>Ends every tween of this object, whatever it changes, where it stands.</summary>
    public static void cancel(SceneObject target)
    {
        for (int slot = 0; slot <= lastSlot; slot++)
        {
            if (RUNNING[slot]?.target == target)
            {
                remove(slot);
            }
        }
    }

    public static void cancelTree(SceneObject top)
    {
        cancel(top);
        foreach (SceneObject child in top.children)
        {
            cancelTree(child);
        }
    }

    public static void cancelAll()
    {
        for (int slot = 0; slot <= lastSlot; slot++)
        {
            if (RUNNING[slot] != null)
            {
                remove(slot);
            }
        }
    }

    /// <summary>Called by the application once a frame; a test calls it with the time it wants to pass.</summary>
    public static void advance(float seconds)
    {
        pass++;
        for (int slot = 0; slot <= lastSlot; slot++)
        {
            // what a callback of this pass starts begins with the next one
            if (RUNNING[slot] is not { } tween || tween.startedInPass == pass)
            {
                continue;
            }
            try
            {
                if (tween.advance(seconds) && RUNNING[slot] == tween)
                {
                    remove(slot);
                    tween.complete();
                }
            }
            catch (Exception exception)
            {
                Log.exception(exception);
                if (RUNNING[slot] == tween)
                {
                    remove(slot);
                }
            }
        }
        while (lastSlot >= 0 && RUNNING[lastSlot] == null)
        {
            lastSlot--;
        }
    }

    private static Tween start(Tween tween)
    {
        int slot = Array.IndexOf(RUNNING, null);
        if (slot < 0)
        {
            Log.warning($"more than {SLOTS} tweens; one was finished at once");
            tween.apply(1);
            return tween;
        }
        started = started % (int.MaxValue / SLOTS - 1) + 1;
        tween.id = started * SLOTS + slot;
        tween.startedInPass = pass;
        RUNNING[slot] = tween;
        Volatile.Write(ref LIVE_IDS[slot], tween.id);
        Interlocked.Increment(ref used);
        lastSlot = Math.Max(lastSlot, slot);
        if (tween.seconds <= 0)
        {
            tween.apply(1);
        }
        return tween;
    }

    private static void remove(int slot)
    {
        RUNNING[slot] = null;
        Volatile.Write(ref LIVE_IDS[slot], 0);
        Interlocked.Decrement(ref used);
    }
}
