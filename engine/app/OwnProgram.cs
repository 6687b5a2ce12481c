using System.ComponentModel;
using System.Diagnostics;

namespace engine;

/// <summary>Starts this program once more, beside the one that runs.</summary>
public static class OwnProgram
{
    /// <summary>Replaced by whoever must not open windows.</summary>
    public static Action<string> starter { get; set; } = start;

    /// <summary>False, with a line in the log, when it can't be started.</summary>
    public static bool startWith(string argument)
    {
        try
        {
            starter(argument);
            return true;
        }
        catch (Exception exception) when (exception is Win32Exception or InvalidOperationException)
        {
            Log.warning($"the program can't be started with '{argument}': {exception.Message}");
            return false;
        }
    }

    private static void start(string argument)
    {
        string program = Environment.ProcessPath ?? throw new InvalidOperationException("nobody knows where it lies");
        // without a program file of its own it runs inside the one of .NET, which must be told what to run
        string[] arguments = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [Environment.GetCommandLineArgs()[0], argument] : [argument];
        Process.Start(new ProcessStartInfo(program, arguments) { UseShellExecute = false })?.Dispose();
    }
}
