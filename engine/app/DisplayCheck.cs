using System.Runtime.InteropServices;

namespace engine;

/// <summary>Finds out whether a window can be opened at all; the window library would end the process if not.</summary>
internal static partial class DisplayCheck
{
    private const string X11 = "libX11.so.6";
    private static readonly string[] NEEDED = [X11, "libGL.so.1"];

    /// <summary>One sentence, or null when all is well.</summary>
    public static string? problem()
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
        // stays open: a bare X server starts anew when its last connection closes
        return XOpenDisplay(IntPtr.Zero) == IntPtr.Zero
            ? $"The window can't be opened: the screen '{Environment.GetEnvironmentVariable("DISPLAY")}' doesn't answer."
            : null;
    }

    private static bool isSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    [LibraryImport(X11)]
    private static partial IntPtr XOpenDisplay(IntPtr name);
}
