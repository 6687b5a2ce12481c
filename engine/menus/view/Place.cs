using System.Numerics;

namespace engine;

/// <summary>Where an area lies: from canvas units (from its bottom left corner, y up) to screen pixels, y up too.</summary>
internal readonly record struct Place(Matrix3x2 toScreen, Vector2 size)
{
    public static Place root => new(Matrix3x2.CreateScale(Canvas.pixelsPerUnit), Canvas.size);

    /// <summary>Neither turned nor mirrored, so its edges can meet whole pixels.</summary>
    public bool isUpright => toScreen.M12 == 0 && toScreen.M21 == 0 && toScreen.M11 > 0 && toScreen.M22 > 0;

    /// <summary>Screen pixels of one canvas unit.</summary>
    public float scale => MathF.Sqrt(MathF.Abs(toScreen.GetDeterminant()));

    public Place below(Area? parent, Area area)
    {
        Vector2 room = parent?.roomOf(size) ?? size;
        Vector2 own = area.sizeIn(room);
        Vector2 pivot = area.placeIn(room) + (parent?.roomCorner ?? Vector2.Zero);
        SceneObject owner = area.owner;
        Vector2 stretch = new(owner.localScale.X, owner.localScale.Y);
        Matrix3x2 turn = Matrix3x2.Identity;
        if (!owner.localRotation.IsIdentity)
        {
            // a card that turns about its upright axis becomes narrow
            Vector3 x = Vector3.Transform(Vector3.UnitX, owner.localRotation);
            Vector3 y = Vector3.Transform(Vector3.UnitY, owner.localRotation);
            turn = new Matrix3x2(x.X, x.Y, y.X, y.Y, 0, 0);
        }
        Matrix3x2 local = Matrix3x2.CreateTranslation(-area.pivot * own) * Matrix3x2.CreateScale(stretch) * turn
            * Matrix3x2.CreateTranslation(pivot);
        return new Place(local * toScreen, own);
    }

    public bool contains(Vector2 pixels) => Matrix3x2.Invert(toScreen, out Matrix3x2 back)
        && Vector2.Transform(pixels, back) is var point && point.X >= 0 && point.Y >= 0 && point.X < size.X && point.Y < size.Y;

    /// <summary>From screen pixels, y up, to canvas units from the bottom left corner.</summary>
    public Vector2 fromScreen(Vector2 pixels) =>
        Matrix3x2.Invert(toScreen, out Matrix3x2 back) ? Vector2.Transform(pixels, back) : Vector2.Zero;

    /// <summary>The screen pixels it covers, y down.</summary>
    public PixelBox box()
    {
        Vector2 low = Vector2.Transform(Vector2.Zero, toScreen);
        Vector2 high = Vector2.Transform(size, toScreen);
        return new PixelBox(
            (int)MathF.Floor(MathF.Min(low.X, high.X)), (int)MathF.Floor(Screen.height - MathF.Max(low.Y, high.Y)),
            (int)MathF.Ceiling(MathF.Max(low.X, high.X)), (int)MathF.Ceiling(Screen.height - MathF.Min(low.Y, high.Y)));
    }
}
