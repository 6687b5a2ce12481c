/*
 * Builds the cocktails and the gift box as scene objects. A drink's glass, straw and slice of
 * fruit become one mesh, shared by all copies of that drink. The box is put together from a body,
 * a separate lid and a present inside, so that lid and present can be moved on their own. Its
 * meshes are shared too, but each box gets its own materials for the present's two sides.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>Drinks that stand beside a plate, and the box that a pet carries over.</summary>
internal static class Gifts
{
    private const float BOX = 0.9f;
    private const float PICTURE = 2.4f;

    private static readonly Color GLASS = Tint.of(0xE4F6FF, 0.9f);
    private static readonly Color RIBBON = Tint.of(0xFFC93C, 0.5f);

    private readonly record struct Drink(uint top, uint bottom, uint straw, bool isTall);

    /// <summary>
    /// The position becomes the number in the path, so moving an entry changes which drink a path
    /// stands for.
    /// </summary>
    private static readonly Drink[] DRINKS =
    [
        new(0xFFD04C, 0xFF6A4C, 0xFF5D6C, true), new(0x7CE8D8, 0x2F9BEB, 0xFFC233, false), new(0xFF9CC8, 0xE0508C, 0x8C6BE0, true),
        new(0xB8F07C, 0x4CB85C, 0xFFFFFF, false), new(0xD8A8FF, 0x7A4FD8, 0x4FD8C0, true),
    ];

    private static readonly Mesh LID = new("gifts/lid", () =>
    {
        Color violet = Tint.of(0x8C6BE0, 0.3f);
        Shape lid = Solids.box(Vector3.Zero, new Vector3(BOX * 1.1f, 0.2f, BOX * 1.1f), 0.05f, violet);
        // The ribbons are slightly wider than the lid, 1.008 against 0.99, and stand 0.015 above
        // it. Surfaces at the same depth would flicker.
        lid.add(Solids.box(new Vector3(0, 0.01f, 0), new Vector3(0.18f, 0.21f, BOX * 1.12f), 0.04f, RIBBON));
        lid.add(Solids.box(new Vector3(0, 0.01f, 0), new Vector3(BOX * 1.12f, 0.21f, 0.18f), 0.04f, RIBBON));
        foreach (int side in new[] { -1, 1 })
        {
            lid.add(Solids.ball(Vector3.Zero, new Vector3(0.2f, 0.1f, 0.1f), RIBBON, 12),
                Place.at(new Vector3(side * 0.16f, 0.2f, 0), Vector3.One, 0, side * 0.5f));
        }
        return lid.add(Solids.ball(new Vector3(0, 0.16f, 0), 0.08f, RIBBON.times(0.9f), 8)).toMesh();
    });

    private static readonly Mesh BODY = new("gifts/box", () =>
    {
        // The centre is at half the height, so the box stands on y = 0 and reaches 0.756.
        Shape box = Solids.box(new Vector3(0, BOX * 0.42f, 0), new Vector3(BOX, BOX * 0.84f, BOX), 0.06f, Tint.of(0xFF6F91, 0.3f));
        box.add(Solids.box(new Vector3(0, BOX * 0.42f, 0), new Vector3(0.18f, BOX * 0.83f, BOX * 1.02f), 0.04f, RIBBON));
        return box.add(Solids.box(new Vector3(0, BOX * 0.42f, 0), new Vector3(BOX * 1.02f, BOX * 0.83f, 0.18f), 0.04f, RIBBON)).toMesh();
    });

    private static readonly Mesh ITEM = new("gifts/item", () => Flat.rectangle(PICTURE / 2, PICTURE / 2, 0, Color.WHITE).toMesh());

    public static IEnumerable<(string path, Func<SceneObject> build)> drinks() => DRINKS.Select((drink, number) =>
    {
        string path = FormattableString.Invariant($"gifts/cocktail_{number}");
        var mesh = new Mesh(path, () => glass(drink).toMesh());
        return (path, (Func<SceneObject>)(() => new SceneObject("gift").show(mesh)));
    });

    /// <summary>The item waits inside, too small to be seen.</summary>
    public static SceneObject box()
    {
        SceneObject box = new SceneObject("gift_box") { localScale = new Vector3(Pets.SCALE_AT_PLATE) }.show(BODY);
        // The lid's centre is at 0.792 and its lower side at 0.692, so it reaches over the upper
        // edge of the body and leaves no gap.
        new SceneObject("top", box) { localPosition = new Vector3(0, BOX * 0.88f, 0) }.show(LID);
        // With scale zero the present stays hidden until something else enlarges it.
        var present = new SceneObject("present", box) { localPosition = new Vector3(0, BOX * 0.5f, 0), localScale = Vector3.Zero };
        foreach ((string side, float yaw) in new[] { ("front", 0f), ("back", 180f) })
        {
            // The second side is turned by 180 degrees, so the picture can be seen from behind as
            // well. Each side starts without a texture and has a material of its own, so setting a
            // picture leaves other boxes alone.
            new SceneObject(side, present) { localEuler = new Vector3(90, yaw, 0) }.show(ITEM, Look.pictured(isLit: false, isTransparent: true));
        }
        return box;
    }

    private static Shape glass(Drink drink)
    {
        (Color top, Color bottom) = (Tint.of(drink.top, 0.6f), Tint.of(drink.bottom, 0.6f));
        // Each outline gives radius and height, from the middle of the drink's surface out to the
        // brim and down the outside to the foot. Colours change along it, so drink and glass are
        // one surface.
        Rim[] outline = drink.isTall
            ? [new(0, 5.2f, top), new(1.35f, 5.2f, top), new(1.5f, 5.6f, GLASS), new(1.6f, 5.5f, GLASS), new(1.45f, 4.4f, top),
                new(1.1f, 1.6f, bottom), new(0.5f, 1, GLASS), new(0.4f, 0.5f, GLASS), new(1.2f, 0.2f, GLASS), new(1.2f, 0, GLASS)]
            : [new(0, 4.6f, top), new(1.95f, 4.6f, top), new(2.2f, 5, GLASS), new(2.3f, 4.9f, GLASS), new(1.7f, 3.7f, top),
                new(0.4f, 2.5f, bottom), new(0.28f, 2, GLASS), new(0.28f, 0.5f, GLASS), new(1.3f, 0.2f, GLASS), new(1.3f, 0, GLASS)];
        float brim = drink.isTall ? 1.5f : 2.1f;
        Shape made = Turned.turn(20, outline);
        Color straw = Tint.of(drink.straw, 0.3f);
        // The straw is 4.2 long and starts at height 3.4, below the drink's surface at 5.2 or 4.6,
        // so its lower end is hidden.
        made.add(Turned.turn(8, [new(0, 4.2f, straw), new(0.14f, 4.2f, straw), new(0.14f, 0, straw)]),
            Place.at(new Vector3(-0.3f, 3.4f, 0), Vector3.One, 0.4f, 0.28f));
        Shape half = Turned.disc(18, 0.95f, 0.12f, 0.12f, 0.06f, Tint.of(0xFFE28C, 0.3f), Tint.of(0xFF9B2F, 0.3f));
        // Two halves, one mirrored in y, make a slice with the same look on both sides.
        Shape slice = new Shape().add(half).add(half, Matrix4x4.CreateScale(1, -1, 1));
        // The slice is turned upright first and then moved to the brim; the other way round, the
        // turn would also swing it away from the glass.
        return made.add(slice, Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(brim, 5.2f, 0));
    }
}
