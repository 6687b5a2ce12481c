using System.Runtime.InteropServices;

namespace engine;

/// <summary>
/// Mesa's drawing without a graphics card. It copies each frame into the window and keeps it, so that only what changes has to
/// be drawn into it again; a graphics card gives another picture back, with other contents.
/// </summary>
internal static partial class SoftwareDriver
{
    private const string GRAPHICS = "libGL.so.1";
    private const int RENDERER = 0x1F01;

    /// <summary>Needs an open window.</summary>
    public static bool isUsed() =>
        OperatingSystem.IsLinux() && Marshal.PtrToStringAnsi(glGetString(RENDERER))?.StartsWith("llvmpipe") == true;

    [LibraryImport(GRAPHICS)]
    private static partial IntPtr glGetString(int name);
}
