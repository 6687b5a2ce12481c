using System.Numerics;
using engine;

namespace client;

/// <summary>The pet beside a player's picture.</summary>
public class GuiAnimal(string name, SceneObject root)
{
    public static readonly Vector3 DEFAULT_POSITION = new(7, 0, 6);
    private const string SLEEP = "Sleep";
    private const string IDLE = "Idle";

    private readonly Animator? animator = root.getBelow<Animator>();
    private bool awake;

    public string name { get; } = name;
    public SceneObject root { get; } = root;

    /// <summary>What of it can be touched.</summary>
    public SceneObject mesh { get; } = EngineUtil.findObject(root, "animal_mesh");

    /// <summary>States are named after the kind: "Lion Run".</summary>
    public void play(string state) => animator?.play($"{name} {state}");

    /// <summary>Back to what it does when nothing happens.</summary>
    public void triggerDefaultState() => play(awake ? IDLE : SLEEP);

    /// <summary>Awake while its player is on turn.</summary>
    public void setAwake(bool isAwake)
    {
        if (awake != isAwake)
        {
            awake = isAwake;
            triggerDefaultState();
        }
    }

    /// <summary>Shows a state for a while.</summary>
    public void show(string state, float seconds)
    {
        play(state);
        Tweens.delayedCall(seconds, triggerDefaultState, root);
    }
}
