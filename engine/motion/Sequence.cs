namespace engine;

/// <summary>
/// Steps that run one after the other, beginning with the next frame: tweens, calls and pauses.
/// It ends early when its owner, or the object of the tween just running, is cancelled or destroyed.
/// </summary>
public sealed class Sequence
{
    private readonly SceneObject? owner;
    private readonly Queue<Func<Tween>> steps = [];

    internal Sequence(SceneObject? owner)
    {
        this.owner = owner;
        Tweens.delayedCall(0, runNext, owner);
    }

    /// <summary>The tween is made when its turn comes, so it starts from where things are then.</summary>
    public Sequence then(Func<Tween> makeTween)
    {
        steps.Enqueue(makeTween);
        return this;
    }

    public Sequence call(Action action) => then(() => Tweens.delayedCall(0, action, owner));

    public Sequence wait(float seconds) => then(() => Tweens.delayedCall(seconds, () => { }, owner));

    private void runNext()
    {
        if (steps.TryDequeue(out Func<Tween>? makeTween))
        {
            makeTween().onComplete(runNext);
        }
    }
}
