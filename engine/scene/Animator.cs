using System.Numerics;

namespace engine;

/// <summary>
/// Moves the parts of a built figure. Its maker gives a motion for each state; the others start them by name. Everything
/// stands still while the figure is hidden.
/// </summary>
public sealed class Animator : Component
{
    /// <summary>
    /// Bends the parts below the figure, which stand as they were built at every call. Seconds run from the start of the
    /// state: round and round to its length, or up to it and no further.
    /// </summary>
    public delegate void Motion(SceneObject figure, float seconds);

    private readonly record struct State(float length, bool loops, Motion motion);

    private readonly record struct Part(SceneObject thing, Vector3 position, Quaternion rotation, Vector3 scale)
    {
        public static Part of(SceneObject thing) => new(thing, thing.localPosition, thing.localRotation, thing.localScale);

        public void restore() => (thing.localPosition, thing.localRotation, thing.localScale) = (position, rotation, scale);

        public void mixIn(float share)
        {
            thing.localPosition = Vector3.Lerp(thing.localPosition, position, share);
            thing.localRotation = Quaternion.Slerp(thing.localRotation, rotation, share);
            thing.localScale = Vector3.Lerp(thing.localScale, scale, share);
        }
    }

    /// <summary>A new state takes over within this time.</summary>
    private const float CHANGE_SECONDS = 0.25f;

    private readonly Dictionary<string, State> states = [];
    private Part[] built = [];
    private Part[] before = [];
    private float seconds;

    public string state { get; private set; } = "";

    /// <param name="length">Seconds after which the motion starts again, or stays at its end.</param>
    public Animator add(string name, float length, Motion motion, bool loops = true)
    {
        states[name] = new State(length, loops, motion);
        return this;
    }

    /// <summary>Starts the state from its beginning, also while the figure is hidden. In an unknown state it stands still.</summary>
    public void play(string newState)
    {
        if (!states.ContainsKey(newState))
        {
            Log.warning($"'{owner.name}' has no motion '{newState}'");
        }
        if (built.Length == 0)
        {
            built = [.. partsBelow(owner).Select(Part.of)];
        }
        before = state == "" ? [] : [.. built.Select(part => Part.of(part.thing))];
        (state, seconds) = (newState, 0);
        show();
    }

    protected override void attached() => Application.frame.add(advance);

    protected internal override void destroyed() => Application.frame.remove(advance);

    private void advance()
    {
        if (state != "" && isActive)
        {
            seconds += Application.frameSeconds;
            show();
        }
    }

    private void show()
    {
        foreach (Part part in built)
        {
            part.restore();
        }
        if (states.TryGetValue(state, out State shown))
        {
            shown.motion(owner, shown.loops ? seconds % shown.length : MathF.Min(seconds, shown.length));
        }
        if (seconds >= CHANGE_SECONDS)
        {
            before = [];
        }
        foreach (Part part in before)
        {
            part.mixIn(1 - Ease.inOutSine(seconds / CHANGE_SECONDS));
        }
    }

    private static IEnumerable<SceneObject> partsBelow(SceneObject thing) =>
        thing.children.SelectMany(child => partsBelow(child).Prepend(child));
}
