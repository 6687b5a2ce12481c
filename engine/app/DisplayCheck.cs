using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace engine;

/// <summary>Finds out whether a window can be opened at all; the window library would end the process if not.</summary>
internal static partial class DisplayCheck
{
    private const string WINDOW_LIBRARY = "raylib";
    private const string X11 = "libX11.so.6";
    private static readonly string[] NEEDED = [X11, "libGL.so.1"];
    private static readonly string[] GRAPHICS = ["Description: GLX: ", "Description: WGL: ", "Description: NSGL: "];

    /// <summary>To the X server. It stays open: a bare one starts anew when its last connection closes.</summary>
    public static IntPtr connection { get; private set; }

    /// <summary>One sentence, or null when all is well.</summary>
    public static string? problem() => problemOfSystem() ?? (NativeLibrary.TryLoad(WINDOW_LIBRARY, typeof(Raylib).Assembly, null, out _)
        ? null
        : $"The window can't be opened: {WINDOW_LIBRARY}, which draws it, doesn't exist for this kind of computer ({RuntimeInformation.RuntimeIdentifier}).");

    private static string? problemOfSystem()
    {
        if (!OperatingSystem.IsLinux())
        {
            return null;
        }
        if (!isSet("DISPLAY"))
        {
            return isSet("WAYLAND_DISPLAY")
                ? "The window can't be opened: on Wayland it needs XWayland, and DISPLAY is not set."
                : "There is no screen to play on: neither DISPLAY nor WAYLAND_DISPLAY is set.";
        }
        foreach (string library in NEEDED)
        {
            if (!NativeLibrary.TryLoad(library, out _))
            {
                return $"The window can't be opened: the system library {library} is missing.";
            }
        }
        connection = XOpenDisplay(IntPtr.Zero);
        return connection == IntPtr.Zero
            ? $"The window can't be opened: the screen '{Environment.GetEnvironmentVariable("DISPLAY")}' doesn't answer."
            : null;
    }

    /// <summary>Without its OpenGL the window library would go on and crash: the program ends with one sentence instead.</summary>
    public static unsafe void openWindow(int width, int height, string title)
    {
        Raylib.SetTraceLogCallback(&hear);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe void hear(int level, sbyte* text, sbyte* values)
    {
        string line = Logging.GetLogMessage((IntPtr)text, (IntPtr)values);
        // what draws into windows is named so on Linux, Windows and macOS
        if (GRAPHICS.Any(line.Contains))
        {
            Terminal.complain($"The window can't be opened: the graphics driver doesn't offer OpenGL 3.3 ({line}).");
            Environment.Exit(1);
        }
        Log.warning(line);
    }

    private static bool isSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    [LibraryImport(X11)]
    private static partial IntPtr XOpenDisplay(IntPtr name);
}
