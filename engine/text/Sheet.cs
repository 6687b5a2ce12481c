using System.Runtime.InteropServices;
using SkiaSharp;

namespace engine;

/// <summary>A painted rectangle of a sheet's page, in pixels.</summary>
internal readonly record struct Slot(int page, int x, int y, int width, int height);

/// <summary>
/// Large shared pictures into which glyphs and the theme's shapes are painted once and then kept. A slot can be used at
/// once; what was ordered is painted together, on all cores, before the frame is drawn.
/// </summary>
internal static unsafe class Sheet
{
    public const int SIDE = 2048;

    private const int MOST_PAGES = 2;
    private const int GAP = 1;
    private const int FEW_ORDERS = 4;

    private static readonly List<Page> PAGES = [];
    private static readonly List<(Slot slot, Action<SKCanvas> paint)> ORDERS = [];

    /// <summary>Changes when all slots were dropped, because the window changed its size or the pages are full.</summary>
    public static int generation { get; private set; } = 1;

    public static int pageCount => PAGES.Count;

    /// <summary>The painter draws from the slot's top left corner; it may run on another thread.</summary>
    public static Slot order(int width, int height, Action<SKCanvas> paint)
    {
        if (width + GAP > SIDE || height + GAP > SIDE)
        {
            throw new ArgumentException($"{width} x {height} pixels are too large for a sheet");
        }
        Slot slot = default;
        bool found = false;
        for (int number = 0; number < PAGES.Count && !found; number++)
        {
            found = PAGES[number].place(number, width, height, out slot);
        }
        if (!found)
        {
            PAGES.Add(new Page());
            PAGES[^1].place(PAGES.Count - 1, width, height, out slot);
        }
        ORDERS.Add((slot, paint));
        return slot;
    }

    /// <summary>Between two frames: starts anew when too much has gathered.</summary>
    public static void tidy()
    {
        if (PAGES.Count > MOST_PAGES)
        {
            clear();
        }
    }

    public static void clear()
    {
        generation++;
        ORDERS.Clear();
        if (PAGES.Count > 0)
        {
            PAGES[0].clear();
            PAGES[1..].ForEach(page => page.release());
            PAGES.RemoveRange(1, PAGES.Count - 1);
        }
    }

    public static void paintOrders()
    {
        if (ORDERS.Count == 0)
        {
            return;
        }
        if (ORDERS.Count <= FEW_ORDERS)
        {
            ORDERS.ForEach(paint);
        }
        else
        {
            Workshop.together([.. ORDERS], paint);
        }
        foreach ((Slot slot, _) in ORDERS)
        {
            PAGES[slot.page].changed(slot.y, slot.y + slot.height);
        }
        ORDERS.Clear();
    }

    /// <summary>The page's pixels, and the rows that changed since the last call.</summary>
    public static IntPtr takeChanges(int page, out int firstRow, out int rows) => PAGES[page].takeChanges(out firstRow, out rows);

    private static void paint((Slot slot, Action<SKCanvas> paint) order)
    {
        using SKSurface surface = PAGES[order.slot.page].open(order.slot);
        order.paint(surface.Canvas);
    }

    /// <summary>Slots of about the same height stand side by side on a shelf.</summary>
    private sealed class Page
    {
        private const int ROW_BYTES = SIDE * 4;

        private readonly byte* pixels = (byte*)NativeMemory.AllocZeroed(SIDE * ROW_BYTES);
        private readonly List<(int y, int height, int used)> shelves = [];
        private int top;
        private int changedFrom = 0;
        private int changedTo = SIDE;

        public bool place(int number, int width, int height, out Slot slot)
        {
            int best = -1;
            for (int index = 0; index < shelves.Count; index++)
            {
                (_, int room, int used) = shelves[index];
                bool fits = height <= room && height * 4 >= room * 3 && used + width + GAP <= SIDE;
                if (fits && (best < 0 || room < shelves[best].height))
                {
                    best = index;
                }
            }
            if (best < 0)
            {
                if (top + height + GAP > SIDE)
                {
                    slot = default;
                    return false;
                }
                best = shelves.Count;
                shelves.Add((top, height, 0));
                top += height + GAP;
            }
            (int y, int shelfHeight, int x) = shelves[best];
            shelves[best] = (y, shelfHeight, x + width + GAP);
            slot = new Slot(number, x, y, width, height);
            return true;
        }

        public SKSurface open(Slot slot)
        {
            var info = new SKImageInfo(slot.width, slot.height, SKColorType.Rgba8888, SKAlphaType.Premul);
            return SKSurface.Create(info, (IntPtr)(pixels + slot.y * ROW_BYTES + slot.x * 4), ROW_BYTES);
        }

        public void clear()
        {
            NativeMemory.Clear(pixels, (nuint)(top * ROW_BYTES));
            changed(0, top);
            shelves.Clear();
            top = 0;
        }

        public void release() => NativeMemory.Free(pixels);

        public void changed(int from, int to) =>
            (changedFrom, changedTo) = (Math.Min(changedFrom, from), Math.Max(changedTo, to));

        public IntPtr takeChanges(out int firstRow, out int rows)
        {
            (firstRow, rows) = (changedFrom, Math.Max(0, changedTo - changedFrom));
            (changedFrom, changedTo) = (SIDE, 0);
            return (IntPtr)(pixels + firstRow % SIDE * ROW_BYTES);
        }
    }
}
