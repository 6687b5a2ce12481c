/*
 * Gives the areas of the shown menus their sizes and places, starting from the canvas size. Each
 * area is first given a size from its room, then its children are arranged, and the size that
 * results goes back up to the caller, which applies it. Areas with a Layout measure their children
 * as Items and then place them in a line or grid; areas without one may follow their own content,
 * and their children keep their own positions. Measuring also settles the size of growing
 * children, so it must come before placing.
 */
using System.Numerics;

namespace engine;

/// <summary>A component that knows how much room its content needs.</summary>
internal interface Fitting
{
    /// <param name="width">The room there is, in canvas units; what needs more wraps.</param>
    Vector2 neededSize(float width);
}

/// <summary>Places the children of all shown rows, columns, grids and scroll views, from the inside out.</summary>
internal static class LayoutPass
{
    /// <summary>Of the window's width: what takes the room it needs wraps before it is wider.</summary>
    private const float WIDEST_SHARE = 0.85f;

    /// <summary>Canvas units: longer lines are hard to read, and in the way of other things.</summary>
    private const float LONGEST_LINE = Canvas.SHORT_SIDE * WIDEST_SHARE;

    /// <summary>
    /// A child during one arrangement. Its size can change, because a growing child gets its final
    /// one only while the line or grid is measured.
    /// </summary>
    private sealed class Item(Area area, Vector2 size)
    {
        public readonly Area area = area;

        /// <summary>Before its own scale.</summary>
        public Vector2 size = size;

        /// <summary>
        /// The room taken among the neighbours: 100 by 40 at a scale of 0.5 takes 50 by 20.
        /// </summary>
        public Vector2 outer => size * new Vector2(area.owner.localScale.X, area.owner.localScale.Y);
    }

    public static void run()
    {
        foreach (SceneObject root in Scene.rootList)
        {
            if (root is { activeSelf: true, area: { } area })
            {
                arrangeIn(area, Canvas.size);
            }
        }
    }

    /// <summary>Arranges what is inside and gives the area's size, which may have followed its content.</summary>
    private static Vector2 arrangeIn(Area area, Vector2 room)
    {
        Vector2 before = area.sizeIn(room);
        Vector2 after = arrange(area, before);
        // Resized only when the content has changed the size, so an area that doesn't follow its
        // content is left as it is.
        if (after != before)
        {
            area.resize(after, room);
        }
        return after;
    }

    /// <summary>
    /// Returns the size without applying it to the area; arrangeIn or place does that afterwards.
    /// </summary>
    private static Vector2 arrange(Area area, Vector2 size)
    {
        size = area.layout is { } layout ? arrangeLine(area, layout, size) : arrangeFree(area, size);
        // Comes after the content is arranged, when the final size of the view is known.
        area.owner.get<ScrollView>()?.placeContent(size);
        return size;
    }

    private static Vector2 arrangeFree(Area area, Vector2 size)
    {
        if ((area.fitsWidth || area.fitsHeight) && area.owner.get<Fitting>() is { } content)
        {
            // An area that fits its width offers the content the widest allowed line instead of
            // its present width. One that fits only its height keeps its width, and the content
            // wraps within that.
            Vector2 needed = content.neededSize(area.fitsWidth ? MathF.Min(Canvas.size.X * WIDEST_SHARE, LONGEST_LINE) : size.X);
            size = new Vector2(area.fitsWidth ? needed.X : size.X, area.fitsHeight ? needed.Y : size.Y);
        }
        // The children come after the area's own fitting, so that they are measured against the
        // final size.
        foreach (SceneObject child in area.owner.childSpan)
        {
            if (child is { activeSelf: true, area: { } inner })
            {
                arrangeIn(inner, size);
            }
        }
        return size;
    }

    private static Vector2 arrangeLine(Area area, Layout layout, Vector2 size)
    {
        // The children share only this room. The difference to the full size is added again at the
        // end: with a size of 400, a room of 380 and 250 taken, the result is 270.
        Vector2 room = area.roomOf(size);
        List<Item> items = [];
        foreach (SceneObject child in area.owner.childSpan)
        {
            if (child is { activeSelf: true, area: { } inner })
            {
                Vector2 own = inner.sizeIn(room);
                // what grows is arranged when its size is known
                items.Add(new Item(inner, inner.grow > 0 ? own : arrange(inner, own)));
            }
        }
        bool isRow = layout.kind == LayoutKind.ROW;
        bool fitsWidth = area.fitsWidth || layout.fitsContent && isRow;
        bool fitsHeight = area.fitsHeight || layout.fitsContent && !isRow;
        // no empty ones
        int columns = Math.Clamp(items.Count, 1, layout.columns);
        if (fitsWidth)
        {
            // the last row is no stump: ten items are five and five
            int rows = (items.Count + columns - 1) / columns;
            // With 10 items and 6 columns allowed there are 2 rows, so (10 + 2 - 1) / 2 gives 5
            // columns. Without items, rows is 0, and both calls of Math.Max keep the divisor and
            // the result at 1.
            columns = Math.Max(1, (items.Count + rows - 1) / Math.Max(1, rows));
        }
        Vector2 needed = layout.kind == LayoutKind.GRID ? measureGrid(layout, columns, items, room) : measureLine(layout, items, room);
        // A direction that doesn't fit its content keeps the whole room, and the alignment then
        // shares out what is left over.
        Vector2 taken = new(fitsWidth ? needed.X : room.X, fitsHeight ? needed.Y : room.Y);
        if (layout.kind == LayoutKind.GRID)
        {
            placeGrid(layout, columns, items, needed, taken);
        }
        else
        {
            placeLine(layout, items, needed, taken);
        }
        return taken + size - room;
    }

    private static Vector2 measureLine(Layout layout, List<Item> items, Vector2 room)
    {
        bool isRow = layout.kind == LayoutKind.ROW;
        // Spacing stands only between items, so one item or none has no spacing.
        float used = (isRow ? layout.spacing.X : layout.spacing.Y) * Math.Max(0, items.Count - 1);
        float growing = 0;
        foreach (Item item in items)
        {
            growing += item.area.grow;
            used += item.area.grow > 0 ? 0 : isRow ? item.outer.X : item.outer.Y;
        }
        // When the fixed items already overflow the room, the growing ones get nothing rather than
        // a negative size.
        float free = MathF.Max(0, (isRow ? room.X : room.Y) - used);
        float widest = 0;
        foreach (Item item in items)
        {
            if (item.area.grow > 0)
            {
                // Shares follow the weights: in a row of 300 with a spacing of 10, a fixed item of
                // 80 and two growing ones of weight 1 and 3, 200 are free and are split into 50
                // and 150.
                float share = free * item.area.grow / growing;
                item.size = arrange(item.area, isRow ? item.size with { X = share } : item.size with { Y = share });
            }
            // Read after the growing item was arranged, since a new width can change its height,
            // as with wrapped text.
            widest = MathF.Max(widest, isRow ? item.outer.Y : item.outer.X);
        }
        // Growing items use up the free room, so a line with one of them needs at least the whole
        // room.
        used += growing > 0 ? free : 0;
        return isRow ? new Vector2(used, widest) : new Vector2(widest, used);
    }

    private static void placeLine(Layout layout, List<Item> items, Vector2 needed, Vector2 room)
    {
        bool isRow = layout.kind == LayoutKind.ROW;
        // With a room of 300, 200 needed and an alignment of 0.5, the line starts at 50. Across
        // the line, each item is aligned on its own.
        Vector2 at = (room - needed) * layout.alignment;
        foreach (Item item in items)
        {
            Vector2 aside = (room - item.outer) * layout.alignment;
            place(layout, item, isRow ? new Vector2(at.X, aside.Y) : new Vector2(aside.X, at.Y), room);
            at += item.outer + layout.spacing;
        }
    }

    private static Vector2 measureGrid(Layout layout, int columns, List<Item> items, Vector2 room)
    {
        foreach (Item item in items)
        {
            if (item.area.grow > 0)
            {
                // Each column gets the same width, whatever the weight: 320 with 3 columns and a
                // spacing of 10 gives 330 / 3 - 10 = 100.
                float share = (room.X + layout.spacing.X) / columns - layout.spacing.X;
                item.size = arrange(item.area, item.size with { X = share });
            }
        }
        // Starts one spacing below zero, as each row adds one: two rows of 40 with a spacing of 10
        // make 90. An empty grid is raised to 0 at the end.
        Vector2 total = new(columnWidths(columns, items).Sum() + layout.spacing.X * (columns - 1), -layout.spacing.Y);
        for (int first = 0; first < items.Count; first += columns)
        {
            total.Y += rowHeight(columns, items, first) + layout.spacing.Y;
        }
        return total with { Y = MathF.Max(0, total.Y) };
    }

    private static void placeGrid(Layout layout, int columns, List<Item> items, Vector2 needed, Vector2 room)
    {
        Vector2 corner = (room - needed) * layout.alignment;
        float[] widths = columnWidths(columns, items);
        for (int first = 0; first < items.Count; first += columns)
        {
            float height = rowHeight(columns, items, first);
            float left = corner.X;
            for (int index = first; index < Math.Min(first + columns, items.Count); index++)
            {
                float width = widths[index - first];
                Vector2 outer = items[index].outer;
                // Items stand in the middle of their cell: 60 in a column of 100 begins 20 from
                // its left.
                place(layout, items[index], new Vector2(left + (width - outer.X) / 2, corner.Y + (height - outer.Y) / 2), room);
                left += width + layout.spacing.X;
            }
            corner.Y += height + layout.spacing.Y;
        }
    }

    /// <summary>Each is as wide as its widest item.</summary>
    private static float[] columnWidths(int columns, List<Item> items)
    {
        float[] widths = new float[columns];
        for (int index = 0; index < items.Count; index++)
        {
            // Items a whole row apart share a column: with 3 columns, items 0, 3 and 6 set the
            // first width.
            widths[index % columns] = MathF.Max(widths[index % columns], items[index].outer.X);
        }
        return widths;
    }

    private static float rowHeight(int columns, List<Item> items, int first)
    {
        float height = 0;
        for (int index = first; index < Math.Min(first + columns, items.Count); index++)
        {
            height = MathF.Max(height, items[index].outer.Y);
        }
        return height;
    }

    /// <param name="corner">The item's top left corner from the room's, y down.</param>
    private static void place(Layout layout, Item item, Vector2 corner, Vector2 room)
    {
        Vector2 outer = item.outer;
        if (TextDirection.isRightToLeft && layout.isMirrored)
        {
            // Keeps the same gap on the other side: in a room of 300, an item of 80 at 20 moves to
            // 200.
            corner.X = room.X - corner.X - outer.X;
        }
        item.area.resize(item.size, room);
        // The corner counts down from the top, the pivot up from the bottom: in a room 200 high,
        // an item of 50 at 30 has its lower edge at 120. The pivot uses the scaled size, whereas
        // resize gets the unscaled one.
        item.area.movePivotTo(new Vector2(corner.X, room.Y - corner.Y - outer.Y) + outer * item.area.pivot, room);
    }
}
