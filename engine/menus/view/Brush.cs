using System.Numerics;

namespace engine;

/// <summary>
/// Draws sheet pictures and texts on one area. Places are pixels from the area's top left corner, y down, at the scale the
/// pictures were painted for; on an upright area they meet whole pixels of the screen.
/// </summary>
internal readonly struct Brush
{
    private const float SAME_SCALE = 0.002f;
    private const int SECTOR_STEPS = 24;

    private readonly DrawList list;
    private readonly Place place;
    private readonly Vector2 corner;
    private readonly bool isExact;

    public Brush(DrawList list, in Place place)
    {
        (this.list, this.place) = (list, place);
        // a menu that grows for a moment is drawn from pictures of the next quarter, instead of painting every step
        float share = place.scale / Canvas.pixelsPerUnit;
        float painted = share <= 1 + SAME_SCALE ? 1 : MathF.Ceiling(share * 4) / 4;
        pixels = Canvas.pixelsPerUnit * painted;
        isExact = place.isUpright && MathF.Abs(place.scale - pixels) < SAME_SCALE * pixels;
        Vector2 topLeft = Vector2.Transform(new Vector2(0, place.size.Y), place.toScreen);
        corner = new Vector2(MathF.Round(topLeft.X), MathF.Round(Screen.height - topLeft.Y));
    }

    /// <summary>Painted pixels of one canvas unit.</summary>
    public float pixels { get; }

    /// <summary>Painted pixels of one unit of the theme.</summary>
    public float unit => pixels * Theme.unit;

    /// <summary>Of the area, in painted pixels.</summary>
    public Vector2 size => place.size * pixels;

    /// <summary>Whether a line across the area, in canvas units from its upper edge, can be seen at all.</summary>
    public bool isVisible(float top, float height)
    {
        float first = onScreen(new Vector2(0, top * pixels)).Y;
        float last = onScreen(new Vector2(0, (top + height) * pixels)).Y;
        return !place.isUpright || first < list.clip.bottom && last > list.clip.top;
    }

    public void frame(Frame frame, Vector2 corner, Vector2 size, FrameState state = FrameState.NORMAL, Color? tint = null)
    {
        float x = MathF.Round(corner.X);
        float y = MathF.Round(corner.Y);
        int wide = (int)(MathF.Round(corner.X + size.X) - x);
        int high = (int)(MathF.Round(corner.Y + size.Y) - y);
        if (wide <= 0 || high <= 0)
        {
            return;
        }
        Color color = tint ?? Color.WHITE;
        FramePicture picture = FrameSheet.get(frame, wide, high, state, unit);
        Slot slot = picture.slot;
        float scale = picture.scale;
        float margin = picture.margin * scale;
        float cap = picture.cap * scale;
        float left = x - margin;
        float top = y - margin;
        if (picture.cap == 0)
        {
            part(slot, 0, slot.width, left, top, slot.width * scale, color, scale);
            return;
        }
        float middle = wide + margin * 2 - cap * 2;
        part(slot, 0, picture.cap, left, top, cap, color, scale);
        // half a pixel from either side, so that the stretched column does not mix with its neighbours
        part(slot, picture.cap + 0.5f, 0, left + cap, top, middle, color, scale);
        part(slot, slot.width - picture.cap, picture.cap, left + cap + middle, top, cap, color, scale);
    }

    public void shape(Shape shape, Vector2 middle, float size, Ink ink, Color color)
    {
        int side = (int)MathF.Round(size);
        int edge = (int)MathF.Round(ink.edgeWidth * unit);
        int drop = (int)MathF.Round(ink.drop * unit);
        float left = MathF.Round(middle.X - size / 2);
        float top = MathF.Round(middle.Y - size / 2);
        if (edge > 0)
        {
            whole(ShapeSheet.get(shape, side, edge, drop), left - edge, top - edge, ink.edge.withOpacity(ink.edge.a * color.a));
        }
        whole(ShapeSheet.get(shape, side, 0, 0), left, top, color);
    }

    /// <param name="offset">Canvas units from the top left corner to the text's box.</param>
    /// <param name="isOther">Which characters are shown in the other colour.</param>
    public void text(
        TextBlock block, Vector2 offset, Ink ink, Color color, Predicate<int>? isOther = null, Color otherColor = default)
    {
        offset *= pixels;
        float size = block.size * pixels;
        if (ink.edgeWidth > 0)
        {
            Color edge = ink.edge.withOpacity(ink.edge.a * color.a);
            foreach (PlacedGlyph glyph in block.glyphs)
            {
                put(GlyphSheet.get(glyph.face, glyph.id, size, ink.edgeWidth * unit, ink.drop * unit), glyph, offset, edge);
            }
        }
        foreach (PlacedGlyph glyph in block.glyphs)
        {
            Color shown = isOther?.Invoke(glyph.cluster) == true ? otherColor : color;
            put(GlyphSheet.get(glyph.face, glyph.id, size), glyph, offset, shown);
        }
    }

    /// <summary>What a camera drew.</summary>
    public void cameraPicture(uint picture, Color color) =>
        list.addPicture(picture, quad(0, 0, size.X, size.Y, Vector2.Zero, Vector2.One, color));

    /// <summary>A picture or a part of it (shares from its top left corner), if it is ready.</summary>
    public void picture(string path, Vector2 corner, Vector2 size, Vector2 from, Vector2 to, Color color)
    {
        if (find(path, size) is { } slot)
        {
            Vector2 start = corner + size * from;
            Vector2 shown = size * (to - from);
            list.add(slot.page, quad(start.X, start.Y, shown.X, shown.Y, pointIn(slot, from), pointIn(slot, to), color));
        }
    }

    /// <summary>The share of a picture that a clock hand has passed, beginning at the top.</summary>
    public void sector(string path, Vector2 corner, Vector2 size, float share, Color color)
    {
        if (find(path, size) is not { } slot)
        {
            return;
        }
        int steps = (int)MathF.Ceiling(SECTOR_STEPS * share);
        Vector2 middle = new(0.5f, 0.5f);
        Vector2 inPicture = pointIn(slot, middle);
        for (int step = 0; step < steps; step++)
        {
            Vector2 first = onEdge((float)step / SECTOR_STEPS);
            Vector2 second = onEdge(MathF.Min(share, (step + 1f) / SECTOR_STEPS));
            Vector2 last = onScreen(corner + second * size);
            list.add(slot.page, new Quad(
                onScreen(corner + middle * size), onScreen(corner + first * size), last, last, inPicture, pointIn(slot, first), color)
            {
                third = pointIn(slot, second),
            });
        }
    }

    private static Slot? find(string path, Vector2 size) =>
        PictureSheet.get(path, Math.Max(1, (int)MathF.Round(size.X)), Math.Max(1, (int)MathF.Round(size.Y)));

    private static Vector2 pointIn(Slot slot, Vector2 share) =>
        (new Vector2(slot.x, slot.y) + share * new Vector2(slot.width, slot.height)) / Sheet.SIDE;

    private static Vector2 onEdge(float share)
    {
        float angle = share * MathF.Tau;
        Vector2 direction = new(MathF.Sin(angle), -MathF.Cos(angle));
        return new Vector2(0.5f, 0.5f) + direction * 0.5f / MathF.Max(MathF.Abs(direction.X), MathF.Abs(direction.Y));
    }

    private void put(GlyphPicture picture, PlacedGlyph glyph, Vector2 offset, Color color)
    {
        if (!picture.isEmpty)
        {
            float x = MathF.Round(offset.X + glyph.x * pixels) + picture.left;
            float y = MathF.Round(offset.Y + glyph.y * pixels) + picture.top;
            whole(picture.slot, x, y, color);
        }
    }

    private void whole(Slot slot, float x, float y, Color color) => part(slot, 0, slot.width, x, y, slot.width, color);

    private void part(Slot slot, float from, float width, float x, float y, float shownWidth, Color color, float scale = 1)
    {
        Vector2 start = new Vector2(slot.x + from, slot.y) / Sheet.SIDE;
        Vector2 end = new Vector2(slot.x + from + width, slot.y + slot.height) / Sheet.SIDE;
        list.add(slot.page, quad(x, y, shownWidth, slot.height * scale, start, end, color));
    }

    private Quad quad(float x, float y, float width, float height, Vector2 from, Vector2 to, Color color) => new(
        onScreen(new Vector2(x, y)), onScreen(new Vector2(x + width, y)), onScreen(new Vector2(x + width, y + height)),
        onScreen(new Vector2(x, y + height)), from, to, color);

    private Vector2 onScreen(Vector2 point)
    {
        if (isExact)
        {
            return corner + point;
        }
        Vector2 local = new(point.X / pixels, place.size.Y - point.Y / pixels);
        Vector2 screen = Vector2.Transform(local, place.toScreen);
        return screen with { Y = Screen.height - screen.Y };
    }
}
