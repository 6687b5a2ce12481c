using System.Runtime.InteropServices;

namespace engine;

/// <summary>Finds out whether a window can be opened at all; the window library would end the process if not.</summary>
internal static partial class DisplayCheck
{
    private const string WINDOW_LIBRARY = "raylib";
    private const string X11 = "libX11.so.6";
    private static readonly string[] NEEDED = [X11, "libGL.so.1"];

    /// <summary>To the X server. It stays open: a bare one starts anew when its last connection closes.</summary>
    public static IntPtr connection { get; private set; }

    /// <summary>One sentence, or null when all is well.</summary>
    public static string? problem() => problemOfSystem() ?? (NativeLibrary.TryLoad(WINDOW_LIBRARY, typeof(Raylib_cs.Raylib).Assembly, null, out _)
        ? null
        : $"The window can't be opened: {WINDOW_LIBRARY}, which draws it, doesn't exist for this kind of computer ({RuntimeInformation.RuntimeIdentifier}).");

    private static string? problemOfSystem()
    {
        if (!OperatingSystem.IsLinux())
        {
            return null;
        }
        if (!isSet("DISPLAY") && !isSet("WAYLAND_DISPLAY"))
        {
            return "There is no screen to play on: neither DISPLAY nor WAYLAND_DISPLAY is set.";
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

    private static bool isSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    [LibraryImport(X11)]
    private static partial IntPtr XOpenDisplay(IntPtr name);
}
