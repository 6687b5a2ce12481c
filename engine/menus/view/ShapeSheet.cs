namespace engine;

/// <summary>The theme's signs in white, once per size and edge.</summary>
internal static class ShapeSheet
{
    private static readonly Dictionary<(Shape, int size, int edge, int drop), Slot> PICTURES = [];
    private static int generation;

    /// <summary>All in pixels. The picture is larger than the sign by the edge on every side and the drop below.</summary>
    public static Slot get(Shape shape, int size, int edge, int drop)
    {
        if (generation != Sheet.generation)
        {
            PICTURES.Clear();
            generation = Sheet.generation;
        }
        if (!PICTURES.TryGetValue((shape, size, edge, drop), out Slot slot))
        {
            PICTURES[(shape, size, edge, drop)] = slot = order(shape, size, edge, drop);
        }
        return slot;
    }

    // apart from get, which would otherwise allocate the painter's values every time
    private static Slot order(Shape shape, int size, int edge, int drop) =>
        Sheet.order(size + edge * 2, size + edge * 2 + drop, canvas =>
        {
            canvas.Translate(edge, edge);
            shape.paint(canvas, size, edge, drop);
        });
}
