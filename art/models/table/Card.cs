/*
 * Builds a card as thin layers under one parent: shadow, paper edge, front, back and two marks
 * that start hidden. The meshes are static and shared between cards, while build makes new scene
 * objects on each call. The paper strip and the glowing rim both walk round the outline that edge
 * computes step by step.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>A square of 10 x 10 that the table stretches to the shape of a card: face up, back down.</summary>
internal static class Card
{
    private const float HALF = 5;
    private const int CORNER_STEPS = 5;

    /// <summary>What the table makes of the square.</summary>
    private static readonly Vector3 STRETCH = new(0.55f, 1, 0.75f);

    /// <summary>
    /// Slightly more than the 0.04 between cards, so the strips of a pile overlap by 0.005 and
    /// leave no gap.
    /// </summary>
    private const float THICKNESS = 0.045f;

    // layers lie between this card and the next one, 0.04 above it
    private const float FACE = 0.004f;
    private const float SHADE = 0.01f;
    /// <summary>
    /// Each layer needs a height of its own. Up to the next card at 0.04 lie the face at 0.004, the
    /// selection at 0.01, the next card's shadow at 0.04 - 0.022 = 0.018, this card's upper shadow
    /// at 0.022, the next outline at 0.03 and the next back at 0.036.
    /// </summary>
    private const float SHADOW = 0.022f;

    private static readonly Color PAPER_COLOR = Tint.of(0xF6E8CE, 1);

    private static readonly Mesh FRONT = new("cards/front", () => Flat.rectangle(HALF, HALF, FACE, Color.WHITE).toMesh());
    private static readonly Mesh BACK = new("cards/back", () => Flat.rectangle(HALF, HALF, -FACE, Color.WHITE, faceDown: true).toMesh());
    private static readonly Mesh SELECTED = new("cards/selected",
        () => Flat.softRectangle(4.75f, 4.8f, 0.1f, SHADE, Tint.of(0x2B1B44, 0.06f)).toMesh());

    private static readonly Mesh OUTLINE = new("cards/outline", () => glow().toMesh());

    /// <summary>Falls on the card below; seen from either side.</summary>
    private static readonly Mesh SHADOWS = new("cards/shadow", () =>
    {
        Color dark = Tint.of(0x140C22, 0.42f);
        return Flat.softRectangle(5, 5, 0.4f, -SHADOW, dark).add(Flat.softRectangle(5, 5, 0.4f, SHADOW, dark, faceDown: true)).toMesh();
    });

    private static readonly Mesh EDGE = new("cards/edge", () => paper().toMesh());

    /// <summary>The shadows of a whole pile would make its sides black.</summary>
    private static readonly Material PAPER = new() { name = "paper", isLit = false, isTransparent = true, isLast = true };

    public static SceneObject build()
    {
        var card = new SceneObject("card");
        new SceneObject("shadow", card).show(SHADOWS, Look.SOFT);
        new SceneObject("edge", card).show(EDGE, PAPER);
        var front = new SceneObject("front", card);
        front.show(FRONT, Look.pictured(isLit: false, isTransparent: true)).add(new Collider(FRONT));
        // Only the front's collider starts enabled; turning the card over means switching both.
        new SceneObject("back", card).show(BACK, Look.pictured(isLit: false, isTransparent: true)).add(new Collider(BACK) { enabled = false });
        new SceneObject("selected", card).show(SELECTED, Look.SOFT).setActive(false);
        new SceneObject("outline", card).show(OUTLINE, Look.SOFT).setActive(false);
        return card;
    }

    private static Shape paper()
    {
        var strip = new Shape();
        // The end is included: step 20 repeats the place of step 0 and closes the loop.
        for (int k = 0; k <= 4 * CORNER_STEPS; k++)
        {
            (Vector3 at, Vector3 outward) = edge(k);
            int upper = strip.corner(at with { Y = THICKNESS / 2 }, outward, PAPER_COLOR);
            int lower = strip.corner(at with { Y = -THICKNESS / 2 }, outward, PAPER_COLOR.times(0.94f));
            if (k > 0)
            {
                // Each step adds two corners, so upper - 2 and lower - 2 belong to the step
                // before.
                strip.triangle(upper, lower, upper - 2);
                strip.triangle(lower, lower - 2, upper - 2);
            }
        }
        return strip;
    }

    /// <summary>A clear rim that fades quickly, equally broad on all sides once the card has its shape.</summary>
    private static Shape glow()
    {
        (float reach, float opacity)[] rings = [(-0.4f, 1), (0.12f, 1), (0.35f, 0.55f), (0.7f, 0)];
        Color yellow = Tint.of(0xFFE14D, 1);
        var rim = new Shape();
        for (int k = 0; k <= 4 * CORNER_STEPS; k++)
        {
            (Vector3 at, Vector3 outward) = edge(k);
            for (int ring = 0; ring < rings.Length; ring++)
            {
                // Dividing by the stretch cancels it: a reach of 0.7 becomes 1.27 along x, and 0.7
                // again once the table multiplies x by 0.55.
                Vector3 place = at + outward * rings[ring].reach / STRETCH;
                int corner = rim.corner(place with { Y = -SHADE }, Vector3.UnitY, yellow.withOpacity(rings[ring].opacity));
                if (k > 0 && ring > 0)
                {
                    // Each step adds four corners, one per ring, so this is the same ring one step
                    // back.
                    int before = corner - rings.Length;
                    rim.triangle(corner - 1, corner, before);
                    rim.triangle(corner - 1, before, before - 1);
                }
            }
        }
        return rim;
    }

    /// <summary>Follows the round corners of the picture.</summary>
    private static (Vector3 at, Vector3 outward) edge(int step)
    {
        const float halfWidth = 4.87f;
        const float halfLength = 4.9f;
        // Unequal, so that the stretch makes the corners round: 1.08 * 0.55 and 0.79 * 0.75 are
        // both about 0.59.
        Vector2 rounding = new(1.08f, 0.79f);
        int quarter = step / CORNER_STEPS % 4;
        // Steps 0 to 4 sweep the first corner from 0 to 90 degrees, and step 5 starts the next
        // corner at 90 again. The gap between steps 4 and 5 is the straight side.
        Vector3 outward = Place.around((step / CORNER_STEPS + step % CORNER_STEPS / (CORNER_STEPS - 1f)) * MathF.PI / 2);
        float x = (quarter is 0 or 3 ? 1 : -1) * (halfWidth - rounding.X) + outward.X * rounding.X;
        float z = (quarter < 2 ? 1 : -1) * (halfLength - rounding.Y) + outward.Z * rounding.Y;
        return (new Vector3(x, 0, z), outward);
    }
}
