using engine;

namespace art;

/// <summary>A square of 10 x 10 that the table stretches to the shape of a card: face up, back down.</summary>
internal static class Card
{
    private const float HALF = 5;

    // layers lie between this card and the next one, 0.04 above it
    private const float FACE = 0.004f;
    private const float SHADE = 0.01f;
    private const float SHADOW = 0.022f;

    private static readonly Mesh FRONT = new("cards/front", () => Flat.rectangle(HALF, HALF, FACE, Color.WHITE).toMesh());
    private static readonly Mesh BACK = new("cards/back", () => Flat.rectangle(HALF, HALF, -FACE, Color.WHITE, faceDown: true).toMesh());
    private static readonly Mesh SELECTED = new("cards/selected", () => Flat.softRectangle(4.75f, 4.8f, 0.1f, SHADE, Tint.of(0x2B1B44, 0.3f)).toMesh());

    private static readonly Mesh OUTLINE = new("cards/outline",
        () => Flat.softRectangle(5.3f, 5.25f, 0.45f, -SHADE, Tint.of(0xFFE14D, 1)).toMesh());

    /// <summary>Falls on the card below, seen from either side.</summary>
    private static readonly Mesh SHADOWS = new("cards/shadow", () =>
    {
        Color dark = Tint.of(0x140C22, 0.5f);
        return Flat.softRectangle(5, 5, 0.45f, -SHADOW, dark).add(Flat.softRectangle(5, 5, 0.45f, SHADOW, dark, faceDown: true)).toMesh();
    });

    public static SceneObject build()
    {
        var card = new SceneObject("card");
        new SceneObject("shadow", card).show(SHADOWS, Look.SOFT);
        var front = new SceneObject("front", card);
        front.show(FRONT, Look.pictured(isLit: false, isTransparent: true)).add(new Collider(FRONT));
        new SceneObject("back", card).show(BACK, Look.pictured(isLit: false, isTransparent: true)).add(new Collider(BACK) { enabled = false });
        new SceneObject("selected", card).show(SELECTED, Look.SOFT).setActive(false);
        new SceneObject("outline", card).show(OUTLINE, Look.SOFT).setActive(false);
        return card;
    }
}
