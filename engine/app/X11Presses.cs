using System.Runtime.InteropServices;

namespace engine;

/// <summary>
/// The mouse's own events, which X11 tells every program that asks for them, on a connection beside that of the window
/// library, which doesn't notice.
/// </summary>
internal static unsafe partial class X11Presses
{
    private const string X11 = "libX11.so.6";
    private const string INPUT = "libXi.so.6";
    private const string EXTENSION = "XInputExtension";

    /// <summary>Since this one, the events come also while a program holds the mouse.</summary>
    private const int VERSION = 2;
    private const int SUBVERSION = 1;

    private const int ALL_MICE = 1;
    private const int RAW_PRESS = 15;
    private const int RAW_MOTION = 17;
    private const int GENERIC_EVENT = 35;
    private const int LEFT_BUTTON = 1;
    private const int MOST_BUTTONS = 256;

    /// <summary>Of the largest event.</summary>
    private const int EVENT_WORDS = 24;

    private static IntPtr screen;
    private static int extension;

    private readonly record struct Mask(int device, int length, IntPtr events);

    /// <summary>The names are those of the kind that is waited for.</summary>
    private readonly record struct Event(
        int type, nuint serial, int isSent, IntPtr screen, int extension, int kind, uint cookie, IntPtr data);

    private readonly record struct RawPress(
        int type, nuint serial, int isSent, IntPtr screen, int extension, int kind, nuint time, int device, int source, int button);

    /// <summary>The mouse has not moved since the last press.</summary>
    public static bool isStill { get; private set; }

    /// <summary>False when this system can't tell.</summary>
    public static bool listen()
    {
        screen = DisplayCheck.connection;
        if (screen == IntPtr.Zero || !NativeLibrary.TryLoad(INPUT, out _) || XQueryExtension(screen, EXTENSION, out extension, out _, out _) == 0)
        {
            return false;
        }
        (int version, int subversion) = (VERSION, SUBVERSION);
        if (XIQueryVersion(screen, ref version, ref subversion) != 0)
        {
            return false;
        }
        uint events = 1 << RAW_PRESS | 1 << RAW_MOTION;
        var mask = new Mask(ALL_MICE, sizeof(uint), (IntPtr)(&events));
        return XISelectEvents(screen, XDefaultRootWindow(screen), &mask, 1) == 0;
    }

    /// <summary>Presses of the left button since the last call.</summary>
    public static int take()
    {
        int presses = 0;
        nint* words = stackalloc nint[EVENT_WORDS];
        var next = (Event*)words;
        while (XPending(screen) > 0)
        {
            XNextEvent(screen, next);
            if (next->type != GENERIC_EVENT || next->extension != extension)
            {
                continue;
            }
            isStill = next->kind == RAW_PRESS;
            if (isStill && XGetEventData(screen, next) != 0)
            {
                presses += isLeft(((RawPress*)next->data)->button) ? 1 : 0;
                XFreeEventData(screen, next);
            }
        }
        return presses;
    }

    /// <summary>The event knows nothing of the player who has swapped his buttons.</summary>
    private static bool isLeft(int button)
    {
        byte* meanings = stackalloc byte[MOST_BUTTONS];
        int count = XGetPointerMapping(screen, meanings, MOST_BUTTONS);
        return button <= count && meanings[button - 1] == LEFT_BUTTON;
    }

    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(IntPtr screen, string name, out int number, out int firstEvent, out int firstError);

    [LibraryImport(X11)]
    private static partial nuint XDefaultRootWindow(IntPtr screen);

    [LibraryImport(X11)]
    private static partial int XPending(IntPtr screen);

    [LibraryImport(X11)]
    private static partial int XNextEvent(IntPtr screen, Event* next);

    [LibraryImport(X11)]
    private static partial int XGetEventData(IntPtr screen, Event* of);

    [LibraryImport(X11)]
    private static partial void XFreeEventData(IntPtr screen, Event* of);

    [LibraryImport(X11)]
    private static partial int XGetPointerMapping(IntPtr screen, byte* meanings, int length);

    [LibraryImport(INPUT)]
    private static partial int XIQueryVersion(IntPtr screen, ref int version, ref int subversion);

    [LibraryImport(INPUT)]
    private static partial int XISelectEvents(IntPtr screen, nuint window, Mask* masks, int count);
}
