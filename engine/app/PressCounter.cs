using System.Runtime.InteropServices;

namespace engine;

/// <summary>
/// Counts how often the left mouse button goes down, wherever the pointer is. The window library only tells whether it is
/// down when a frame begins, so it misses what is shorter.
/// </summary>
internal static partial class PressCounter
{
    private const int LEFT_BUTTON = 1;
    private const int RIGHT_BUTTON = 2;
    private const int BUTTONS_ARE_SWAPPED = 23;
    private const int PRESSED_SINCE_ASKED = 1;

    private const int ALL_DEVICES = 0;
    private const uint LEFT_DOWN = 1;

    private static readonly Func<int> COUNT =
        OperatingSystem.IsWindows() ? countOnWindows
        : OperatingSystem.IsMacOS() ? countOnMac
        : X11Presses.listen() ? X11Presses.take
        : () => 0;

    private static uint countedBefore;

    /// <summary>What was pressed before the window was there is none of its business.</summary>
    static PressCounter() => take();

    /// <summary>Presses since the last call. Main thread.</summary>
    public static int take() => COUNT();

    private static int countOnWindows() =>
        GetAsyncKeyState(GetSystemMetrics(BUTTONS_ARE_SWAPPED) == 0 ? LEFT_BUTTON : RIGHT_BUTTON) & PRESSED_SINCE_ASKED;

    private static int countOnMac()
    {
        uint counted = CGEventSourceCounterForEventType(ALL_DEVICES, LEFT_DOWN);
        int presses = (int)(counted - countedBefore);
        countedBefore = counted;
        return presses;
    }

    [LibraryImport("user32")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("user32")]
    private static partial int GetSystemMetrics(int index);

    [LibraryImport("/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics")]
    private static partial uint CGEventSourceCounterForEventType(int source, uint type);
}
