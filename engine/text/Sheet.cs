using System.Runtime.InteropServices;
using SkiaSharp;

namespace engine;

/// <summary>A painted rectangle of a sheet's page, in pixels.</summary>
internal readonly record struct Slot(int page, int x, int y, int width, int height);

/// <summary>
/// Large shared pictures on the graphics card into which glyphs and the theme's shapes are painted once and then kept. A slot
/// can be used at once; what was ordered is painted together, on all cores, before the frame is drawn.
/// </summary>
internal static unsafe class Sheet
{
    public const int SIDE = 2048;

    /// <summary>Empty pixels around each slot, so that neighbours don't mix.</summary>
    public const int GAP = 1;

    /// <summary>Pages that are full again so soon are not enough for what is shown.</summary>
    private const double SOON_SECONDS = 10;

    private const int FEW_ORDERS = 4;
    private const int PIXEL_BYTES = 4;

    private static readonly List<Page> PAGES = [];
    private static readonly List<(Slot slot, Action<SKCanvas> paint)> ORDERS = [];
    private static readonly List<(Slot slot, IntPtr pixels)> PAINTED = [];

    private static int mostPages;
    private static double tidiedAt = double.NegativeInfinity;

    /// <summary>Changes when all slots were dropped, because the window changed its size or the pages are full.</summary>
    public static int generation { get; private set; } = 1;

    public static int pageCount => PAGES.Count;

    /// <summary>What a large window shows at once needs more than one.</summary>
    private static int fewestPages => 1 + 2 * Screen.width * Screen.height / (SIDE * SIDE);

    /// <summary>The painter draws from the slot's top left corner; it may run on another thread.</summary>
    public static Slot order(int width, int height, Action<SKCanvas> paint)
    {
        if (width + GAP * 2 > SIDE || height + GAP * 2 > SIDE)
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
        if (PAGES.Count > Math.Max(mostPages, fewestPages))
        {
            mostPages = Application.seconds < tidiedAt + SOON_SECONDS ? PAGES.Count : 0;
            tidiedAt = Application.seconds;
            clear();
        }
    }

    public static void clear()
    {
        generation++;
        ORDERS.Clear();
        forgetPainted();
        PAGES.Clear();
    }

    public static void paintOrders()
    {
        if (ORDERS.Count == 0)
        {
            return;
        }
        int first = PAINTED.Count;
        PAINTED.AddRange(ORDERS.Select(order => (order.slot, allocate(order.slot))));
        int[] numbers = [.. Enumerable.Range(0, ORDERS.Count)];
        if (ORDERS.Count <= FEW_ORDERS)
        {
            Array.ForEach(numbers, paint);
        }
        else
        {
            Workshop.together(numbers, paint);
        }
        ORDERS.Clear();

        void paint(int number)
        {
            (Slot slot, IntPtr pixels) = PAINTED[first + number];
            var info = new SKImageInfo(slot.width, slot.height, SKColorType.Rgba8888, SKAlphaType.Premul);
            int row = widthOf(slot) * PIXEL_BYTES;
            using SKSurface surface = SKSurface.Create(info, pixels + GAP * (row + PIXEL_BYTES), row);
            ORDERS[number].paint(surface.Canvas);
        }
    }

    /// <summary>Hands over each slot that was painted since the last call, with its pixels and the gap around them.</summary>
    public static void takePainted(Action<Slot, IntPtr> take)
    {
        PAINTED.ForEach(each => take(each.slot, each.pixels));
        forgetPainted();
    }

    private static void forgetPainted()
    {
        PAINTED.ForEach(each => NativeMemory.Free((void*)each.pixels));
        PAINTED.Clear();
    }

    private static IntPtr allocate(Slot slot) =>
        (IntPtr)NativeMemory.AllocZeroed((nuint)(widthOf(slot) * (slot.height + GAP * 2) * PIXEL_BYTES));

    private static int widthOf(Slot slot) => slot.width + GAP * 2;

    /// <summary>Slots are stacked from the top, each where it ends highest.</summary>
    private sealed class Page
    {
        /// <summary>How far down the page is taken, from left to right.</summary>
        private readonly List<(int x, int width, int bottom)> edge = [(GAP, SIDE - GAP, GAP)];

        public bool place(int number, int width, int height, out Slot slot)
        {
            (int wide, int high) = (width + GAP, height + GAP);
            (int best, int top) = (-1, SIDE - high + 1);
            for (int index = 0; index < edge.Count && edge[index].x + wide <= SIDE; index++)
            {
                int free = topOver(index, wide);
                if (free < top)
                {
                    (best, top) = (index, free);
                }
            }
            slot = best < 0 ? default : new Slot(number, edge[best].x, top, width, height);
            if (best >= 0)
            {
                take(best, wide, top + high);
            }
            return best >= 0;
        }

        private int topOver(int index, int width)
        {
            int top = 0;
            for (int left = width; left > 0; left -= edge[index++].width)
            {
                top = Math.Max(top, edge[index].bottom);
            }
            return top;
        }

        private void take(int index, int width, int bottom)
        {
            int x = edge[index].x;
            int covered = width;
            while (covered > 0 && covered >= edge[index].width)
            {
                covered -= edge[index].width;
                edge.RemoveAt(index);
            }
            if (covered > 0)
            {
                edge[index] = (x + width, edge[index].width - covered, edge[index].bottom);
            }
            edge.Insert(index, (x, width, bottom));
        }
    }
}
