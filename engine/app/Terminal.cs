using System.Runtime.InteropServices;

namespace engine;

/// <summary>Where whoever started the program reads what it writes. Windows gives a program with a window none of its own.</summary>
public static partial class Terminal
{
    private const int THAT_OF_THE_STARTER = -1;
    private const uint ERROR_SIGN = 0x10;

    /// <summary>Before anything is written.</summary>
    public static void open()
    {
        if (OperatingSystem.IsWindows())
        {
            AttachConsole(THAT_OF_THE_STARTER);
        }
    }

    /// <summary>Why the program can't go on; without a terminal, a box shows it.</summary>
    public static void complain(string reason)
    {
        Console.Error.WriteLine(reason);
        if (OperatingSystem.IsWindows() && GetConsoleWindow() == IntPtr.Zero)
        {
            MessageBoxW(IntPtr.Zero, reason, "", ERROR_SIGN);
        }
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(int process);

    [LibraryImport("kernel32")]
    private static partial IntPtr GetConsoleWindow();

    [LibraryImport("user32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(IntPtr owner, string text, string title, uint kind);
}
