using System.Runtime;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace engine;

/// <summary>Gives back to the system what the program doesn't need any more; by itself, much of it would stay with the process.</summary>
public static partial class FreedMemory
{
    /// <summary>Making art leaves large arrays behind. Less than this isn't worth the pause.</summary>
    private const long MUCH_BYTES = 16 << 20;

    /// <summary>The same in the middle of making something large, when memory is short.</summary>
    private const long MORE_BYTES = 8 << 20;

    private const int LARGE_BLOCK = -3;
    private const int LARGE_BLOCK_BYTES = 128 << 10;

    /// <summary>
    /// What a driver without a graphics card needs for one frame must not go back and be asked for anew 60 times a second.
    /// Setting any limit by hand turns off that Linux finds this one itself. <see cref="trim"/> gives back the rest.
    /// </summary>
    private const int FREE_AT_TOP = -1;
    private const int FREE_AT_TOP_BYTES = 16 << 20;

    private const int MOST_HEAPS = -8;
    private const int HEAPS = 2;

    private static readonly Lock COLLECTING = new();

    /// <summary>What was left after the last time: while more is being made, much of it is still in use.</summary>
    private static long bytesInUse;

    /// <summary>
    /// First of all, since Linux asks only once how many heaps there may be. Otherwise each thread has one of its own, with its
    /// own gaps.
    /// </summary>
    public static void shareHeaps() => onLinux(() => mallopt(MOST_HEAPS, HEAPS));

    /// <summary>
    /// Large blocks outside the managed heap go back as soon as they are free. Otherwise Linux takes the limit
    /// up with every larger block, and keeps the blocks below it.
    /// </summary>
    public static void giveBackLargeBlocks()
    {
        onLinux(() => mallopt(LARGE_BLOCK, LARGE_BLOCK_BYTES));
        onLinux(() => mallopt(FREE_AT_TOP, FREE_AT_TOP_BYTES));
    }

    /// <summary>Empties the managed heap of what the workers have left there, if that is much. Not for the main thread.</summary>
    /// <param name="isFinished">Nothing else is being made right now.</param>
    internal static void collect(bool isFinished = true)
    {
        lock (COLLECTING)
        {
            if (GC.GetTotalMemory(false) < (isFinished ? MUCH_BYTES : Math.Max(MUCH_BYTES, bytesInUse + MORE_BYTES)))
            {
                return;
            }
            GCSettings.LargeObjectHeapCompactionMode = GCLargeObjectHeapCompactionMode.CompactOnce;
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            bytesInUse = GC.GetTotalMemory(false);
            SKGraphics.PurgeResourceCache();
            trim();
        }
    }

    /// <summary>Hands back what is free between the blocks outside the managed heap. Not for the main thread.</summary>
    internal static void trim() => onLinux(() => malloc_trim(0));

    private static void onLinux(Func<int> call)
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }
        try
        {
            call();
        }
        catch (EntryPointNotFoundException)
        {
            // not every C library has it, and it only saves memory
        }
    }

    [LibraryImport("libc")]
    private static partial int malloc_trim(nuint kept);

    [LibraryImport("libc")]
    private static partial int mallopt(int parameter, int value);
}
