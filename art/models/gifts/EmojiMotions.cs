/*
 * Moves an emoji's face through a five-second act that plays once. An animator hands the elapsed
 * seconds to the motion chosen by the emoji's code; the motion sums up bumps and waves and passes
 * the result to pose, which sets the whole transform. Nothing is remembered between frames, so
 * each pose depends on the time alone.
 */
using System.Numerics;
using engine;
using static art.Motion;

namespace art;

/// <summary>How the faces act while they are shown. Their strongest moments fall on their sounds.</summary>
internal static class EmojiMotions
{
    private const float LENGTH = 5;

    /// <summary>
    /// The index is the emoji's code, so this order must match the shapes in Emojis: laughing goes
    /// with laugh, amazed with wonder, sad with weep, angry with fume.
    /// </summary>
    private static readonly Action<SceneObject, float>[] ALL = [like, love, laugh, wonder, weep, fume];

    public static void addTo(SceneObject emoji, int code)
    {
        // The face must already be the first child. It is moved instead of the emoji itself, whose
        // own place and size stay free for others.
        SceneObject face = emoji.children[0];
        emoji.add(new Animator().add("show", LENGTH, (_, seconds) => ALL[code](face, seconds), loops: false)).play("show");
    }

    private static void like(SceneObject face, float at)
    {
        float raised = bump(at, 0.55f, 1.25f) + bump(at, 2.25f, 2.95f);
        pose(face, up: 0.35f * raised, grow: 0.2f * raised, aside: 14 * (1 - raised) + 4 * wave(at));
    }

    private static void love(SceneObject face, float at)
    {
        float beat = 0;
        // The beats last 0.35 seconds and none overlap, so the sum stays within 1 and the face
        // grows to 1.26 at most.
        foreach (float start in new[] { 0.35f, 0.75f, 1.5f, 1.9f, 2.35f, 2.75f, 3.5f, 3.9f })
        {
            beat += bump(at, start, start + 0.35f);
        }
        pose(face, grow: 0.26f * beat, right: 18 * wave(at * 0.4f));
    }

    private static void laugh(SceneObject face, float at)
    {
        float fit = bump(at, 0, 1.3f) + bump(at, 1.4f, 2.8f) + bump(at, 2.9f, 4.3f);
        pose(face, up: 0.12f * fit * MathF.Abs(wave(at * 3)), back: 16 * fit, aside: 13 * fit * wave(at * 2.5f));
    }

    private static void wonder(SceneObject face, float at)
    {
        float gasp = bump(at, 0.3f, 1.5f) + bump(at, 2.8f, 4);
        pose(face, up: 0.15f * gasp, grow: 0.12f * gasp, back: 14 * gasp, aside: 5 * wave(at * 0.5f));
        // This has to follow pose, which overwrites the scale. At a full gasp the width is 1.12 *
        // 0.9, about 1.01, and the height 1.12 * 1.14, about 1.28.
        face.localScale *= new Vector3(1 - 0.1f * gasp, 1 + 0.14f * gasp, 1);
    }

    private static void weep(SceneObject face, float at)
    {
        float sob = bump(at, 0.3f, 2) + bump(at, 2.8f, 4.5f);
        pose(face, up: -0.12f * sob, back: -20 * sob, right: 12 * wave(at * 0.7f), aside: 3 * sob * wave(at * 5));
    }

    /// <summary>Boils until it bursts out.</summary>
    private static void fume(SceneObject face, float at)
    {
        // Boiling reaches 1 at 2.1 seconds, just as the burst starts, and stays there. At the
        // burst's peak at 2.7 the face has grown by 0.12 + 0.28 = 0.4.
        float boiling = Math.Clamp(at / 2.1f, 0, 1);
        float burst = bump(at, 2.1f, 3.3f);
        pose(face, up: 0.2f * burst, grow: 0.12f * boiling + 0.28f * burst, back: -14 * burst, aside: (3 * boiling + 8 * burst) * wave(at * 7));
    }

    /// <summary>
    /// Sets position, scale and angles anew each time, so an omitted argument means rest and not
    /// the last value. Angles are in degrees.
    /// </summary>
    private static void pose(SceneObject face, float up = 0, float grow = 0, float back = 0, float right = 0, float aside = 0)
    {
        face.localPosition = new Vector3(0, up, 0);
        face.localScale = new Vector3(1 + grow);
        face.localEuler = new Vector3(-back, right, aside);
    }
}
