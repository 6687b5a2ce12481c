using System.Numerics;

namespace engine;

internal enum TweenKind { MOVE, MOVE_LOCAL, FOLLOW_LOCAL, ROTATE_LOCAL, SPIN, SCALE, VALUE, WAIT }

/// <summary>One running change of an object or a value. It ends by itself, or when it or its object is cancelled.</summary>
public sealed class Tween
{
    internal TweenKind kind;
    internal SceneObject? target;
    internal Vector3 from;
    internal Vector3 to;
    internal Vector3 axes = Vector3.One;
    internal Quaternion fromTurn;
    internal Quaternion toTurn;
    internal IReadOnlyList<Vector3>? path;
    internal float seconds;
    internal int startedInPass;
    private float elapsed;
    private Ease.Curve curve = Ease.linear;
    private Action<float>? step;
    private Action? completed;
    private int passes = 1;
    private bool returns;

    public int id { get; internal set; }

    public Tween ease(Ease.Curve newCurve)
    {
        curve = newCurve;
        return this;
    }

    /// <summary>Called once, after the last value was set; not when the tween is cancelled.</summary>
    public Tween onComplete(Action action)
    {
        completed += action;
        return this;
    }

    /// <summary>Called with every value of a value tween, or with the share of the way.</summary>
    public Tween onStep(Action<float> action)
    {
        step += action;
        return this;
    }

    /// <summary>There and back: each pass goes one way, so an even number ends where it began.</summary>
    public Tween pingPong(int numPasses)
    {
        (passes, returns) = (numPasses, true);
        return this;
    }

    /// <summary>From the start again, this many times; 0 means until it is cancelled.</summary>
    public Tween repeat(int times)
    {
        (passes, returns) = (times == 0 ? int.MaxValue : times, false);
        return this;
    }

    /// <summary>True when the tween has ended.</summary>
    internal bool advance(float by)
    {
        elapsed += by;
        float passed = seconds <= 0 ? passes : elapsed / seconds;
        bool ended = passed >= passes;
        int pass = ended ? passes - 1 : (int)passed;
        float time = ended ? 1 : passed - pass;
        apply(curve(returns && pass % 2 == 1 ? 1 - time : time));
        return ended;
    }

    internal void complete() => completed?.Invoke();

    internal void apply(float share)
    {
        switch (kind)
        {
            case TweenKind.MOVE:
                target!.position = Vector3.Lerp(from, to, share);
                break;
            case TweenKind.MOVE_LOCAL:
                Vector3 now = target!.localPosition;
                target.localPosition = now * (Vector3.One - axes) + Vector3.Lerp(from, to, share) * axes;
                break;
            case TweenKind.FOLLOW_LOCAL:
                target!.localPosition = Spline.at(path!, share);
                break;
            case TweenKind.ROTATE_LOCAL:
                target!.localRotation = Quaternion.Slerp(fromTurn, toTurn, share);
                break;
            case TweenKind.SPIN:
                target!.localRotation = fromTurn * Euler.about(from, to.X * share);
                break;
            case TweenKind.SCALE:
                target!.localScale = Vector3.Lerp(from, to, share);
                break;
            case TweenKind.VALUE:
                step?.Invoke(from.X + (to.X - from.X) * share);
                return;
        }
        step?.Invoke(share);
    }
}
