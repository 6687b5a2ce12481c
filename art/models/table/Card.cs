using System.Numerics;
using engine;

namespace art;

/// <summary>A square of 10 x 10 that the table stretches to the shape of a card: face up, back down.</summary>
internal static class Card
{
    private const float HALF = 5;

    private const float THICKNESS = 0.045f;

    // layers lie between this card and the next one, 0.04 above it
    private const float FACE = 0.004f;
    private const float SHADE = 0.01f;
    private const float SHADOW = 0.022f;

    private static readonly Color PAPER_COLOR = Tint.of(0xF6E8CE, 1);

    private static readonly Mesh FRONT = new("cards/front", () => Flat.rectangle(HALF, HALF, FACE, Color.WHITE).toMesh());
    private static readonly Mesh BACK = new("cards/back", () => Flat.rectangle(HALF, HALF, -FACE, Color.WHITE, faceDown: true).toMesh());
    private static readonly Mesh SELECTED = new("cards/selected",
        () => Flat.softRectangle(4.75f, 4.8f, 0.1f, SHADE, Tint.of(0x2B1B44, 0.22f)).toMesh());

    private static readonly Mesh OUTLINE = new("cards/outline",
        () => Flat.softRectangle(5.3f, 5.25f, 0.45f, -SHADE, Tint.of(0xFFE14D, 1)).toMesh());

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
        new SceneObject("back", card).show(BACK, Look.pictured(isLit: false, isTransparent: true)).add(new Collider(BACK) { enabled = false });
        new SceneObject("selected", card).show(SELECTED, Look.SOFT).setActive(false);
        new SceneObject("outline", card).show(OUTLINE, Look.SOFT).setActive(false);
        return card;
    }

    /// <summary>Follows the round corners of the picture.</summary>
    private static Shape paper()
    {
        const int steps = 5;
        const float halfWidth = 4.87f;
        const float halfLength = 4.9f;
        Vector2 rounding = new(1.08f, 0.79f);
        var strip = new Shape();
        for (int k = 0; k <= 4 * steps; k++)
        {
            int quarter = k / steps % 4;
            Vector3 outward = Place.around((k / steps + k % steps / (steps - 1f)) * MathF.PI / 2);
            float x = (quarter is 0 or 3 ? 1 : -1) * (halfWidth - rounding.X) + outward.X * rounding.X;
            float z = (quarter < 2 ? 1 : -1) * (halfLength - rounding.Y) + outward.Z * rounding.Y;
            int upper = strip.corner(new Vector3(x, THICKNESS / 2, z), outward, PAPER_COLOR);
            int lower = strip.corner(new Vector3(x, -THICKNESS / 2, z), outward, PAPER_COLOR.times(0.94f));
            if (k > 0)
            {
                strip.triangle(upper, lower, upper - 2);
                strip.triangle(lower, lower - 2, upper - 2);
            }
        }
        return strip;
    }
}
