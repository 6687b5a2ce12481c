/*
 * Builds the animator of a pet and computes its pose for each moment. animator adds one state for
 * each row of ALL; when a state plays, the time becomes a share of its length, a Toy looks up the
 * moving parts, and the motion sets their position, angle or scale. Motions keep nothing between
 * calls and leave parts they don't mention as they are. In looping motions the waves take whole
 * multiples of at, so that the end can meet the start.
 */
using System.Numerics;
using engine;
using static art.Motion;

namespace art;

/// <summary>How the toys move: they hop, squash and nod, as if a hand played with them. Angles in degrees, lengths in pet sizes.</summary>
internal static class PetMotions
{
    private const float BLINK_SECONDS = 0.16f;
    private const float CLOSED = 0.14f;

    /// <summary>
    /// Pets starts the state Idle by its name, so rename it in both places. Lengths are in seconds
    /// and divide the time, so they must be above 0.
    /// </summary>
    private static readonly (string state, float length, bool loops, Action<Toy, float> motion)[] ALL =
    [
        ("Sleep", 3.6f, true, sleep), ("Idle", 4.8f, true, idle), ("Idle 2", 3.2f, true, idleOnTurn), ("Run", 0.44f, true, run),
        ("Kick", 0.7f, false, kick),
        ("Damage", 0.6f, false, damage), ("Pick Up", 0.3f, false, pickUp), ("Carry Move", 0.6f, true, carry), ("Throw", 0.7f, false, toss),
        ("Talk", 1.4f, true, talk), ("Success", 1, true, success), ("Failure", 2.4f, true, failure),
    ];

    /// <summary>States are named after the kind: "Lion Run".</summary>
    public static Animator animator(string kind)
    {
        var animator = new Animator();
        foreach ((string state, float length, bool loops, Action<Toy, float> motion) in ALL)
        {
            animator.add($"{kind} {state}", length, (figure, seconds) => motion(new Toy(figure), seconds / length), loops);
        }
        return animator;
    }

    /// <summary>The parts of one pet while it is bent.</summary>
    private readonly struct Toy(SceneObject figure)
    {
        /// <summary>
        /// All four names must exist below the figure, as Pets makes them; a missing one fails only
        /// when a motion uses it.
        /// </summary>
        private readonly SceneObject whole = figure.find("toy")!;
        private readonly SceneObject head = figure.find("head")!;
        private readonly SceneObject tail = figure.find("tail")!;
        private readonly SceneObject eyes = figure.find("eyes")!;

        /// <summary>Lower and wider, or with less than 0 higher and slimmer.</summary>
        public void squash(float by) => whole.localScale = new Vector3(1 + by * 0.5f, 1 - by, 1 + by * 0.5f);

        /// <summary>
        /// Adds to the position, while the other methods set their value, so the toy must be back
        /// at its resting place before each pose.
        /// </summary>
        public void move(float up, float forward) => whole.localPosition += new Vector3(0, up, forward);

        /// <summary>Nose down, to the right, and over to the side.</summary>
        public void lean(float down, float right = 0, float aside = 0) => whole.localEuler = new Vector3(down, right, aside);

        public void nod(float down, float right = 0, float aside = 0) => head.localEuler = new Vector3(down, right, aside);
        public void wag(float right, float up = 0) => tail.localEuler = new Vector3(up, right, 0);
        /// <summary>
        /// Never quite shut: 0 becomes 0.14, which leaves a narrow slit.
        /// </summary>
        public void openEyes(float share) => eyes.localScale = new Vector3(1, MathF.Max(CLOSED, share), 1);
    }

    // ---- each motion runs from 0 to 1 ----

    private static void sleep(Toy toy, float at)
    {
        float breath = wave(at);
        toy.squash(0.13f + 0.025f * breath);
        toy.nod(20 + 3 * breath, 0, 9);
        toy.wag(12, 25);
        toy.openEyes(0);
    }

    private static void idle(Toy toy, float at)
    {
        toy.squash(0.012f * wave(at * 2));
        toy.nod(2 * wave(at * 2), 13 * wave(at), 5 * wave(at + 0.2f));
        toy.wag(16 * wave(at * 3));
        // Turns the share into seconds since 70 percent of the loop, which is 3.36 s; the 4.8 must
        // match the length of Idle in ALL.
        blink(toy, (at - 0.7f) * 4.8f);
    }

    private static void idleOnTurn(Toy toy, float at)
    {
        // Hops in the first half only and rests in the second; MathF.Abs makes a downward swing
        // another hop.
        float hop = at < 0.5f ? MathF.Abs(wave(at * 2)) : 0;
        toy.move(0.13f * hop, 0);
        toy.squash(0.05f - 0.1f * hop + 0.015f * wave(at * 4));
        toy.nod(-6 * hop, 10 * wave(at), 7 * wave(at * 2));
        toy.wag(28 * wave(at * 6));
        blink(toy, (at - 0.8f) * 3.2f);
    }

    private static void run(Toy toy, float at)
    {
        float hop = MathF.Abs(wave(at));
        toy.move(0.16f * hop, 0);
        toy.squash(0.08f - 0.14f * hop);
        toy.lean(9 * wave(at * 2 + 0.25f), 0, 5 * wave(at));
        toy.nod(-5 * wave(at * 2));
        toy.wag(10 * wave(at), -20 * hop);
    }

    private static void kick(Toy toy, float at)
    {
        // Drawing back and hitting overlap between 0.35 and 0.45, so that one flows into the
        // other.
        float back = bump(at, 0, 0.45f);
        float hit = bump(at, 0.35f, 0.85f);
        toy.move(0.12f * hit, 0.5f * hit - 0.18f * back);
        toy.squash(0.12f * back - 0.08f * hit);
        toy.lean(24 * hit - 16 * back);
        toy.nod(18 * hit - 12 * back);
        toy.wag(0, -30 * hit);
    }

    private static void damage(Toy toy, float at)
    {
        float fade = 1 - at;
        toy.move(0.1f * bump(at, 0, 0.5f), -0.3f * bump(at, 0, 1));
        toy.squash(0.14f * fade * MathF.Abs(wave(at * 2)));
        toy.lean(-20 * bump(at, 0, 0.8f), 0, 12 * fade * wave(at * 3));
        toy.nod(-8 * fade, 14 * fade * wave(at * 3));
        toy.openEyes(at < 0.7f ? 0 : 1);
    }

    private static void pickUp(Toy toy, float at)
    {
        float bow = bump(at, 0, 1);
        toy.squash(0.1f * bow);
        toy.lean(12 * bow);
        // Ends with the nose 8 degrees up, the angle round which carry nods.
        toy.nod(30 * bow - 8 * at);
    }

    private static void carry(Toy toy, float at)
    {
        toy.move(0.07f * MathF.Abs(wave(at)), 0);
        toy.lean(-4, 0, 6 * wave(at));
        toy.nod(-8 + 3 * wave(at * 2));
        toy.wag(14 * wave(at));
    }

    private static void toss(Toy toy, float at)
    {
        float back = bump(at, 0, 0.55f);
        float forward = bump(at, 0.4f, 1);
        toy.move(0.1f * forward, 0.15f * forward - 0.12f * back);
        toy.lean(16 * forward - 18 * back);
        toy.nod(24 * forward - 26 * back);
    }

    private static void talk(Toy toy, float at)
    {
        toy.squash(0.025f * wave(at * 4));
        toy.nod(8 * wave(at * 4), 8 * wave(at), 7 * wave(at * 2));
        toy.wag(18 * wave(at * 2));
        blink(toy, (at - 0.5f) * 1.4f);
    }

    private static void success(Toy toy, float at)
    {
        float jump = bump(at, 0.12f, 0.8f);
        toy.move(0.6f * jump, 0);
        toy.squash(0.16f * (bump(at, 0, 0.16f) + bump(at, 0.78f, 1)) - 0.1f * jump);
        // The full turn runs in the time of the jump, from 0.12 to 0.8; at 0.46 it is half way, at
        // 180 degrees. It ends at 360, which looks like 0 when the loop starts again.
        toy.lean(0, 360 * Ease.inOutSine(Math.Clamp((at - 0.12f) / 0.68f, 0, 1)));
        toy.nod(-14 * jump);
        toy.wag(35 * wave(at * 4));
    }

    private static void failure(Toy toy, float at)
    {
        toy.squash(0.07f + 0.015f * wave(at));
        toy.nod(24, 13 * wave(at * 2));
        toy.wag(0, 30);
        toy.openEyes(0.45f);
    }

    /// <summary>
    /// Closes and opens evenly: 0.04 s gives 0.5, 0.08 s gives 0, 0.12 s gives 0.5 again. Outside
    /// the blink, also for negative seconds, the eyes are fully open.
    /// </summary>
    private static void blink(Toy toy, float seconds) =>
        toy.openEyes(seconds is > 0 and < BLINK_SECONDS ? MathF.Abs(1 - seconds / BLINK_SECONDS * 2) : 1);
}
