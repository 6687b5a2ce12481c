using System.Numerics;
using engine;

namespace client;

/// <summary>The pet beside a player's picture. What others do to it goes before what it thinks of the game.</summary>
public class GuiAnimal(string name, SceneObject root)
{
    public static readonly Vector3 DEFAULT_POSITION = new(7, 0, 6);
    private const string SLEEP = "Sleep";
    private const string IDLE = "Idle";

    private readonly Animator? animator = root.getBelow<Animator>();
    private readonly List<AnimalPendingAnimation> pendingAnimations = [];
    private string currentPlayingAnimation = "";
    private string defaultState = SLEEP;

    public string name { get; } = name;
    public SceneObject root { get; } = root;

    /// <summary>What of it can be touched.</summary>
    public SceneObject mesh { get; } = EngineUtil.findObject(root, "animal_mesh");

    /// <summary>Seconds until it has done all that players have asked of it.</summary>
    public float busySeconds => (float)Math.Max(0, pendingAnimations
        .Where(animation => animation.isErrand).Select(animation => animation.until - Application.seconds).DefaultIfEmpty().Max());

    /// <summary>What it does when nothing else happens.</summary>
    public void gameState(bool isPlaying, bool isOnTurn) => defaultState = !isPlaying ? SLEEP : isOnTurn ? IDLE + " 2" : IDLE;

    /// <summary>Shows a state for a while.</summary>
    public void show(string state, float seconds, float delay = 0) => add(state, delay, seconds, isErrand: false);

    /// <summary>The same for a part of an errand for its player.</summary>
    public void showErrand(string state, float delay, float seconds) => add(state, delay, seconds, isErrand: true);

    /// <summary>Called every frame.</summary>
    public void update()
    {
        string? next = null;
        for (int i = 0; i < pendingAnimations.Count; i++)
        {
            AnimalPendingAnimation animation = pendingAnimations[i];
            bool hasBegun = animation.from <= Application.seconds;
            if (animation.until <= Application.seconds || (hasBegun && next != null))
            {
                pendingAnimations.RemoveAt(i--);
            }
            else if (hasBegun)
            {
                next = animation.state;
            }
        }
        play(next ?? defaultState);
        // a pet on its way is not to be caught
        mesh.get<Collider>()!.enabled = next == null;
    }

    /// <summary>Stops whatever it is doing.</summary>
    public void calmDown()
    {
        Tweens.cancel(root);
        pendingAnimations.Clear();
    }

    private void add(string state, float delay, float seconds, bool isErrand)
    {
        double from = Application.seconds + delay;
        pendingAnimations.Add(new AnimalPendingAnimation(isErrand, from, from + seconds, state));
        pendingAnimations.Sort();
    }

    /// <summary>States are named after the kind: "Lion Run".</summary>
    private void play(string state)
    {
        if (state != currentPlayingAnimation)
        {
            currentPlayingAnimation = state;
            animator?.play($"{name} {state}");
        }
    }
}
